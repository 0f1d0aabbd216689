import { isEmpty } from '@/core/json';
import { joined, querySetting } from '../builders/build';
import { endpoint, type Id } from '../endpoint';
import { wholeList } from '../whole-list';

/** A favourite, a dislike and a removal are one record for each customer and colour option. */
const favourite = (id: Id, liked: boolean, includes: string[]) => ({
  path: ['favourites'],
  required: [{ id }],
  query: { includes: joined(includes) },
  body: { data: { favourite: { favourableType: 'ColorOption', favourableId: id, liked } } },
});

export const createFavourite = endpoint('createFavourite', {
  method: 'post',
  gives: 'favourite',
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
  gives: 'favourite',
  request: ({ id }: { id: Id }) => favourite(id, false, ['favourable_default']),
});

function configuredQuery() {
  const query = querySetting('favourites.index.menu');
  return isEmpty(query) ? { pageSize: 24 } : query;
}

export const fetchFavourites = endpoint('fetchFavourites', {
  lists: 'favourites',
  request: ({ page = 1 }: { page?: number }) => ({
    path: ['favourites'],
    query: {
      includes: joined([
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

export const fetchFavouritesAll = wholeList('favourites', fetchFavourites);

export const createReview = endpoint('createReview', {
  method: 'post',
  gives: 'review',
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
  lists: 'reviews',
  request: ({ productId, page = 1 }: { productId: Id; page?: number }) => ({
    path: ['reviews'],
    query: { includes: 'user_default', pageCountless: true, page, productId },
  }),
});
