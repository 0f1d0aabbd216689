import { useRef } from 'react';
import { createRegistration, type SessionArguments } from '@/api/endpoints/sign-in';
import { useRequestScope } from '@/api/scope';
import type { FormValues } from '@/components/forms/user-form/user-fields';
import { useRecoverableWrite } from '@/components/hooks/use-recoverable-write';
import { guestToken, openSession } from '@/services/account/sign-in';
import type { Login } from '@/services/account/user-actions';

interface Session {
  authToken?: string | null;
  userId?: number | null;
}

/** Registering binds the number to this device. */
const credentialsOf = ({ phone, email, password }: FormValues): SessionArguments =>
  phone
    ? { approach: 'phone_udid_v2', phone: phone.replace(' ', '') }
    : { approach: 'email', email, password };

/** Creates the account once, however often the form is sent. Gives no login when it must be activated first. */
export function useCreateAccount() {
  const scope = useRequestScope();
  const created = useRef<Session>(undefined);
  const send = useRecoverableWrite<FormValues, Session>(
    async (fields) => (await createRegistration({ fields, guestToken: guestToken() }, scope)).registration,
    ({ unanswered }) => openSession(credentialsOf(unanswered), scope),
  );

  return async (fields: FormValues): Promise<Login | undefined> => {
    created.current ??= await send(fields);
    const { authToken, userId } = created.current;
    if (authToken && userId) return { authToken, userId, approach: fields.approach, isRegister: true };
  };
}
