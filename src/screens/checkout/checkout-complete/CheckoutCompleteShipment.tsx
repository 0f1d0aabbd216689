import { View } from 'react-native';
import { Text } from '@/components/layout/text';
import { OrderLineItem } from '@/components/orders/order-line-item/OrderLineItem';
import { camelCase } from '@/core/key-case';
import { t } from '@/core/locale';
import type { Shipment } from '@/core/records';
import { addressText, shipmentLines } from './order-content';
import styles from './styles';

const KEYS = 'screens.checkoutComplete.shipment';

export function CheckoutCompleteShipment({
  shipment,
  currencyCode,
}: {
  shipment: Shipment;
  currencyCode?: string | null;
}) {
  const sheet = styles();
  const { deliveryType, deliveryAddress, courierService } = shipment;
  return (
    <View style={sheet.block}>
      <Text role="heading" style={sheet.title}>
        {t([`${KEYS}.title.${camelCase(deliveryType?.code ?? 'default')}`, `${KEYS}.title.default`])}
      </Text>
      {shipmentLines(shipment).map(({ key, ...line }) => (
        <OrderLineItem key={key} {...line} currencyCode={currencyCode} />
      ))}
      {deliveryAddress?.formattedAddressLines?.length ? (
        <View style={sheet.detail}>
          <Text style={sheet.strong}>{t(`${KEYS}.title.deliveryAddress`)}</Text>
          <Text style={sheet.text}>{addressText(deliveryAddress)}</Text>
        </View>
      ) : null}
      {deliveryType?.code === 'shipped_from_warehouse' && (
        <View style={sheet.detail}>
          <Text style={sheet.strong}>{t(`${KEYS}.title.shipmentInformation`)}</Text>
          <Text style={sheet.text}>
            {t(`${KEYS}.shippingCompanyWithValue`, { value: courierService?.name })}
          </Text>
          <Text style={sheet.text}>
            {t(`${KEYS}.shippingSummaryWithValue`, { value: courierService?.summary })}
          </Text>
        </View>
      )}
    </View>
  );
}
