import { View } from 'react-native';
import { Text } from '@/components/layout/text';
import { HTMLView } from '@/components/media/html-view';
import { camelCase } from '@/core/key-case';
import { t } from '@/core/locale';
import type { Order } from '@/core/records';
import { formatDate } from '@/helpers/dates';
import { getCustomerOrderNo } from '@/helpers/stock';
import { ThemeConst } from '@/theme';
import styles from './styles';

const THANKS = 'screens.checkoutComplete.paymentComplete';
const FACTS = 'screens.checkoutComplete.orderInformation';

export function CheckoutCompleteListHeader({ order }: { order: Order }) {
  const sheet = styles();
  const shipments = order.shipments ?? [];
  const ticketNumber = shipments.find(
    ({ deliveryType }) => deliveryType?.code === 'collect_at_store',
  )?.ticketNumber;
  const deliveryType = camelCase(shipments[0]?.deliveryType?.code ?? 'none');
  const instructions = t(`${THANKS}.orderInstructions.${deliveryType}`, { defaultValue: '' });
  const description = order.paymentRequests?.[0]?.paymentProvider?.description;
  const titleFont = { fontFamily: ThemeConst.fontFamilyTitle };
  const facts = [
    [t(`${FACTS}.orderDate`), formatDate(order.createdAt)],
    [t(`${FACTS}.orderTime`), formatDate(order.createdAt, 'LT')],
    [
      t(`${FACTS}.orderStatus`),
      t(`${FACTS}.orderStatusValue.${camelCase(order.state ?? 'default')}`, { defaultValue: '--' }),
    ],
  ];

  return (
    <>
      <View style={sheet.thanks}>
        <Text role="heading" style={sheet.thankYou}>
          {t(`${THANKS}.thankYou`)}
        </Text>
        <Text style={[sheet.text, sheet.centred]}>{t(`${THANKS}.orderNumber`)}</Text>
        <Text numberOfLines={1} adjustsFontSizeToFit style={sheet.orderNumber}>
          {getCustomerOrderNo(ticketNumber || order.referenceNumber)}
        </Text>
        {Boolean(instructions) && <Text style={[sheet.text, sheet.instructions]}>{instructions}</Text>}
        {Boolean(description) && (
          <HTMLView
            html={description}
            tagsStylesOverride={{ p: titleFont, span: titleFont }}
            containerStyleOverride={sheet.description}
          />
        )}
      </View>
      <View style={[sheet.block, sheet.padded]}>
        {facts.map(([label, value]) => (
          <View key={label} style={sheet.fact}>
            <Text style={sheet.text}>{label}</Text>
            <Text style={sheet.text}>{value}</Text>
          </View>
        ))}
      </View>
    </>
  );
}
