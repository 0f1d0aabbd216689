import { isEmpty } from '@/core/json';
import { getConfiguredQuery, joinWithCommas } from '../builders/build';
import { createFetchAll } from '../create-fetch-all';
import { endpoint, type Id } from '../endpoint';

/** A favourite, a dislike and a removal are one record for each customer and colour option. */
const favourite = (id: Id, liked: boolean, includes: string[]) => ({
  path: ['favourites'],
  required: [{ id }],
  query: { includes: joinWithCommas(includes) },
  body: { data: { favourite: { favourableType: 'ColorOption', favourableId: id, liked } } },
});

export const createFavourite = endpoint('createFavourite', {
  method: 'post',
  recordKey: 'favourite',
  request: ({ id, liked = true }: { id: Id; liked?: boolean }) =>
    favourite(id, liked, [
      'favourable_default',
      'color_options.product',
      'color_options.price_details',
      'products.brands',
      'color_options.active_custom_labels',
      'color_options.stock_level',
    ]),
});

export const deleteFavourite = endpoint('deleteFavourite', {
  method: 'post',
  recordKey: 'favourite',
  request: ({ id }: { id: Id }) => favourite(id, false, ['favourable_default']),
});

function configuredQuery() {
  const query = getConfiguredQuery('favourites.index.menu');
  return isEmpty(query) ? { pageSize: 24 } : query;
}

export const fetchFavourites = endpoint('fetchFavourites', {
  listKey: 'favourites',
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
      ...configuredQuery(),
    },
  }),
});

export const fetchFavouritesAll = createFetchAll('favourites', fetchFavourites);

export const createReview = endpoint('createReview', {
  method: 'post',
  recordKey: 'review',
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

export const fetchReviews = endpoint('fetchReviews', {
  listKey: 'reviews',
  request: ({ productId, page = 1 }: { productId: Id; page?: number }) => ({
    path: ['reviews'],
    query: { includes: 'user_default', pageCountless: true, page, productId },
  }),
});
