import { Provider } from 'react-redux';
import { ErrorBoundary } from '@/components/feedback/error-boundary/ErrorBoundary';
import { ScreenColumn } from '@/components/layout/screen-column';
import { AlertHost } from '@/components/overlays/alert-host';
import { LayerRoot } from '@/components/overlays/modal-layer/LayerRoot';
import { PortalHost } from '@/components/overlays/portal-view';
import { ToastProvider } from '@/components/overlays/toast-kit';
import { SelectionDialogHost } from '@/components/pickers/selection-dialog';
import { __CONF__ } from '@/core/config';
import { t } from '@/core/locale';
import { useRestored } from '@/core/restored';
import { stateStore } from '@/core/store';
import type { CurrentRoute } from '@/core/store/app';
import { provideScreen } from '@/navigation/loading/loaded-screen';
import { RootNavigator } from '@/navigation/RootNavigator';
import { setDefaultButton } from '@/platform/alert';
import { prepareAnnouncements } from '@/platform/announce';
import { ignoreSecondClicks } from '@/platform/double-clicks';
import { followReducedMotion } from '@/platform/reduced-motion';
import { keepSplash, StatusBar } from '@/platform/system-bars';
import { followWheelBeside } from '@/platform/wheel-beside';
import { WindowProvider } from '@/platform/window';
import { track } from '@/services/analytics/track';
import { startReporting } from '@/services/system/log-tracker';
import { ThemeRoot } from '@/theme';
import { Initializer } from './Initializer';
import { AppLoadingScreen } from './loading/AppLoadingScreen';
import { Curtain } from './loading/Curtain';
import { prepareEarly } from './loading/open-application';

// A module runs when it is first used, so whatever must act before that is called here.
startReporting();
keepSplash();
followReducedMotion();
ignoreSecondClicks();
followWheelBeside();
prepareAnnouncements();
setDefaultButton(() => t('ui.alert.ok'));
provideScreen('AppLoadingScreen', AppLoadingScreen);
prepareEarly();

const barStyle = __CONF__.UI_STATUS_BAR_STYLE === 'light-content' ? 'light' : 'dark';

function rememberRoute(currentRoute: CurrentRoute, prevRoute?: CurrentRoute) {
  stateStore.dispatch({ type: 'SET_CURRENT_ROUTE', currentRoute });
  track('trackScreenView', { currentRoute, prevRoute });
}

export function App() {
  // Nothing renders before the stored state and the translations have loaded.
  if (!useRestored()) return null;
  return (
    <Provider store={stateStore}>
      <WindowProvider>
        <ThemeRoot>
          <LayerRoot>
            <ScreenColumn>
              <ErrorBoundary name="The application">
                <Initializer>
                  <StatusBar style={barStyle} />
                  <ToastProvider>
                    <RootNavigator onRouteChange={rememberRoute} />
                  </ToastProvider>
                  <Curtain />
                </Initializer>
                <PortalHost />
              </ErrorBoundary>
            </ScreenColumn>
            <SelectionDialogHost />
            <AlertHost />
          </LayerRoot>
        </ThemeRoot>
      </WindowProvider>
    </Provider>
  );
}
