import { useRef } from 'react';
import type { SessionArguments } from '@/api/endpoints/sign-in';
import type { RequestScope } from '@/api/scope';
import { openSession } from '@/services/account/sign-in';
import type { Login } from '@/services/account/user-actions';
import { useRecoverableWrite } from './use-recoverable-write';

/** Opens a session with a one-time code, so that a retry does not fail on the code that the first try has spent. */
export function useCodeSession(scope: RequestScope) {
  const opened = useRef<Login>(undefined);
  const open = useRecoverableWrite(
    (credentials: SessionArguments) => openSession(credentials, scope),
    // An accepted SMS code binds the number to this device; an e-mail code leaves no such trace.
    ({ input: { phone }, refusal }) =>
      phone ? openSession({ approach: 'phone_udid_v2', phone }, scope) : Promise.reject(refusal),
  );

  return async (credentials: SessionArguments) => {
    opened.current ??= await open(credentials);
    return opened.current;
  };
}
