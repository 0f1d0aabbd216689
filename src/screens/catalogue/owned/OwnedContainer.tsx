import { useAppSelector } from '@/core/store';
import { OwnedController } from './OwnedController';

export function OwnedContainer() {
  const settings = useAppSelector(({ systemSetting }) => systemSetting.systemSettings);
  return <OwnedController settings={settings} />;
}
