import { View } from 'react-native';
import { Text } from '@/components/layout/text';
import { OrderNumber } from '@/components/orders/OrderNumber';
import { orderDetailStyles } from '@/components/orders/order-detail-styles';
import { camelCase } from '@/core/key-case';
import { t } from '@/core/locale';
import type { Order } from '@/core/records';
import { formatDate } from '@/helpers/dates';
import { getOrderNumber } from '@/helpers/order-labels';
import { Section } from './blocks';
import styles from './styles';

const KEY_PREFIX = 'screens.orderDetail.orderInformation';

function InformationRow({ label, value }: { label: string; value: string }) {
  const sheet = orderDetailStyles();
  return (
    <View style={sheet.informationRow}>
      <Text style={sheet.itemText}>{label}</Text>
      <Text style={[sheet.itemText, styles().informationValue]}>{value}</Text>
    </View>
  );
}

export function OrderDetailListHeader({
  order,
  showThankYouMessage,
}: {
  order: Order;
  showThankYouMessage: boolean;
}) {
  const sheet = orderDetailStyles();
  const orderNumber = getOrderNumber(order);
  const orderTime = order.computedCreatedAt || order.createdAt;
  const stateLabel = t(`${KEY_PREFIX}.orderStatusValue.${camelCase(order.state ?? 'default')}`, {
    defaultValue: '--',
  });
  return (
    <Section>
      {showThankYouMessage ? (
        <View style={styles().numberBlock}>
          <Text role="heading" aria-level={2} style={sheet.thankYou}>
            {t('screens.checkoutComplete.paymentComplete.thankYou')}
          </Text>
          <Text style={[sheet.itemText, styles().centredText]}>
            {t('screens.checkoutComplete.paymentComplete.orderNumber')}
          </Text>
          <OrderNumber selectable style={sheet.orderNumber}>
            {orderNumber}
          </OrderNumber>
        </View>
      ) : (
        <InformationRow label={t(`${KEY_PREFIX}.orderNo`)} value={orderNumber} />
      )}
      <InformationRow
        label={t(`${KEY_PREFIX}.orderDateAndTime`)}
        value={t(`${KEY_PREFIX}.orderDateAndTimeValue`, {
          date: formatDate(orderTime),
          time: formatDate(orderTime, 'LT'),
        })}
      />
      <InformationRow
        label={t(`${KEY_PREFIX}.orderStatus`)}
        value={[...new Set([order.frontendStateLabel, stateLabel])].filter(Boolean).join('\n')}
      />
    </Section>
  );
}
