import { FailureView } from '@/components/feedback/failure-view';
import { LoadingView } from '@/components/feedback/loading-views';
import type { FilterRow, LoadedRows } from './filter-rows';
import { ProductFilterListView } from './ProductFilterListView';
import type { Listed } from './ProductFilterRow';
import styles from './styles';

export interface ProductFilterViewProps {
  /** Nothing as long as it is loading. */
  loaded?: LoadedRows;
  onPressRow: (row: FilterRow) => void;
  onRetry: () => void;
}

export function ProductFilterView({ loaded, onPressRow, onRetry }: ProductFilterViewProps) {
  if (!loaded) return <LoadingView />;
  const { rows, failure } = loaded;
  if (!rows.length && failure) {
    return <FailureView failure={failure} onRetry={onRetry} contentViewOverride={styles().failure} />;
  }
  return (
    <ProductFilterListView
      data={rows}
      onPressRow={onPressRow as (row: Listed) => void}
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
