import { t } from '@/core/locale';
import type { Navigator } from '@/core/navigator';
import { stateStore } from '@/core/store';
import { getOrderLocationName, getOrderMethodLabel, type OrderLocation } from './order-method-label';
import { showDialog } from './show-dialog';

/** "Take-Away – Central", and for a table "Central – Table 5", since its number may exist in every restaurant. */
function describePlace(to: OrderLocation) {
  const { stores } = stateStore.getState().stores;
  const restaurant = stores.find(({ id }) => id === to.store?.id)?.name;
  const first = to.table ? restaurant : getOrderMethodLabel(to.code);
  return [first, getOrderLocationName(to, stores)].filter(Boolean).join(' – ');
}

/** Asks before a change of order method, and warns when it empties a table's basket. Only the first button means yes. */
export async function confirmLocationChange(
  navigator: Pick<Navigator, 'navigate'>,
  { to, losesBasket: emptiesBasket }: { to: OrderLocation; losesBasket: boolean },
) {
  const place = describePlace(to);
  const key = 'screens.orderMethod.modalDialog.clearCart';
  const answer = await showDialog(
    {
      title: t(`${key}.title`),
      html: emptiesBasket ? t(`${key}.html`) : undefined,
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
