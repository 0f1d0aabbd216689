import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { createCartCheckout } from '@/api/endpoints/checkout';
import { fetchOrder } from '@/api/endpoints/orders';
import { fetchAllMemberships } from '@/components/membership/memberships';
import type { Cart } from '@/core/records';
import type { ParamsOf, RouteParams } from '@/core/routes';
import { stateStore } from '@/core/store';
import { renderScreen } from '@/navigation/render-screen';
import { findButton, getLastDialog, pressButton, setupTestShop } from '@/navigation/screen-testing';
import { alertFake } from '@/platform/alert/fake';

const shop = setupTestShop();

async function open(skuCode = 'MEMBER-GOLD') {
  await shop.signIn();
  const { skus } = await fetchAllMemberships({ code: 'membership' });
  return renderScreen('MemberCheckoutHome', {
    rank: { payload: skus.find(({ code }) => code === skuCode) },
  });
}

type Route = Awaited<ReturnType<typeof open>>;

async function addPromoCode({ navigator }: Route, code: string) {
  await pressButton('Add Promo Code');
  const { onApplyPromoCode } = navigator.navigate.mock.lastCall![1] as RouteParams['ApplyCouponModal'];
  let succeeded: boolean | undefined;
  await act(async () => onApplyPromoCode?.(code, (outcome = true) => (succeeded = outcome)));
  return succeeded;
}

async function placeOrder({ navigator }: Route) {
  navigator.navigate.mockClear();
  await pressButton('Place Order');
  await waitFor(() => expect(navigator.navigate).toHaveBeenCalled());
  return (navigator.navigate.mock.lastCall![1] as { cart: Cart }).cart;
}

test('a cart that cannot be built says why and can be built again', async () => {
  await shop.setRules({ path: 'carts/*', method: 'PUT', times: 1, status: 422, message: 'Not today.' });
  await open();
  await findButton('Place Order', true);
  expect(alertFake.shown).toMatchObject([{ message: 'Not today.' }]);
  await pressButton('Try Again');
  await screen.findByText('Upgrade to Gold');
  expect(stateStore.getState().cart.cartIds).toEqual({});
});

test('a refused promo code unlocks the sheet, and an accepted one can be removed', async () => {
  const route = await open();
  expect(await addPromoCode(route, 'EXPIRED')).toBe(false);
  expect(alertFake.shown).toHaveLength(1);
  expect(await addPromoCode(route, 'UPGRADE')).toBe(true);
  await screen.findByText(/^-.*30\.00$/);
  await pressButton('Remove');
  await findButton('Add Promo Code');
});

test('the confirmation gets the cart as it is now, or a new one when it is gone', async () => {
  const route = await open();
  await findButton('Place Order', true);
  fireEvent.press(screen.getByRole('checkbox'));
  const first = await placeOrder(route);

  await shop.send(`PUT /dev/records/carts/${first.id}`, { body: { coupons: ['UPGRADE'] } });
  const changed = await placeOrder(route);
  expect([changed.id, changed.priceDetails?.totalPrice]).toEqual([first.id, '270.0']);
  expect(changed.checksum).not.toBe(first.checksum);

  await shop.setRules({ path: 'carts/*', method: 'GET', times: 1, status: 404 });
  const rebuilt = await placeOrder(route);
  expect(rebuilt.id).not.toBe(first.id);
  expect(rebuilt).toMatchObject({ cartLineProperties: [{ quantity: 1 }], cartCouponTokens: [] });
});

test('an extension that was bought without a reply is shown as complete, not bought again', async () => {
  const route = await open('MEMBER-SILVER-POINTS');
  await findButton('Place Order', true);
  fireEvent.press(screen.getByRole('checkbox'));
  const { id, checksum } = await placeOrder(route);
  const { order } = await createCartCheckout({ id, checksum, schemaType: 'membership' });

  await placeOrder(route);
  expect(route.navigator.navigate.mock.calls).toMatchObject([
    ['CheckoutComplete', { orderId: order.id, checkoutType: 'membership' }],
  ]);
});

test('a rank that was bought on another phone meanwhile is not sold again', async () => {
  const { navigator } = await open();
  await findButton('Place Order', true);
  fireEvent.press(screen.getByRole('checkbox'));
  await shop.send('PUT /dev/records/users/1', { body: { rank: 'gold' } });
  navigator.navigate.mockClear();
  await pressButton('Place Order');
  await waitFor(() => expect(alertFake.shown[0]?.message).toMatch(/^Your membership has changed/));
  expect([navigator.navigate.mock.calls, navigator.back.mock.calls.length]).toEqual([[], 1]);
  await waitFor(() =>
    expect(stateStore.getState().userProfile.loyaltyInformation.currentCustomerRank?.code).toBe('gold'),
  );
});

test('an order that a reload has left unpaid is paid or declined before there is another one', async () => {
  const first = await open();
  await findButton('Place Order', true);
  fireEvent.press(screen.getByRole('checkbox'));
  const { id, checksum } = await placeOrder(first);
  const { order } = await createCartCheckout({ id, checksum, schemaType: 'membership' });
  screen.unmount();

  const route = await open();
  await findButton('Place Order', true);
  fireEvent.press(screen.getByRole('checkbox'));
  await placeOrder(route);
  const dialog = () => getLastDialog(route) as ParamsOf<'ModalDialog'>;
  expect(dialog().key).toBe('declineOrderConfirmation');
  await act(async () => dialog().onCancel?.());
  const continued = { order: { id: order.id }, checkoutType: 'membership' };
  await waitFor(() =>
    expect(route.navigator.navigate.mock.lastCall).toMatchObject(['CheckoutPaymentModal', continued]),
  );

  await placeOrder(route);
  await act(async () => dialog().onContinue?.());
  await waitFor(() =>
    expect(route.navigator.navigate.mock.lastCall?.[0]).toBe('CheckoutOrderConfirmationModal'),
  );
  expect((await fetchOrder({ id: order.id })).order.state).toBe('declined');
});
