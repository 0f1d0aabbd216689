import { t } from '@/core/locale';
import type { Navigator } from '@/core/navigator';
import { stateStore } from '@/core/store';
import { askDialog } from './ask-dialog';
import { getOrderMethodLabel, getPlaceName, type Place } from './order-method-label';

/** "Take-Away – Central", and for a table "Central – Table 5", since its number may exist in every restaurant. */
function describePlace(to: Place) {
  const { stores } = stateStore.getState().stores;
  const restaurant = stores.find(({ id }) => id === to.store?.id)?.name;
  const first = to.table ? restaurant : getOrderMethodLabel(to.code);
  return [first, getPlaceName(to, stores)].filter(Boolean).join(' – ');
}

/** Asks before a change of order method, and warns when it empties a table's basket. Only the first button means yes. */
export async function askToChangeLocation(
  navigator: Pick<Navigator, 'navigate'>,
  { to, losesBasket }: { to: Place; losesBasket: boolean },
) {
  const place = describePlace(to);
  const key = 'screens.orderMethod.modalDialog.clearCart';
  const answer = await askDialog(
    {
      title: t(`${key}.title`),
      html: losesBasket ? t(`${key}.html`) : undefined,
      text: place && t(`${key}.place`, { place }),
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
