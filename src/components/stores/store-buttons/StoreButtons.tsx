/*
 * Turns a store's `meta` into buttons: one for booking if there is a URL, then one for each order
 * method shortcut. Presses go to the callbacks in `StoreActions`, which `useStoreActions`
 * implements, so this component neither fetches nor navigates.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Button, type ButtonProps } from '@/components/buttons/button';
import { t } from '@/core/locale';
import type { StoreOrWarehouse } from '@/core/records';
import { getOrderMethodLabel } from '@/helpers/order-method-label';

export interface StoreActions {
  onBookTablePress: (store: StoreOrWarehouse) => void;
  onOrderMethodShortcutPress: (shortcut: { storeCode?: string; orderMethodCode: string }) => void;
}

interface StoreButtonsProps extends StoreActions {
  store: StoreOrWarehouse;
  /** The screen that contains the buttons. Each screen has its own title for the booking button. */
  screen: 'storeLocator' | 'storeDetail';
  /**
   * Concerns this store alone, whereas `useStoreActions` returns a list of store IDs. Only the
   * booking button shows it.
   */
  isBookingPageLoading: boolean;
  style?: StyleProp<ViewStyle>;
  /**
   * Spread before the button's own props, so a `title` or `onPress` given here has no effect.
   */
  buttonProps?: Partial<ButtonProps>;
}

/**
 * An empty URL and an empty shortcut list both count as absent.
 */
const hasStoreButtons = ({ meta }: StoreOrWarehouse) =>
  Boolean(meta?.bookingUrl || meta?.orderMethodShortcuts?.length);

/** Renders a store's booking button and order method shortcuts. */
export function StoreButtons({
  store,
  screen,
  isBookingPageLoading,
  style,
  buttonProps,
  ...actions
}: StoreButtonsProps) {
  // Without this, a store without buttons would still render a `View` that carries `style`,
  // including any margin.
  if (!hasStoreButtons(store)) return null;
  // Converts null to undefined because `storeCode` in the shortcut is optional but doesn't accept
  // null.
  const storeCode = store.code ?? undefined;
  return (
    <View style={style}>
      {store.meta?.bookingUrl ? (
        <Button
          {...buttonProps}
          title={t(`screens.${screen}.bookTableButton`)}
          loading={isBookingPageLoading}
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
