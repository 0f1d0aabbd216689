import { useRouteParams } from '@/core/navigator';
import { useAppSelector } from '@/core/store';
import { ReturnDetailController } from './ReturnDetailController';

export function ReturnDetailContainer() {
  const params = useRouteParams<'ReturnDetail'>();
  const settings = useAppSelector(({ systemSetting }) => systemSetting.systemSettings);
  return <ReturnDetailController {...params} settings={settings} />;
}
