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
import { isWhatsappEnabled } from '@/services/account/verification';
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

const inputsOf = (approaches: Approach[]) => ({
  phone: approaches.some(({ inputType }) => inputType === 'phone'),
  email: approaches.some(({ inputType }) => inputType === 'email'),
});

export function LoginRegisterController({
  attemptedPathAndParams,
  onSkip,
  getSMSToken,
  ...switches
}: LoginRegisterControllerProps) {
  const navigator = useNavigator();
  const dispatch = useAppDispatch();
  const scope = useRequestScope();
  const title = t('navigation.signIn.title');
  usePageTitle(title);
  const [approaches] = useState(AccountService.getSupportedLoginApproaches);
  const login = inputsOf(approaches);
  const [register] = useState(() => inputsOf(AccountService.getSupportedRegisterApproaches()));
  const [phone, setPhone] = useState<PhoneValue>(() => ({
    countryCallingCode: CountryService.getDefaultCountryCallingCode(),
    phoneNumber: '',
  }));

  function handleSignIn(params?: ParamsOf<'SignIn'>) {
    const route =
      login.phone === login.email ? 'SignIn' : login.phone ? 'SignInMobileOnly' : 'SignInEmailOnly';
    navigator.navigate(route, { attemptedPathAndParams, ...params });
  }

  function handleSignUp() {
    // Every other way to sign in leads a newcomer on to the registration.
    const isByPasswordOnly = approaches.length > 0 && approaches.every(({ code }) => code === 'email');
    if (isByPasswordOnly) navigator.navigate('Register', { attemptedPathAndParams });
    else handleSignIn({ mode: 'register' });
  }

  const [handlePhoneSignUp, isPhoneLoading] = useAction(async () => {
    Keyboard.dismiss();
    const next = await signInWithDevice(phone, attemptedPathAndParams, scope);
    if (!next) return;
    const { step, extraData } = next;
    if (step === 'chooseRank') navigator.navigate('CustomerRanksHome', { extraData });
    else if (step === 'register') navigator.navigate('Register', extraData);
    else if (isWhatsappEnabled()) handleSignIn(extraData);
    else {
      await getSMSToken(phone.countryCallingCode + phone.phoneNumber, () =>
        navigator.navigate('SmsAuthentication', extraData),
      );
    }
  });

  const [loginWith, isSocialLoading] = useAction(
    async (provider: string) => {
      const { omniAuthOtp } = await SocialLoginService.logInWith(provider);
      await signIn(
        { approach: 'omni_auth_otp_udid', token: omniAuthOtp, guestToken: null },
        { destination: attemptedPathAndParams, scope, setsLoading: true, tracked: {} },
      );
    },
    (failure) => {
      dispatch({ type: LOGIN_CANCEL });
      alertSocialLoginFailure(failure);
    },
  );

  return (
    <LoginRegisterView
      {...switches}
      title={title}
      login={login}
      canRegisterByPhone={register.phone}
      phone={phone}
      isLoginLoading={isPhoneLoading || isSocialLoading}
      onChange={setPhone}
      onContinue={handlePhoneSignUp}
      onSignIn={() => handleSignIn()}
      onSignUp={handleSignUp}
      onLoginWith={loginWith}
      onSkip={() => (onSkip ?? navigator.back)()}
      onPressAPI={() => navigator.navigate('Settings')}
      onShowLanguagePicker={() => navigator.navigate('LanguagePicker')}
    />
  );
}
