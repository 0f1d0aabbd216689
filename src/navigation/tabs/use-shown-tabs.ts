import { useAppSelector } from '@/core/store';
import { shownTabs } from './items';

/** The tabs of the bar; the settings and the way to order decide about them. */
export function useShownTabs() {
  useAppSelector(({ systemSetting }) => systemSetting.updatedAt);
  useAppSelector(({ orderMethod }) => orderMethod.orderMethod);
  return shownTabs();
}
