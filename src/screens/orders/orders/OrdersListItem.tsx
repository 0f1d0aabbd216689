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
import { orderStatus, orderThumbnail, orderTimeText } from './order-rows';
import styles from './styles';

interface OrdersListItemProps {
  order: Order;
  /** An order of today is a card with a badge. */
  isPresent?: boolean;
  onOrderPress: (order: Order) => void;
}

const ICONS = { danger: 'IconCrossBold', warning: 'IconPending', success: 'IconTick' } as const;

export const OrdersListItem = memo(({ order, isPresent = false, onOrderPress }: OrdersListItemProps) => {
  const sheet = styles();
  const status = orderStatus(order);
  const tint = color(status?.orderStateType ?? 'disable');
  const time = orderTimeText(order);
  const deliveryType = order.shipments?.[0]?.deliveryType?.code;

  return (
    <PressableView
      role="link"
      onPress={() => onOrderPress(order)}
      activeOpacity={isPresent ? 0.8 : 0.5}
      style={[sheet.row, isPresent ? sheet.card : sheet.separated]}
    >
      {SystemSettingService.getThemeConfig('screens.orders.item.enableThumbnail', true) && (
        <View style={sheet.thumbnail}>
          <ImageRatio
            source={{ uri: orderThumbnail(order) }}
            ratio={SystemSettingService.getThemeConfig('ratioThumbnail', '1:1')}
            resizeMode="contain"
          />
        </View>
      )}
      <View style={sheet.content}>
        {isPresent && status && (
          <View style={[sheet.badge, { backgroundColor: tint }]}>
            <Text style={sheet.badgeText}>{status.text}</Text>
          </View>
        )}
        <Text style={sheet.number}>{t('screens.orders.orderNo', { orderNo: getOrderNumber(order) })}</Text>
        {time ? <Text style={sheet.info}>{time}</Text> : null}
        {deliveryType ? (
          <Text style={sheet.info}>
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
            <Icon name={ICONS[status.orderStateType]} width={14} height={14} style={{ color: tint }} />
            <Text style={[sheet.statusText, { color: tint }]}>{status.text}</Text>
          </View>
        )}
      </View>
      <Icon name="IconDisclosureRight" style={sheet.disclosure} />
    </PressableView>
  );
});
