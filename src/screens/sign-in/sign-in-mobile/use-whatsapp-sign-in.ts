import { useEffect, useRef, useState } from 'react';
import { startPoll } from '@/api/poll';
import { useRequestScope } from '@/api/scope';
import { useAction } from '@/components/hooks/action';
import { useOnForeground } from '@/components/hooks/use-foreground';
import { type ApiError, CANCELLED } from '@/core/api-error';
import { useNavigator } from '@/core/navigator';
import { type Destination, finishSignIn, handleSignInFailure, openSession } from '@/services/account/sign-in';
import type { Login } from '@/services/account/user-actions';
import { getResendInterval, verifyViaWhatsapp } from '@/services/account/verification';

const POLL_INTERVAL = 2000;
const NOT_CONFIRMED_YET = 401;
const NO_REPLY = 0;

/** The poll lasts as long as the wait for another token, or ten seconds when there is no such wait. */
function tryLimit() {
  const seconds = getResendInterval('sms');
  return Math.ceil(((seconds > 0 ? seconds : 10) * 1000) / POLL_INTERVAL);
}

/** Sends the customer to WhatsApp with a token, and signs in once the server has seen their message. */
export function useWhatsappSignIn(phone: string, destination: Destination) {
  const navigator = useNavigator();
  const scope = useRequestScope();
  const [issued, setIssued] = useState({ phone, token: '' });
  /** Null while no poll runs. */
  const [triesLeft, setTriesLeft] = useState<number | null>(null);
  const stopPoll = useRef(() => {});
  const [finish, isFinishing] = useAction(
    (login: Login) => finishSignIn(login, destination),
    handleSignInFailure,
  );

  function stopWhatsappSignInRetry() {
    stopPoll.current();
    setTriesLeft(null);
  }

  // biome-ignore lint/correctness/useExhaustiveDependencies: a token is good for one number only
  useEffect(() => {
    scope.cancel();
    stopWhatsappSignInRetry();
    setIssued({ phone, token: '' });
  }, [phone]);
  useOnForeground(() => setTriesLeft((left) => (left === null ? null : tryLimit())));

  function poll(token: string) {
    setIssued({ phone, token });
    if (!token) return;
    setTriesLeft(tryLimit());
    stopPoll.current = startPoll({
      ownerScope: scope,
      interval: POLL_INTERVAL,
      maxAttempts: tryLimit(),
      check: (run) =>
        openSession({ approach: 'phone_and_sms_token', phone, token }, run).finally(() =>
          setTriesLeft((left) => left && left - 1),
        ),
      isFatal(failure) {
        const code = (failure as ApiError | undefined)?.generalError?.code;
        return failure !== CANCELLED && code !== NOT_CONFIRMED_YET && code !== NO_REPLY;
      },
      onResult(login) {
        stopWhatsappSignInRetry();
        void finish(login);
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
    setIssued({ phone, token: '' });
    return verifyViaWhatsapp(phone, poll, scope);
  });

  return {
    token: issued.phone === phone ? issued.token : '',
    /** The last try runs without it. */
    isWaiting: (triesLeft ?? 0) > 1 || isFinishing,
    handleWhatsappTokenSignIn,
    stopWhatsappSignInRetry,
  };
}
