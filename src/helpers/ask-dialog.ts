import { type Navigator, navigator } from '@/core/navigator';
import type { DialogButton, ParamsOf } from '@/core/routes';

type Question<Answer> = Omit<
  ParamsOf<'ModalDialog'>,
  'buttons' | 'onContinue' | 'onCancel' | 'onRequestClose' | 'onDismissed'
> & {
  /** For a dialog without a preset: each button names the answer that it gives. */
  buttons?: (Omit<DialogButton, 'onPress' | 'ignoreCloseModal'> & { answer: Answer })[];
};

/**
 * Opens a dialog and resolves with the customer's answer. A preset answers "continue" or "cancel"; closing the
 * dialog in any other way, or failing to open it, answers "cancel".
 */
export function askDialog<const Answer extends string = 'continue'>(
  { buttons, ...fields }: Question<Answer>,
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
      onCancel: cancel,
      onRequestClose: cancel,
      onDismissed: cancel,
    });
    if (!isOpen) cancel();
  });
}
