/*
 * Renders the top of a completed order: the thank-you block with the order number and
 * instructions, then a small table with date, time and status. Values are first derived from the
 * order and its shipments, and the JSX leaves out the optional ones that are empty.
 */
import { View } from 'react-native';
import { Text } from '@/components/layout/text';
import { HTMLView } from '@/components/media/html-view';
import { OrderNumber } from '@/components/orders/OrderNumber';
import { camelCase } from '@/core/key-case';
import { t } from '@/core/locale';
import type { Order } from '@/core/records';
import { formatDate } from '@/helpers/dates';
import { getCustomerOrderNo } from '@/helpers/order-labels';
import { ThemeConst } from '@/theme';
import styles from './styles';

const THANK_YOU_KEY_PREFIX = 'screens.checkoutComplete.paymentComplete';
const ORDER_INFO_KEY_PREFIX = 'screens.checkoutComplete.orderInformation';

export function CheckoutCompleteListHeader({ order }: { order: Order }) {
  const sheet = styles();
  const shipments = order.shipments ?? [];
  // Uses the ticket number of the first shipment that is collected at the store. If there is no
  // such shipment, or its ticket number is empty, the `||` below falls back to the order's
  // reference number.
  const ticketNumber = shipments.find(
    ({ deliveryType }) => deliveryType?.code === 'collect_at_store',
  )?.ticketNumber;
  // Only the first shipment decides which instructions are shown, even if later ones are delivered
  // differently. An order without shipments looks up the key for `none`.
  const deliveryType = camelCase(shipments[0]?.deliveryType?.code ?? 'none');
  const instructions = t(`${THANK_YOU_KEY_PREFIX}.orderInstructions.${deliveryType}`, { defaultValue: '' });
  // Describes only the first payment request. The description is HTML, so it is rendered by
  // `HTMLView` below.
  const paymentDescription = order.paymentRequests?.[0]?.paymentProvider?.description;
  const titleFont = { fontFamily: ThemeConst.fontFamilyTitle };
  // Each row is a label and its value. The label is also the React key, so two rows must not have
  // the same label.
  const infoRows = [
    [t(`${ORDER_INFO_KEY_PREFIX}.orderDate`), formatDate(order.createdAt)],
    [t(`${ORDER_INFO_KEY_PREFIX}.orderTime`), formatDate(order.createdAt, 'LT')],
    [
      t(`${ORDER_INFO_KEY_PREFIX}.orderStatus`),
      t(`${ORDER_INFO_KEY_PREFIX}.orderStatusValue.${camelCase(order.state ?? 'default')}`, {
        defaultValue: '--',
      }),
    ],
  ];

  return (
    <>
      <View style={sheet.thankYouBlock}>
        <Text role="heading" style={sheet.thankYouTitle}>
          {t(`${THANK_YOU_KEY_PREFIX}.thankYou`)}
        </Text>
        <Text style={[sheet.text, sheet.centredText]}>{t(`${THANK_YOU_KEY_PREFIX}.orderNumber`)}</Text>
        <OrderNumber style={sheet.orderNumber}>
          {getCustomerOrderNo(ticketNumber || order.referenceNumber)}
        </OrderNumber>
        {Boolean(instructions) && <Text style={[sheet.text, sheet.instructions]}>{instructions}</Text>}
        {Boolean(paymentDescription) && (
          <HTMLView
            html={paymentDescription}
            tagsStylesOverride={{ p: titleFont, span: titleFont }}
            containerStyleOverride={sheet.description}
          />
        )}
      </View>
      <View style={[sheet.block, sheet.paddedBlock]}>
        {infoRows.map(([label, value]) => (
          <View key={label} style={sheet.infoRow}>
            <Text style={sheet.text}>{label}</Text>
            <Text style={sheet.text}>{value}</Text>
          </View>
        ))}
      </View>
    </>
  );
}
