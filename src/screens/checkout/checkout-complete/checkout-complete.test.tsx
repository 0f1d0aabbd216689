import { fireEvent, screen } from '@testing-library/react-native';
import type { ParamsOf } from '@/core/routes';
import { stateStore } from '@/core/store';
import { renderInRoute } from '@/navigation/render-screen';
import { shopForScreens } from '@/navigation/screen-testing';
import { pressBack } from '@/platform/back';
import { updateCartAction } from '@/services/actions';
import { CheckoutCompleteScreen } from '.';

const shop = shopForScreens();
const open = (params: ParamsOf<'CheckoutComplete'>) =>
  renderInRoute(<CheckoutCompleteScreen />, 'CheckoutComplete', params);
const cartId = () => stateStore.getState().cart.cartIds.ecom;

beforeEach(async () => {
  await shop.signIn();
  stateStore.dispatch(updateCartAction({ id: 'ordered' }, 'ecom'));
});

test('a reserved order shows how to pay, and its cart is forgotten only once it has loaded', async () => {
  await shop.send('PUT /dev/switches', {
    body: { rules: [{ path: 'orders/by_reference_number/*', times: 1, drop: true }] },
  });
  const { navigator } = open({ orderId: 1, orderReferenceNumber: 'LV10020' });
  const retry = await screen.findByRole('button', { name: /retry|try again/i });
  screen.getByRole('button', { name: 'Continue' });
  expect([cartId(), pressBack()]).toEqual(['ordered', true]);

  fireEvent.press(retry);
  await screen.findByText('LV10020');
  for (const text of ['Reserved', 'LV0020CVS', /take about 6 to 24 hours/]) screen.getByText(text);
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
