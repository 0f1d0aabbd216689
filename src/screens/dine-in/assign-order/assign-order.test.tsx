import { act, waitFor } from '@testing-library/react-native';
import type { ParamsOf } from '@/core/routes';
import { renderScreen } from '@/navigation/render-screen';
import { getLastDialog, setupTestShop } from '@/navigation/screen-testing';
import { alertFake } from '@/platform/alert/fake';

const shop = setupTestShop();

test.each([
  ['OR-READY', 'assignOrderSuccess'],
  ['OR-NONE', 'assignOrderNotFound'],
  ['OR-OTHER', 'assignOrderBelongsToOther'],
  ['OR-EARLY', 'assignOrderOrderStateInvalid'],
  ['OR-IMPORT', 'assignOrderShopifyOrderNotFound'],
])('the claim of %s gives way to the dialog %s', async (referenceNumber, key) => {
  await shop.signIn();
  const { navigator } = await renderScreen('AssignOrderModal', { referenceNumber, skipConfirmation: true });
  await waitFor(() =>
    expect(navigator.replace).toHaveBeenCalledWith('ModalDialog', expect.objectContaining({ key })),
  );
});

test('any other failure is told, and its button closes the screen', async () => {
  await shop.signIn();
  await shop.setRules({ path: 'orders/assign_to_customer', status: 500, message: 'Out of order' });
  const { navigator } = await renderScreen('AssignOrderModal', { data: 'OR-READY', skipConfirmation: true });
  await waitFor(() => expect(alertFake.shown.at(-1)?.message).toBe('Out of order'));
  alertFake.shown.at(-1)?.buttons?.[0]?.onPress?.();
  expect(navigator.back).toHaveBeenCalled();
});

test('a text in place of the flag skips nothing, and a guest takes the scanned text through sign-in', async () => {
  const route = await renderScreen('AssignOrderModal', {
    inAppCameraScanData: 'receipt',
    skipConfirmation: 'true' as never,
  });
  await act(async () => (getLastDialog(route) as ParamsOf<'ModalDialog'>).onContinue?.());
  expect(route.navigator.replace).toHaveBeenCalledWith('LoginRegisterModal', {
    attemptedPathAndParams: {
      routeName: 'AssignOrderModal',
      params: { data: 'receipt', skipConfirmation: true },
    },
  });
});

test('a member whose sign-in has ended is led to the next one, and from there back to the claim', async () => {
  await shop.signIn();
  await shop.setRules({ path: 'orders/assign_to_customer', status: 401, message: 'Please sign in again.' });
  const params = { referenceNumber: 'OR-READY', skipConfirmation: true };
  const { navigator } = await renderScreen('AssignOrderModal', params);
  await waitFor(() => expect(navigator.replace).toHaveBeenCalled());
  expect(navigator.replace).toHaveBeenCalledWith('LoginRegisterModal', {
    attemptedPathAndParams: { routeName: 'AssignOrderModal', params },
  });
  expect(navigator.back).not.toHaveBeenCalled();
});
