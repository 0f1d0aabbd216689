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
import { useIsStateRestored } from '@/core/state-restoration';
import { stateStore } from '@/core/store';
import type { CurrentRoute } from '@/core/store/app';
import { registerScreen } from '@/navigation/loading/lazy-screen';
import { RootNavigator } from '@/navigation/RootNavigator';
import { setDefaultButtonText } from '@/platform/alert';
import { prepareAnnouncements } from '@/platform/announce';
import { ignoreSecondClicks } from '@/platform/double-clicks';
import { subscribeToReducedMotion } from '@/platform/reduced-motion';
import { enableSideWheelScrolling } from '@/platform/side-wheel-scrolling';
import { keepSplash, StatusBar } from '@/platform/system-bars';
import { WindowProvider } from '@/platform/window';
import { track } from '@/services/analytics/track';
import { startErrorReporting } from '@/services/system/log-tracker';
import { ThemeRoot } from '@/theme';
import { Initializer } from './Initializer';
import { AppLoadingScreen } from './loading/AppLoadingScreen';
import { FadingSplash } from './loading/FadingSplash';
import { sendFirstRequests } from './loading/open-application';

// Call these functions here instead of in their own modules, because modules are evaluated only when they are
// first used.
startErrorReporting();
keepSplash();
subscribeToReducedMotion();
ignoreSecondClicks();
enableSideWheelScrolling();
prepareAnnouncements();
setDefaultButtonText(() => t('ui.alert.ok'));
registerScreen('AppLoadingScreen', AppLoadingScreen);
sendFirstRequests();

const statusBarStyle = __CONF__.UI_STATUS_BAR_STYLE === 'light-content' ? 'light' : 'dark';

function handleRouteChange(currentRoute: CurrentRoute, prevRoute?: CurrentRoute) {
  stateStore.dispatch({ type: 'SET_CURRENT_ROUTE', currentRoute });
  track('trackScreenView', { currentRoute, prevRoute });
}

export function App() {
  // Wait until the stored state and the translations have loaded.
  if (!useIsStateRestored()) return null;
  return (
    <Provider store={stateStore}>
      <WindowProvider>
        <ThemeRoot>
          <LayerRoot>
            <ScreenColumn>
              <ErrorBoundary name="The application">
                <Initializer>
                  <StatusBar style={statusBarStyle} />
                  <ToastProvider>
                    <RootNavigator onRouteChange={handleRouteChange} />
                  </ToastProvider>
                  <FadingSplash />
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
