import type { Checksums } from './api-callbacks';
import type { Query } from './client';
import type { Arguments, Endpoint, PagedList } from './endpoint';
import type { RequestScope } from './scope';

export type CompleteList<Name extends string, Item> = Record<Name, Item[]> & {
  count: number;
  cacheChecksum?: Checksums;
  query?: Query;
};

/** Loads all pages of a list. `fn` must pass its `pagingArgs` to the list's endpoint function. */
export async function getAllDataInParallel<Name extends string, Item>({
  fn,
  key,
}: {
  fn: (pagingArgs: Arguments) => Promise<PagedList<Name, Item>>;
  key: Name;
}): Promise<CompleteList<Name, Item>> {
  const firstPage = await fn({ pageSize: 999, pageCountless: false });
  const pages = [firstPage, ...((await firstPage.all?.()) ?? [])];
  // Some endpoints don't return the number of pages, so load their pages one by one.
  let page = firstPage;
  while (!firstPage.all && page.next && page[key].length) {
    page = await page.next();
    pages.push(page);
  }
  const items = pages.flatMap((page) => page[key]);
  return {
    [key]: items,
    count: items.length,
    cacheChecksum: pages.at(-1)?.cacheChecksum,
    query: firstPage.query,
  } as CompleteList<Name, Item>;
}

/** Creates a function that loads all pages of a list endpoint. */
export const createFetchAll =
  <Name extends string, Item, A extends object>(key: Name, fetchPage: Endpoint<A, PagedList<Name, Item>>) =>
  (args?: A, scope?: RequestScope) =>
    getAllDataInParallel({ key, fn: (pagingArgs) => fetchPage({ ...args, ...pagingArgs } as A, scope) });
