/*
 * Defines the requests for a customer's favourites and for product reviews. Liking and disliking
 * use the same POST request and differ in the `liked` flag and in the related records they ask
 * for. The list of favourites can be adjusted through a configured query, whereas the query for
 * reviews is fixed.
 */
import { isEmpty } from '@/core/json';
import { getConfiguredQuery, joinWithCommas } from '../builders/build';
import { createFetchAll } from '../create-fetch-all';
import { createEndpoint, type Id } from '../endpoint';

/**
 * Builds the request that likes or dislikes a colour option. Disliking it also removes it from the
 * favourites.
 */
const buildFavouriteRequest = (id: Id, liked: boolean, includes: string[]) => ({
  path: ['favourites'],
  required: [{ id }],
  query: { includes: joinWithCommas(includes) },
  body: { data: { favourite: { favourableType: 'ColorOption', favourableId: id, liked } } },
});

export const createFavourite = createEndpoint('createFavourite', {
  method: 'post',
  recordKey: 'favourite',
  // Passing `liked: false` sends the same body as `deleteFavourite`. The longer list of related
  // records lets the caller display the new favourite without another request.
  request: ({ id, liked = true }: { id: Id; liked?: boolean }) =>
    buildFavouriteRequest(id, liked, [
      'favourable_default',
      'color_options.product',
      'color_options.price_details',
      'products.brands',
      'color_options.active_custom_labels',
      'color_options.stock_level',
    ]),
});

/**
 * Uses POST rather than DELETE, because a dislike is itself stored as a favourite with `liked:
 * false`.
 */
export const deleteFavourite = createEndpoint('deleteFavourite', {
  method: 'post',
  recordKey: 'favourite',
  request: ({ id }: { id: Id }) => buildFavouriteRequest(id, false, ['favourable_default']),
});

/**
 * A configured query replaces the default instead of being merged with it. If it contains only a
 * sort order, for example, the page size of 24 is not added.
 */
function getFavouritesQuery() {
  const query = getConfiguredQuery('favourites.index.menu');
  return isEmpty(query) ? { pageSize: 24 } : query;
}

export const fetchFavourites = createEndpoint('fetchFavourites', {
  listKey: 'favourites',
  // The configured query is spread last, so it can replace the whole `includes` list. It must not
  // contain a `page`, which would override the requested page and make every page the same.
  request: ({ page = 1 }: { page?: number }) => ({
    path: ['favourites'],
    query: {
      includes: joinWithCommas([
        'favourable_default',
        'color_options.images',
        'color_options.product',
        'color_options.price_details',
        'color_options.active_custom_labels',
        'color_options.stock_level',
        'color_options.skus',
        'skus.brands',
        'skus.size_option',
        'products.color_option_variant_type',
        'products.size_option_variant_type',
      ]),
      page,
      ...getFavouritesQuery(),
    },
  }),
});

export const fetchFavouritesAll = createFetchAll('favourites', fetchFavourites);

export const createReview = createEndpoint('createReview', {
  method: 'post',
  recordKey: 'review',
  // A missing rating is sent as `null` and a missing comment as an empty string, so both fields
  // are present in the body. Only the product is listed under `required`.
  request: ({
    productId,
    rating = null,
    comment = '',
  }: {
    productId: Id;
    rating?: number | null;
    comment?: string;
  }) => ({
    path: ['reviews'],
    required: [{ productId }],
    query: { includes: 'user_default' },
    body: { data: { review: { comment, productId, rating } } },
  }),
});

export const fetchReviews = createEndpoint('fetchReviews', {
  listKey: 'reviews',
  // Limits the list to one product and accepts no further filters.
  request: ({ productId, page = 1 }: { productId: Id; page?: number }) => ({
    path: ['reviews'],
    query: { includes: 'user_default', pageCountless: true, page, productId },
  }),
});
