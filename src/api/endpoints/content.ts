import type { DataBin } from '@/core/records';
import { type Arguments, endpoint, type Id } from '../endpoint';
import { wholeList } from '../whole-list';

export const fetchArticles = endpoint('fetchArticles', {
  lists: 'articles',
  request: ({ page = 1, ...query }: Arguments) => ({
    path: ['articles'],
    query: { pageSize: 8, page, ...query },
  }),
});

export const fetchArticlesAll = wholeList('articles', fetchArticles);

export const fetchArticleCategories = endpoint('fetchArticleCategories', {
  lists: 'articleCategories',
  request: ({ page = 1, ...query }: Arguments) => ({
    path: ['article_categories'],
    query: { pageSize: 25, page, ...query },
  }),
});

export const fetchArticleCategoriesAll = wholeList('articleCategories', fetchArticleCategories);

export const fetchArticlesTags = endpoint('fetchArticlesTags', {
  lists: 'tags',
  request: ({ page = 1 }: { page?: number }) => ({ path: ['articles/tags'], query: { pageSize: 25, page } }),
});

export const fetchArticlesTagsAll = wholeList('tags', fetchArticlesTags);

export const fetchArticle = endpoint('fetchArticle', {
  gives: 'article',
  request: ({ id }: { id: Id }) => ({ path: ['articles', { id }], query: { includes: 'images' } }),
});

export const fetchPages = endpoint('fetchPages', {
  lists: 'pages',
  request: ({ page = 1, ...query }: Arguments) => ({ path: ['pages'], query: { page, ...query } }),
});

export const fetchPagesAll = wholeList('pages', fetchPages);

export const fetchPage = endpoint('fetchPage', {
  gives: 'page',
  request: ({ slug, id }: { slug?: Id; id?: Id }) => ({
    path: slug ? ['pages/by_slug', { slug }] : ['pages', { id }],
    headers: { 'X-REQUEST-SOURCE': 'mobile' },
  }),
});

/** Several groups load concurrently, so each has its own cancel key. */
export const fetchContentGroupByCode = endpoint('fetchContentGroupByCode', {
  gives: 'contentGroup',
  cancelKey: ({ code }) => `fetchContentGroupByCode.${code}`,
  request: ({ code }: { code: Id }) => ({
    path: ['content_groups/by_code', { code }],
    query: { includes: 'content_group_lines' },
  }),
});

export const fetchContentGroup = endpoint('fetchContentGroup', {
  gives: 'contentGroup',
  cancelKey: ({ id }) => `fetchContentGroup.${id}`,
  request: ({ id }: { id: Id }) => ({
    path: ['content_groups', { id }],
    query: { includes: 'content_group_lines' },
  }),
});

/** A shopping list that a kiosk has published for a customer to scan. */
export const fetchDatabinsBySlugName = endpoint('fetchDatabinsBySlugName', {
  gives: 'dataBin',
  request: ({ slugName }: { slugName: Id }) => ({ path: ['data_bins/by_slug_name', { slugName }] }),
});

export const updateDatabinsStatusBySlugName = endpoint('updateDatabinsStatusBySlugName', {
  method: 'put',
  request: ({ slugName, dataBin }: { slugName: Id; dataBin: DataBin }) => ({
    path: ['data_bins/by_slug_name', { slugName }],
    body: { schema_version: '2017-01-10', data: { dataBin } },
  }),
});
