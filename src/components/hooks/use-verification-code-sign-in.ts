import { useRef } from 'react';
import type { SessionArguments } from '@/api/endpoints/sign-in';
import type { RequestScope } from '@/api/scope';
import { openSession } from '@/services/account/sign-in';
import type { SignInResult } from '@/services/account/user-actions';
import { useRecoverableWrite } from './use-recoverable-write';

/**
 * Returns a function that signs the customer in with a verification code. If the response to an accepted SMS
 * code is lost, the customer can retry with the same code.
 */
export function useVerificationCodeSignIn(scope: RequestScope) {
  const signInResultRef = useRef<SignInResult>(undefined);
  const openSessionWithRecovery = useRecoverableWrite(
    (credentials: SessionArguments) => openSession(credentials, scope),
    // Once the server has accepted an SMS code, this device can open sessions for the phone number without a
    // code. E-mail codes have no such effect, so the customer needs a new code.
    ({ input: { phone }, errorResponse }) =>
      phone ? openSession({ approach: 'phone_udid_v2', phone }, scope) : Promise.reject(errorResponse),
  );

  return async (credentials: SessionArguments) => {
    signInResultRef.current ??= await openSessionWithRecovery(credentials);
    return signInResultRef.current;
  };
}
