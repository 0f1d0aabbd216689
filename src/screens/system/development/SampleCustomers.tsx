import { useState } from 'react';
import { createUserSocialMedia, fetchUserSocialMedia } from '@/api/endpoints/sign-in';
import { Button } from '@/components/buttons/button';
import { useNavigator } from '@/core/navigator';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { alertErrorMessage } from '@/helpers/errors';
import { openSession } from '@/services/account/sign-in';
import { loginSuccessAction, signOut } from '@/services/account/user-actions';

const customers = {
  'Every Member': 'member@example.com',
  'Gift Friend': 'friend@example.com',
  'New Member': 'new@example.com',
  'Social Member': 'social@example.com',
  'Test Member': 'tester@example.com',
};

/** The social member has no password. */
async function credentialsOf(email: string) {
  if (email !== customers['Social Member']) return { approach: 'email', email, password: 'shop-server' };
  const { omniAuthOtp } = await createUserSocialMedia({ provider: 'facebook', mode: 'sdk' });
  const { data } = await fetchUserSocialMedia({ token: omniAuthOtp.token, accessToken: 'test-customer' });
  return { approach: 'omni_auth_otp_udid', token: data.omniAuthOtp };
}

/** The customers of the shop server, each signed in by a press. */
export function SampleCustomers() {
  const dispatch = useAppDispatch();
  const { navigate } = useNavigator();
  const isSignedIn = useAppSelector(({ login }) => !!login.auth.userId);
  const [busy, setBusy] = useState('');

  async function run(name: string, action: () => Promise<void>) {
    setBusy(name);
    await action().catch(alertErrorMessage);
    setBusy('');
  }

  async function signIn(email: string) {
    if (isSignedIn) await signOut();
    await dispatch(loginSuccessAction(await openSession(await credentialsOf(email))));
  }

  async function leave() {
    await signOut();
    navigate('AppLoading');
  }

  return (
    <>
      {Object.entries(customers).map(([name, email]) => (
        <Button
          key={name}
          outlined
          title={name}
          loading={busy === name}
          disabled={!!busy}
          onPress={() => run(name, () => signIn(email))}
        />
      ))}
      {isSignedIn && <Button title="Sign out" loading={busy === 'out'} onPress={() => run('out', leave)} />}
    </>
  );
}
