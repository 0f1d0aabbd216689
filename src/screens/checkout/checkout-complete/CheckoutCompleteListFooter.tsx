import { View } from 'react-native';
import { Text } from '@/components/layout/text';
import { HTMLView } from '@/components/media/html-view';
import { QrCode } from '@/components/media/qr-code';
import { OrderDetailMetaInvoice } from '@/components/orders/meta-invoice/OrderDetailMetaInvoice';
import { OrderTotalDetail } from '@/components/orders/order-total-detail/OrderTotalDetail';
import { t } from '@/core/locale';
import type { Order } from '@/core/records';
import { OrderService } from '@/services/orders/order-service';
import type { PaymentRow } from '@/services/orders/payment-info';
import { PriceFormatService } from '@/services/price-format-service';
import { addressText } from './order-content';
import styles from './styles';

const KEYS = 'screens.checkoutComplete.paymentInformation';
const DETAIL = 'screens.orderDetail.paymentInformation';

export function CheckoutCompleteListFooter({ order }: { order: Order }) {
  const sheet = styles();
  return (
    <>
      <Text role="heading" style={sheet.title}>
        {t(`${KEYS}.title`)}
      </Text>
      {OrderService.getPaymentInfo(order).map(({ id, method, statusCode, amount, extraData }) => (
        <View key={id} style={sheet.padded}>
          <Text style={sheet.strong}>{t(`${KEYS}.payment`)}</Text>
          <Text style={sheet.text}>{t(`${KEYS}.paymentMethodWithValue`, { value: method })}</Text>
          <Text style={sheet.text}>
            {t(`${KEYS}.paymentStatusWithValue`, {
              value: t(`${DETAIL}.paymentStatusValue.${statusCode}`, { defaultValue: '--' }),
            })}
          </Text>
          <Text style={sheet.text}>
            {t(`${KEYS}.paymentAmountWithValue`, {
              value: PriceFormatService.f(amount, { code: order.currencyCode }),
            })}
          </Text>
          {order.state === 'reserved' && <OfflinePayment {...extraData} />}
        </View>
      ))}
      {order.billingAddress && (
        <View style={sheet.padded}>
          <Text style={sheet.strong}>{t(`${KEYS}.billingAddress`)}</Text>
          <Text style={sheet.text}>{addressText(order.billingAddress)}</Text>
        </View>
      )}
      <OrderDetailMetaInvoice order={order} />
      <OrderTotalDetail
        showHeader
        summary={OrderService.getOrderSummary(order)}
        headerStyle={sheet.summaryTitle}
        style={[sheet.block, sheet.padded]}
      />
    </>
  );
}

/** How to pay for a reserved order at a bank or a convenience store. */
function OfflinePayment({ availableFields = [], paymentType }: PaymentRow['extraData']) {
  const sheet = styles();
  return (
    <>
      {availableFields
        .filter(({ type }) => type === 'text')
        .map(({ code, label, value }) => (
          <Text key={code} style={sheet.text}>
            {t(`${DETAIL}.paymentLabelWithValue`, { label: t(label, { defaultValue: code }), value })}
          </Text>
        ))}
      {availableFields
        .filter(({ type }) => type === 'qrcode' && paymentType === 'CVS')
        .map(({ code, value }) => (
          <View key={code} style={sheet.qrCode}>
            <QrCode value={value} size={172} ecl="L" quietZone={5} />
            <Text selectable style={sheet.text}>
              {value}
            </Text>
            <HTMLView html={t(`${DETAIL}.paymentQrCodeInstructions`)} />
          </View>
        ))}
      <HTMLView html={t(`${DETAIL}.paymentReservedOfflinePaymentInstructions`)} />
    </>
  );
}
