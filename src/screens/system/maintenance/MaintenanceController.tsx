import type { ParamsOf } from '@/core/routes';
import { links } from '@/platform/links';
import { restart } from '@/platform/restart';
import { MaintenanceView } from './MaintenanceView';

const RELOAD_ACTION = 'app_reload';
const ALLOWED_SCHEMES = /^(https?|tel|mailto):/i;

export function MaintenanceController(props: ParamsOf<'Maintenance'>) {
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
