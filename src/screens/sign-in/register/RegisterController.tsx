import { useState } from 'react';
import { Keyboard } from 'react-native';
import { useUserForm } from '@/components/forms/user-form/use-user-form';
import type { FormValues } from '@/components/forms/user-form/user-fields';
import { loginErrorAction } from '@/core/actions';
import { Locale } from '@/core/locale';
import { useNavigator } from '@/core/navigator';
import type { MetaDefinition, Store } from '@/core/records';
import { useAppDispatch } from '@/core/store';
import { isPaidRank } from '@/helpers/customer-rank';
import { closeSignIn, type Destination, openRankCheckout } from '@/services/account/sign-in';
import { loginSuccessAction } from '@/services/account/user-actions';
import { restartIfLocaleChanged } from '@/services/system/restart-alert';
import { RegisterView } from './RegisterView';
import {
  buildRegistrationBody,
  type InitialRegistrationValues,
  registrationTexts,
  resetFields,
} from './registration';
import { useCreateAccount } from './use-create-account';

interface RegisterControllerProps {
  attemptedPathAndParams: Destination;
  initialValues: InitialRegistrationValues;
  metaDefinitions: MetaDefinition[];
  stores: Store[];
}

export function RegisterController({
  attemptedPathAndParams,
  initialValues,
  ...records
}: RegisterControllerProps) {
  const navigator = useNavigator();
  const dispatch = useAppDispatch();
  const onLinkPress = ({ url }: { url: string }) => {
    if (url) navigator.navigate('PageModal', { code: url });
  };
  const [fields] = useState(() => resetFields({ ...initialValues, ...records, onLinkPress }));
  const createAccount = useCreateAccount();

  async function register(values: FormValues) {
    Keyboard.dismiss();
    const oldLocale = Locale.currentLocale();
    try {
      const signInResult = await createAccount(buildRegistrationBody(initialValues, fields, values));
      if (!signInResult) return navigator.navigate('RegisterThankyou', { attemptedPathAndParams });
      await dispatch(loginSuccessAction(signInResult));
    } catch (failure) {
      dispatch(loginErrorAction());
      throw failure;
    }
    const rank = initialValues.selectedRank;
    if (isPaidRank(rank)) return openRankCheckout(rank, navigator);
    closeSignIn(attemptedPathAndParams, 'AccountHome');
    restartIfLocaleChanged({ oldLocale });
  }

  const form = useUserForm({
    fields,
    texts: registrationTexts,
    requiresPhoneOrEmail: true,
    onSubmit: register,
  });

  return (
    <RegisterView
      fields={form.fields}
      submitting={form.isSubmitting}
      onSubmit={form.submit}
      onLinkPress={onLinkPress}
    />
  );
}
