import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { useRequestScope } from '@/api/scope';
import { useFieldForm } from '@/components/forms/field-form';
import type { FormValues } from '@/components/forms/user-form/user-fields';
import { createUserRules, getFieldTexts } from '@/components/forms/user-form/user-rules';
import { useRecoverableWrite } from '@/components/hooks/use-recoverable-write';
import { useNavigator } from '@/core/navigator';
import type { User } from '@/core/records';
import { saveUser } from '@/services/account/member';
import { PasswordChangeView } from './PasswordChangeView';

const fieldTexts = getFieldTexts('passwordChange');

export function PasswordChangeController({ user }: { user: Partial<User> }) {
  const navigator = useNavigator<'PasswordChange'>();
  const scope = useRequestScope();
  // Keep the initial value while the screen is open. Otherwise, the field for the current password would
  // appear as soon as the customer has saved their first password.
  const [passwordSetByUser] = useState(user.passwordSetByUser === true);
  const fields = [...(passwordSetByUser ? ['currentPassword'] : []), 'password', 'passwordConfirmation'].map(
    (name) => ({
      name,
      type: name === 'currentPassword' ? 'password' : 'newPassword',
      label: fieldTexts.label(name),
      required: true,
    }),
  );
  const sendPassword = (values: FormValues) => saveUser({ id: user.id, ...values }, scope);
  // If an unconfirmed attempt has already changed the password, send that attempt's password as the current
  // password.
  const savePassword = useRecoverableWrite(sendPassword, ({ unconfirmedInput, input }) =>
    sendPassword({ ...input, currentPassword: unconfirmedInput.password }),
  );
  const form = useFieldForm({
    fields,
    rules: () => createUserRules(fields, fieldTexts),
    record: 'user',
    async onSubmit(values) {
      Keyboard.dismiss();
      await savePassword(values);
      navigator.back();
    },
  });

  const { submit } = form;
  useEffect(
    () => navigator.setParams({ passwordSetByUser, headerRightOnPress: submit }),
    [navigator, passwordSetByUser, submit],
  );

  return <PasswordChangeView fields={form.fields} submitting={form.isSubmitting} />;
}
