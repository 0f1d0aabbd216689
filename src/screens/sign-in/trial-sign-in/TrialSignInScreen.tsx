/*
 * Lists sample customers to sign in as. After a sign-in the screen closes and then opens the page
 * that the customer was trying to reach, if there was one. The Close button only goes back.
 */
import { ScrollView } from 'react-native';
import { Button } from '@/components/buttons/button';
import { Text } from '@/components/layout/text';
import { t } from '@/core/locale';
import { useEnclosingParams, useNavigator } from '@/core/navigator';
import { NavigatorService } from '@/services/linking/navigator-service';
import { color } from '@/theme';
import { SampleCustomers } from './SampleCustomers';

/** Stands in for the sign-in screens in builds made to be tried against the shop server. */
export function TrialSignInScreen() {
  const { back } = useNavigator();
  // The destination is a parameter of the enclosing modal, not of this screen. The fallback covers
  // a modal without parameters.
  const { attemptedPathAndParams } = useEnclosingParams('LoginRegisterModal') ?? {};
  const goOn = () => {
    // Go back first. In the reverse order, `back` would leave the destination instead of this
    // screen.
    back();
    if (attemptedPathAndParams) void NavigatorService.navigate(attemptedPathAndParams);
  };
  return (
    <ScrollView contentContainerStyle={{ gap: 16, padding: 24, paddingTop: 80 }}>
      <Text role="heading" style={{ fontSize: 24, fontWeight: 'bold', color: color('text') }}>
        {t('navigation.signIn.title')}
      </Text>
      <SampleCustomers onSignIn={goOn} />
      <Button tertiary title={t('ui.alert.close')} onPress={back} />
    </ScrollView>
  );
}
