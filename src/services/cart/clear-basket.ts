import { clearDineInCartItemsAction } from '@/core/actions';
import { t } from '@/core/locale';
import { stateStore } from '@/core/store';
import { alertErrorMessage } from '@/helpers/errors';

/**
 * Empties the basket after a meal. Shows an alert with the dishes that were never ordered, because the diner
 * may be waiting for them. The alert omits dishes with an unconfirmed order, which may have reached the
 * kitchen.
 */
export function clearBasket() {
  const { dispatch, getState } = stateStore;
  const { items = [] } = getState().cart.dineInCart;
  dispatch(clearDineInCartItemsAction());
  const unorderedItems = items.filter(({ parentIdentifierUuid, sentTo }) => !parentIdentifierUuid && !sentTo);
  const dishNames = unorderedItems.flatMap(({ title }) => title || []).join(', ');
  if (dishNames) alertErrorMessage(t('screens.cart.dineIn.notOrdered', { name: dishNames }));
}
