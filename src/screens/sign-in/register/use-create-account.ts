import { useRef } from 'react';
import { createRegistration, type SessionArguments } from '@/api/endpoints/sign-in';
import { useRequestScope } from '@/api/scope';
import type { FormValues } from '@/components/forms/user-form/user-fields';
import { useRecoverableWrite } from '@/components/hooks/use-recoverable-write';
import { getGuestToken, openSession } from '@/services/account/sign-in';
import type { SignInResult } from '@/services/account/user-actions';

interface Session {
  authToken?: string | null;
  userId?: number | null;
}

/**
 * Returns the credentials for signing in to the new account. A phone number needs no verification code,
 * because the registration has linked it to this device.
 */
const getCredentials = ({ phone, email, password }: FormValues): SessionArguments =>
  phone
    ? { approach: 'phone_udid_v2', phone: phone.replace(' ', '') }
    : { approach: 'email', email, password };

/**
 * Returns a function that creates the account only once, even if the form is submitted again. The function
 * resolves to undefined if the customer must activate the account first.
 */
export function useCreateAccount() {
  const scope = useRequestScope();
  const sessionRef = useRef<Session>(undefined);
  const sendRegistration = useRecoverableWrite<FormValues, Session>(
    async (fields) => (await createRegistration({ fields, guestToken: getGuestToken() }, scope)).registration,
    ({ unconfirmedInput }) => openSession(getCredentials(unconfirmedInput), scope),
  );

  return async (fields: FormValues): Promise<SignInResult | undefined> => {
    sessionRef.current ??= await sendRegistration(fields);
    const { authToken, userId } = sessionRef.current;
    if (authToken && userId) return { authToken, userId, approach: fields.approach, isRegister: true };
  };
}
