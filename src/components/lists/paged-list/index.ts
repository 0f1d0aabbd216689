export { PagedListFooter } from './PagedListFooter';
export type { Page } from './pager';
export { type PagedList, type PagedListOptions, usePagedList } from './use-paged-list';
