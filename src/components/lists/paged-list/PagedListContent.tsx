import type { ReactNode } from 'react';
import { EmptyView, type EmptyViewProps } from '@/components/feedback/empty-screen/EmptyView';
import { StatusView } from '@/components/feedback/status-view';
import { RefreshableScrollView } from '@/components/lists/refresh';
import styles from './styles';
import type { PagedList } from './use-paged-list';

export interface PagedListContentProps {
  list: Pick<PagedList<unknown>, 'status' | 'failure' | 'refreshing' | 'refresh'>;
  /** The content of the empty state. */
  empty: EmptyViewProps & { title: string };
  children: ReactNode;
}

/**
 * Renders `children` once the list has items. Until then, shows the loading, error or empty state. Customers
 * can refresh the empty state.
 */
export function PagedListContent({ list, empty, children }: PagedListContentProps) {
  const { status, failure, refreshing, refresh } = list;
  switch (status) {
    case 'empty':
      return (
        <RefreshableScrollView
          refreshing={refreshing}
          onRefresh={refresh}
          contentContainerStyle={styles().emptyContent}
        >
          <EmptyView {...empty} />
        </RefreshableScrollView>
      );
    case 'ready':
      return children;
    default:
      return <StatusView status={status} failure={failure} onRetry={refresh} />;
  }
}
