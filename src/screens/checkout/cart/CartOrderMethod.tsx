/*
 * Shows the order method and its store as one pressable card for changing them. The store has
 * three cases that must stay apart: null asks the customer to pick one, an object shows its name
 * and address unless they are empty, and undefined shows nothing about a store.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { Text } from '@/components/layout/text';
import { Icon } from '@/components/media/icon';
import { t } from '@/core/locale';
import type { OrderMethod } from '@/core/order-method';
import type { Store } from '@/core/records';
import { getOrderMethodCard } from './order-method-card';
import styles from './styles';

interface CartOrderMethodProps {
  orderMethod: OrderMethod;
  stores?: readonly Store[];
  onChangeOrderMethod: () => void;
}

/**
 * `memo` compares the props by identity, so it saves renders only if the parent keeps passing the
 * same callback and store list.
 */
export const CartOrderMethod = memo(function CartOrderMethod({
  orderMethod,
  stores = [],
  onChangeOrderMethod,
}: CartOrderMethodProps) {
  const sheet = styles();
  const { title, store } = getOrderMethodCard(orderMethod, stores);
  return (
    <PressableView onPress={() => onChangeOrderMethod()} activeOpacity={0.7} style={sheet.orderMethodCard}>
      <Text style={sheet.orderMethodTitle}>{title}</Text>
      {store === null && (
        <View style={sheet.storeField}>
          <Text style={sheet.storePlaceholder}>{t('screens.cart.deliveryType.pickStoreButton')}</Text>
          <Icon name="IconDropdown" style={sheet.storeIcon} />
        </View>
      )}
      {Boolean(store?.name) && <Text style={sheet.storeName}>{store?.name}</Text>}
      {Boolean(store?.address) && <Text style={sheet.storeAddress}>{store?.address}</Text>}
      <Text style={sheet.orderMethodEditText}>{t('screens.cart.deliveryType.edit')}</Text>
    </PressableView>
  );
});
