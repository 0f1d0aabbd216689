import { useState } from 'react';
import { Keyboard } from 'react-native';
import { useRequestScope } from '@/api/scope';
import type { PhoneValue } from '@/components/forms/phone-input';
import { useAction } from '@/components/hooks/action';
import { t } from '@/core/locale';
import { useNavigator } from '@/core/navigator';
import { type Destination, signInWithDevice } from '@/services/account/sign-in';
import {
  getResendInterval,
  isWhatsappVerificationEnabled,
  requestVerificationCode,
} from '@/services/account/verification';
import { CountryService } from '@/services/address/country-service';
import { SignInMobileView } from './SignInMobileView';
import { useWhatsappSignIn } from './use-whatsapp-sign-in';

interface SignInMobileControllerProps {
  attemptedPathAndParams: Destination;
  /** The phone number that was entered on the previous screen, if any. */
  initialPhone: Partial<PhoneValue>;
}

export function SignInMobileController({
  attemptedPathAndParams,
  initialPhone,
}: SignInMobileControllerProps) {
  const navigator = useNavigator();
  const scope = useRequestScope();
  const [phone, setPhone] = useState<PhoneValue>(() => ({
    countryCallingCode: initialPhone.countryCallingCode ?? CountryService.getDefaultCountryCallingCode(),
    phoneNumber: initialPhone.phoneNumber ?? '',
  }));
  const fullPhoneNumber = phone.countryCallingCode + phone.phoneNumber;
  const whatsappSignIn = useWhatsappSignIn(fullPhoneNumber, attemptedPathAndParams);

  function confirmSignUp(onPress: () => void) {
    const keyPrefix = 'screens.signIn.modalDialog.confirmSignUpMobil';
    navigator.navigate('ModalDialog', {
      title: t(`${keyPrefix}.title`),
      text: t(`${keyPrefix}.text`),
      buttons: [{ text: t(`${keyPrefix}.buttons.confirm`), primary: true, onPress }],
    });
  }

  async function handleSmsTokenSignIn() {
    await requestVerificationCode('sms', fullPhoneNumber, scope);
    navigator.navigate('SmsAuthentication', { ...phone, attemptedPathAndParams });
  }

  const [handlePhoneSignIn, isLoading] = useAction(async (mode: 'sms' | 'whatsapp') => {
    Keyboard.dismiss();
    whatsappSignIn.stopWhatsappSignInRetry();
    const result = await signInWithDevice(phone, attemptedPathAndParams, scope);
    if (!result) return;
    const { step, extraData } = result;
    if (step === 'chooseRank') confirmSignUp(() => navigator.navigate('CustomerRanksHome', { extraData }));
    else if (step === 'register') confirmSignUp(() => navigator.navigate('Register', extraData));
    else if (mode === 'whatsapp') await whatsappSignIn.handleWhatsappTokenSignIn();
    else await handleSmsTokenSignIn();
  });

  return (
    <SignInMobileView
      phone={phone}
      isLoading={isLoading}
      isWhatsappEnabled={isWhatsappVerificationEnabled()}
      whatsappToken={whatsappSignIn.token}
      whatsappSignInRetryInProgress={whatsappSignIn.isWaiting}
      resendInterval={getResendInterval('sms')}
      onChange={setPhone}
      onSignIn={handlePhoneSignIn}
    />
  );
}
