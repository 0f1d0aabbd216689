import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { useRequestScope } from '@/api/scope';
import { useCountdown } from '@/components/feedback/countdown';
import { useAction } from '@/components/hooks/action';
import { useVerificationCodeSignIn } from '@/components/hooks/use-verification-code-sign-in';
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
  const startSession = useVerificationCodeSignIn(scope);
  const [enteredCode, setEnteredCode] = useState('');
  const { secondsLeft, start: startCountdown } = useCountdown();
  const resetCountDown = () => startCountdown(getResendInterval('email'));
  // biome-ignore lint/correctness/useExhaustiveDependencies: start on mount, when a code was just sent
  useEffect(resetCountDown, []);

  const [onSubmit, submitting] = useAction(async () => {
    const emailToken = enteredCode.trim();
    const serverActions = await signIn(
      { approach: 'email_and_email_token', email, emailToken },
      {
        destination: attemptedPathAndParams,
        scope,
        startSession,
        trackingParams: {},
        handledActions: [ACTION_USER_REGISTER],
      },
    );
    if (serverActions)
      navigator.navigate('Register', { email, emailToken, actions: serverActions, attemptedPathAndParams });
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
      emailToken={enteredCode}
      emailTokenTimeout={secondsLeft}
      submitting={submitting}
      onEmailTokenChange={setEnteredCode}
      onSubmit={onSubmit}
      onResendCode={onResendCode}
    />
  );
}
