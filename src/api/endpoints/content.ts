/*
 * Defines the requests for articles, pages, content groups and data bins. Each `request` function
 * only turns its arguments into a path, query, headers or body, and `createEndpoint` makes the
 * callable endpoint from that description. List endpoints start at page 1, and several are also
 * passed to `createFetchAll` to give a variant for the whole list.
 */
import type { DataBin } from '@/core/records';
import { createFetchAll } from '../create-fetch-all';
import { type Arguments, createEndpoint, type Id } from '../endpoint';

export const fetchArticles = createEndpoint('fetchArticles', {
  listKey: 'articles',
  // The caller's values are spread last and override the defaults: `{ pageSize: 20 }` requests 20
  // articles per page instead of 8.
  request: ({ page = 1, ...query }: Arguments) => ({
    path: ['articles'],
    query: { pageSize: 8, page, ...query },
  }),
});

export const fetchArticlesAll = createFetchAll('articles', fetchArticles);

export const fetchArticleCategories = createEndpoint('fetchArticleCategories', {
  listKey: 'articleCategories',
  request: ({ page = 1, ...query }: Arguments) => ({
    path: ['article_categories'],
    query: { pageSize: 25, page, ...query },
  }),
});

export const fetchArticleCategoriesAll = createFetchAll('articleCategories', fetchArticleCategories);

export const fetchArticlesTags = createEndpoint('fetchArticlesTags', {
  listKey: 'tags',
  // Accepts only `page`. Unlike the article list, it has no rest parameter, so other arguments
  // would not reach the query.
  request: ({ page = 1 }: { page?: number }) => ({ path: ['articles/tags'], query: { pageSize: 25, page } }),
});

export const fetchArticlesTagsAll = createFetchAll('tags', fetchArticlesTags);

export const fetchArticle = createEndpoint('fetchArticle', {
  recordKey: 'article',
  request: ({ id }: { id: Id }) => ({ path: ['articles', { id }], query: { includes: 'images' } }),
});

export const fetchPages = createEndpoint('fetchPages', {
  listKey: 'pages',
  request: ({ page = 1, ...query }: Arguments) => ({ path: ['pages'], query: { page, ...query } }),
});

export const fetchPagesAll = createFetchAll('pages', fetchPages);

export const fetchPage = createEndpoint('fetchPage', {
  recordKey: 'page',
  // The slug wins if both are given: `{ slug: 'returns', id: 1 }` requests the page by its slug.
  // An empty or missing slug falls back to the ID.
  request: ({ slug, id }: { slug?: Id; id?: Id }) => ({
    path: slug ? ['pages/by_slug', { slug }] : ['pages', { id }],
    headers: { 'X-REQUEST-SOURCE': 'mobile' },
  }),
});

/**
 * Uses a separate cancel key for each content group. Otherwise, loading a group would cancel the pending
 * request for another group.
 */
export const fetchContentGroupByCode = createEndpoint('fetchContentGroupByCode', {
  recordKey: 'contentGroup',
  cancelKey: ({ code }) => `fetchContentGroupByCode.${code}`,
  request: ({ code }: { code: Id }) => ({
    path: ['content_groups/by_code', { code }],
    query: { includes: 'content_group_lines' },
  }),
});

export const fetchContentGroup = createEndpoint('fetchContentGroup', {
  recordKey: 'contentGroup',
  // The prefix differs from the one in `fetchContentGroupByCode`, so a group with ID 5 and a group
  // with code "5" get different keys.
  cancelKey: ({ id }) => `fetchContentGroup.${id}`,
  request: ({ id }: { id: Id }) => ({
    path: ['content_groups', { id }],
    query: { includes: 'content_group_lines' },
  }),
});

/** Fetches a kiosk's shopping list. Customers scan the `slugName` from a QR code on the kiosk. */
export const fetchDatabinsBySlugName = createEndpoint('fetchDatabinsBySlugName', {
  recordKey: 'dataBin',
  request: ({ slugName }: { slugName: Id }) => ({ path: ['data_bins/by_slug_name', { slugName }] }),
});

export const updateDatabinsStatusBySlugName = createEndpoint('updateDatabinsStatusBySlugName', {
  method: 'put',
  // Sends the complete `dataBin`, not just a status. To change the status, copy the fetched record
  // and replace that one field, so that the other fields are sent back unchanged.
  request: ({ slugName, dataBin }: { slugName: Id; dataBin: DataBin }) => ({
    path: ['data_bins/by_slug_name', { slugName }],
    body: { schema_version: '2017-01-10', data: { dataBin } },
  }),
});
