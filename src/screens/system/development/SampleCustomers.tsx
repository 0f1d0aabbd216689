/*
 * Lets a developer switch between sample accounts of the shop server with one press. A press runs
 * through runAction, which marks the pressed button as busy, and then through signIn, which turns
 * an email into credentials, opens a session and dispatches the result to the store. The store's
 * login state in turn decides whether a sign-out button follows the list.
 */
import { useState } from 'react';
import { createUserSocialMedia, fetchUserSocialMedia } from '@/api/endpoints/sign-in';
import { Button } from '@/components/buttons/button';
import { useNavigator } from '@/core/navigator';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { alertErrorMessage } from '@/helpers/errors';
import { openSession } from '@/services/account/sign-in';
import { loginSuccessAction, signOut } from '@/services/account/user-actions';

const emailsByCustomerName = {
  'Every Member': 'member@example.com',
  'Gift Friend': 'friend@example.com',
  'New Member': 'new@example.com',
  'Social Member': 'social@example.com',
  'Test Member': 'tester@example.com',
};

/**
 * Returns the customer's sign-in parameters. The social member has no password and signs in with a token
 * instead.
 */
async function getCredentials(email: string) {
  // The comparison is by email, so changing the address in the map above keeps this branch
  // working, while renaming the key does not.
  if (email !== emailsByCustomerName['Social Member'])
    return { approach: 'email', email, password: 'shop-server' };
  // The first call yields a one-time token, which the second exchanges for the token that
  // openSession receives, so the two requests must stay in this order.
  const { omniAuthOtp } = await createUserSocialMedia({ provider: 'facebook', mode: 'sdk' });
  const { data } = await fetchUserSocialMedia({ token: omniAuthOtp.token, accessToken: 'test-customer' });
  return { approach: 'omni_auth_otp_udid', token: data.omniAuthOtp };
}

/** Renders a sign-in button for each sample customer of the shop server. */
export function SampleCustomers() {
  const dispatch = useAppDispatch();
  const { navigate } = useNavigator();
  const isSignedIn = useAppSelector(({ login }) => !!login.auth.userId);
  // Holds the title of the customer button in progress, or 'out' during sign-out. While it is set,
  // the customer buttons are disabled, so a second sign-in cannot start.
  const [activeButton, setActiveButton] = useState('');

  async function runAction(name: string, action: () => Promise<void>) {
    setActiveButton(name);
    // A failure ends in an alert instead of a rejection, so the reset below runs either way and
    // the buttons become usable again.
    await action().catch(alertErrorMessage);
    setActiveButton('');
  }

  async function signIn(email: string) {
    // The current session has to end before the next one opens, so that switching customers never
    // skips signOut.
    if (isSignedIn) await signOut();
    await dispatch(loginSuccessAction(await openSession(await getCredentials(email))));
  }

  async function signOutAndReload() {
    await signOut();
    navigate('AppLoading');
  }

  return (
    <>
      {Object.entries(emailsByCustomerName).map(([name, email]) => (
        <Button
          key={name}
          outlined
          title={name}
          loading={activeButton === name}
          disabled={!!activeButton}
          onPress={() => runAction(name, () => signIn(email))}
        />
      ))}
      {isSignedIn && (
        <Button
          title="Sign out"
          loading={activeButton === 'out'}
          onPress={() => runAction('out', signOutAndReload)}
        />
      )}
    </>
  );
}
