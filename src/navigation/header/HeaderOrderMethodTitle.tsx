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
import { needsSecondLine, titleSize } from './titles';

/** The dropdown mark with its distance. */
const ICON = 20;

/** The order method's name, when there is more than one. */
function methodName({ code }: OrderMethod) {
  const offered = OrderMethodService.filterOrderMethodByUiPosition(
    OrderMethodService.getAvailableOrderMethod(),
    'panel',
  );
  return offered.length > 1 ? t(`screens.orderMethod.values.${code}`, { defaultValue: '' }) : '';
}

/** Names how and where the customer orders; a press changes it. */
export function HeaderOrderMethodTitle({ title }: { title?: string }) {
  const navigator = useNavigator();
  const isFocused = useIsFocused();
  const orderMethod = useAppSelector(OrderMethodService.getOrderMethod);
  const stores = useAppSelector((state) => state.stores.stores);
  const currentRouteName = useAppSelector(({ app }) => app.currentRoute?.routeName);

  const mustChoose =
    isFocused &&
    !OrderMethodService.isValid(orderMethod) &&
    currentRouteName !== 'DineInComplete' &&
    currentRouteName !== 'ShopHome';
  useEffect(() => {
    if (mustChoose) navigator.navigate('ShopHome');
  }, [mustChoose, navigator]);

  return (
    <HeaderOrderMethodTitleView
      title={title}
      label={methodName(orderMethod)}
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

export function HeaderOrderMethodTitleView({ title, label, name, onPress }: HeaderOrderMethodTitleViewProps) {
  const sheet = styles();
  const { width } = useWindow();
  const text = [label, name].filter(Boolean).join(': ');
  const space = width - 2 * TITLE_MARGIN - ICON;
  const size = { fontSize: titleSize(text, space) };
  const labelText = label && name ? `${label}:` : label;
  // The header has room for two lines, which a long name shares with the label.
  const isLong = needsSecondLine(name ?? '', space);
  if (!name && !label && title)
    return (
      <Text limitsFontScale role="heading" aria-level={1} style={sheet.title}>
        {title}
      </Text>
    );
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
          {labelText && !isLong ? (
            <Text limitsFontScale style={[sheet.label, size]}>
              {labelText}
            </Text>
          ) : null}
          <View style={sheet.place}>
            {name ? (
              <Text limitsFontScale numberOfLines={isLong ? 2 : 1} style={[sheet.name, size]}>
                {labelText && isLong ? (
                  <>
                    <Text style={[sheet.label, sheet.labelBesideName]}>{`${labelText} `}</Text>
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
