import { useSubscribeToOrderMethod, useSubscribeToSettings } from '@/core/store/subscriptions';
import { getVisibleTabs } from './items';

/** Returns the visible tabs. Re-renders when the settings or the order method change. */
export function useVisibleTabs() {
  useSubscribeToSettings();
  useSubscribeToOrderMethod();
  return getVisibleTabs();
}
