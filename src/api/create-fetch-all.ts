import type { Checksums } from './api-callbacks';
import type { Query } from './client';
import type { Arguments, Endpoint, PagedList } from './endpoint';
import type { RequestScope } from './scope';

export type WholeList<Name extends string, Item> = Record<Name, Item[]> & {
  count: number;
  cacheChecksum?: Checksums;
  query?: Query;
};

/** Loads every page of a list; `fn` calls the list's endpoint with the given paging arguments. */
export async function getAllDataInParallel<Name extends string, Item>({
  fn,
  key,
}: {
  fn: (extra: Arguments) => Promise<PagedList<Name, Item>>;
  key: Name;
}): Promise<WholeList<Name, Item>> {
  const first = await fn({ pageSize: 999, pageCountless: false });
  const pages = [first, ...((await first.all?.()) ?? [])];
  // Some lists tell only whether a page is the last one, not how many there are.
  let page = first;
  while (!first.all && page.next && page[key].length) {
    page = await page.next();
    pages.push(page);
  }
  const items = pages.flatMap((page) => page[key]);
  return {
    [key]: items,
    count: items.length,
    cacheChecksum: pages.at(-1)?.cacheChecksum,
    query: first.query,
  } as WholeList<Name, Item>;
}

/** Makes the function that loads all pages of an endpoint's list. */
export const createFetchAll =
  <Name extends string, Item, A extends object>(key: Name, list: Endpoint<A, PagedList<Name, Item>>) =>
  (args?: A, scope?: RequestScope) =>
    getAllDataInParallel({ key, fn: (extra) => list({ ...args, ...extra } as A, scope) });
