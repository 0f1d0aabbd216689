import { waitForDeviceId } from '@/api/client';
import { withTimeout } from '@/api/with-timeout';
import { APP_LOADING_READY } from '@/core/action-types';
import { clearAppInitialRoute } from '@/core/actions';
import { markFirstScreenShown } from '@/core/first-screen';
import { Locale } from '@/core/locale';
import { logger } from '@/core/logger';
import type { Navigator } from '@/core/navigator';
import { waitForSettings } from '@/core/restored';
import type { RouteName } from '@/core/routes';
import { persistor, stateStore } from '@/core/store';
import { prefetchRoute, preloadRoute } from '@/navigation/loading/preload-route';
import { links } from '@/platform/links';
import { forgetPreviousCustomer } from '@/services/account/expired-session';
import { parseUrl } from '@/services/linking/links';
import { NavigatorService } from '@/services/linking/navigator-service';
import { AppVersionCheck } from '@/services/system/app-version-check';
import { prepareApplication } from './sequence';
import { chooseStartScreen } from './start-screen';

/** How long the version check or the first screen's code may delay the start. */
const WAIT_TIMEOUT = 1000;
/** How long the first screen's data may delay it. */
const DATA_WAIT = 30;

const { dispatch, getState } = stateStore;

function startScreen(): RouteName {
  try {
    return chooseStartScreen();
  } catch (failure) {
    logger.error('The start screen cannot be chosen', failure);
    return 'App';
  }
}

/** Opens the pending link, else the start screen. */
async function openFirst(navigate: Navigator['navigate']) {
  const wanted = startScreen();
  // If the code takes longer, the screen shows its own loading state.
  if (!getState().app.initialRoute) await withTimeout(WAIT_TIMEOUT, preloadRoute(wanted)).catch(() => {});
  // Data that is about to arrive saves rendering placeholders.
  await withTimeout(DATA_WAIT, firstData).catch(() => {});
  dispatch({ type: APP_LOADING_READY });
  // Read again, since a link may have arrived during the wait.
  const { initialRoute } = getState().app;
  const isOpen = initialRoute && (await NavigatorService.navigate(initialRoute).catch(() => false));
  if (initialRoute) dispatch(clearAppInitialRoute());
  if (!isOpen && !navigate(wanted)) navigate('App');
}

let early: ReturnType<typeof prepareApplication> | null = null;
/** The data of the home page. */
let firstData: Promise<unknown> = Promise.resolve();
let versionCheck: ReturnType<typeof AppVersionCheck.Run> | null = null;

/** Whether the application was opened by a link to another page than home. */
async function isLinkElsewhere() {
  const link = await links.initial();
  return Boolean(link) && !/^(home)?$/.test(parseUrl(link!).path);
}

/** Sends the first requests while the splash is still rendering. */
export function sendFirstRequests() {
  // The requests below carry the device's id.
  void waitForDeviceId();
  const restored = Promise.all([persistor.restored, Locale.decided]);
  early = restored.then(prepareApplication);
  versionCheck = restored.then(AppVersionCheck.Run);
  versionCheck.catch(() => {});
  // Preloads the most likely first screen and its data.
  preloadRoute('App').catch(() => {});
  // Product requests depend on the settings.
  firstData = restored
    .then(waitForSettings)
    .then(async () => ((await isLinkElsewhere()) ? undefined : prefetchRoute('App')))
    .catch(() => {});
}

/** The version check that was sent with the first requests, else a new one. */
export const checkVersion = () => versionCheck ?? AppVersionCheck.Run();

/**
 * Runs the start-up sequence and opens the first screen. `isWaiting` says whether the loading screen is still
 * focused; if not, nothing is opened.
 */
export async function openApplication(navigate: Navigator['navigate'], isWaiting: () => boolean) {
  forgetPreviousCustomer();
  const prepared = early ?? prepareApplication();
  early = null;
  const obstacle = await prepared;
  // Wait briefly, so that the shop does not appear just before the upgrade screen.
  if (!obstacle && versionCheck) await withTimeout(WAIT_TIMEOUT, versionCheck).catch(() => {});
  versionCheck = null;
  if (obstacle === undefined) return;
  if (obstacle) {
    if (isWaiting()) navigate(obstacle.route, obstacle.params);
  } else if (isWaiting()) await openFirst(navigate);
  markFirstScreenShown();
}
