import { Text, View } from 'react-native';
import { Provider } from 'react-redux';
import { t } from '@/core/locale';
import { useRestored } from '@/core/restored';
import { stateStore } from '@/core/store';

export function App() {
  // Nothing is drawn before the state of the last run and the texts are there.
  if (!useRestored()) return null;
  return (
    <Provider store={stateStore}>
      <View>
        <Text>{t('ui.alert.cancel')}</Text>
      </View>
    </Provider>
  );
}
