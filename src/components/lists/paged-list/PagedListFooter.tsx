import { View } from 'react-native';
import { TextButton } from '@/components/buttons/text-button';
import { LoadingSpinner } from '@/components/feedback/loading-views';
import { t } from '@/core/locale';
import { useWindow } from '@/platform/window';
import styles from './styles';
import type { PagedList } from './use-paged-list';

export interface PagedListFooterProps {
  list: Pick<PagedList<unknown>, 'loadingMore' | 'moreFailed' | 'loadMore'>;
}

/** Shows a spinner or a retry button below the last item. The fixed height keeps the list from jumping. */
export function PagedListFooter({ list: { loadingMore, moreFailed, loadMore } }: PagedListFooterProps) {
  const { bottom } = useWindow().insets;
  return (
    <View style={[styles().footer, { marginBottom: bottom }]}>
      {loadingMore && <LoadingSpinner spinIndicatorStyle={styles().spinner} />}
      {moreFailed && (
        <TextButton title={t('ui.alert.retry')} onPress={loadMore} textStyle={styles().retryText} />
      )}
    </View>
  );
}
