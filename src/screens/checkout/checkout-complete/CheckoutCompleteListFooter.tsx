/*
 * Renders the part of a completed order that follows its shipments: a block per payment, the
 * billing address, the invoice details and the totals. The payments and the totals come from
 * `OrderService`, and the texts come from translation keys. The order is only read here, so the
 * footer needs no state of its own.
 */
import { View } from 'react-native';
import { Text } from '@/components/layout/text';
import { OrderDetailMetaInvoice } from '@/components/orders/meta-invoice/OrderDetailMetaInvoice';
import { OfflinePayment } from '@/components/orders/OfflinePayment';
import { OrderTotalDetail } from '@/components/orders/order-total-detail/OrderTotalDetail';
import { t } from '@/core/locale';
import type { Order } from '@/core/records';
import { OrderService } from '@/services/orders/order-service';
import { PriceFormatService } from '@/services/price-format-service';
import { formatAddressWithContact } from './order-content';
import styles from './styles';

const KEY_PREFIX = 'screens.checkoutComplete.paymentInformation';
/**
 * The names of the payment statuses are shared with the order details. A status code that has no
 * text under this prefix is shown as `--`.
 */
const ORDER_DETAIL_KEY_PREFIX = 'screens.orderDetail.paymentInformation';

/**
 * The offline payment details appear in each payment block, but only while the order's state is
 * `reserved`. They are filled from the `extraData` of that same payment. Amounts are formatted in
 * the currency of the order, because the code is taken from the order and not from the payment.
 */
export function CheckoutCompleteListFooter({ order }: { order: Order }) {
  const sheet = styles();
  return (
    <>
      <Text role="heading" style={sheet.title}>
        {t(`${KEY_PREFIX}.title`)}
      </Text>
      {OrderService.getPaymentInfo(order).map(({ id, method, statusCode, amount, extraData }) => (
        <View key={id} style={sheet.paddedBlock}>
          <Text style={sheet.boldText}>{t(`${KEY_PREFIX}.payment`)}</Text>
          <Text style={sheet.text}>{t(`${KEY_PREFIX}.paymentMethodWithValue`, { value: method })}</Text>
          <Text style={sheet.text}>
            {t(`${KEY_PREFIX}.paymentStatusWithValue`, {
              value: t(`${ORDER_DETAIL_KEY_PREFIX}.paymentStatusValue.${statusCode}`, { defaultValue: '--' }),
            })}
          </Text>
          <Text style={sheet.text}>
            {t(`${KEY_PREFIX}.paymentAmountWithValue`, {
              value: PriceFormatService.f(amount, { code: order.currencyCode }),
            })}
          </Text>
          {order.state === 'reserved' && <OfflinePayment {...extraData} />}
        </View>
      ))}
      {order.billingAddress && (
        <View style={sheet.paddedBlock}>
          <Text style={sheet.boldText}>{t(`${KEY_PREFIX}.billingAddress`)}</Text>
          <Text style={sheet.text}>{formatAddressWithContact(order.billingAddress)}</Text>
        </View>
      )}
      <OrderDetailMetaInvoice order={order} />
      <OrderTotalDetail
        showHeader
        summary={OrderService.getOrderSummary(order)}
        headerStyle={sheet.summaryTitle}
        style={[sheet.block, sheet.paddedBlock]}
      />
    </>
  );
}
