import { fireEvent, screen } from '@testing-library/react-native';
import { LOGIN_AUTH_TOKEN_CHANGED, SET_API_ENDPOINT } from '@/core/action-types';
import { refreshOrderMethodAction } from '@/core/actions';
import type { ParamsOf } from '@/core/routes';
import { stateStore } from '@/core/store';
import { renderInRoute } from '@/navigation/render-screen';
import { pressBack } from '@/platform/back';
import { updateCartAction } from '@/services/actions';
import { shopForTests } from '../../../../shop-server/testing';
import { CheckoutCompleteScreen } from '.';

const shop = shopForTests();
const open = (params: ParamsOf<'CheckoutComplete'>) =>
  renderInRoute(<CheckoutCompleteScreen />, 'CheckoutComplete', params);
const cartId = () => stateStore.getState().cart.cartIds.ecom;

beforeEach(async () => {
  const body = {
    data: { session: { approach: 'email', email: 'member@example.com', password: 'shop-server' } },
  };
  const { session } = await shop.data('POST sessions', { body });
  stateStore.dispatch({ type: SET_API_ENDPOINT, apiEndpoint: shop.url });
  stateStore.dispatch({
    type: LOGIN_AUTH_TOKEN_CHANGED,
    authToken: session.auth_token,
    userId: session.user_id,
  });
  stateStore.dispatch(refreshOrderMethodAction({ commerceChannel: 'ecom' }));
  stateStore.dispatch(updateCartAction({ id: 'ordered' }, 'ecom'));
});

test('a reserved order shows how to pay, and its cart is forgotten only once it has loaded', async () => {
  await shop.send('PUT /dev/switches', {
    body: { rules: [{ path: 'orders/by_reference_number/*', times: 1, drop: true }] },
  });
  const { navigator } = open({ orderId: 1, orderReferenceNumber: 'LV10019' });
  const retry = await screen.findByRole('button', { name: /retry|try again/i });
  screen.getByRole('button', { name: 'Continue' });
  expect([cartId(), pressBack()]).toEqual(['ordered', true]);

  fireEvent.press(retry);
  await screen.findByText('LV10019');
  for (const text of ['Reserved', 'LV0019CVS', /take about 6 to 24 hours/]) screen.getByText(text);
  expect(cartId()).toBeUndefined();
  fireEvent.press(screen.getByRole('button', { name: 'Continue' }));
  expect(navigator.navigate).toHaveBeenLastCalledWith('ShopHome');
});

test('a membership purchase leaves the ordinary cart alone', async () => {
  open({ orderReferenceNumber: 'LV10022', checkoutType: 'membership' });
  await screen.findByText(/^Shipping Company: \w/);
  expect(screen.queryByText(/take about 6 to 24 hours/)).not.toBeOnTheScreen();
  expect(cartId()).toBe('ordered');
});
