import { t } from '@/core/locale';
import type { Navigator } from '@/core/navigator';
import { stateStore } from '@/core/store';
import { getOrderLocationName, getOrderMethodLabel, type OrderLocation } from './order-method-label';
import { showDialog } from './show-dialog';

/**
 * Describes an order location, such as "Take-Away – Central". A table gets the name of its restaurant, such
 * as "Central – Table 5", because other restaurants can have the same table number.
 */
function describeOrderLocation(location: OrderLocation) {
  const { stores } = stateStore.getState().stores;
  const restaurantName = stores.find(({ id }) => id === location.store?.id)?.name;
  const prefix = location.table ? restaurantName : getOrderMethodLabel(location.code);
  return [prefix, getOrderLocationName(location, stores)].filter(Boolean).join(' – ');
}

/**
 * Asks the customer to confirm a change of the order location, and warns if it empties the table's basket.
 * Returns whether the customer pressed the first button.
 */
export async function confirmLocationChange(
  navigator: Pick<Navigator, 'navigate'>,
  { to, losesBasket: emptiesBasket }: { to: OrderLocation; losesBasket: boolean },
) {
  const place = describeOrderLocation(to);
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
