import { useEffect } from 'react';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { AlertHost } from '@/components/alert-host';
import { ScreenColumn } from '@/components/screen-column';
import { t } from '@/core/locale';
import { useRestored } from '@/core/restored';
import { stateStore } from '@/core/store';
import { setDefaultButton } from '@/platform/alert';
import { onEscape, pressBack } from '@/platform/back';
import { WindowProvider } from '@/platform/window';

setDefaultButton(() => t('ui.alert.ok'));

export function App() {
  useEffect(() => onEscape(pressBack), []);
  // Nothing is drawn before the state of the last run and the texts are there.
  if (!useRestored()) return null;
  return (
    <Provider store={stateStore}>
      <WindowProvider>
        <ScreenColumn>
          <Text>{t('ui.alert.cancel')}</Text>
        </ScreenColumn>
        <AlertHost />
      </WindowProvider>
    </Provider>
  );
}
