/*
 * Renders the assign-order route against a test shop and checks how the screen gives way: to a
 * dialog, to sign-in, or by going back. The shop's rules force the server errors, and the fakes
 * for alerts and dialogs stand in for the customer's taps.
 */
import { act, waitFor } from '@testing-library/react-native';
import type { ParamsOf } from '@/core/routes';
import { renderScreen } from '@/navigation/render-screen';
import { getLastDialog, setupTestShop } from '@/navigation/screen-testing';
import { alertFake } from '@/platform/alert/fake';

const shop = setupTestShop();

// Each reference number leads to a different answer from the test shop. The last column is the key
// of the dialog that has to replace the screen.
test.each([
  ['shows a confirmation after the order has been assigned', 'OR-READY', 'assignOrderSuccess'],
  ['reports an unknown order', 'OR-NONE', 'assignOrderNotFound'],
  ['reports an order that belongs to another customer', 'OR-OTHER', 'assignOrderBelongsToOther'],
  ['reports an order that is not ready yet', 'OR-EARLY', 'assignOrderOrderStateInvalid'],
  ['reports an order that has not been imported yet', 'OR-IMPORT', 'assignOrderShopifyOrderNotFound'],
])('%s', async (_title, referenceNumber, key) => {
  // A guest would be sent to sign-in before any request is made.
  await shop.signIn();
  const { navigator } = await renderScreen('AssignOrderModal', { referenceNumber, skipConfirmation: true });
  await waitFor(() =>
    expect(navigator.replace).toHaveBeenCalledWith('ModalDialog', expect.objectContaining({ key })),
  );
});

test('closes the screen when the customer dismisses the alert about a server error', async () => {
  await shop.signIn();
  // This error has no dialog of its own, so the controller shows the server's message in an alert.
  await shop.setRules({ path: 'orders/assign_to_customer', status: 500, message: 'Out of order' });
  const { navigator } = await renderScreen('AssignOrderModal', { data: 'OR-READY', skipConfirmation: true });
  await waitFor(() => expect(alertFake.alerts.at(-1)?.message).toBe('Out of order'));
  // The alert alone leaves the screen open. Its button is what calls `back`.
  alertFake.alerts.at(-1)?.buttons?.[0]?.onPress?.();
  expect(navigator.back).toHaveBeenCalled();
});

test('asks guests to confirm and sign in, even if a deep link sets skipConfirmation', async () => {
  // The cast lets the text 'true' past the param type, the way a deep link would deliver it. Since
  // it isn't the boolean, the confirmation still opens.
  const route = await renderScreen('AssignOrderModal', {
    inAppCameraScanData: 'receipt',
    skipConfirmation: 'true' as never,
  });
  await act(async () => (getLastDialog(route) as ParamsOf<'ModalDialog'>).onContinue?.());
  // The scanned text moves from `inAppCameraScanData` to `data`, and `skipConfirmation` is now the
  // boolean. `referenceNumber` is undefined here, which this matcher treats like a missing
  // property.
  expect(route.navigator.replace).toHaveBeenCalledWith('LoginRegisterModal', {
    attemptedPathAndParams: {
      routeName: 'AssignOrderModal',
      params: { data: 'receipt', skipConfirmation: true },
    },
  });
});

test('asks the customer to sign in again if the session has expired, then resumes the assignment', async () => {
  await shop.signIn();
  // The app still regards the customer as signed in, so the request is sent and only its 401 leads
  // to sign-in.
  await shop.setRules({ path: 'orders/assign_to_customer', status: 401, message: 'Please sign in again.' });
  const params = { referenceNumber: 'OR-READY', skipConfirmation: true };
  const { navigator } = await renderScreen('AssignOrderModal', params);
  await waitFor(() => expect(navigator.replace).toHaveBeenCalled());
  expect(navigator.replace).toHaveBeenCalledWith('LoginRegisterModal', {
    attemptedPathAndParams: { routeName: 'AssignOrderModal', params },
  });
  // Going back as well would close the sign-in screen that has just opened.
  expect(navigator.back).not.toHaveBeenCalled();
});
