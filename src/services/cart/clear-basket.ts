import { clearDineInCartItemsAction } from '@/core/actions';
import { t } from '@/core/locale';
import { stateStore } from '@/core/store';
import { alertErrorMessage } from '@/helpers/errors';

/**
 * Empties the basket at the end of a meal, and names the dishes that were never ordered: the diner may just have
 * pressed the button, and would wait for them. Those without a reply may have reached the kitchen.
 */
export function clearBasket() {
  const { dispatch, getState } = stateStore;
  const { items = [] } = getState().cart.dineInCart;
  dispatch(clearDineInCartItemsAction());
  const dishes = items.filter(({ parentIdentifierUuid, sentTo }) => !parentIdentifierUuid && !sentTo);
  const name = dishes.flatMap(({ title }) => title || []).join(', ');
  if (name) alertErrorMessage(t('screens.cart.dineIn.notOrdered', { name }));
}
