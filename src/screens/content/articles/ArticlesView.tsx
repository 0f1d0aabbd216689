import { View } from 'react-native';
import { EmptyScreen } from '@/components/feedback/empty-screen';
import { FailureView } from '@/components/feedback/failure-view';
import { LoadingView } from '@/components/feedback/loading-views';
import { ListToolbar, type SortOption } from '@/components/lists/list-toolbar';
import type { PagedList } from '@/components/lists/paged-list';
import { RefreshableScrollView } from '@/components/lists/refresh';
import { t } from '@/core/locale';
import type { Article } from '@/core/records';
import type { ArticleFilters } from '@/core/routes';
import { ArticlesGridView } from './ArticlesGridView';
import { ArticlesListView } from './ArticlesListView';
import styles from './styles';

export interface ArticlesViewProps {
  status: 'loading' | 'failed' | 'empty' | 'ready';
  list: PagedList<Article>;
  layout: 'grid' | 'list';
  /** The aspect ratio of the images, such as "16:9". */
  ratio: string;
  hasToolbar: boolean;
  sortByOptions: SortOption<string>[];
  sortByValue?: string;
  filterValue: ArticleFilters;
  onSortByChange: (value: string) => void;
  onFilterPress: () => void;
  onPress: (article: Article) => void;
}

export function ArticlesView(props: ArticlesViewProps) {
  const { status, list, hasToolbar, filterValue } = props;
  const { categories, tags } = filterValue;
  const filterLabel = categories ? categories.name : tags && `#${tags.name}`;
  return (
    <View testID="newsView" style={styles().screen}>
      {hasToolbar && (status === 'ready' || filterLabel !== undefined) && (
        <ListToolbar
          sortByOptions={props.sortByOptions}
          sortByValue={props.sortByValue}
          filterValue={filterValue}
          loading={list.reloading}
          onSortByChange={props.onSortByChange}
          onFilterPress={props.onFilterPress}
        />
      )}
      <View style={styles().screen}>{renderContent(props, filterLabel)}</View>
    </View>
  );
}

function renderContent(
  { status, list, layout, ratio, onPress, ...props }: ArticlesViewProps,
  filterLabel?: string,
) {
  switch (status) {
    case 'loading':
      return <LoadingView />;
    case 'failed':
      return <FailureView failure={list.failure} onRetry={list.refresh} />;
    case 'empty':
      return (
        <RefreshableScrollView
          refreshing={list.refreshing}
          onRefresh={list.refresh}
          contentContainerStyle={styles().emptyContent}
        >
          <EmptyScreen
            title={
              filterLabel === undefined
                ? t('screens.articles.emptyScreen.title')
                : t('screens.articles.emptyScreenWithFilters.title', { filter: filterLabel })
            }
            containerOverride={styles().transparentBackground}
          />
        </RefreshableScrollView>
      );
    case 'ready': {
      const Cards = layout === 'list' ? ArticlesListView : ArticlesGridView;
      // Remount the list if the sort order or the filter changes, so that it scrolls back to the top.
      const key = JSON.stringify([props.sortByValue, props.filterValue]);
      return <Cards key={key} list={list} ratio={ratio} onPress={onPress} />;
    }
  }
}
