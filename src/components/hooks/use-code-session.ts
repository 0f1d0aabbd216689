import { useRef } from 'react';
import type { SessionArguments } from '@/api/endpoints/sign-in';
import type { RequestScope } from '@/api/scope';
import { openSession } from '@/services/account/sign-in';
import type { SignInResult } from '@/services/account/user-actions';
import { useRecoverableWrite } from './use-recoverable-write';

/**
 * Returns a function that opens a session with a one-time code. It can be retried after a lost response, even
 * if the first attempt has already used up the code.
 */
export function useCodeSession(scope: RequestScope) {
  const loginRef = useRef<SignInResult>(undefined);
  const openRecoverably = useRecoverableWrite(
    (credentials: SessionArguments) => openSession(credentials, scope),
    // An accepted SMS code links the phone number to this device, which can then open a session without a
    // code. An e-mail code doesn't, so the customer needs a new one.
    ({ input: { phone }, errorResponse }) =>
      phone ? openSession({ approach: 'phone_udid_v2', phone }, scope) : Promise.reject(errorResponse),
  );

  return async (credentials: SessionArguments) => {
    loginRef.current ??= await openRecoverably(credentials);
    return loginRef.current;
  };
}
