import { useState } from 'react';
import { Keyboard } from 'react-native';
import { useRequestScope } from '@/api/scope';
import type { PhoneValue } from '@/components/forms/phone-input';
import { useAction } from '@/components/hooks/action';
import { usePageTitle } from '@/components/hooks/page-title';
import type { SmsEventProps } from '@/components/layout/screen-wrappers/connect-token-event';
import { LOGIN_CANCEL } from '@/core/action-types';
import { t } from '@/core/locale';
import { useNavigator } from '@/core/navigator';
import type { ParamsOf } from '@/core/routes';
import { useAppDispatch } from '@/core/store';
import { AccountService, type Approach } from '@/services/account/account-service';
import { type Destination, signIn, signInWithDevice } from '@/services/account/sign-in';
import { alertSocialLoginFailure, SocialLoginService } from '@/services/account/social-login-service';
import { isWhatsappVerificationEnabled } from '@/services/account/verification';
import { CountryService } from '@/services/address/country-service';
import { LoginRegisterView } from './LoginRegisterView';

interface LoginRegisterControllerProps extends Pick<SmsEventProps, 'getSMSToken'> {
  attemptedPathAndParams: Destination;
  onSkip?: () => void;
  canChangeAPI: boolean;
  canSkip: boolean;
  isFacebookLoginEnabled: boolean;
  isAppleLoginEnabled: boolean;
}

const getContactMethods = (approaches: Approach[]) => ({
  phone: approaches.some(({ inputType }) => inputType === 'phone'),
  email: approaches.some(({ inputType }) => inputType === 'email'),
});

export function LoginRegisterController({
  attemptedPathAndParams,
  onSkip,
  getSMSToken,
  ...viewOptions
}: LoginRegisterControllerProps) {
  const navigator = useNavigator();
  const dispatch = useAppDispatch();
  const scope = useRequestScope();
  const title = t('navigation.signIn.title');
  usePageTitle(title);
  const [approaches] = useState(AccountService.getSupportedLoginApproaches);
  const signInMethods = getContactMethods(approaches);
  const [registrationApproaches] = useState(AccountService.getSupportedRegisterApproaches);
  const [phone, setPhone] = useState<PhoneValue>(() => ({
    countryCallingCode: CountryService.getDefaultCountryCallingCode(),
    phoneNumber: '',
  }));

  function handleSignIn(params?: ParamsOf<'SignIn'>) {
    const route =
      signInMethods.phone === signInMethods.email
        ? 'SignIn'
        : signInMethods.phone
          ? 'SignInMobileOnly'
          : 'SignInEmailOnly';
    navigator.navigate(route, { attemptedPathAndParams, ...params });
  }

  function handleSignUp() {
    // Open the registration directly if customers register with a password. Otherwise, open the sign-in
    // screen, where new customers request a verification code first.
    const signInCodes = approaches.map(({ code }) => code);
    const shouldOpenRegistration =
      !signInMethods.phone &&
      signInCodes.includes('email') &&
      (!signInCodes.includes('email_and_email_token') || registrationApproaches[0]?.code === 'email');
    if (shouldOpenRegistration) navigator.navigate('Register', { attemptedPathAndParams });
    else handleSignIn({ mode: 'register' });
  }

  const [handlePhoneSignUp, isPhoneLoading] = useAction(async () => {
    Keyboard.dismiss();
    const result = await signInWithDevice(phone, attemptedPathAndParams, scope);
    if (!result) return;
    const { step, extraData } = result;
    if (step === 'chooseRank') navigator.navigate('CustomerRanksHome', { extraData });
    else if (step === 'register') navigator.navigate('Register', extraData);
    else if (isWhatsappVerificationEnabled()) handleSignIn(extraData);
    else {
      await getSMSToken(phone.countryCallingCode + phone.phoneNumber, () =>
        navigator.navigate('SmsAuthentication', extraData),
      );
    }
  });

  const [handleSocialLogin, isSocialLoading] = useAction(
    async (provider: string) => {
      const { omniAuthOtp } = await SocialLoginService.logInWith(provider);
      await signIn(
        { approach: 'omni_auth_otp_udid', token: omniAuthOtp, guestToken: null },
        { destination: attemptedPathAndParams, scope, setsLoading: true, trackingParams: {} },
      );
    },
    (failure) => {
      dispatch({ type: LOGIN_CANCEL });
      alertSocialLoginFailure(failure);
    },
  );

  return (
    <LoginRegisterView
      {...viewOptions}
      title={title}
      signInMethods={signInMethods}
      canRegisterByPhone={getContactMethods(registrationApproaches).phone}
      phone={phone}
      isLoginLoading={isPhoneLoading || isSocialLoading}
      onChange={setPhone}
      onContinue={handlePhoneSignUp}
      onSignIn={() => handleSignIn()}
      onSignUp={handleSignUp}
      onLoginWith={handleSocialLogin}
      onSkip={() => (onSkip ?? navigator.back)()}
      onPressAPI={() => navigator.navigate('Settings')}
      onShowLanguagePicker={() => navigator.navigate('LanguagePicker')}
    />
  );
}
