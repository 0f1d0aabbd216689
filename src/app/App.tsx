import { lazy, Suspense } from 'react';
import { Text, View } from 'react-native';
import { Provider } from 'react-redux';
import { t } from '@/core/locale';
import { useRestored } from '@/core/restored';
import { stateStore } from '@/core/store';
import { WindowProvider } from '@/platform/window';
import { ThemeRoot } from '@/theme';

const Development = lazy(async () => ({
  default: (await import('@/screens/development')).DevelopmentScreen,
}));

const asksForDevelopment = () => new URLSearchParams(globalThis.location?.search).has('development');

export function App() {
  // Nothing is drawn before the state of the last run and the texts are there.
  if (!useRestored()) return null;
  return (
    <Provider store={stateStore}>
      <WindowProvider>
        <ThemeRoot>
          {asksForDevelopment() ? (
            <Suspense>
              <Development />
            </Suspense>
          ) : (
            <View>
              <Text>{t('ui.alert.cancel')}</Text>
            </View>
          )}
        </ThemeRoot>
      </WindowProvider>
    </Provider>
  );
}
