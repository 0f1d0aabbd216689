import { lazy, Suspense, useEffect } from 'react';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { AlertHost } from '@/components/alert-host';
import { ScreenColumn } from '@/components/screen-column';
import { SelectionDialogHost } from '@/components/selection-dialog';
import { __CONF__ } from '@/core/config';
import { t } from '@/core/locale';
import { useRestored } from '@/core/restored';
import { stateStore } from '@/core/store';
import { setDefaultButton } from '@/platform/alert';
import { onEscape, pressBack } from '@/platform/back';
import { WindowProvider } from '@/platform/window';
import { ThemeRoot } from '@/theme';

const Development = lazy(async () => ({
  default: (await import('@/screens/development')).DevelopmentScreen,
}));

const asksForDevelopment = () => new URLSearchParams(globalThis.location?.search).has('development');

setDefaultButton(() => t('ui.alert.ok'));

export function App() {
  useEffect(() => onEscape(pressBack), []);
  // Nothing is drawn before the state of the last run and the texts are there.
  if (!useRestored()) return null;
  return (
    <Provider store={stateStore}>
      <WindowProvider>
        <ThemeRoot>
          <ScreenColumn>
            {asksForDevelopment() ? (
              <Suspense>
                <Development />
              </Suspense>
            ) : (
              <Text>{__CONF__.APP_NAME}</Text>
            )}
          </ScreenColumn>
          <SelectionDialogHost />
          <AlertHost />
        </ThemeRoot>
      </WindowProvider>
    </Provider>
  );
}
