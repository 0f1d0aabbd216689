/*
 * Reads the user from the store and passes it to the password form.
 */
import { useAppSelector } from '@/core/store';
import { PasswordChangeController } from './PasswordChangeController';

export function PasswordChangeContainer() {
  const user = useAppSelector(({ userProfile }) => userProfile.user);
  return <PasswordChangeController user={user} />;
}
