import { type TranslationKey, t } from '@/core/locale';
import { type Navigator, navigator } from '@/core/navigator';
import type { DialogButton, ParamsOf } from '@/core/routes';

type ShowDialogOptions<Answer> = Omit<
  ParamsOf<'ModalDialog'>,
  'buttons' | 'onContinue' | 'onCancel' | 'onRequestClose' | 'onDismissed'
> & {
  /**
   * Custom buttons, for a dialog without a preset. When a button is pressed, the dialog resolves with its
   * `answer`.
   */
  buttons?: (Omit<DialogButton, 'onPress' | 'ignoreCloseModal'> & { answer: Answer })[];
  /**
   * The answer to resolve with when the customer presses the second button of a preset. Defaults to "cancel",
   * the same answer as when the customer closes the dialog.
   */
  dismissAnswer?: Answer;
};

/**
 * Opens a dialog and resolves with the customer's answer. By default, a dialog with a preset resolves with
 * "continue" or "cancel". Also resolves with "cancel" if the dialog cannot be opened, or is closed without a
 * button press.
 */
export function showDialog<const Answer extends string = 'continue'>(
  { buttons, dismissAnswer, ...fields }: ShowDialogOptions<Answer>,
  screenNavigator: Pick<Navigator, 'navigate'> = navigator,
) {
  return new Promise<Answer | 'continue' | 'cancel'>((resolve) => {
    const cancel = () => resolve('cancel');
    const isOpen = screenNavigator.navigate('ModalDialog', {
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

type ConfirmationKeyPrefix<Key = TranslationKey> = Key extends `${infer Group}.buttons.confirm`
  ? Group
  : never;

/**
 * Asks a yes-or-no question and returns whether the customer confirmed. `keyPrefix` is the translation group
 * that contains the `title`, the `text` or `html`, and the two `buttons`.
 */
export async function showConfirmDialog(
  keyPrefix: ConfirmationKeyPrefix,
  values: Record<string, string | number> = {},
  screenNavigator?: Pick<Navigator, 'navigate'>,
) {
  const translate = (name: string) => t(`${keyPrefix}.${name}`, { ...values, defaultValue: '' });
  const buttons = [
    { text: translate('buttons.confirm'), answer: 'continue' },
    { text: translate('buttons.dismiss'), answer: 'cancel', outlined: true },
  ];
  return (
    (await showDialog(
      { title: translate('title'), html: translate('html'), text: translate('text'), buttons },
      screenNavigator,
    )) === 'continue'
  );
}
