import { fetchMaintenanceState } from '@/api/endpoints/reference-data';
import { useOnForeground } from '@/components/hooks/use-foreground';
import { __CONF__ } from '@/core/config';
import { useNavigator } from '@/core/navigator';
import type { ParamsOf } from '@/core/routes';
import { links } from '@/platform/links';
import { restart } from '@/platform/restart';
import { MaintenanceView } from './MaintenanceView';

const RELOAD_ACTION = 'app_reload';
const ALLOWED_SCHEMES = /^(https?|tel|mailto):/i;

export function MaintenanceController(props: ParamsOf<'Maintenance'>) {
  const navigator = useNavigator();
  useOnForeground(async () => {
    const state = await fetchMaintenanceState(__CONF__.MAINTENANCE_URL).catch(() => null);
    // Run the start-up sequence again, unless the shop is still closed. If the request has failed, the sequence
    // finds out whether the device is offline.
    if (!state?.maintenance && navigator.isFocused()) navigator.navigate('AppLoading');
  });
  return (
    <MaintenanceView
      {...props}
      onReload={restart}
      onMessage={({ nativeEvent }) => {
        if (JSON.parse(nativeEvent.data).type === RELOAD_ACTION) restart();
      }}
      onLinkPress={({ url }) => {
        if (url === RELOAD_ACTION) restart();
        else if (ALLOWED_SCHEMES.test(url)) links.open(url);
      }}
    />
  );
}
