/*
 * Puts the toolbar above the article cards and chooses between the grid and the list. Sort order,
 * filter and pages all come from the parent, and changes go back through callbacks. The active
 * filter also shapes this view: it supplies the name in the empty message and keeps the toolbar
 * visible.
 */
import { View } from 'react-native';
import { ListToolbar, type SortOption } from '@/components/lists/list-toolbar';
import { type PagedList, PagedListContent } from '@/components/lists/paged-list';
import { t } from '@/core/locale';
import type { Article } from '@/core/records';
import type { ArticleFilters } from '@/core/routes';
import { ArticlesGridView } from './ArticlesGridView';
import { ArticlesListView } from './ArticlesListView';
import styles from './styles';

export interface ArticlesViewProps {
  list: PagedList<Article>;
  layout: 'grid' | 'list';
  /** The aspect ratio of the images, such as "16:9". */
  ratio: string;
  hasToolbar: boolean;
  sortByOptions: SortOption<string>[];
  /**
   * Is `undefined` when there is no sort option to choose from.
   */
  sortByValue?: string;
  filterValue: ArticleFilters;
  onSortByChange: (value: string) => void;
  onFilterPress: () => void;
  onPress: (article: Article) => void;
}

export function ArticlesView(props: ArticlesViewProps) {
  const { list, layout, hasToolbar, sortByValue, filterValue } = props;
  const { categories, tags } = filterValue;
  // A category takes precedence over a tag, and a tag is shown with `#`, as in `#tea`. `undefined`
  // means that no filter is active, which the checks below rely on.
  const filterLabel = categories ? categories.name : tags && `#${tags.name}`;
  const Cards = layout === 'list' ? ArticlesListView : ArticlesGridView;
  // Without a filter the toolbar waits until the list is ready. With one it stays in every status,
  // because a customer whose filter matches nothing needs it to choose another.
  return (
    <View testID="newsView" style={styles().screen}>
      {hasToolbar && (list.status === 'ready' || filterLabel !== undefined) && (
        <ListToolbar
          sortByOptions={props.sortByOptions}
          sortByValue={sortByValue}
          filterValue={filterValue}
          loading={list.reloading}
          onSortByChange={props.onSortByChange}
          onFilterPress={props.onFilterPress}
        />
      )}
      <View style={styles().screen}>
        <PagedListContent
          list={list}
          empty={{
            title:
              filterLabel === undefined
                ? t('screens.articles.emptyScreen.title')
                : t('screens.articles.emptyScreenWithFilters.title', { filter: filterLabel }),
            containerOverride: styles().transparentBackground,
          }}
        >
          <Cards
            // Remount the list if the sort order or the filter changes, so that it scrolls back to the top.
            key={JSON.stringify([sortByValue, filterValue])}
            list={list}
            ratio={props.ratio}
            onPress={props.onPress}
          />
        </PagedListContent>
      </View>
    </View>
  );
}
