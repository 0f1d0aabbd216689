import { useRouteParams } from '@/core/navigator';
import { useAppSelector } from '@/core/store';
import { ReturnRequestController } from './ReturnRequestController';

export function ReturnRequestContainer() {
  const params = useRouteParams<'ReturnRequest'>();
  const settings = useAppSelector(({ systemSetting }) => systemSetting.systemSettings);
  return <ReturnRequestController {...params} settings={settings} />;
}
