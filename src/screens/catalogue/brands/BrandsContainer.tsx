/*
 * Reads the department, the shop and the system settings from the store and passes them to the
 * controller, which requests the brands with them.
 */
import { useAppSelector } from '@/core/store';
import { BrandsController } from './BrandsController';

export function BrandsContainer() {
  const departmentCode = useAppSelector(({ department }) => department.currentDeptCode);
  const shopCode = useAppSelector(({ shop }) => shop.code);
  const settings = useAppSelector(({ systemSetting }) => systemSetting.systemSettings);
  return <BrandsController departmentCode={departmentCode} shopCode={shopCode} settings={settings} />;
}
