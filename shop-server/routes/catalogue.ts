/*
 * Serves SKUs, products, recommendations, reviews and single tagged items. Lookups go through the
 * shop's indexes by product, colour option and SKU, and converters turn the records into JSON.
 * Recommendations are worked out as colour options first and converted at the end to the record
 * type that the URL names, so one selection serves three kinds of list. New reviews go into the
 * same shop list that the review route reads.
 */
import { getRelatedIds, toColorOptionJson, toProductJson, toSkuJson } from '../json/catalogue';
import type { ColorOption } from '../state/catalogue';
import type { Review } from '../state/records';
import { ErrorResponse } from '../wire/errors';
import { paginate } from '../wire/paginate';
import type { Routes } from '../wire/routing';
import { ensureFound, type ShopRequest } from '../wire/shop-request';
import { dedupeByProduct, getMatchingSkus, sortSkus } from './search';

const toReviewJson = ({ id, rating, comment, createdAt, alias }: Review) => ({
  id,
  rating,
  comment,
  createdAt,
  user: { alias },
});

/**
 * Returns the colour options for the app's Discover screen, where customers swipe to like or dislike
 * products. Omits dishes. Mixes the departments, but returns the same order for every request.
 */
function getSwipeDeckOptions({ shop }: ShopRequest): ColorOption[] {
  const candidates = shop.colorOptions.filter(({ productId }) => {
    const department = shop.index.productById.get(productId)?.department;
    return department && department !== 'kitchen';
  });
  // Takes every seventh candidate, beginning at 0, then at 1, and so on up to 6. With 16
  // candidates the order starts 0, 7, 14, 1, 8, 15, 2, 9. Neighbours in the catalogue end up
  // apart, and no randomness is involved, so the order is repeatable.
  const step = 7;
  return Array.from({ length: step }, (_, start) =>
    candidates.filter((_, index) => index % step === start),
  ).flat();
}

/**
 * Returns one colour option for each of the other products in the same category. `kind` is the record type of
 * the requested ID: "products", "color_options" or "skus".
 */
function getRelatedColorOptions(req: ShopRequest, kind: string): ColorOption[] {
  const { shop } = req;
  // Only the first of the `items` counts. If it is missing, the ID becomes NaN, no product matches
  // and the list is empty.
  const id = Number(req.getParams('items')[0]);
  const productId =
    kind === 'products'
      ? id
      : kind === 'skus'
        ? shop.index.skuById.get(id)?.productId
        : shop.index.colorOptionById.get(id)?.productId;
  const product = shop.index.productById.get(productId ?? 0);
  // Products without colour options drop out, because the fallback empty array disappears in
  // `flatMap`.
  return shop.products
    .filter(({ category, id: otherId }) => product && category === product.category && otherId !== product.id)
    .flatMap((other) => shop.index.colorOptionsByProduct.get(other.id)?.slice(0, 1) ?? []);
}

/**
 * Converts a colour option to the requested kind. For "skus", the first SKU of the option's
 * product stands for the whole product.
 */
function toRecommendationJson(kind: string, option: ColorOption, req: ShopRequest) {
  if (kind === 'color_options') return toColorOptionJson(option, req);
  const product = ensureFound(req.shop.index.productById.get(option.productId));
  const sku = ensureFound(req.shop.index.skusByProduct.get(option.productId)?.[0]);
  return kind === 'products' ? toProductJson(product, req) : toSkuJson(sku, req);
}

/**
 * Maps the kind in the URL to the list name in the response. It also defines which kinds the
 * recommendations route supports.
 */
const listNameByKind: Record<string, string> = {
  color_options: 'colorOptions',
  products: 'products',
  skus: 'skus',
};

export const catalogueRoutes: Routes = {
  'GET skus': (req) => {
    const skus = sortSkus(req, getMatchingSkus(req));
    const includeAddons = req.getParams('product_code_eq').length > 0;
    // Sorting happens before the duplicates are removed, so dedupeByProduct receives the SKUs in
    // the requested order.
    return paginate(req, 'skus', req.getParam('distinct') === 'p' ? dedupeByProduct(skus) : skus, (sku) =>
      toSkuJson(sku, req, { addons: includeAddons }),
    );
  },
  'GET skus/by_upc_code/:code': (req) => ({
    sku: toSkuJson(
      ensureFound(req.shop.skus.find(({ upc, active }) => active && upc === req.pathParams.code)),
      req,
    ),
  }),
  'GET products/:id': (req) => ({
    product: toProductJson(ensureFound(req.shop.index.productById.get(req.getId())), req, { addons: true }),
  }),
  'GET recommendations/:kind': (req) => {
    const kind = req.pathParams.kind ?? '';
    const listName = ensureFound(listNameByKind[kind]);
    const toJson = (option: ColorOption) => toRecommendationJson(kind, option, req);
    const sampleSize = req.getNumberParam('sample_size');
    // The route has two modes. Without a sample size, or with 0, it returns a paginated list of
    // related products. With one, it returns cards for the swipe deck.
    if (!sampleSize) return paginate(req, listName, getRelatedColorOptions(req, kind), toJson);
    // The parameter holds strings, which is why the numeric IDs are converted before the
    // comparison. Filtering before slicing means that seen options do not use up places: a sample
    // size of 10 still gives 10 cards if enough unseen ones remain.
    const seenIds = req.getListParam('blacklist_color_option_ids') ?? [];
    return {
      [listName]: getSwipeDeckOptions(req)
        .filter(({ id }) => !seenIds.includes(String(id)))
        .slice(0, sampleSize)
        .map(toJson),
    };
  },
  'GET reviews': (req) => {
    const id = req.getNumberParam('product_id');
    return paginate(
      req,
      'reviews',
      req.shop.reviews.filter(({ productId }) => productId === id),
      toReviewJson,
    );
  },
  'POST reviews': (req) => {
    const { productId, rating = null, comment = '' } = req.getPayload('review');
    const customer = req.requireMember();
    ensureFound(req.shop.index.productById.get(productId));
    // A review may have no rating, which is stored as null. Otherwise whole numbers from 1 to 5
    // pass, and 0, 6 or 4.5 are rejected.
    if (rating !== null && !(Number.isInteger(rating) && rating >= 1 && rating <= 5))
      throw new ErrorResponse(422);
    const review: Review = {
      id: req.shop.nextId('review'),
      productId,
      rating,
      comment: String(comment),
      createdAt: req.shop.clock.now(),
      alias: customer.alias,
    };
    // Inserts at the front, so the newest review comes first in the list.
    req.shop.reviews.unshift(review);
    return { review: toReviewJson(review) };
  },
  'GET /api/items/:ref': ({ shop, pathParams: params }) => {
    // Finds one physical item by its reference. Both the item and its SKU must exist, because the
    // product, colour and size IDs are derived from the SKU.
    const item = ensureFound(shop.items.find(({ ref }) => ref === params.ref));
    const sku = ensureFound(shop.index.skuById.get(item.skuId));
    const { productId, colorOptionId, sizeOptionId } = getRelatedIds(sku);
    return {
      item: { id: item.id, productId, colorOptionId, sizeOptionId },
      meta: { owned: item.owned, sold: item.sold, allowSelfCheckout: !item.sold },
    };
  },
};
