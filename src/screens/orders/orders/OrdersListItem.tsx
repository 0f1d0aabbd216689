import { memo } from 'react';
import { View } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { PriceTag } from '@/components/catalogue/price-tag';
import { Text } from '@/components/layout/text';
import { Icon } from '@/components/media/icon';
import { ImageRatio } from '@/components/media/image-views';
import { camelCase } from '@/core/key-case';
import { t } from '@/core/locale';
import type { Order } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { getOrderNumber } from '@/helpers/order-labels';
import { OrderService } from '@/services/orders/order-service';
import { color } from '@/theme';
import { formatOrderTime, getOrderStatus, getOrderThumbnail } from './order-rows';
import styles from './styles';

interface OrdersListItemProps {
  order: Order;
  /** Whether the order was placed today. Today's orders are shown as cards with a status badge. */
  isPresent?: boolean;
  onOrderPress: (order: Order) => void;
}

const STATUS_ICONS = { danger: 'IconCrossBold', warning: 'IconPending', success: 'IconTick' } as const;

export const OrdersListItem = memo(({ order, isPresent = false, onOrderPress }: OrdersListItemProps) => {
  const sheet = styles();
  const status = getOrderStatus(order);
  const statusColor = color(status?.orderStateType ?? 'disable');
  const formattedOrderTime = formatOrderTime(order);
  const deliveryType = order.shipments?.[0]?.deliveryType?.code;

  return (
    <PressableView
      role="link"
      onPress={() => onOrderPress(order)}
      activeOpacity={isPresent ? 0.8 : 0.5}
      style={[sheet.row, isPresent ? sheet.card : sheet.borderedRow]}
    >
      {SystemSettingService.getThemeConfig('screens.orders.item.enableThumbnail', true) && (
        <View style={sheet.thumbnail}>
          <ImageRatio
            source={{ uri: getOrderThumbnail(order) }}
            ratio={SystemSettingService.getThemeConfig('ratioThumbnail', '1:1')}
            resizeMode="contain"
          />
        </View>
      )}
      <View style={sheet.content}>
        {isPresent && status && (
          <View style={[sheet.badge, { backgroundColor: statusColor }]}>
            <Text style={sheet.badgeText}>{status.text}</Text>
          </View>
        )}
        <Text style={sheet.orderNumber}>
          {t('screens.orders.orderNo', { orderNo: getOrderNumber(order) })}
        </Text>
        {formattedOrderTime ? <Text style={sheet.infoText}>{formattedOrderTime}</Text> : null}
        {deliveryType ? (
          <Text style={sheet.infoText}>
            {t(`screens.orders.deliveryType.${camelCase(deliveryType)}`, { defaultValue: '' })}
          </Text>
        ) : null}
        <PriceTag
          sellPrice={OrderService.getOrderSummary(order).total}
          sellLoyaltyPoints={order.priceDetails?.totalLoyaltyPoints}
          sellLoyaltyPointsOnlySellPricePlaceholder=""
          currencyCode={order.currencyCode}
        />
        {!isPresent && status && (
          <View style={sheet.status}>
            <Icon
              name={STATUS_ICONS[status.orderStateType]}
              width={14}
              height={14}
              style={{ color: statusColor }}
            />
            <Text style={[sheet.statusText, { color: statusColor }]}>{status.text}</Text>
          </View>
        )}
      </View>
      <Icon name="IconDisclosureRight" style={sheet.disclosureIcon} />
    </PressableView>
  );
});
