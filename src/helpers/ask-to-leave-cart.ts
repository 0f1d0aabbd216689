import { t } from '@/core/locale';
import type { Navigator } from '@/core/navigator';
import { askDialog } from './ask-dialog';

/**
 * Asks before a change of order method leaves a cart behind. Only the confirming button means yes. With an empty cart
 * it does not warn of removed items.
 */
export async function askToLeaveCart(navigator: Pick<Navigator, 'navigate'>, isFilled = true) {
  const key = 'screens.orderMethod.modalDialog.clearCart';
  const answer = await askDialog(
    {
      title: t(`${key}.title`),
      html: isFilled ? t(`${key}.html`) : undefined,
      htmlTagsStylesOverride: { p: { textAlign: 'center' } },
      buttons: [
        { text: t(`${key}.buttons.ok`), answer: 'continue' },
        { text: t(`${key}.buttons.dismiss`), answer: 'cancel', outlined: true },
      ],
    },
    navigator,
  );
  return answer === 'continue';
}
