import { useFollowOrderMethod, useFollowSettings } from '@/core/store/follow';
import { shownTabs } from './items';

/** The tabs of the bar; the settings and the way to order decide about them. */
export function useShownTabs() {
  useFollowSettings();
  useFollowOrderMethod();
  return shownTabs();
}
