import { useEffect } from 'react';
import { Text } from 'react-native';
import { AlertHost } from '@/components/alert-host';
import { ScreenColumn } from '@/components/screen-column';
import { t } from '@/core/locale';
import { setDefaultButton } from '@/platform/alert';
import { onEscape, pressBack } from '@/platform/back';
import { WindowProvider } from '@/platform/window';

setDefaultButton(() => t('ui.alert.ok'));

export function App() {
  useEffect(() => onEscape(pressBack), []);
  return (
    <WindowProvider>
      <ScreenColumn>
        <Text>Lanvoy</Text>
      </ScreenColumn>
      <AlertHost />
    </WindowProvider>
  );
}
