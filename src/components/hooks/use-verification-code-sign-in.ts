import { useRef } from 'react';
import type { SessionArguments } from '@/api/endpoints/sign-in';
import type { RequestScope } from '@/api/scope';
import { openSession } from '@/services/account/sign-in';
import type { SignInResult } from '@/services/account/user-actions';
import { useRecoverableWrite } from './use-recoverable-write';

/**
 * Returns a function that signs the customer in with a verification code. After a network error, the customer
 * can retry with the same SMS code, even if the server has already accepted it.
 */
export function useVerificationCodeSignIn(scope: RequestScope) {
  const signInResultRef = useRef<SignInResult>(undefined);
  const openSessionWithRecovery = useRecoverableWrite(
    (credentials: SessionArguments) => openSession(credentials, scope),
    // Once the server has accepted an SMS code, this device can sign in with the phone number alone. There is
    // no such fallback for codes sent by e-mail, so the customer needs a new code.
    ({ input: { phone }, errorResponse }) =>
      phone ? openSession({ approach: 'phone_udid_v2', phone }, scope) : Promise.reject(errorResponse),
  );

  return async (credentials: SessionArguments) => {
    signInResultRef.current ??= await openSessionWithRecovery(credentials);
    return signInResultRef.current;
  };
}
