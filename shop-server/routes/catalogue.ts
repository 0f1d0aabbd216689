import type { ColorOption } from '../state/catalogue';
import type { Review } from '../state/records';
import { colorOptionView, productView, skuIds, skuView } from '../views/catalogue';
import type { Routes } from '../wire/edge';
import { ErrorResponse } from '../wire/errors';
import { list } from '../wire/lists';
import { pictureUrl } from '../wire/pictures';
import { ensureFound, type ShopRequest } from '../wire/shop-request';
import { firstOfProduct, matchingSkus, sorted } from './search';

const reviewView = ({ id, rating, comment, createdAt, alias }: Review) => ({
  id,
  rating,
  comment,
  createdAt,
  user: { alias, avatarImage: { thumbnail: pictureUrl('avatar', 'thumbnail') } },
});

/** A fixed order that mixes the departments; dishes are left out of the swipe deck. */
function discoveries({ shop }: ShopRequest): ColorOption[] {
  const shown = shop.colorOptions.filter(({ productId }) => {
    const department = shop.index.product.get(productId)?.department;
    return department && department !== 'kitchen';
  });
  const step = 7;
  return Array.from({ length: step }, (_, start) =>
    shown.filter((_, index) => index % step === start),
  ).flat();
}

/** The other products of the category, for a product named by itself, a colour option or a sku. */
function related(req: ShopRequest, kind: string): ColorOption[] {
  const { shop } = req;
  const id = Number(req.getParams('items')[0]);
  const productId =
    kind === 'products'
      ? id
      : kind === 'skus'
        ? shop.index.sku.get(id)?.productId
        : shop.index.colorOption.get(id)?.productId;
  const product = shop.index.product.get(productId ?? 0);
  return shop.products
    .filter(({ category, id: other }) => product && category === product.category && other !== product.id)
    .flatMap((other) => shop.index.colorOptionsOf.get(other.id)?.slice(0, 1) ?? []);
}

function recommendationView(kind: string, option: ColorOption, req: ShopRequest) {
  if (kind === 'color_options') return colorOptionView(option, req);
  const product = ensureFound(req.shop.index.product.get(option.productId));
  const sku = ensureFound(req.shop.index.skusOf.get(option.productId)?.[0]);
  return kind === 'products' ? productView(product, req) : skuView(sku, req);
}

const listNames: Record<string, string> = {
  color_options: 'colorOptions',
  products: 'products',
  skus: 'skus',
};

export const catalogueRoutes: Routes = {
  'GET skus': (req) => {
    const skus = sorted(req, matchingSkus(req));
    const addons = req.getParams('product_code_eq').length > 0;
    return list(req, 'skus', req.getParam('distinct') === 'p' ? firstOfProduct(skus) : skus, (sku) =>
      skuView(sku, req, { addons }),
    );
  },
  'GET skus/by_upc_code/:code': (req) => ({
    sku: skuView(
      ensureFound(req.shop.skus.find(({ upc, active }) => active && upc === req.pathParams.code)),
      req,
    ),
  }),
  'GET products/:id': (req) => ({
    product: productView(ensureFound(req.shop.index.product.get(req.getId())), req, { addons: true }),
  }),
  'GET recommendations/:kind': (req) => {
    const kind = req.pathParams.kind ?? '';
    const name = ensureFound(listNames[kind]);
    const view = (option: ColorOption) => recommendationView(kind, option, req);
    const sample = req.getNumberParam('sample_size');
    if (!sample) return list(req, name, related(req, kind), view);
    const seen = req.getListParam('blacklist_color_option_ids') ?? [];
    return {
      [name]: discoveries(req)
        .filter(({ id }) => !seen.includes(String(id)))
        .slice(0, sample)
        .map(view),
    };
  },
  'GET reviews': (req) => {
    const id = req.getNumberParam('product_id');
    return list(
      req,
      'reviews',
      req.shop.reviews.filter(({ productId }) => productId === id),
      reviewView,
    );
  },
  'POST reviews': (req) => {
    const { productId, rating = null, comment = '' } = req.getPayload('review');
    const customer = req.requireMember();
    ensureFound(req.shop.index.product.get(productId));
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
    req.shop.reviews.unshift(review);
    return { review: reviewView(review) };
  },
  'GET /api/items/:ref': ({ shop, pathParams: path }) => {
    const item = ensureFound(shop.items.find(({ ref }) => ref === path.ref));
    const sku = ensureFound(shop.index.sku.get(item.skuId));
    const { productId, colorOptionId, sizeOptionId } = skuIds(sku);
    return {
      item: { id: item.id, productId, colorOptionId, sizeOptionId },
      meta: { owned: item.owned, sold: item.sold, allowSelfCheckout: !item.sold },
    };
  },
};
