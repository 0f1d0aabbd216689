import { View } from 'react-native';
import { Text } from '@/components/layout/text';
import { orderDetailStyles } from '@/components/orders/order-detail-styles';
import { camelCase } from '@/core/key-case';
import { t } from '@/core/locale';
import type { Order } from '@/core/records';
import { formatDate } from '@/helpers/dates';
import { getOrderNumber } from '@/helpers/order-labels';
import { OrderNumber, Section } from './blocks';
import styles from './styles';

const KEYS = 'screens.orderDetail.orderInformation';

function Fact({ label, value }: { label: string; value: string }) {
  const sheet = orderDetailStyles();
  return (
    <View style={sheet.informationRow}>
      <Text style={sheet.itemText}>{label}</Text>
      <Text style={[sheet.itemText, styles().factValue]}>{value}</Text>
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
  const number = getOrderNumber(order);
  const time = order.computedCreatedAt || order.createdAt;
  const state = t(`${KEYS}.orderStatusValue.${camelCase(order.state ?? 'default')}`, { defaultValue: '--' });
  return (
    <Section>
      {showThankYouMessage ? (
        <View style={styles().numberBlock}>
          <Text role="heading" aria-level={2} style={sheet.thankYou}>
            {t('screens.checkoutComplete.paymentComplete.thankYou')}
          </Text>
          <Text style={[sheet.itemText, styles().centred]}>
            {t('screens.checkoutComplete.paymentComplete.orderNumber')}
          </Text>
          <OrderNumber>{number}</OrderNumber>
        </View>
      ) : (
        <Fact label={t(`${KEYS}.orderNo`)} value={number} />
      )}
      <Fact
        label={t(`${KEYS}.orderDateAndTime`)}
        value={t(`${KEYS}.orderDateAndTimeValue`, { date: formatDate(time), time: formatDate(time, 'LT') })}
      />
      <Fact
        label={t(`${KEYS}.orderStatus`)}
        value={[...new Set([order.frontendStateLabel, state])].filter(Boolean).join('\n')}
      />
    </Section>
  );
}
