import { useSubscribeToOrderMethod, useSubscribeToSettings } from '@/core/store/subscriptions';
import { getVisibleTabs } from './items';

/** The shown tabs, which depend on the settings and the order method. */
export function useShownTabs() {
  useSubscribeToSettings();
  useSubscribeToOrderMethod();
  return getVisibleTabs();
}
