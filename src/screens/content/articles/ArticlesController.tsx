import { useState } from 'react';
import { fetchArticles } from '@/api/endpoints/content';
import { usePagedList } from '@/components/lists/paged-list';
import { t } from '@/core/locale';
import { useNavigator } from '@/core/navigator';
import type { ArticleFilters } from '@/core/routes';
import { SystemSettingService } from '@/core/settings';
import { ArticlesView } from './ArticlesView';
import { defaultSort, sortOptions } from './article-sorting';

export function ArticlesController() {
  const navigator = useNavigator();
  const [sortBy, setSortBy] = useState(() => defaultSort());
  // The count makes the list load again even when the same filter is applied.
  const [{ filters, applied }, setChoice] = useState({ filters: {} as ArticleFilters, applied: 0 });
  const query = {
    sortBy,
    articleCategoryCodeEq: filters.categories?.code || undefined,
    tag: filters.tags?.code || undefined,
  };
  const list = usePagedList('articles', (scope) => fetchArticles(query, scope), { query: [query, applied] });

  const onApply = (next?: ArticleFilters) =>
    setChoice((last) => ({ filters: next ?? {}, applied: last.applied + 1 }));
  const { getThemeConfig } = SystemSettingService;
  const layout = getThemeConfig('articlesViewMode', 'grid') === 'list' ? 'list' : 'grid';

  return (
    <ArticlesView
      status={list.status}
      list={list}
      layout={layout}
      ratio={getThemeConfig('ratioArticles', layout === 'list' ? '16:9' : '1:1')}
      hasToolbar={getThemeConfig('screens.articles.enableFilters', true)}
      sortByOptions={sortOptions().map(({ key, value }) => ({
        name: t(`screens.articles.sortByValue.${key}`, { defaultValue: key }),
        value,
      }))}
      sortByValue={sortBy}
      filterValue={filters}
      onSortByChange={setSortBy}
      onFilterPress={() => navigator.navigate('ArticleFilterModal', { filters, onApply })}
      // The id goes into the URL, so that a reload comes back to the article.
      onPress={(article) => navigator.navigate('ArticleDetail', { article, id: article.id })}
    />
  );
}
