import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { refreshOrderMethodAction } from '@/core/actions';
import type { ParamsOf } from '@/core/routes';
import { stateStore } from '@/core/store';
import { renderScreen } from '@/navigation/render-screen';
import { pressButton, setupTestShop } from '@/navigation/screen-testing';

const shop = setupTestShop();

async function enter(code: string, params: ParamsOf<'ApplyCouponModal'> = {}) {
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

test.each([
  ['NO/SUCH?', 'Invalid promo code'],
  ['EXPIRED', 'Expired'],
  ['UPGRADE', 'Promotion code is not valid for Retail orders'],
])('%s is refused', async (code, reason) => {
  const { onApplyPromoCode } = await enter(code);
  await screen.findByText(reason);
  expect(onApplyPromoCode).not.toHaveBeenCalled();
});

test('a guest is asked to sign in when the server keeps codes from guests', async () => {
  await shop.setRules({ path: 'coupon_tokens/by_token/*', code: 401 });
  const onRequestLogin = jest.fn();
  const { navigator } = await enter('WELCOME20', { onRequestLogin });
  await waitFor(() => expect(onRequestLogin).toHaveBeenCalledTimes(1));
  expect(navigator.back).toHaveBeenCalledTimes(1);
});

test('a failure of the opener unlocks the sheet for the same code, and success closes it', async () => {
  const { navigator, onApplyPromoCode } = await enter(' UPGRADE ', { commerceType: 'membership' });
  await waitFor(() => expect(onApplyPromoCode).toHaveBeenCalledWith('UPGRADE', expect.any(Function)));
  await act(async () => onApplyPromoCode.mock.calls[0][1](false));
  await pressButton('Apply');
  await waitFor(() => expect(onApplyPromoCode).toHaveBeenCalledTimes(2));
  expect(navigator.back).not.toHaveBeenCalled();
  await act(async () => onApplyPromoCode.mock.calls[1][1]());
  await waitFor(() => expect(navigator.back).toHaveBeenCalledTimes(1));
});
