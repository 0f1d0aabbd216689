import { useRef } from 'react';
import { Keyboard } from 'react-native';
import { createSupportTicket } from '@/api/endpoints/support';
import { deleteUser } from '@/api/endpoints/users';
import { isRefusal } from '@/api/error';
import { useFieldForm } from '@/components/forms/field-form';
import { fieldTexts, userRules } from '@/components/forms/user-form/user-rules';
import { useNavigator } from '@/core/navigator';
import type { User } from '@/core/records';
import { signOut } from '@/services/account/user-actions';
import { DeleteUserAccountView } from './DeleteUserAccountView';

const texts = fieldTexts('deleteUserAccount');
const UNKNOWN_CUSTOMER = [401, 404];

export function DeleteUserAccountController({ user }: { user: Partial<User> }) {
  const navigator = useNavigator();
  const hasTicket = useRef(false);
  const mayBeDeleted = useRef(false);
  const fields = [
    { name: 'dataDeletion', type: 'checkbox' },
    { name: 'ordersHandling', type: 'checkbox' },
    { name: 'reason', type: 'textarea', numberOfLine: 4, placeholder: texts.placeholder('reason') },
  ].map((field) => ({ ...field, label: texts.label(field.name), required: true }));

  async function deleteAccount() {
    try {
      await deleteUser({ id: user.id });
    } catch (failure) {
      if (!isRefusal(failure)) mayBeDeleted.current = true;
      // When only the reply of an earlier attempt was lost, the server no longer knows this customer.
      else if (mayBeDeleted.current && UNKNOWN_CUSTOMER.includes(failure.generalError.code)) return;
      throw failure;
    }
  }

  const form = useFieldForm({
    fields,
    rules: () => userRules(fields, texts),
    // No request scope: once the account is gone, the sign-out must follow even if the screen has closed.
    async onSubmit({ reason }) {
      Keyboard.dismiss();
      if (!hasTicket.current) {
        const meta = { email: user.email, contactNumber: user.phone, title: 'Delete User Account' };
        await createSupportTicket({ details: reason, meta });
        hasTicket.current = true;
      }
      await deleteAccount();
      await signOut();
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
