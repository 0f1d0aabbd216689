import { inTime } from '@/api/in-time';
import { APP_LOADING_READY } from '@/core/action-types';
import { clearAppInitialRoute } from '@/core/actions';
import { firstScreenShown } from '@/core/first-screen';
import { Locale } from '@/core/locale';
import { logger } from '@/core/logger';
import type { Navigator } from '@/core/navigator';
import type { RouteName } from '@/core/routes';
import { persistor, stateStore } from '@/core/store';
import { preloadRoute, prepareRoute } from '@/navigation/loading/preload-route';
import { NavigatorService } from '@/services/linking/navigator-service';
import { AppVersionCheck } from '@/services/system/app-version-check';
import { keepStoresUpToDate } from './foreground';
import { prepareApplication } from './sequence';
import { chooseStartScreen } from './start-screen';

/** How long what comes beside the data may hold up the first screen. */
const WAIT_TIMEOUT = 1000;

const { dispatch, getState } = stateStore;

function startScreen(): RouteName {
  try {
    return chooseStartScreen();
  } catch (failure) {
    logger.error('The start screen cannot be chosen', failure);
    return 'App';
  }
}

/** Opens the link that waits, else the start screen. */
async function openFirst(navigate: Navigator['navigate']) {
  const wanted = startScreen();
  // Code that takes longer is waited for on the screen itself.
  if (!getState().app.initialRoute) await inTime(WAIT_TIMEOUT, preloadRoute(wanted)).catch(() => {});
  dispatch({ type: APP_LOADING_READY });
  // A link may have come until now.
  const { initialRoute } = getState().app;
  if (initialRoute && (await NavigatorService.navigate(initialRoute).catch(() => false))) return;
  if (initialRoute) dispatch(clearAppInitialRoute());
  if (!navigate(wanted)) navigate('App');
}

let early: ReturnType<typeof prepareApplication> | null = null;
let versionCheck: ReturnType<typeof AppVersionCheck.Run> | null = null;

/** The settings decide how products are asked for. The first start has to wait for them. */
function settingsKnown() {
  const areKnown = () => getState().systemSetting.systemSettings.length > 0;
  if (areKnown()) return;
  return new Promise<void>((resolve) => {
    const end = stateStore.subscribe(() => {
      if (!areKnown()) return;
      end();
      resolve();
    });
  });
}

/** Sends the first requests while the first picture is still being rendered. */
export function prepareEarly() {
  const restored = Promise.all([persistor.restored, Locale.decided]);
  early = restored.then(prepareApplication);
  versionCheck = restored.then(AppVersionCheck.Run);
  versionCheck.catch(() => {});
  // The most likely screen comes while the data does, and brings its own.
  preloadRoute('App').catch(() => {});
  restored
    .then(settingsKnown)
    .then(() => (getState().app.initialRoute ? undefined : prepareRoute('App')))
    .catch(() => {});
}

/** The answer to the question that has gone out with the first requests; without one it is asked now. */
export const checkVersion = () => versionCheck ?? AppVersionCheck.Run();

/**
 * Runs while the loading screen is in front and ends by opening what comes after it. `isWaiting` tells whether
 * the customer still looks at it: nobody is taken away from another screen.
 */
export async function openApplication(navigate: Navigator['navigate'], isWaiting: () => boolean) {
  const prepared = early ?? prepareApplication();
  early = null;
  const obstacle = await prepared;
  // The shop should not show up only to be closed again.
  if (!obstacle && versionCheck) await inTime(WAIT_TIMEOUT, versionCheck).catch(() => {});
  versionCheck = null;
  if (obstacle === undefined) return;
  if (obstacle) {
    if (isWaiting()) navigate(obstacle.route, obstacle.params);
  } else if (isWaiting()) {
    await openFirst(navigate);
    keepStoresUpToDate();
  }
  firstScreenShown();
}
