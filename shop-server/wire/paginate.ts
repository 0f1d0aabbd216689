import type { ShopRequest } from './shop-request';

/**
 * Returns the requested page of items under the given name, along with its pagination data. If `fixed` is
 * set, the request can't change the page size.
 */
export function paginate<Item>(
  req: ShopRequest,
  name: string,
  items: Item[],
  toView: (item: Item) => unknown = (item) => item,
  { pageSize = 10, fixed = false } = {},
) {
  const size = (!fixed && req.getNumberParam('page_size')) || pageSize;
  const page = req.getNumberParam('page') || 1;
  const totalPages = Math.ceil(items.length / size);
  const isLastPage = page >= totalPages;
  return {
    [name]: items.slice((page - 1) * size, page * size).map(toView),
    [`${name}Pagination`]: {
      isLastPage,
      totalPages,
      totalCount: items.length,
      nextPage: isLastPage ? null : page + 1,
    },
  };
}
