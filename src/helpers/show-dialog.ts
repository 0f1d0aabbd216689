import { type TranslationKey, t } from '@/core/locale';
import { type Navigator, navigator } from '@/core/navigator';
import type { DialogButton, ParamsOf } from '@/core/routes';

type Question<Answer> = Omit<
  ParamsOf<'ModalDialog'>,
  'buttons' | 'onContinue' | 'onCancel' | 'onRequestClose' | 'onDismissed'
> & {
  /** For a dialog without a preset: each button names the answer that it gives. */
  buttons?: (Omit<DialogButton, 'onPress' | 'ignoreCloseModal'> & { answer: Answer })[];
  /** What the second button of a preset answers, where that differs from closing the dialog. */
  dismissAnswer?: Answer;
};

/**
 * Opens a dialog and resolves with the customer's answer. A preset answers "continue" or "cancel"; closing the
 * dialog in any other way, or failing to open it, answers "cancel".
 */
export function showDialog<const Answer extends string = 'continue'>(
  { buttons, dismissAnswer, ...fields }: Question<Answer>,
  from: Pick<Navigator, 'navigate'> = navigator,
) {
  return new Promise<Answer | 'continue' | 'cancel'>((resolve) => {
    const cancel = () => resolve('cancel');
    const isOpen = from.navigate('ModalDialog', {
      ...fields,
      ...(buttons && {
        buttons: buttons.map(({ answer, ...button }) => ({ ...button, onPress: () => resolve(answer) })),
      }),
      onContinue: () => resolve('continue'),
      onCancel: () => resolve(dismissAnswer ?? 'cancel'),
      onRequestClose: cancel,
      onDismissed: cancel,
    });
    if (!isOpen) cancel();
  });
}

type ConfirmationTexts<Key = TranslationKey> = Key extends `${infer Group}.buttons.confirm` ? Group : never;

/** Asks a yes-or-no question from a group of texts: `title`, `text` or `html`, and the two `buttons`. */
export async function showConfirmDialog(
  texts: ConfirmationTexts,
  values: Record<string, string | number> = {},
  from?: Pick<Navigator, 'navigate'>,
) {
  const text = (name: string) => t(`${texts}.${name}`, { ...values, defaultValue: '' });
  const buttons = [
    { text: text('buttons.confirm'), answer: 'continue' },
    { text: text('buttons.dismiss'), answer: 'cancel', outlined: true },
  ];
  return (
    (await showDialog({ title: text('title'), html: text('html'), text: text('text'), buttons }, from)) ===
    'continue'
  );
}
