/*
 * Shows a card with the route's name and parameters and one button to leave. A route with a header
 * counts as a page and leads to Home, while one without a header closes with `back`.
 */
import { View } from 'react-native';
import { Button } from '@/components/buttons/button';
import { Text } from '@/components/layout/text';
import { t } from '@/core/locale';
import { useHeaderHeight, useNavigator, useRouteName, useRouteParams } from '@/core/navigator';
import styles from './styles';

/**
 * `JSON.stringify` would drop functions, so they are written as text. For example, an `id` of 7
 * and a callback `onDone` give {"id":7,"onDone":"function"}.
 */
const asText = (params: object) =>
  JSON.stringify(params, (_, value) => (typeof value === 'function' ? 'function' : value));

/** Stands in for a screen that is still to be built. */
export function ToCome() {
  const name = useRouteName();
  const params = useRouteParams();
  const { back, navigate } = useNavigator();
  // Also selects the layout in the styles, so the button and the background always match.
  const isPage = useHeaderHeight() > 0;
  const sheet = styles({ isPage });
  return (
    <View style={sheet.room}>
      <View style={sheet.card}>
        <Text role="heading" style={sheet.title}>
          {t('ui.toCome')}
        </Text>
        <Text numberOfLines={3} style={sheet.place}>
          {[name, Object.keys(params).length > 0 && asText(params)].filter(Boolean).join(' ')}
        </Text>
        {isPage ? (
          <Button outlined text={t('ui.bottomTabBar.label.home')} onPress={() => navigate('Home')} />
        ) : (
          <Button outlined text={t('ui.alert.close')} onPress={back} />
        )}
      </View>
    </View>
  );
}
