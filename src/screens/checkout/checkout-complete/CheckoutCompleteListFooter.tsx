import { View } from 'react-native';
import { Text } from '@/components/layout/text';
import { OrderDetailMetaInvoice } from '@/components/orders/meta-invoice/OrderDetailMetaInvoice';
import { OfflinePayment } from '@/components/orders/OfflinePayment';
import { OrderTotalDetail } from '@/components/orders/order-total-detail/OrderTotalDetail';
import { t } from '@/core/locale';
import type { Order } from '@/core/records';
import { OrderService } from '@/services/orders/order-service';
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
