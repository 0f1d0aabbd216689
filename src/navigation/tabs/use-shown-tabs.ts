import { useFollowOrderMethod, useFollowSettings } from '@/core/store/follow';
import { shownTabs } from './items';

/** The shown tabs, which depend on the settings and the order method. */
export function useShownTabs() {
  useFollowSettings();
  useFollowOrderMethod();
  return shownTabs();
}
