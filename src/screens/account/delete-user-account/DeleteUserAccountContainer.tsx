/*
 * Reads the user from the store and passes it to the deletion form.
 */
import { useAppSelector } from '@/core/store';
import { DeleteUserAccountController } from './DeleteUserAccountController';

export function DeleteUserAccountContainer() {
  const user = useAppSelector(({ userProfile }) => userProfile.user);
  return <DeleteUserAccountController user={user} />;
}
