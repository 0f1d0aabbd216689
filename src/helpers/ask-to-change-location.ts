import { t } from '@/core/locale';
import type { Navigator } from '@/core/navigator';
import { askDialog } from './ask-dialog';

/** Asks before a change of order method, and warns when it empties a table's basket. Only the first button means yes. */
export async function askToChangeLocation(
  navigator: Pick<Navigator, 'navigate'>,
  { losesBasket }: { losesBasket: boolean },
) {
  const key = 'screens.orderMethod.modalDialog.clearCart';
  const answer = await askDialog(
    {
      title: t(`${key}.title`),
      html: losesBasket ? t(`${key}.html`) : undefined,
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
