export { PagedListContent } from './PagedListContent';
export { PagedListFooter } from './PagedListFooter';
export type { Page } from './page-loader';
export { type PagedList, type PagedListOptions, usePagedList } from './use-paged-list';
