import { useState } from 'react';
import { Keyboard } from 'react-native';
import { useFieldForm } from '@/components/forms/field-form';
import { t } from '@/core/locale';
import { useNavigator } from '@/core/navigator';
import type { User } from '@/core/records';
import { showConfirmDialog } from '@/helpers/show-dialog';
import { required } from '@/helpers/validation';
import { saveUser } from '@/services/account/member';
import { ApplyReferralCodeView } from './ApplyReferralCodeView';

const name = 'affiliatedUserMembershipCode';
const TEXTS = `screens.applyReferralCode.formField.${name}` as const;

export function ApplyReferralCodeController({ user }: { user: Partial<User> }) {
  const navigator = useNavigator();
  const [loading, setLoading] = useState(false);
  const applied = user[name] ?? '';
  const form = useFieldForm({
    fields: [{ name, label: t(`${TEXTS}.label`), required: true, value: applied, disabled: applied !== '' }],
    rules: () => ({ [name]: [required(() => t(`${TEXTS}.errors.required`))] }),
    record: 'user',
    async onSubmit(values) {
      if (!(await showConfirmDialog('screens.applyReferralCode.modalDialog.confirmApplyCode', {}, navigator)))
        return;
      setLoading(true);
      // Keyboards add a blank after a completed word.
      await saveUser({ id: user.id, [name]: String(values[name]).trim() }).finally(() => setLoading(false));
      form.reset();
    },
  });

  return (
    <ApplyReferralCodeView
      fields={form.fields}
      loading={loading}
      isApplied={applied !== ''}
      onSubmit={() => {
        Keyboard.dismiss();
        void form.submit();
      }}
    />
  );
}
