/*
 * Shows the chosen order method and location as a header button that opens the order method
 * selection. The connected component reads the store, sends the customer to the shop home while
 * the order method is invalid, and passes plain texts to the view. The view picks the font size
 * and layout from the window width. It falls back to the page title, or to the logo if there is no
 * title either.
 */
import { useEffect } from 'react';
import { View } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { Text } from '@/components/layout/text';
import { Icon } from '@/components/media/icon';
import { t } from '@/core/locale';
import { useIsFocused, useNavigator } from '@/core/navigator';
import { type OrderMethod, OrderMethodService } from '@/core/order-method';
import { useAppSelector } from '@/core/store';
import { getOrderLocationName } from '@/helpers/order-method-label';
import { useWindow } from '@/platform/window';
import styles from './order-method-styles';
import { TITLE_MARGIN } from './styles';
import { getTitleSize, needsSecondLine } from './titles';

/** The width of the dropdown icon, including the gap before it. */
const ICON_WIDTH = 20;

/** Returns the name of the order method, or an empty string if only one method is available. */
function getOrderMethodName({ code }: OrderMethod) {
  const availableMethods = OrderMethodService.filterOrderMethodByUiPosition(
    OrderMethodService.getAvailableOrderMethod(),
    'panel',
  );
  // A method without a translation also gets an empty label, so its code is never shown.
  return availableMethods.length > 1 ? t(`screens.orderMethod.values.${code}`, { defaultValue: '' }) : '';
}

/** Shows the order method and the order location. Customers can press this title to change them. */
export function HeaderOrderMethodTitle({ title }: { title?: string }) {
  const navigator = useNavigator();
  const isFocused = useIsFocused();
  const orderMethod = useAppSelector(OrderMethodService.getOrderMethod);
  const stores = useAppSelector((state) => state.stores.stores);
  const currentRouteName = useAppSelector(({ app }) => app.currentRoute?.routeName);

  // Only the focused screen may redirect, otherwise a covered header would navigate too. Excluding
  // `ShopHome` keeps the redirect from targeting the route that is already open.
  const mustSelectMethod =
    isFocused &&
    !OrderMethodService.isValid(orderMethod) &&
    currentRouteName !== 'DineInComplete' &&
    currentRouteName !== 'ShopHome';
  // Navigating is a side effect, so it waits until after the render. It runs again only if the
  // condition or the navigator changes, not on each render.
  useEffect(() => {
    if (mustSelectMethod) navigator.navigate('ShopHome');
  }, [mustSelectMethod, navigator]);

  return (
    <HeaderOrderMethodTitleView
      title={title}
      label={getOrderMethodName(orderMethod)}
      name={getOrderLocationName(orderMethod, stores)}
      onPress={() => navigator.navigate('OrderMethodModal')}
    />
  );
}

interface HeaderOrderMethodTitleViewProps {
  title?: string;
  label?: string;
  name?: string;
  onPress?: () => void;
}

/**
 * Depends on its props and the window width but not on the store, so it can be rendered with any
 * texts.
 */
export function HeaderOrderMethodTitleView({ title, label, name, onPress }: HeaderOrderMethodTitleViewProps) {
  const sheet = styles();
  const { width } = useWindow();
  // `Take-Away` and `Central` become `Take-Away: Central`. An empty part is dropped together with
  // the colon. This full text sets the font size and is read out by screen readers.
  const text = [label, name].filter(Boolean).join(': ');
  const availableWidth = width - 2 * TITLE_MARGIN - ICON_WIDTH;
  const fontStyle = { fontSize: getTitleSize(text, availableWidth) };
  const labelText = label && name ? `${label}:` : label;
  // Whether the location's name needs both lines of the header. The order method then moves to the start of
  // the first line.
  const isNameLong = needsSecondLine(name ?? '', availableWidth);
  // Without an order method or location to show, the title is a plain heading and can't be
  // pressed.
  if (!name && !label && title)
    return (
      <Text limitsFontScale role="heading" aria-level={1} style={sheet.title}>
        {title}
      </Text>
    );
  // A short name sits beside the label as a separate item that can wrap. A long name contains the
  // label in its own text, so that both flow together over two lines.
  return (
    <PressableView
      role="button"
      aria-label={text || t('screens.orderMethod.placeholder.selectStore')}
      onPress={onPress}
      hitSlop={20}
      style={sheet.row}
    >
      {text ? (
        <>
          {labelText && !isNameLong ? (
            <Text limitsFontScale style={[sheet.label, fontStyle]}>
              {labelText}
            </Text>
          ) : null}
          <View style={sheet.location}>
            {name ? (
              <Text limitsFontScale numberOfLines={isNameLong ? 2 : 1} style={[sheet.name, fontStyle]}>
                {labelText && isNameLong ? (
                  <>
                    <Text style={[sheet.label, sheet.labelBeforeName]}>{`${labelText} `}</Text>
                    {name}
                  </>
                ) : (
                  name
                )}
              </Text>
            ) : null}
            <Icon name="IconDropdown" style={sheet.icon} />
          </View>
        </>
      ) : (
        <Icon name="LogoHeader" height={28} />
      )}
    </PressableView>
  );
}
