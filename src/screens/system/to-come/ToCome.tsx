import { View } from 'react-native';
import { Button } from '@/components/buttons/button';
import { Text } from '@/components/layout/text';
import { refreshOrderMethodAction } from '@/core/actions';
import { t } from '@/core/locale';
import { useHeaderHeight, useNavigator, useRouteName, useRouteParams } from '@/core/navigator';
import { OrderMethodService } from '@/core/order-method';
import { useAppDispatch } from '@/core/store';
import styles from './styles';

const asText = (params: object) =>
  JSON.stringify(params, (_, value) => (typeof value === 'function' ? 'function' : value));

/** Stands in for a screen that is still to be built. */
export function ToCome() {
  const name = useRouteName();
  const params = useRouteParams();
  const { back, navigate } = useNavigator();
  const isPage = useHeaderHeight() > 0;
  const isOrderMethod = name === 'OrderMethodModal';
  const sheet = styles({ isPage });
  return (
    <View style={sheet.room}>
      <View style={sheet.card}>
        <Text role="heading" style={sheet.title}>
          {t(isOrderMethod ? 'screens.search.noOrderMethod.title' : 'ui.toCome')}
        </Text>
        <Text numberOfLines={3} style={sheet.place}>
          {[name, Object.keys(params).length > 0 && asText(params)].filter(Boolean).join(' ')}
        </Text>
        {isOrderMethod && <ChooseDefault />}
        {isPage ? (
          <Button outlined text={t('ui.bottomTabBar.label.home')} onPress={() => navigate('Home')} />
        ) : (
          <Button outlined text={t('ui.alert.close')} onPress={back} />
        )}
      </View>
    </View>
  );
}

/** Without an order method nobody could enter the shop. */
function ChooseDefault() {
  const dispatch = useAppDispatch();
  const navigator = useNavigator();
  const { onContinue = () => navigator.navigate('ShopHome') } = useRouteParams<'OrderMethodModal'>();
  const choose = () => {
    const method = OrderMethodService.getAvailableOrderMethod().find(({ defaultMethod }) => defaultMethod);
    dispatch(refreshOrderMethodAction({ ...method, store: { id: 'warehouse', code: 'warehouse' } }));
    navigator.back();
    onContinue(undefined as never);
  };
  return <Button text={t('screens.orderMethod.button.continue')} onPress={choose} />;
}
