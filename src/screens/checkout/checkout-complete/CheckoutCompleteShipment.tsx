/*
 * Renders one shipment of a completed order: a title, its products, and below them the delivery
 * address and courier if they apply. The products and the address text are prepared by
 * `order-content`.
 */
import { View } from 'react-native';
import { Text } from '@/components/layout/text';
import { OrderLineItem } from '@/components/orders/order-line-item/OrderLineItem';
import { camelCase } from '@/core/key-case';
import { t } from '@/core/locale';
import type { Shipment } from '@/core/records';
import { formatAddressWithContact, toShipmentLines } from './order-content';
import styles from './styles';

/**
 * The title is looked up with two keys, first the one for the delivery type and then
 * `title.default`, so a delivery type without its own text still gets a heading.
 */
const KEY_PREFIX = 'screens.checkoutComplete.shipment';

export function CheckoutCompleteShipment({
  shipment,
  currencyCode,
}: {
  shipment: Shipment;
  /**
   * Passed in from the order, and handed on to every product line for its prices.
   */
  currencyCode?: string | null;
}) {
  const sheet = styles();
  // The address block needs at least one formatted address line, so a contact name or phone number
  // alone does not show it. The courier block depends on the delivery type and not on whether a
  // courier is known.
  const { deliveryType, deliveryAddress, courierService } = shipment;
  return (
    <View style={sheet.block}>
      <Text role="heading" style={sheet.title}>
        {t([
          `${KEY_PREFIX}.title.${camelCase(deliveryType?.code ?? 'default')}`,
          `${KEY_PREFIX}.title.default`,
        ])}
      </Text>
      {toShipmentLines(shipment).map(({ key, ...line }) => (
        <OrderLineItem key={key} {...line} currencyCode={currencyCode} />
      ))}
      {deliveryAddress?.formattedAddressLines?.length ? (
        <View style={sheet.shipmentDetail}>
          <Text style={sheet.boldText}>{t(`${KEY_PREFIX}.title.deliveryAddress`)}</Text>
          <Text style={sheet.text}>{formatAddressWithContact(deliveryAddress)}</Text>
        </View>
      ) : null}
      {deliveryType?.code === 'shipped_from_warehouse' && (
        <View style={sheet.shipmentDetail}>
          <Text style={sheet.boldText}>{t(`${KEY_PREFIX}.title.shipmentInformation`)}</Text>
          <Text style={sheet.text}>
            {t(`${KEY_PREFIX}.shippingCompanyWithValue`, { value: courierService?.name })}
          </Text>
          <Text style={sheet.text}>
            {t(`${KEY_PREFIX}.shippingSummaryWithValue`, { value: courierService?.summary })}
          </Text>
        </View>
      )}
    </View>
  );
}
