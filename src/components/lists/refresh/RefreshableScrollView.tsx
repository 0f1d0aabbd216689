import type { Ref } from 'react';
import { RefreshControl, ScrollView, type ScrollViewInstance, type ScrollViewProps } from 'react-native';
import { device } from '@/platform/device';
import { RefreshButton, type RefreshProps } from './RefreshButton';

export interface RefreshableScrollViewProps extends ScrollViewProps, RefreshProps {
  ref?: Ref<ScrollViewInstance>;
}

/** A scroll view with pull to refresh, or with a refresh button in browsers. */
export function RefreshableScrollView({
  refreshing,
  onRefresh,
  children,
  ...props
}: RefreshableScrollViewProps) {
  const hasPullToRefresh = onRefresh && device.os !== 'web';
  return (
    <ScrollView
      refreshControl={
        hasPullToRefresh ? (
          <RefreshControl refreshing={Boolean(refreshing)} onRefresh={onRefresh} />
        ) : undefined
      }
      {...props}
    >
      <RefreshButton refreshing={refreshing} onRefresh={onRefresh} />
      {children}
    </ScrollView>
  );
}
