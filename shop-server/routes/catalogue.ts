import type { ColorOption } from '../state/catalogue';
import type { Review } from '../state/records';
import { colorOptionView, productView, skuIds, skuView } from '../views/catalogue';
import { type Ask, found } from '../wire/ask';
import type { Routes } from '../wire/edge';
import { Refusal } from '../wire/errors';
import { list } from '../wire/lists';
import { pictureUrl } from '../wire/pictures';
import { firstOfProduct, matchingSkus, sorted } from './search';

const reviewView = ({ id, rating, comment, createdAt, alias }: Review) => ({
  id,
  rating,
  comment,
  createdAt,
  user: { alias, avatarImage: { thumbnail: pictureUrl('avatar', 'thumbnail') } },
});

/** A fixed order that mixes the departments; dishes are left out of the swipe deck. */
function discoveries({ shop }: Ask): ColorOption[] {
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
function related(ask: Ask, kind: string): ColorOption[] {
  const { shop } = ask;
  const id = Number(ask.many('items')[0]);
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

function recommendationView(kind: string, option: ColorOption, ask: Ask) {
  if (kind === 'color_options') return colorOptionView(option, ask);
  const product = found(ask.shop.index.product.get(option.productId));
  const sku = found(ask.shop.index.skusOf.get(option.productId)?.[0]);
  return kind === 'products' ? productView(product, ask) : skuView(sku, ask);
}

const listNames: Record<string, string> = {
  color_options: 'colorOptions',
  products: 'products',
  skus: 'skus',
};

export const catalogueRoutes: Routes = {
  'GET skus': (ask) => {
    const skus = sorted(ask, matchingSkus(ask));
    const addons = ask.many('product_code_eq').length > 0;
    return list(ask, 'skus', ask.one('distinct') === 'p' ? firstOfProduct(skus) : skus, (sku) =>
      skuView(sku, ask, { addons }),
    );
  },
  'GET skus/by_upc_code/:code': (ask) => ({
    sku: skuView(found(ask.shop.skus.find(({ upc, active }) => active && upc === ask.path.code)), ask),
  }),
  'GET products/:id': (ask) => ({
    product: productView(found(ask.shop.index.product.get(ask.id())), ask, { addons: true }),
  }),
  'GET recommendations/:kind': (ask) => {
    const kind = ask.path.kind ?? '';
    const name = found(listNames[kind]);
    const view = (option: ColorOption) => recommendationView(kind, option, ask);
    const sample = ask.number('sample_size');
    if (!sample) return list(ask, name, related(ask, kind), view);
    const seen = ask.commaList('blacklist_color_option_ids') ?? [];
    return {
      [name]: discoveries(ask)
        .filter(({ id }) => !seen.includes(String(id)))
        .slice(0, sample)
        .map(view),
    };
  },
  'GET reviews': (ask) => {
    const id = ask.number('product_id');
    return list(
      ask,
      'reviews',
      ask.shop.reviews.filter(({ productId }) => productId === id),
      reviewView,
    );
  },
  'POST reviews': (ask) => {
    const { productId, rating = null, comment = '' } = ask.sent('review');
    const customer = ask.member();
    found(ask.shop.index.product.get(productId));
    if (rating !== null && !(Number.isInteger(rating) && rating >= 1 && rating <= 5)) throw new Refusal(422);
    const review: Review = {
      id: ask.shop.nextId('review'),
      productId,
      rating,
      comment: String(comment),
      createdAt: ask.shop.clock.now(),
      alias: customer.alias,
    };
    ask.shop.reviews.unshift(review);
    return { review: reviewView(review) };
  },
  'GET /api/items/:ref': ({ shop, path }) => {
    const item = found(shop.items.find(({ ref }) => ref === path.ref));
    const sku = found(shop.index.sku.get(item.skuId));
    const { productId, colorOptionId, sizeOptionId } = skuIds(sku);
    return {
      item: { id: item.id, productId, colorOptionId, sizeOptionId },
      meta: { owned: item.owned, sold: item.sold, allowSelfCheckout: !item.sold },
    };
  },
};
