import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { useRequestScope } from '@/api/scope';
import { useCountdown } from '@/components/feedback/countdown';
import { useAction } from '@/components/hooks/action';
import { useCodeSession } from '@/components/hooks/use-code-session';
import { useNavigator } from '@/core/navigator';
import { AccountService } from '@/services/account/account-service';
import { ACTION_USER_REGISTER, type Destination, signIn } from '@/services/account/sign-in';
import { alertCodeSent, getResendInterval } from '@/services/account/verification';
import { EmailTokenAuthenticationView } from './EmailTokenAuthenticationView';

interface EmailTokenAuthenticationControllerProps {
  attemptedPathAndParams: Destination;
  email: string;
}

export function EmailTokenAuthenticationController({
  attemptedPathAndParams,
  email,
}: EmailTokenAuthenticationControllerProps) {
  const navigator = useNavigator();
  const scope = useRequestScope();
  const open = useCodeSession(scope);
  const [typed, setTyped] = useState('');
  const { left, start } = useCountdown();
  const resetCountDown = () => start(getResendInterval('email'));
  // biome-ignore lint/correctness/useExhaustiveDependencies: the previous screen has just sent a code
  useEffect(resetCountDown, []);

  const [onSubmit, submitting] = useAction(async () => {
    const emailToken = typed.trim();
    const actions = await signIn(
      { approach: 'email_and_email_token', email, emailToken },
      { destination: attemptedPathAndParams, scope, open, tracked: {}, handles: [ACTION_USER_REGISTER] },
    );
    if (actions) navigator.navigate('Register', { email, emailToken, actions, attemptedPathAndParams });
  });

  const [onResendCode] = useAction(async () => {
    Keyboard.dismiss();
    await AccountService.getToken({ type: 'email', value: email }, scope);
    alertCodeSent();
    resetCountDown();
  });

  return (
    <EmailTokenAuthenticationView
      email={email}
      emailToken={typed}
      emailTokenTimeout={left}
      submitting={submitting}
      onEmailTokenChange={setTyped}
      onSubmit={onSubmit}
      onResendCode={onResendCode}
    />
  );
}
