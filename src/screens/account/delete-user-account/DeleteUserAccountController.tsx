/*
 * Collects the confirmations and a reason, then deletes the customer's account. Submitting runs in
 * a fixed order: support ticket, deletion, sign-out, completion screen. The steps are awaited, so
 * a failure stops the later ones and the customer can submit again. The ticket ref and the
 * recoverable deletion let such a second attempt pick up where the first one stopped.
 */
import { useRef } from 'react';
import { Keyboard } from 'react-native';
import { createSupportTicket } from '@/api/endpoints/support';
import { deleteUser } from '@/api/endpoints/users';
import { useFieldForm } from '@/components/forms/field-form';
import { createUserRules, getFieldTexts } from '@/components/forms/user-form/user-rules';
import { useRecoverableWrite } from '@/components/hooks/use-recoverable-write';
import { isNotFound, isUnauthorized } from '@/core/api-error';
import { useNavigator } from '@/core/navigator';
import type { User } from '@/core/records';
import { assertSignedIn } from '@/services/account/member';
import { signOut } from '@/services/account/user-actions';
import { DeleteUserAccountView } from './DeleteUserAccountView';

const fieldTexts = getFieldTexts('deleteUserAccount');

export function DeleteUserAccountController({ user }: { user: Partial<User> }) {
  const navigator = useNavigator();
  // Set only after the ticket was created. If the deletion then fails, the next attempt skips the
  // ticket instead of creating a second one. A ref is enough, because nothing on the screen shows
  // it.
  const hasCreatedTicketRef = useRef(false);
  const fields = [
    { name: 'dataDeletion', type: 'checkbox' },
    { name: 'ordersHandling', type: 'checkbox' },
    { name: 'reason', type: 'textarea', numberOfLine: 4, placeholder: fieldTexts.placeholder('reason') },
  ].map((field) => ({ ...field, label: fieldTexts.label(field.name), required: true }));

  // Swallowing the two responses below lets `onSubmit` go on to the sign-out, while other errors
  // are rethrown.
  const deleteAccount = useRecoverableWrite<Partial<User>, unknown>(
    ({ id }) => deleteUser({ id }),
    async ({ errorResponse }) => {
      // A 404 or 401 response means that an earlier attempt has already deleted the account.
      if (!isNotFound(errorResponse) && !isUnauthorized(errorResponse)) throw errorResponse;
    },
  );

  const form = useFieldForm({
    fields,
    rules: () => createUserRules(fields, fieldTexts),
    // Don't pass a request scope. Otherwise, closing the screen during the deletion would cancel the requests
    // and skip the sign-out.
    async onSubmit({ reason }) {
      Keyboard.dismiss();
      assertSignedIn();
      if (!hasCreatedTicketRef.current) {
        const meta = { email: user.email, contactNumber: user.phone, title: 'Delete User Account' };
        await createSupportTicket({ details: reason, meta });
        hasCreatedTicketRef.current = true;
      }
      await deleteAccount(user);
      // Comes after the deletion, so a failed deletion leaves the customer signed in with the form
      // still open.
      await signOut({ isAccountDeleted: true });
      navigator.reset('DeleteUserAccountComplete');
    },
  });

  return (
    <DeleteUserAccountView
      fields={form.fields}
      isValid={form.isValid}
      loading={form.isSubmitting}
      onSubmit={form.submit}
      onCancel={navigator.back}
    />
  );
}
