import { EmptyView } from '@/components/feedback/empty-screen/EmptyView';
import { FailureView } from '@/components/feedback/failure-view';
import { LoadingView } from '@/components/feedback/loading-views';

/** The props of a view while its data is loading, and after the request has failed. */
export type LoadingOrFailedProps =
  { status: 'loading' } | { status: 'failed'; failure: unknown; onRetry: () => void };

export type StatusViewProps =
  (LoadingOrFailedProps & { emptyTitle?: string }) | { status: 'empty'; emptyTitle: string };

/** Shows the loading, error or empty state of a screen. */
export function StatusView(props: StatusViewProps) {
  switch (props.status) {
    case 'loading':
      return <LoadingView />;
    case 'failed':
      return <FailureView failure={props.failure} onRetry={props.onRetry} />;
    case 'empty':
      return <EmptyView title={props.emptyTitle} />;
  }
}
