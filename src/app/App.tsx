import { Provider } from 'react-redux';
import { AlertHost } from '@/components/alert-host';
import { PortalHost } from '@/components/portal-view';
import { ScreenColumn } from '@/components/screen-column';
import { SelectionDialogHost } from '@/components/selection-dialog';
import { ToastProvider } from '@/components/toast-kit';
import { t } from '@/core/locale';
import { useRestored } from '@/core/restored';
import { stateStore } from '@/core/store';
import type { CurrentRoute } from '@/core/store/app';
import { provideScreen } from '@/navigation/loading/loaded-screen';
import { RootNavigator } from '@/navigation/RootNavigator';
import { setDefaultButton } from '@/platform/alert';
import { WindowProvider } from '@/platform/window';
import { ThemeRoot } from '@/theme';
import { AppLoadingScreen } from './AppLoadingScreen';

setDefaultButton(() => t('ui.alert.ok'));
provideScreen('AppLoadingScreen', AppLoadingScreen);

const rememberRoute = (currentRoute: CurrentRoute) =>
  stateStore.dispatch({ type: 'SET_CURRENT_ROUTE', currentRoute });

export function App() {
  // Nothing is drawn before the state of the last run and the texts are there.
  if (!useRestored()) return null;
  return (
    <Provider store={stateStore}>
      <WindowProvider>
        <ThemeRoot>
          <ScreenColumn>
            <ToastProvider>
              <RootNavigator onRouteChange={rememberRoute} />
            </ToastProvider>
            <PortalHost />
          </ScreenColumn>
          <SelectionDialogHost />
          <AlertHost />
        </ThemeRoot>
      </WindowProvider>
    </Provider>
  );
}
