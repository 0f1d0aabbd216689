/*
 * Tests the promo code modal through its rendered screen, with a test shop answering the requests.
 * The tests type a code and press the button through `submitPromoCode`, then look at the message,
 * the callbacks and the navigation. They depend on the signed-in customer and the `ecom` order
 * method that are set up before each test.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { refreshOrderMethodAction } from '@/core/actions';
import type { ParamsOf } from '@/core/routes';
import { stateStore } from '@/core/store';
import { renderScreen } from '@/navigation/render-screen';
import { pressButton, setupTestShop } from '@/navigation/screen-testing';

const shop = setupTestShop();

/**
 * The default callback is a mock that never answers, so the modal keeps waiting until a test
 * answers for it. Entries in `params` override the defaults.
 */
async function submitPromoCode(code: string, params: ParamsOf<'ApplyCouponModal'> = {}) {
  const onApplyPromoCode = jest.fn();
  const { navigator } = await renderScreen('ApplyCouponModal', { onApplyPromoCode, ...params });
  fireEvent.changeText(await screen.findByLabelText('Promo Code'), code);
  await pressButton('Apply');
  return { navigator, onApplyPromoCode };
}

beforeEach(async () => {
  await shop.loadData();
  await shop.signIn();
  stateStore.dispatch(refreshOrderMethodAction({ code: 'ecom', commerceChannel: 'ecom' }));
});

// The last code does exist, but not for the `ecom` channel. It gets past the validity check and
// fails on the channel.
test.each([
  ['NO/SUCH?', 'Invalid promo code'],
  ['EXPIRED', 'Expired'],
  ['UPGRADE', 'Promotion code is not valid for Retail orders'],
])('rejects the promo code %s with the message "%s"', async (code, message) => {
  const { onApplyPromoCode } = await submitPromoCode(code);
  await screen.findByText(message);
  expect(onApplyPromoCode).not.toHaveBeenCalled();
});

test('opens the sign-in if the server accepts promo codes only from members', async () => {
  // The 401 makes the lookup itself fail, so the modal closes and asks for the sign-in without
  // calling `onApplyPromoCode`.
  await shop.setRules({ path: 'coupon_tokens/by_token/*', code: 401 });
  const onRequestLogin = jest.fn();
  const { navigator } = await submitPromoCode('WELCOME20', { onRequestLogin });
  await waitFor(() => expect(onRequestLogin).toHaveBeenCalledTimes(1));
  expect(navigator.back).toHaveBeenCalledTimes(1);
});

test('stays open until the promo code has been applied', async () => {
  // The spaces show that the code is trimmed. The membership type changes the channel, so the code
  // that was rejected for retail is accepted here.
  const { navigator, onApplyPromoCode } = await submitPromoCode(' UPGRADE ', { commerceType: 'membership' });
  await waitFor(() => expect(onApplyPromoCode).toHaveBeenCalledWith('UPGRADE', expect.any(Function)));
  await act(async () => onApplyPromoCode.mock.calls[0][1](false));
  await pressButton('Apply');
  await waitFor(() => expect(onApplyPromoCode).toHaveBeenCalledTimes(2));
  expect(navigator.back).not.toHaveBeenCalled();
  // Calling back without an argument counts as success, so the modal closes now.
  await act(async () => onApplyPromoCode.mock.calls[1][1]());
  await waitFor(() => expect(navigator.back).toHaveBeenCalledTimes(1));
});
