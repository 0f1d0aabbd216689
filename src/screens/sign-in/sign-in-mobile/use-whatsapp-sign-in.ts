import { useEffect, useRef, useState } from 'react';
import { startPoll } from '@/api/poll';
import { useRequestScope } from '@/api/scope';
import { useAction } from '@/components/hooks/action';
import { useOnForeground } from '@/components/hooks/use-foreground';
import { type ApiError, CANCELLED } from '@/core/api-error';
import { useNavigator } from '@/core/navigator';
import { type Destination, finishSignIn, handleSignInFailure, openSession } from '@/services/account/sign-in';
import type { SignInResult } from '@/services/account/user-actions';
import { getResendInterval, verifyViaWhatsapp } from '@/services/account/verification';

const POLL_INTERVAL = 2000;
const TOKEN_NOT_CONFIRMED_ERROR_CODE = 401;
const NETWORK_ERROR_CODE = 0;

/**
 * Returns the maximum number of poll attempts. Polling lasts until the customer can request a new token, or
 * for ten seconds if there is no resend interval.
 */
function getMaxAttempts() {
  const resendInterval = getResendInterval('sms');
  return Math.ceil(((resendInterval > 0 ? resendInterval : 10) * 1000) / POLL_INTERVAL);
}

/**
 * Lets the customer sign in by sending a WhatsApp message that contains a token. Polls until the server has
 * received the message.
 */
export function useWhatsappSignIn(phone: string, destination: Destination) {
  const navigator = useNavigator();
  const scope = useRequestScope();
  const [verification, setVerification] = useState({ phone, token: '' });
  /** The number of poll attempts left, or null while the app isn't polling. */
  const [attemptsLeft, setAttemptsLeft] = useState<number | null>(null);
  const stopPollRef = useRef(() => {});
  const [completeSignIn, isCompleting] = useAction(
    (signInResult: SignInResult) => finishSignIn(signInResult, destination),
    handleSignInFailure,
  );

  function stopWhatsappSignInRetry() {
    stopPollRef.current();
    setAttemptsLeft(null);
  }

  // biome-ignore lint/correctness/useExhaustiveDependencies: a token is only valid for one number
  useEffect(() => {
    scope.cancel();
    stopWhatsappSignInRetry();
    setVerification({ phone, token: '' });
  }, [phone]);
  useOnForeground(() => setAttemptsLeft((attempts) => (attempts === null ? null : getMaxAttempts())));

  function startPolling(token: string) {
    setVerification({ phone, token });
    if (!token) return;
    setAttemptsLeft(getMaxAttempts());
    stopPollRef.current = startPoll({
      ownerScope: scope,
      interval: POLL_INTERVAL,
      maxAttempts: getMaxAttempts(),
      check: (attemptScope) =>
        openSession({ approach: 'phone_and_sms_token', phone, token }, attemptScope).finally(() =>
          setAttemptsLeft((attempts) => attempts && attempts - 1),
        ),
      isFatal(failure) {
        const errorCode = (failure as ApiError | undefined)?.generalError?.code;
        return (
          failure !== CANCELLED &&
          errorCode !== TOKEN_NOT_CONFIRMED_ERROR_CODE &&
          errorCode !== NETWORK_ERROR_CODE
        );
      },
      onResult(signInResult) {
        stopWhatsappSignInRetry();
        void completeSignIn(signInResult);
      },
      onFailure(failure) {
        stopWhatsappSignInRetry();
        handleSignInFailure(failure);
      },
      onGiveUp() {
        stopWhatsappSignInRetry();
        navigator.navigate('ModalDialog', {
          key: 'whatsappTokenVerificationRetryEnd',
          onContinue: handleWhatsappTokenSignIn,
        });
      },
    });
  }

  const [handleWhatsappTokenSignIn] = useAction(() => {
    stopWhatsappSignInRetry();
    setVerification({ phone, token: '' });
    return verifyViaWhatsapp(phone, startPolling, scope);
  });

  return {
    token: verification.phone === phone ? verification.token : '',
    /** Whether to show the loading overlay. The overlay disappears before the last poll attempt. */
    isWaiting: (attemptsLeft ?? 0) > 1 || isCompleting,
    handleWhatsappTokenSignIn,
    stopWhatsappSignInRetry,
  };
}
