import { t } from '@/core/locale';
import type { Navigator } from '@/core/navigator';
import { stateStore } from '@/core/store';
import { getOrderLocationName, getOrderMethodLabel, type OrderLocation } from './order-method-label';
import { showDialog } from './show-dialog';

/**
 * Returns a label for an order location, such as "Take-Away – Central". A table label starts with the
 * restaurant, as in "Central – Table 5", because other restaurants can have the same table number.
 */
function getLocationLabel(location: OrderLocation) {
  const { stores } = stateStore.getState().stores;
  const restaurantName = stores.find(({ id }) => id === location.store?.id)?.name;
  const prefix = location.table ? restaurantName : getOrderMethodLabel(location.code);
  return [prefix, getOrderLocationName(location, stores)].filter(Boolean).join(' – ');
}

/**
 * Asks the customer to confirm a new order location. Set `emptiesBasket` to warn that the change empties the
 * dine-in basket. Returns whether the customer confirmed.
 */
export async function confirmLocationChange(
  navigator: Pick<Navigator, 'navigate'>,
  { to: newLocation, emptiesBasket }: { to: OrderLocation; emptiesBasket: boolean },
) {
  const locationLabel = getLocationLabel(newLocation);
  const keyPrefix = 'screens.orderMethod.modalDialog.clearCart';
  const answer = await showDialog(
    {
      title: t(`${keyPrefix}.title`),
      html: emptiesBasket ? t(`${keyPrefix}.html`) : undefined,
      text: locationLabel && t(`${keyPrefix}.place`, { place: locationLabel }),
      htmlTagsStylesOverride: { p: { textAlign: 'center' } },
      buttons: [
        { text: t(`${keyPrefix}.buttons.ok`), answer: 'continue' },
        { text: t(`${keyPrefix}.buttons.dismiss`), answer: 'cancel', outlined: true },
      ],
    },
    navigator,
  );
  return answer === 'continue';
}
