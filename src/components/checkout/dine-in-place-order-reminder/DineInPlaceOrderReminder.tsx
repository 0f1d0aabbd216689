import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/buttons/button';
import { HTMLView } from '@/components/media/html-view';
import { t } from '@/core/locale';
import { useNavigator } from '@/core/navigator';
import { OrderMethodService } from '@/core/order-method';
import { useAppSelector } from '@/core/store';
import { isDineInPreOrder } from '@/helpers/dine-in';
import { color, createStyleFactory } from '@/theme';
import { ExpandingBanner } from '../ExpandingBanner';

const styles = createStyleFactory(() => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 10,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: color('dineInPlaceOrderReminder.border'),
    backgroundColor: color('dineInPlaceOrderReminder.background'),
  },
  message: { flex: 1 },
  paragraph: { marginBottom: 0, fontSize: 14, color: color('dineInPlaceOrderReminder.text') },
  button: { flexShrink: 0, maxWidth: 120 },
}));

/** Reminds diners that their basket contains items that they haven't ordered yet. */
export function DineInPlaceOrderReminder() {
  const navigator = useNavigator();
  const itemCount = useAppSelector(({ cart }) => cart.dineInTotalItems ?? 0);
  const isPreOrder = useAppSelector((state) => isDineInPreOrder(OrderMethodService.getOrderMethod(state)));
  return (
    <ExpandingBanner visible={itemCount > 0}>
      <View style={styles().row}>
        <View style={styles().message}>
          <HTMLView
            html={t(`ui.dineInPlaceOrderReminder.${isPreOrder ? 'preOrderMessage' : 'message'}`, {
              count: itemCount,
            })}
            tagsStylesOverride={{ p: styles().paragraph }}
          />
        </View>
        <Button
          mini
          title={t('ui.dineInPlaceOrderReminder.buttons.viewCart')}
          style={styles().button}
          onPress={() => navigator.navigate('CartHome')}
        />
      </View>
    </ExpandingBanner>
  );
}
