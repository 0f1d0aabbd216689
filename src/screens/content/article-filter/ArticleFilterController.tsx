/*
 * Loads the article categories and tags and offers them as sections of filter choices. The
 * selection is not kept here: it comes from the surrounding filter context, whose setter goes
 * straight to the view.
 */
import { fetchArticleCategoriesAll, fetchArticlesTagsAll } from '@/api/endpoints/content';
import type { RequestScope } from '@/api/scope';
import { useRequest } from '@/components/hooks/request';
import { useFilters, useFiltersHome } from '@/components/lists/filter-list';
import { ArticleFilterListView, type FilterSection } from './ArticleFilterListView';

async function loadFilterSections(scope: RequestScope): Promise<FilterSection[]> {
  // Both requests run at the same time, and if either fails the whole load fails, so a retry
  // repeats both.
  const [{ articleCategories }, { tags }] = await Promise.all([
    fetchArticleCategoriesAll({ includes: ['article_count'] }, scope),
    fetchArticlesTagsAll({}, scope),
  ]);
  // Only categories carry a count, as in `Making (12)`, and a missing count reads as 0. A tag is
  // its own code and name, with `#` added just for display.
  const sections: FilterSection[] = [
    {
      code: 'categories',
      data: articleCategories.map(({ code, name, articleCount }) => ({
        code: code ?? '',
        name: name ?? '',
        text: `${name ?? ''} (${articleCount ?? 0})`,
      })),
    },
    { code: 'tags', data: tags.map((tag) => ({ code: tag, name: tag, text: `#${tag}` })) },
  ];
  // Dropping sections without rows avoids bare headers, and makes an empty result mean that there
  // are neither categories nor tags.
  return sections.filter(({ data }) => data.length > 0);
}

export function ArticleFilterController() {
  const { refinedFilters, setFilter } = useFilters();
  // A section with an empty array of choices does not count as filtered.
  useFiltersHome(Object.values(refinedFilters).some((choices) => choices?.length));
  const request = useRequest(loadFilterSections);

  if (request.status === 'loading') return <ArticleFilterListView status="loading" />;
  if (request.status === 'failed')
    return <ArticleFilterListView status="failed" failure={request.failure} onRetry={request.reload} />;
  if (!request.data.length) return <ArticleFilterListView status="empty" />;
  return (
    <ArticleFilterListView
      status="ready"
      sections={request.data}
      selectedFilters={refinedFilters}
      onSelect={setFilter}
    />
  );
}
