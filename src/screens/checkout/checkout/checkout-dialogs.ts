/*
 * Builds the title, message and dismiss button of a checkout dialog from its name and opens them
 * in the `ModalDialog` screen.
 */
import { t } from '@/core/locale';
import type { Navigator } from '@/core/navigator';
import type { CheckoutProblem } from './checkout-rules';

export type CheckoutDialogName = CheckoutProblem | 'cartChanged' | 'checkChoices';

/** Opens a checkout dialog with a single button. `text` replaces the default message. */
export function showCheckoutDialog(
  navigator: Pick<Navigator, 'navigate'>,
  dialogName: CheckoutDialogName,
  text?: string,
) {
  // For example, `agree` reads `screens.checkout.modalDialog.agree.title`. A new dialog name needs
  // `title`, `html` and `buttons.dismiss` texts. An empty `text` counts as none, so the translated
  // HTML is shown.
  const keyPrefix = `screens.checkout.modalDialog.${dialogName}` as const;
  navigator.navigate('ModalDialog', {
    title: t(`${keyPrefix}.title`),
    ...(text ? { text } : { html: t(`${keyPrefix}.html`) }),
    buttons: [{ text: t(`${keyPrefix}.buttons.dismiss`) }],
  });
}
