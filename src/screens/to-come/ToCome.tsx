/*
 * Shows the current route's name and parameters as text, so the values passed by the caller can be
 * read on screen. On `OrderMethodModal` it adds a button that stores the default order method,
 * goes back and then calls the route's `onContinue`. A close button appears only where there is no
 * header.
 */
import { ScrollView, Text, View } from 'react-native';
import { Button } from '@/components/button';
import { refreshOrderMethodAction } from '@/core/actions';
import { t } from '@/core/locale';
import { useHeaderHeight, useNavigator, useRouteName, useRouteParams } from '@/core/navigator';
import { OrderMethodService } from '@/core/order-method';
import { useAppDispatch } from '@/core/store';
import styles from './styles';

/**
 * JSON.stringify would drop functions, so `{ onContinue: fn }` prints as `"onContinue":
 * "function"`.
 */
const asText = (params: object) =>
  JSON.stringify(params, (_, value) => (typeof value === 'function' ? 'function' : value), 2);

/** Stands in for a screen that is still to be built. */
export function ToCome() {
  const name = useRouteName();
  const params = useRouteParams();
  const navigator = useNavigator();
  const hasHeader = useHeaderHeight() > 0;
  return (
    <View style={styles({ hasHeader }).room}>
      <ScrollView style={styles({ hasHeader }).card} contentContainerStyle={styles({ hasHeader }).content}>
        <Text role="heading" style={styles({ hasHeader }).name}>
          {name}
        </Text>
        <Text style={styles({ hasHeader }).params}>{asText(params)}</Text>
        {name === 'OrderMethodModal' && <ChooseDefault />}
        {!hasHeader && <Button outlined text={t('ui.alert.close')} onPress={navigator.back} />}
      </ScrollView>
    </View>
  );
}

/** Without an order method nobody could enter the shop. */
function ChooseDefault() {
  const dispatch = useAppDispatch();
  const navigator = useNavigator();
  const { onContinue = () => navigator.navigate('ShopHome') } = useRouteParams<'OrderMethodModal'>();
  const choose = () => {
    // If no method is marked as default, the spread adds nothing and only the store is dispatched.
    const method = OrderMethodService.getAvailableOrderMethod().find(({ defaultMethod }) => defaultMethod);
    dispatch(refreshOrderMethodAction({ ...method, store: { id: 'warehouse', code: 'warehouse' } }));
    // Goes back before continuing; otherwise `back` would close the screen that `onContinue` has
    // just opened.
    navigator.back();
    onContinue();
  };
  return <Button text={t('screens.orderMethod.button.continue')} onPress={choose} />;
}
