import { waitForDeviceId } from '@/api/client';
import { withTimeout } from '@/api/with-timeout';
import { APP_LOADING_READY } from '@/core/action-types';
import { clearAppInitialRoute } from '@/core/actions';
import { markFirstScreenShown } from '@/core/first-screen';
import { Locale } from '@/core/locale';
import { logger } from '@/core/logger';
import type { Navigator } from '@/core/navigator';
import type { RouteName } from '@/core/routes';
import { waitForSettings } from '@/core/state-restoration';
import { persistor, stateStore } from '@/core/store';
import { prefetchRoute, preloadRoute } from '@/navigation/loading/preload-route';
import { links } from '@/platform/links';
import { forgetPreviousCustomer } from '@/services/account/expired-session';
import { parseUrl } from '@/services/linking/links';
import { NavigatorService } from '@/services/linking/navigator-service';
import { AppVersionCheck } from '@/services/system/app-version-check';
import { prepareApplication } from './prepare-application';
import { chooseStartScreen } from './start-screen';

/** Maximum time to wait for the version check or for the first screen's code, in milliseconds. */
const MAX_WAIT = 1000;
/** Maximum time to wait for the first screen's data, in milliseconds. */
const MAX_DATA_WAIT = 30;

const { dispatch, getState } = stateStore;

function getStartRoute(): RouteName {
  try {
    return chooseStartScreen();
  } catch (failure) {
    logger.error('Could not determine the start screen', failure);
    return 'App';
  }
}

/** Opens the pending link, or the start screen if no link is pending. */
async function openFirstScreen(navigate: Navigator['navigate']) {
  const startRoute = getStartRoute();
  // If this times out, the screen shows its own loading state until its code has loaded.
  if (!getState().app.initialRoute) await withTimeout(MAX_WAIT, preloadRoute(startRoute)).catch(() => {});
  // Wait briefly for data that is about to arrive, so that the screen does not have to render placeholders.
  await withTimeout(MAX_DATA_WAIT, homeDataRequest).catch(() => {});
  dispatch({ type: APP_LOADING_READY });
  // Read the state again, because a link may have arrived in the meantime.
  const { initialRoute } = getState().app;
  const hasOpenedLink = initialRoute && (await NavigatorService.navigate(initialRoute).catch(() => false));
  if (initialRoute) dispatch(clearAppInitialRoute());
  if (!hasOpenedLink && !navigate(startRoute)) navigate('App');
}

let earlyPreparation: ReturnType<typeof prepareApplication> | null = null;
/** Settles when the home page's data has been prefetched, or when the prefetch has failed. */
let homeDataRequest: Promise<unknown> = Promise.resolve();
let versionCheck: ReturnType<typeof AppVersionCheck.Run> | null = null;

/** Returns whether the app was launched by a link to a page other than the home page. */
async function hasDeepLink() {
  const link = await links.initial();
  return Boolean(link) && !/^(home)?$/.test(parseUrl(link!).path);
}

/** Sends the first requests while the splash is still rendering. */
export function sendFirstRequests() {
  // Start reading the device ID now, because the requests below include it.
  void waitForDeviceId();
  const restorePromise = Promise.all([persistor.restored, Locale.restored]);
  earlyPreparation = restorePromise.then(prepareApplication);
  versionCheck = restorePromise.then(AppVersionCheck.Run);
  versionCheck.catch(() => {});
  // Preload the code of the most likely first screen.
  preloadRoute('App').catch(() => {});
  // Wait for the settings before prefetching the home page, because product requests depend on them.
  homeDataRequest = restorePromise
    .then(waitForSettings)
    .then(async () => ((await hasDeepLink()) ? undefined : prefetchRoute('App')))
    .catch(() => {});
}

/** Returns the version check that started with the first requests, or starts a new one. */
export const checkVersion = () => versionCheck ?? AppVersionCheck.Run();

/**
 * Runs the start-up sequence and opens the first screen. Opens nothing if the loading screen has lost focus
 * in the meantime.
 */
export async function openApplication(
  navigate: Navigator['navigate'],
  isLoadingScreenFocused: () => boolean,
) {
  forgetPreviousCustomer();
  const preparation = earlyPreparation ?? prepareApplication();
  earlyPreparation = null;
  const blockingScreen = await preparation;
  // Wait briefly for the version check. Otherwise, the shop could flash up before the upgrade screen opens.
  if (!blockingScreen && versionCheck) await withTimeout(MAX_WAIT, versionCheck).catch(() => {});
  versionCheck = null;
  if (blockingScreen === undefined) return;
  if (blockingScreen) {
    if (isLoadingScreenFocused()) navigate(blockingScreen.route, blockingScreen.params);
  } else if (isLoadingScreenFocused()) await openFirstScreen(navigate);
  markFirstScreenShown();
}
