import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Button, type ButtonProps } from '@/components/buttons/button';
import { t } from '@/core/locale';
import type { StoreChoice } from '@/core/records';
import { getOrderMethodLabel } from '@/helpers/order-method-label';

export interface StoreActions {
  onBookTablePress: (store: StoreChoice) => void;
  onOrderMethodShortcutPress: (shortcut: { storeCode?: string; orderMethodCode: string }) => void;
}

interface StoreButtonsProps extends StoreActions {
  store: StoreChoice;
  /** The screen whose text the booking button has. */
  screen: 'storeLocator' | 'storeDetail';
  isBooking: boolean;
  style?: StyleProp<ViewStyle>;
  buttonProps?: Partial<ButtonProps>;
}

const hasStoreButtons = ({ meta }: StoreChoice) =>
  Boolean(meta?.bookingUrl || meta?.orderMethodShortcuts?.length);

/** The booking button and the order-method shortcuts of a store. */
export function StoreButtons({
  store,
  screen,
  isBooking,
  style,
  buttonProps,
  ...actions
}: StoreButtonsProps) {
  if (!hasStoreButtons(store)) return null;
  const storeCode = store.code ?? undefined;
  return (
    <View style={style}>
      {store.meta?.bookingUrl ? (
        <Button
          {...buttonProps}
          title={t(`screens.${screen}.bookTableButton`)}
          loading={isBooking}
          onPress={() => actions.onBookTablePress(store)}
        />
      ) : null}
      {store.meta?.orderMethodShortcuts?.map((orderMethodCode) => (
        <Button
          key={orderMethodCode}
          {...buttonProps}
          title={getOrderMethodLabel(orderMethodCode)}
          onPress={() => actions.onOrderMethodShortcutPress({ storeCode, orderMethodCode })}
        />
      ))}
    </View>
  );
}
