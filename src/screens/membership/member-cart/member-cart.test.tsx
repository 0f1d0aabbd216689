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

async function renderMemberCart(skuCode = 'MEMBER-GOLD') {
  await shop.signIn();
  const { skus } = await fetchAllMemberships({ code: 'membership' });
  return renderScreen('MemberCheckoutHome', {
    rank: { payload: skus.find(({ code }) => code === skuCode) },
  });
}

type RenderedRoute = Awaited<ReturnType<typeof renderMemberCart>>;

async function addPromoCode({ navigator }: RenderedRoute, code: string) {
  await pressButton('Add Promo Code');
  const { onApplyPromoCode } = navigator.navigate.mock.lastCall![1] as RouteParams['ApplyCouponModal'];
  let succeeded: boolean | undefined;
  await act(async () => onApplyPromoCode?.(code, (outcome = true) => (succeeded = outcome)));
  return succeeded;
}

async function placeOrder({ navigator }: RenderedRoute) {
  navigator.navigate.mockClear();
  await pressButton('Place Order');
  await waitFor(() => expect(navigator.navigate).toHaveBeenCalled());
  return (navigator.navigate.mock.lastCall![1] as { cart: Cart }).cart;
}

test('shows the error and allows a retry if the cart cannot be created', async () => {
  await shop.setRules({ path: 'carts/*', method: 'PUT', times: 1, status: 422, message: 'Not today.' });
  await renderMemberCart();
  await findButton('Place Order', true);
  await waitFor(() => expect(alertFake.alerts).toMatchObject([{ message: 'Not today.' }]));
  await pressButton('Try Again');
  await screen.findByText('Upgrade to Gold');
  expect(stateStore.getState().cart.cartIds).toEqual({});
});

test('rejects an invalid promo code, and lets the customer remove a valid one', async () => {
  const route = await renderMemberCart();
  expect(await addPromoCode(route, 'EXPIRED')).toBe(false);
  expect(alertFake.alerts).toHaveLength(1);
  expect(await addPromoCode(route, 'UPGRADE')).toBe(true);
  await screen.findByText(/^-.*30\.00$/);
  await pressButton('Remove');
  await findButton('Add Promo Code');
});

test('reloads the cart before the order confirmation, or creates a new cart if the old cart no longer exists', async () => {
  const route = await renderMemberCart();
  await findButton('Place Order', true);
  fireEvent.press(screen.getByRole('checkbox'));
  const firstCart = await placeOrder(route);

  await shop.send(`PUT /dev/records/carts/${firstCart.id}`, { body: { coupons: ['UPGRADE'] } });
  const changedCart = await placeOrder(route);
  expect([changedCart.id, changedCart.priceDetails?.totalPrice]).toEqual([firstCart.id, '270.0']);
  expect(changedCart.checksum).not.toBe(firstCart.checksum);

  await shop.setRules({ path: 'carts/*', method: 'GET', times: 1, status: 404 });
  const newCart = await placeOrder(route);
  expect(newCart.id).not.toBe(firstCart.id);
  expect(newCart).toMatchObject({ cartLineProperties: [{ quantity: 1 }], cartCouponTokens: [] });
});

test('opens the completed order instead of ordering the same membership extension again', async () => {
  const route = await renderMemberCart('MEMBER-SILVER-POINTS');
  await findButton('Place Order', true);
  fireEvent.press(screen.getByRole('checkbox'));
  const { id, checksum } = await placeOrder(route);
  const { order } = await createCartCheckout({ id, checksum, schemaType: 'membership' });

  await placeOrder(route);
  expect(route.navigator.navigate.mock.calls).toMatchObject([
    ['CheckoutComplete', { orderId: order.id, checkoutType: 'membership' }],
  ]);
});

test('stops the purchase if the customer has already bought the rank on another device', async () => {
  const { navigator } = await renderMemberCart();
  await findButton('Place Order', true);
  fireEvent.press(screen.getByRole('checkbox'));
  await shop.send('PUT /dev/records/users/1', { body: { rank: 'gold' } });
  navigator.navigate.mockClear();
  await pressButton('Place Order');
  await waitFor(() => expect(alertFake.alerts[0]?.message).toMatch(/^Your membership has changed/));
  expect([navigator.navigate.mock.calls, navigator.back.mock.calls.length]).toEqual([[], 1]);
  await waitFor(() =>
    expect(stateStore.getState().userProfile.loyaltyInformation.currentCustomerRank?.code).toBe('gold'),
  );
});

test('asks the customer to pay for or decline an unpaid order before placing another order', async () => {
  const firstRoute = await renderMemberCart();
  await findButton('Place Order', true);
  fireEvent.press(screen.getByRole('checkbox'));
  const { id, checksum } = await placeOrder(firstRoute);
  const { order } = await createCartCheckout({ id, checksum, schemaType: 'membership' });
  screen.unmount();

  const route = await renderMemberCart();
  await findButton('Place Order', true);
  fireEvent.press(screen.getByRole('checkbox'));
  await placeOrder(route);
  const getDialog = () => getLastDialog(route) as ParamsOf<'ModalDialog'>;
  expect(getDialog().key).toBe('declineOrderConfirmation');
  await act(async () => getDialog().onCancel?.());
  const paymentParams = { order: { id: order.id }, checkoutType: 'membership' };
  await waitFor(() =>
    expect(route.navigator.navigate.mock.lastCall).toMatchObject(['CheckoutPaymentModal', paymentParams]),
  );

  await placeOrder(route);
  await act(async () => getDialog().onContinue?.());
  await waitFor(() =>
    expect(route.navigator.navigate.mock.lastCall?.[0]).toBe('CheckoutOrderConfirmationModal'),
  );
  expect((await fetchOrder({ id: order.id })).order.state).toBe('declined');
});
