import type { ShopRequest } from './shop-request';

/** One page of a list under its own name, with its pagination record beside it. */
export function list<Item>(
  req: ShopRequest,
  name: string,
  items: Item[],
  view: (item: Item) => unknown = (item) => item,
  { pageSize = 10, fixed = false } = {},
) {
  const size = (!fixed && req.getNumberParam('page_size')) || pageSize;
  const page = req.getNumberParam('page') || 1;
  const totalPages = Math.ceil(items.length / size);
  const isLastPage = page >= totalPages;
  return {
    [name]: items.slice((page - 1) * size, page * size).map(view),
    [`${name}Pagination`]: {
      isLastPage,
      totalPages,
      totalCount: items.length,
      nextPage: isLastPage ? null : page + 1,
    },
  };
}
