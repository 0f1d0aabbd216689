import type { ComponentType } from 'react';
import type { Json } from '@/core/records';
import type { ScreenName } from '@/core/routes';

/**
 * Where the screens are. Each is loaded when it is first opened, so that the first one need not wait for the
 * others; what is missing here is still to come.
 */
export const screens: Partial<Record<ScreenName | 'TopTabsNavigator', () => Promise<ComponentType<Json>>>> = {
  TopTabsNavigator: async () => (await import('./navigators/TopTabsNavigator')).TopTabsNavigator,

  DevelopmentScreen: async () => (await import('@/screens/development')).DevelopmentScreen,
};
