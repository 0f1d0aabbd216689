import { inTime } from '@/api/in-time';
import { APP_LOADING_READY } from '@/core/action-types';
import { clearAppInitialRoute } from '@/core/actions';
import { firstScreenShown } from '@/core/first-screen';
import { Locale } from '@/core/locale';
import { logger } from '@/core/logger';
import type { Navigator } from '@/core/navigator';
import type { RouteName } from '@/core/routes';
import { persistor, stateStore } from '@/core/store';
import { preloadRoute } from '@/navigation/loading/preload-route';
import { NavigatorService } from '@/services/navigator-service';
import { keepStoresUpToDate } from './foreground';
import { prepareApplication } from './sequence';
import { chooseStartScreen } from './start-screen';

const CODE_LIMIT = 2000;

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
  const { initialRoute } = getState().app;
  // Code that takes longer is waited for on the screen itself.
  if (!initialRoute) await inTime(CODE_LIMIT, preloadRoute(wanted)).catch(() => {});
  dispatch({ type: APP_LOADING_READY });
  if (initialRoute && (await NavigatorService.navigate(initialRoute).catch(() => false))) return;
  if (initialRoute) dispatch(clearAppInitialRoute());
  if (!navigate(wanted)) navigate('App');
}

let early: ReturnType<typeof prepareApplication> | null = null;

/** Sends the first requests while the first picture is still being drawn. */
export function prepareEarly() {
  early = Promise.all([persistor.restored, Locale.decided]).then(prepareApplication);
  // The most likely screen comes while the data does.
  preloadRoute('App').catch(() => {});
}

/**
 * Runs while the loading screen is in front and ends by opening what comes after it. `isWaiting` tells whether
 * the customer still looks at it: nobody is taken away from another screen.
 */
export async function openApplication(navigate: Navigator['navigate'], isWaiting: () => boolean) {
  const prepared = early ?? prepareApplication();
  early = null;
  const obstacle = await prepared;
  if (obstacle === undefined) return;
  if (obstacle) {
    if (isWaiting()) navigate(obstacle.route, obstacle.params);
  } else if (isWaiting()) {
    await openFirst(navigate);
    keepStoresUpToDate();
  }
  firstScreenShown();
}
