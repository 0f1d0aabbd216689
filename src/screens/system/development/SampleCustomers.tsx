import { useState } from 'react';
import { createSession } from '@/api/endpoints/sign-in';
import { Button } from '@/components/buttons/button';
import { useNavigator } from '@/core/navigator';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { alertErrorMessage } from '@/helpers/errors';
import { loginSuccessAction, signOut } from '@/services/account/user-actions';

const customers = {
  'Every Member': 'member@example.com',
  'Gift Friend': 'friend@example.com',
  'New Member': 'new@example.com',
  'Social Member': 'social@example.com',
  'Test Member': 'tester@example.com',
};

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
    const { session } = await createSession({ approach: 'email', email, password: 'shop-server' });
    const login = { authToken: session.authToken ?? '', userId: session.userId ?? 0 };
    await dispatch(loginSuccessAction({ ...login, checkLocale: true, approach: 'email' }));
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
