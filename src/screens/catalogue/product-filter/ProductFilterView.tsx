import { FailureView } from '@/components/feedback/failure-view';
import { LoadingView } from '@/components/feedback/loading-views';
import { FilterListView, type Listed } from '@/components/lists/filter-list';
import type { LoadedRows } from './filter-rows';
import styles from './styles';

export interface ProductFilterViewProps {
  /** Undefined while loading. */
  loaded?: LoadedRows;
  onPressRow: (row: Listed) => void;
  onRetry: () => void;
}

export function ProductFilterView({ loaded, onPressRow, onRetry }: ProductFilterViewProps) {
  if (!loaded) return <LoadingView />;
  const { rows, failure } = loaded;
  if (!rows.length && failure) {
    return <FailureView failure={failure} onRetry={onRetry} contentViewOverride={styles().failure} />;
  }
  return (
    <FilterListView
      data={rows}
      onPressRow={onPressRow}
      footer={
        failure ? (
          <FailureView
            failure={failure}
            onRetry={onRetry}
            containerOverride={styles().below}
            contentViewOverride={styles().belowContent}
          />
        ) : undefined
      }
    />
  );
}
