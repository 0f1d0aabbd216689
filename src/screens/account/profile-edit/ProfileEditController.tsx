/*
 * Edits the customer's profile and sends only what has changed. `fields` holds the starting
 * values, the form holds the edits, and `getDirtyProfile` compares the two on submit. A successful
 * save is followed by the check for a changed language and closes the screen, while a failed one
 * leaves the screen open.
 */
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
import {
  addUnconfirmedValues,
  getDirtyProfile,
  profileEditTexts,
  renameSmsTokenError,
  resetFields,
} from './profile-fields';

interface ProfileEditControllerProps {
  profile: Partial<User>;
  metaDefinitions: MetaDefinition[];
}

export function ProfileEditController({ profile, metaDefinitions }: ProfileEditControllerProps) {
  const navigator = useNavigator();
  const scope = useRequestScope();
  // Built once from the first `profile`. Later store updates don't rebuild the fields, but a new
  // `key` from the container does.
  const [fields, setFields] = useState(() => resetFields(profile, metaDefinitions));
  const form = useUserForm({
    fields,
    texts: profileEditTexts,
    requiresPhoneOrEmail: AccountService.getSupportedRegisterApproaches().length > 0,
    hidesUnneededCodeFields: true,
    smsButtonTitles: {
      textSend: t('screens.profileEdit.button.smsTokenSend'),
      textResend: t('screens.profileEdit.button.smsTokenResend'),
    },
    async onSubmit(values) {
      // The Enter key submits the form even if the button is disabled, so check for changes here too.
      if (!form.isDirty) return;
      Keyboard.dismiss();
      // Read before the save, because the save may change the current language.
      const oldLocale = Locale.currentLocale();
      // Without a rejection from the server, it is unknown whether the save took effect, so the
      // submitted values are recorded in `fields` for the next attempt. The error is thrown again
      // so that neither the language check nor `back` runs.
      await saveUser(getDirtyProfile(profile.id, fields, values), scope).catch((failure) => {
        if (!isRejectedByServer(failure)) setFields((previous) => addUnconfirmedValues(previous, values));
        throw renameSmsTokenError(failure);
      });
      restartIfLocaleChanged({ oldLocale });
      navigator.back();
    },
  });

  // Keep the button enabled until an error is visible, because pressing the button reveals which required
  // fields are empty.
  const hasVisibleError = !form.isValid && form.fields.some(({ errors }) => errors);
  return (
    <ProfileEditView
      fields={form.fields}
      canSubmit={form.isDirty && !hasVisibleError}
      submitting={form.isSubmitting}
      onSubmit={form.submit}
      onDisabledSubmit={form.explainDisabledSubmit}
    />
  );
}
