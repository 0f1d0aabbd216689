import type { ParamsOf } from '@/core/routes';
import { links } from '@/platform/links';
import { restart } from '@/platform/restart';
import { MaintenanceView } from './MaintenanceView';

const RELOAD = 'app_reload';
const mayOpen = /^(https?|tel|mailto):/i;

export function MaintenanceController(props: ParamsOf<'Maintenance'>) {
  return (
    <MaintenanceView
      {...props}
      onReload={restart}
      onMessage={({ nativeEvent }) => {
        if (JSON.parse(nativeEvent.data).type === RELOAD) restart();
      }}
      onLinkPress={({ url }) => {
        if (url === RELOAD) restart();
        else if (mayOpen.test(url)) links.open(url);
      }}
    />
  );
}
