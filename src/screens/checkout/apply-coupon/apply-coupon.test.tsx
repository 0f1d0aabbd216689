import { act, configure, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { refreshOrderMethodAction } from '@/core/actions';
import { stateStore } from '@/core/store';
import { renderScreen } from '@/navigation/render-screen';
import { loadShop } from '@/services/system/testing';
import { shopForTests } from '../../../../shop-server/testing';

jest.setTimeout(60_000);
configure({ asyncUtilTimeout: 20_000 });

const shop = shopForTests();
const press = async (name: string) =>
  fireEvent.press(await screen.findByRole('button', { name, disabled: false }));

async function enter(code: string, commerceType?: string) {
  const onApplyPromoCode = jest.fn();
  const { navigator } = await renderScreen('ApplyCouponModal', { onApplyPromoCode, commerceType });
  fireEvent.changeText(await screen.findByLabelText('Promo Code'), code);
  await press('Apply');
  return { navigator, onApplyPromoCode };
}

beforeAll(async () => {
  await loadShop(shop.url, { asMember: true });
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

test('a failure of the opener unlocks the sheet for the same code, and success closes it', async () => {
  const { navigator, onApplyPromoCode } = await enter(' UPGRADE ', 'membership');
  await waitFor(() => expect(onApplyPromoCode).toHaveBeenCalledWith('UPGRADE', expect.any(Function)));
  await act(async () => onApplyPromoCode.mock.calls[0][1](false));
  await press('Apply');
  await waitFor(() => expect(onApplyPromoCode).toHaveBeenCalledTimes(2));
  expect(navigator.back).not.toHaveBeenCalled();
  await act(async () => onApplyPromoCode.mock.calls[1][1]());
  await waitFor(() => expect(navigator.back).toHaveBeenCalledTimes(1));
});
