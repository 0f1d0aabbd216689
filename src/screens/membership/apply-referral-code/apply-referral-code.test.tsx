/*
 * Runs the referral code screen against a test shop, from an empty submission through a rejected
 * code to an accepted one.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { stateStore } from '@/core/store';
import { renderScreen } from '@/navigation/render-screen';
import { findButton, getLastDialog, pressButton, setupTestShop } from '@/navigation/screen-testing';
import { alertFake } from '@/platform/alert/fake';

const shop = setupTestShop();

test('shows why a referral code was rejected, and locks the field once a code is accepted', async () => {
  await shop.signIn();
  const route = await renderScreen('ApplyReferralCode');
  const enterCode = (text: string) => fireEvent.changeText(screen.getByLabelText('Referral Code'), text);
  async function submitAndConfirm() {
    // Forget earlier navigation calls, so that the wait below can't be satisfied by the previous
    // submission's dialog.
    route.navigator.navigate.mockClear();
    await pressButton('Submit');
    await waitFor(() => expect(getLastDialog(route)).toBeDefined());
    await act(async () => getLastDialog(route)?.buttons?.[0]?.onPress?.());
  }

  // The empty field fails the required rule, so the confirmation dialog must not open.
  await pressButton('Submit');
  await screen.findByText('referral code is required');
  expect(getLastDialog(route)).toBeUndefined();

  enterCode('M9999');
  await submitAndConfirm();
  await screen.findByText(/do not know this referral code/);
  // The trailing space checks that the code is trimmed before it is saved. Editing must also
  // remove the old error.
  enterCode('M0002 ');
  expect(screen.queryByText(/do not know this referral code/)).not.toBeOnTheScreen();

  await submitAndConfirm();
  await waitFor(() =>
    expect(stateStore.getState().userProfile.user.affiliatedUserMembershipCode).toBe('M0002'),
  );
  await findButton('Submit', true);
  expect(screen.getByDisplayValue('M0002')).toBeDisabled();
  // The rejection belongs next to the field, not in an alert.
  expect(alertFake.alerts).toEqual([]);
});
