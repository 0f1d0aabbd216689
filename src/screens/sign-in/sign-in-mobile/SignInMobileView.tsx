import { View } from 'react-native';
import { Button } from '@/components/buttons/button';
import { CountDownButton } from '@/components/buttons/count-down-button';
import { LinkButton } from '@/components/buttons/link-button/LinkButton';
import { LoadingOverlay } from '@/components/feedback/loading-views';
import { FormPage } from '@/components/forms/form-page/FormPage';
import type { PhoneValue } from '@/components/forms/phone-input';
import { Text } from '@/components/layout/text';
import { t } from '@/core/locale';
import styles from './styles';

export interface SignInMobileViewProps {
  phone: PhoneValue;
  isLoading: boolean;
  isWhatsappEnabled: boolean;
  whatsappToken: string;
  whatsappSignInRetryInProgress: boolean;
  resendInterval: number;
  onChange: (phone: PhoneValue) => void;
  onSignIn: (mode: 'sms' | 'whatsapp') => void;
}

export function SignInMobileView(props: SignInMobileViewProps) {
  const { phone, isLoading, isWhatsappEnabled, onChange, onSignIn } = props;
  const isSubmitDisabled = phone.phoneNumber === '' || isLoading;
  const signInBySms = () => onSignIn('sms');
  const phoneField = {
    name: 'phone',
    type: 'phone',
    label: t('screens.loginRegister.phone.label'),
    value: phone,
    onChange,
    // If WhatsApp is available, disable the keyboard's submit key, because the customer has to choose between
    // WhatsApp and SMS.
    onSubmitEditing: isSubmitDisabled || isWhatsappEnabled ? undefined : signInBySms,
  };

  return (
    <View style={styles().screen}>
      <FormPage isModal fields={[phoneField]}>
        {isWhatsappEnabled ? (
          <>
            <CountDownButton
              key={phone.countryCallingCode + phone.phoneNumber}
              startCountOn="valueChange"
              value={props.whatsappToken}
              from={props.resendInterval}
              textSend={t('screens.signIn.buttons.whatsAppTokenSend')}
              textResend={t('screens.signIn.buttons.whatsAppTokenResend')}
              disabled={isSubmitDisabled}
              loading={isLoading}
              onPress={() => onSignIn('whatsapp')}
            />
            <Text style={styles().note}>{t('screens.signIn.signInWithSmsTokenNote')}</Text>
            <LinkButton
              title={t('screens.signIn.buttons.signInWithSmsToken')}
              disabled={isSubmitDisabled}
              onPress={signInBySms}
            />
          </>
        ) : (
          <Button
            title={t('screens.loginRegister.continue')}
            disabled={isSubmitDisabled}
            loading={isLoading}
            onPress={signInBySms}
          />
        )}
      </FormPage>
      <LoadingOverlay loading={props.whatsappSignInRetryInProgress} />
    </View>
  );
}
