/*
 * Lets the customer enter a referral code once and saves it on the user record. A submission
 * passes the required rule, then a confirmation dialog, then the save. The stored code alone
 * decides whether the form is locked, so the lock appears when the `user` prop changes.
 */
import { useState } from 'react';
import { Keyboard } from 'react-native';
import { useFieldForm } from '@/components/forms/field-form';
import { t } from '@/core/locale';
import { useNavigator } from '@/core/navigator';
import type { User } from '@/core/records';
import { showConfirmDialog } from '@/helpers/show-dialog';
import { createRequiredRule } from '@/helpers/validation';
import { saveUser } from '@/services/account/member';
import { ApplyReferralCodeView } from './ApplyReferralCodeView';

const FIELD_NAME = 'affiliatedUserMembershipCode';
const KEY_PREFIX = `screens.applyReferralCode.formField.${FIELD_NAME}` as const;

export function ApplyReferralCodeController({ user }: { user: Partial<User> }) {
  const navigator = useNavigator();
  const [loading, setLoading] = useState(false);
  // An empty string means that no code has been applied. Anything else disables both the field and
  // the submit button.
  const appliedCode = user[FIELD_NAME] ?? '';
  const form = useFieldForm({
    fields: [
      {
        name: FIELD_NAME,
        label: t(`${KEY_PREFIX}.label`),
        required: true,
        value: appliedCode,
        disabled: appliedCode !== '',
      },
    ],
    rules: () => ({ [FIELD_NAME]: [createRequiredRule(() => t(`${KEY_PREFIX}.errors.required`))] }),
    record: 'user',
    async onSubmit(values) {
      // Declining ends the submission before the loading state starts, so nothing needs to be
      // undone.
      if (!(await showConfirmDialog('screens.applyReferralCode.modalDialog.confirmApplyCode', {}, navigator)))
        return;
      setLoading(true);
      // Trim the code, because some keyboards add a space after a completed word.
      await saveUser({ id: user.id, [FIELD_NAME]: String(values[FIELD_NAME]).trim() }).finally(() =>
        setLoading(false),
      );
      // Runs only after a successful save. A rejected save still clears `loading`, but then leaves
      // `onSubmit` as an error.
      form.reset();
    },
  });

  return (
    <ApplyReferralCodeView
      fields={form.fields}
      loading={loading}
      isApplied={appliedCode !== ''}
      onSubmit={() => {
        Keyboard.dismiss();
        void form.submit();
      }}
    />
  );
}
