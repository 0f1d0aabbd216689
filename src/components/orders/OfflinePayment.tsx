import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/layout/text';
import { HTMLView } from '@/components/media/html-view';
import { QrCode } from '@/components/media/qr-code';
import { t } from '@/core/locale';
import type { PaymentRow } from '@/services/orders/payment-info';
import { orderDetailStyles } from './order-detail-styles';

const KEY_PREFIX = 'screens.orderDetail.paymentInformation';

/** The QR code that the store scans at the till when the customer collects or pays for the order. */
export const OrderQrCode = ({ value }: { value?: string | null }) => (
  <QrCode value={value} size={172} ecl="L" quietZone={5} />
);

/** Explains how to pay for an order at a bank or a convenience store. */
export function OfflinePayment({ availableFields = [], paymentType, isManual }: PaymentRow['extraData']) {
  const { itemText } = orderDetailStyles();
  // Skip payments that need no instructions, such as cash on delivery.
  if (!paymentType && !isManual) return null;
  return (
    <>
      {availableFields
        .filter(({ type }) => type === 'text')
        .map(({ code, label, value }) => (
          <Text key={code} selectable style={itemText}>
            {t(`${KEY_PREFIX}.paymentLabelWithValue`, { label: t(label, { defaultValue: code }), value })}
          </Text>
        ))}
      {availableFields
        .filter(({ type }) => type === 'qrcode' && paymentType === 'CVS')
        .map(({ code, value }) => (
          <View key={code} style={styles.qrCode}>
            <OrderQrCode value={value} />
            <Text selectable style={itemText}>
              {value}
            </Text>
            <HTMLView
              html={t(`${KEY_PREFIX}.paymentQrCodeInstructions`)}
              containerStyleOverride={styles.instructions}
            />
          </View>
        ))}
      <HTMLView
        html={t(`${KEY_PREFIX}.paymentReservedOfflinePaymentInstructions`)}
        containerStyleOverride={styles.instructions}
      />
    </>
  );
}

const styles = StyleSheet.create({
  qrCode: { alignItems: 'center', marginTop: 16 },
  instructions: { alignSelf: 'stretch', marginTop: 20 },
});
