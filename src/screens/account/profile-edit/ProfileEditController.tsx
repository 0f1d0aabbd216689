import { useState } from 'react';
import { Keyboard } from 'react-native';
import { isRejectedByServer } from '@/api/error';
import { useRequestScope } from '@/api/scope';
import { useUserForm } from '@/components/forms/user-form/use-user-form';
import { Locale, t } from '@/core/locale';
import { useNavigator } from '@/core/navigator';
import type { MetaDefinition, User } from '@/core/records';
import { AccountService } from '@/services/account/account-service';
import { saveUser } from '@/services/account/member';
import { restartIfLocaleChanged } from '@/services/system/restart-alert';
import { ProfileEditView } from './ProfileEditView';
import { getDirtyProfile, resetFields, texts, withFormNames, withUnanswered } from './profile-fields';

interface ProfileEditControllerProps {
  profile: Partial<User>;
  metaDefinitions: MetaDefinition[];
}

export function ProfileEditController({ profile, metaDefinitions }: ProfileEditControllerProps) {
  const navigator = useNavigator();
  const scope = useRequestScope();
  const [fields, setFields] = useState(() => resetFields(profile, metaDefinitions));
  const form = useUserForm({
    fields,
    texts,
    requiresAnyContact: AccountService.getSupportedRegisterApproaches().length > 0,
    hidesUnneededCodes: true,
    smsTitles: {
      textSend: t('screens.profileEdit.button.smsTokenSend'),
      textResend: t('screens.profileEdit.button.smsTokenResend'),
    },
    async onSubmit(values) {
      // The Enter key also submits, whether or not the button is enabled.
      if (!form.isDirty) return;
      Keyboard.dismiss();
      const oldLocale = Locale.currentLocale();
      await saveUser(getDirtyProfile(profile.id, fields, values), scope).catch((failure) => {
        if (!isRejectedByServer(failure)) setFields((last) => withUnanswered(last, values));
        throw withFormNames(failure);
      });
      restartIfLocaleChanged({ oldLocale });
      navigator.back();
    },
  });

  // A broken rule that shows no message yet leaves the button enabled: a press then says what is missing.
  const showsBrokenRule = !form.isValid && form.fields.some(({ errors }) => errors);
  return (
    <ProfileEditView
      fields={form.fields}
      canSubmit={form.isDirty && !showsBrokenRule}
      submitting={form.isSubmitting}
      onSubmit={form.submit}
      onDisabledSubmit={form.explain}
    />
  );
}
