import type { DataBin } from '@/core/records';
import { createFetchAll } from '../create-fetch-all';
import { type Arguments, endpoint, type Id } from '../endpoint';

export const fetchArticles = endpoint('fetchArticles', {
  listKey: 'articles',
  request: ({ page = 1, ...query }: Arguments) => ({
    path: ['articles'],
    query: { pageSize: 8, page, ...query },
  }),
});

export const fetchArticlesAll = createFetchAll('articles', fetchArticles);

export const fetchArticleCategories = endpoint('fetchArticleCategories', {
  listKey: 'articleCategories',
  request: ({ page = 1, ...query }: Arguments) => ({
    path: ['article_categories'],
    query: { pageSize: 25, page, ...query },
  }),
});

export const fetchArticleCategoriesAll = createFetchAll('articleCategories', fetchArticleCategories);

export const fetchArticlesTags = endpoint('fetchArticlesTags', {
  listKey: 'tags',
  request: ({ page = 1 }: { page?: number }) => ({ path: ['articles/tags'], query: { pageSize: 25, page } }),
});

export const fetchArticlesTagsAll = createFetchAll('tags', fetchArticlesTags);

export const fetchArticle = endpoint('fetchArticle', {
  recordKey: 'article',
  request: ({ id }: { id: Id }) => ({ path: ['articles', { id }], query: { includes: 'images' } }),
});

export const fetchPages = endpoint('fetchPages', {
  listKey: 'pages',
  request: ({ page = 1, ...query }: Arguments) => ({ path: ['pages'], query: { page, ...query } }),
});

export const fetchPagesAll = createFetchAll('pages', fetchPages);

export const fetchPage = endpoint('fetchPage', {
  recordKey: 'page',
  request: ({ slug, id }: { slug?: Id; id?: Id }) => ({
    path: slug ? ['pages/by_slug', { slug }] : ['pages', { id }],
    headers: { 'X-REQUEST-SOURCE': 'mobile' },
  }),
});

/** Several groups load concurrently, so each has its own cancel key. */
export const fetchContentGroupByCode = endpoint('fetchContentGroupByCode', {
  recordKey: 'contentGroup',
  cancelKey: ({ code }) => `fetchContentGroupByCode.${code}`,
  request: ({ code }: { code: Id }) => ({
    path: ['content_groups/by_code', { code }],
    query: { includes: 'content_group_lines' },
  }),
});

export const fetchContentGroup = endpoint('fetchContentGroup', {
  recordKey: 'contentGroup',
  cancelKey: ({ id }) => `fetchContentGroup.${id}`,
  request: ({ id }: { id: Id }) => ({
    path: ['content_groups', { id }],
    query: { includes: 'content_group_lines' },
  }),
});

/** A shopping list that a kiosk has published for a customer to scan. */
export const fetchDatabinsBySlugName = endpoint('fetchDatabinsBySlugName', {
  recordKey: 'dataBin',
  request: ({ slugName }: { slugName: Id }) => ({ path: ['data_bins/by_slug_name', { slugName }] }),
});

export const updateDatabinsStatusBySlugName = endpoint('updateDatabinsStatusBySlugName', {
  method: 'put',
  request: ({ slugName, dataBin }: { slugName: Id; dataBin: DataBin }) => ({
    path: ['data_bins/by_slug_name', { slugName }],
    body: { schema_version: '2017-01-10', data: { dataBin } },
  }),
});
