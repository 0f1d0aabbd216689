import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/buttons/button';
import { LoadingView } from '@/components/feedback/loading-views';
import { Text } from '@/components/layout/text';
import { t } from '@/core/locale';
import { color } from '@/theme';

const LONG_WAIT = 60_000;

interface PaymentWaitProps {
  message?: string;
  /** The system's sheet covers it, so that screen readers must not speak the offer. */
  isCoveredBySheet?: boolean;
  onViewOrder: () => void;
}

/** The wait for a payment's outcome. Back is blocked meanwhile, so after a minute it offers the order instead. */
export function PendingPaymentView({ message, isCoveredBySheet, onViewOrder }: PaymentWaitProps) {
  const [isLong, setLong] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setLong(true), LONG_WAIT);
    return () => clearTimeout(timer);
  }, []);

  return (
    <LoadingView message={message} backgroundColor={color('background')}>
      {isLong && (
        <View style={styles.offer}>
          <Text role={isCoveredBySheet ? undefined : 'alert'} style={styles.text}>
            {t('screens.checkoutPayment.loadingView.takingLonger')}
          </Text>
          <Button
            title={t('screens.checkoutPayment.loadingView.viewOrder')}
            onPress={onViewOrder}
            fullWidth
          />
        </View>
      )}
    </LoadingView>
  );
}

const styles = StyleSheet.create({
  offer: { alignSelf: 'stretch', gap: 16, padding: 32 },
  text: { textAlign: 'center' },
});
