import { t } from '@/core/locale';
import type { Navigator } from '@/core/navigator';
import { askDialog } from './ask-dialog';

/** Asks before a change of order method empties a table's basket. Only the confirming button means yes. */
export async function askToLeaveBasket(navigator: Pick<Navigator, 'navigate'>) {
  const key = 'screens.orderMethod.modalDialog.clearCart';
  const answer = await askDialog(
    {
      title: t(`${key}.title`),
      html: t(`${key}.html`),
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
