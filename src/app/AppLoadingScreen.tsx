import { useEffect } from 'react';
import { LoadingView } from '@/components/loading-views';
import { clearAppInitialRoute } from '@/core/actions';
import { logger } from '@/core/logger';
import { useNavigator } from '@/core/navigator';
import { SystemSettingService } from '@/core/settings';
import { stateStore } from '@/core/store';
import { CacheChecksumService } from '@/services/cache-checksum-service';
import { DATASETS } from '@/services/datasets';
import { NavigatorService } from '@/services/navigator-service';
import { setThemeConst } from '@/theme';

/** What the first screens cannot do without, in the order in which one needs the other. */
const needed = ['systemSettings', 'commerceChannels', 'stores'];

async function load() {
  for (const key of needed) {
    CacheChecksumService.register({ key, fn: DATASETS[key]! });
    // What the last run has stored serves as well.
    await CacheChecksumService.refresh(`${key}Value`).catch((failure) =>
      logger.warn(`${key} cannot be loaded`, failure),
    );
  }
  const variables = SystemSettingService.getThemeConfig('variables');
  if (variables) setThemeConst(variables);
}

/** Loads what everything needs, then opens the link that waits, or the shop. */
export function AppLoadingScreen() {
  const { navigate } = useNavigator();
  useEffect(() => {
    load().then(async () => {
      stateStore.dispatch({ type: 'APP_LOADING_READY' });
      const { initialRoute } = stateStore.getState().app;
      const opened = initialRoute && (await NavigatorService.navigate(initialRoute).catch(() => false));
      if (opened) return;
      stateStore.dispatch(clearAppInitialRoute());
      navigate('App');
    });
  }, [navigate]);
  return <LoadingView />;
}
