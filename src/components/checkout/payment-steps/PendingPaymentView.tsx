import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/buttons/button';
import { LoadingView } from '@/components/feedback/loading-views';
import { useDelayedFlag } from '@/components/hooks/use-delayed-flag';
import { Text } from '@/components/layout/text';
import { t } from '@/core/locale';
import { color } from '@/theme';

const DELAY_NOTICE_TIMEOUT = 60_000;

interface PendingPaymentViewProps {
  message?: string;
  /** Whether a native payment sheet covers this view. If so, screen readers don't announce the delay. */
  isCoveredBySheet?: boolean;
  onViewOrder: () => void;
}

/**
 * Shows that a payment is pending. The customer can't go back, so a button to view the order appears after a
 * minute.
 */
export function PendingPaymentView({ message, isCoveredBySheet, onViewOrder }: PendingPaymentViewProps) {
  const isTakingLong = useDelayedFlag(true, DELAY_NOTICE_TIMEOUT);
  return (
    <LoadingView message={message} backgroundColor={color('background')}>
      {isTakingLong && (
        <View style={styles.delayNotice}>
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
  delayNotice: { alignSelf: 'stretch', gap: 16, padding: 32 },
  text: { textAlign: 'center' },
});
