/*
 * Chooses between the loading, failure and list displays for the filter rows. A partial failure
 * keeps the loaded rows usable and puts the error with its retry action below them.
 */
import { FailureView } from '@/components/feedback/failure-view';
import { LoadingView } from '@/components/feedback/loading-views';
import { type FilterListItem, FilterListView } from '@/components/lists/filter-list';
import type { FilterRowsResult } from './filter-rows';
import styles from './styles';

export interface ProductFilterViewProps {
  /** Undefined while loading. */
  result?: FilterRowsResult;
  onPressRow: (row: FilterListItem) => void;
  onRetry: () => void;
}

export function ProductFilterView({ result, onPressRow, onRetry }: ProductFilterViewProps) {
  if (!result) return <LoadingView />;
  const { rows, failure } = result;
  // The failure fills the screen only if no row could be shown. Without rows and without a
  // failure, the list is rendered empty.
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
            containerOverride={styles().footerFailure}
            contentViewOverride={styles().footerFailureContent}
          />
        ) : undefined
      }
    />
  );
}
