/*
 * Owns the sort order and the applied filter of the article list, and loads its pages to match. A
 * change to either alters the query, which the paged list takes as its key. The filter modal
 * receives the current filter and a callback, and its answer arrives here as new state. Theme
 * settings decide the layout, image ratio and toolbar.
 */
import { useState } from 'react';
import { fetchArticles } from '@/api/endpoints/content';
import { usePagedList } from '@/components/lists/paged-list';
import { t } from '@/core/locale';
import { useNavigator } from '@/core/navigator';
import type { ArticleFilters } from '@/core/routes';
import { SystemSettingService } from '@/core/settings';
import { ArticlesView } from './ArticlesView';
import { getDefaultSort, getSortOptions } from './article-sorting';

export function ArticlesController() {
  const navigator = useNavigator();
  const [sortBy, setSortBy] = useState(() => getDefaultSort());
  // `applyCount` makes the list reload even if the customer applies the same filter again.
  const [{ filters, applyCount }, setAppliedFilters] = useState({
    filters: {} as ArticleFilters,
    applyCount: 0,
  });
  // An empty code is turned into `undefined`, so it counts as no filter.
  const query = {
    sortBy,
    articleCategoryCodeEq: filters.categories?.code || undefined,
    tag: filters.tags?.code || undefined,
  };
  const list = usePagedList('articles', (scope) => fetchArticles(query, scope), {
    query: [query, applyCount],
  });

  // The modal may call this long after it was created, so the counter is raised from the latest
  // state and not from a captured value. Calling it without filters removes the current one.
  const onApply = (newFilters?: ArticleFilters) =>
    setAppliedFilters((previous) => ({ filters: newFilters ?? {}, applyCount: previous.applyCount + 1 }));
  // The function is called without its object from here on, so it must not rely on `this`.
  const { getThemeConfig } = SystemSettingService;
  // Any setting other than `list` falls back to the grid. The layout also decides the default
  // image ratio below.
  const layout = getThemeConfig('articlesViewMode', 'grid') === 'list' ? 'list' : 'grid';

  return (
    <ArticlesView
      list={list}
      layout={layout}
      ratio={getThemeConfig('ratioArticles', layout === 'list' ? '16:9' : '1:1')}
      hasToolbar={getThemeConfig('screens.articles.enableFilters', true)}
      sortByOptions={getSortOptions().map(({ key, value }) => ({
        name: t(`screens.articles.sortByValue.${key}`, { defaultValue: key }),
        value,
      }))}
      sortByValue={sortBy}
      filterValue={filters}
      onSortByChange={setSortBy}
      onFilterPress={() => navigator.navigate('ArticleFilterModal', { filters, onApply })}
      // Pass the ID as well. It becomes part of the URL, so reloading the page opens the same article.
      onPress={(article) => navigator.navigate('ArticleDetail', { article, id: article.id })}
    />
  );
}
