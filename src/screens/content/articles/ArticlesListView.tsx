/*
 * Shows the articles as a single column of cards in the shared list component, which takes care of
 * refreshing and of loading further pages.
 */
import { List } from '@/components/lists/list';
import { PagedListFooter } from '@/components/lists/paged-list';
import { keyExtractor } from '@/helpers/lists';
import { ArticleCard, type ArticleCardsProps } from './ArticleCard';
import styles from './styles';

/**
 * A threshold of 0.5 asks for more articles once the end is within half the list's visible length.
 */
export function ArticlesListView({ list, ratio, onPress }: ArticleCardsProps) {
  return (
    <List
      data={list.items}
      keyExtractor={keyExtractor}
      renderItem={({ item }) => (
        <ArticleCard article={item} ratio={ratio} dateFormat="YYYY-MM-DD" onPress={onPress} />
      )}
      refreshing={list.refreshing}
      onRefresh={list.refresh}
      onEndReached={list.onEndReached}
      onEndReachedThreshold={0.5}
      contentContainerStyle={styles().rows}
      ListFooterComponent={<PagedListFooter list={list} />}
    />
  );
}
