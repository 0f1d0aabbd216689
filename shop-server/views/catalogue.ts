/*
 * Builds the responses for products, colour options, skus and add-ons from the shop's index. The
 * `...Fields` functions give a record's own data, and the exported views add related records
 * around them, which keeps the nesting finite. Add-ons are the exception: `addonView` and
 * `productView` call each other for as long as add-on products have add-ons themselves, so the
 * seeded add-ons must not lead back to a product they started from. Prices and stock levels of
 * colour options and products take only active skus into account.
 */
import type { AddonSeed } from '../seed/catalogue-types';
import { labelOf } from '../seed/labels';
import { sizes } from '../seed/taxonomy';
import type { ColorOption, Product, Sku } from '../state/catalogue';
import type { Shop } from '../state/shop';
import { picture, pictureUrl } from '../wire/pictures';
import type { ShopRequest } from '../wire/shop-request';
import { toSimplified } from '../wire/simplified';
import { defineText, formatAmount } from '../wire/text';

/** Records embed each other, so an embedded record leaves out its parent to avoid cycles. */

/** Unlimited stock in any sku makes the sum unlimited. */
const sumOfStock = (skus: Sku[]) =>
  skus.some(({ stockLevel }) => stockLevel === null)
    ? null
    : skus.reduce((sum, { stockLevel }) => sum + (stockLevel ?? 0), 0);

/**
 * A product without skus gives an empty list, for which `sumOfStock` returns 0 and not null, so it
 * doesn't look unlimited.
 */
const activeSkus = (shop: Shop, productId: number) =>
  (shop.index.skusOf.get(productId) ?? []).filter(({ active }) => active);

/** What is paid for a sku without regard to ranks: its own price, else the product's. */
export const priceOf = (shop: Shop, sku: Sku) =>
  Number(sku.sellPrice ?? shop.index.product.get(sku.productId)?.sellPrice ?? 0);

/**
 * On a tie the earlier sku wins: prices of 90, 80 and 80 give the first sku at 80. An empty list
 * gives undefined.
 */
const cheapest = (shop: Shop, skus: Sku[]) =>
  skus.reduce<Sku | undefined>(
    (best, sku) => (best && priceOf(shop, best) <= priceOf(shop, sku) ? best : sku),
    undefined,
  );

/**
 * The id is the position in `sizes` plus one, so the first size has id 1, and reordering that list
 * changes the ids in responses. An unknown code has index -1 and gives just `{ id: 0 }`.
 */
const sizeOf = (code: string) => {
  const index = sizes.findIndex((size) => size.code === code);
  return { id: index + 1, ...sizes[index] };
};

const labelsOf = (product: Product | undefined) => (product?.labels ?? []).map(labelOf);

function colorOptionFields(option: ColorOption, req: ShopRequest) {
  const { shop, customer } = req;
  const product = shop.index.product.get(option.productId);
  const skus = activeSkus(shop, option.productId).filter(({ colorOptionId }) => colorOptionId === option.id);
  const images = option.pictures.map(picture);
  // The selling price and the original price both come from this one sku, so they belong together.
  // Without an active sku, the product's own prices take over.
  const best = cheapest(shop, skus);
  // Guests have no favourites. A record with `liked` unset counts as no favourite, so it may stay
  // in the list after a customer removes the heart.
  const favourite =
    customer &&
    shop.favourites.find((one) => one.userId === customer.id && one.colorOptionId === option.id && one.liked);
  return {
    id: option.id,
    type: 'ColorOption',
    code: option.code,
    name: option.name,
    hexValue: option.hexValue,
    swatch: picture(option.swatch),
    images,
    defaultImage: images[0],
    stockLevel: sumOfStock(skus),
    sellPrice: formatAmount(best ? priceOf(shop, best) : (product?.sellPrice ?? 0)),
    originalPrice: formatAmount(best?.originalPrice ?? product?.originalPrice ?? 0),
    sellLoyaltyPoints: product?.sellLoyaltyPoints ?? null,
    favourite: favourite
      ? { id: favourite.id, favourableType: 'ColorOption', favourableId: option.id, liked: true }
      : null,
    activeCustomLabels: labelsOf(product),
  };
}

export const skuIds = ({ productId, colorOptionId, sizeCode }: Sku) => ({
  productId,
  colorOptionId,
  sizeOptionId: sizeOf(sizeCode).id,
});

function skuFields(sku: Sku, { shop }: ShopRequest) {
  // A `sellPrice` of null means that the sku has no price of its own. It is passed on as null,
  // whereas `priceOf` falls back to the product's price.
  return {
    id: sku.id,
    code: sku.code,
    ...skuIds(sku),
    stockLevel: sku.stockLevel,
    notAllowedToCheckout: sku.notAllowedToCheckout,
    sellPrice: sku.sellPrice === null ? null : formatAmount(sku.sellPrice),
    originalPrice: formatAmount(sku.originalPrice),
    sellLoyaltyPoints: sku.sellLoyaltyPoints,
    currencyCode: shop.currencyCode,
    sizeOption: sizeOf(sku.sizeCode),
    meta: {
      memberPrice: sku.memberPrice,
      priceDisplayMode: sku.priceDisplayMode,
      minimumBundlePrice: sku.minimumBundlePrice,
      menuFilter: [],
      menuNotFilter: sku.menuNotFilter,
      menuCodeFilter: sku.menuCodeFilter,
      membershipTierLogic: sku.membershipTierLogic,
    },
  };
}

const skuInside = (sku: Sku, req: ShopRequest) => {
  const option = req.shop.index.colorOption.get(sku.colorOptionId);
  return {
    ...skuFields(sku, req),
    activeCustomLabels: labelsOf(req.shop.index.product.get(sku.productId)),
    colorOption: option && colorOptionFields(option, req),
  };
};

const byLocale = (texts: [string, string] | undefined) => {
  // Missing texts become empty strings in every locale. Simplified Chinese is derived from the
  // Traditional text, which also serves Hong Kong and Taiwan.
  const [en = '', zh = ''] = texts ?? [];
  return { 'en-HK': en, 'zh-HK': zh, 'zh-CN': toSimplified(zh), 'zh-TW': zh };
};

const addonView = (addon: AddonSeed, req: ShopRequest): object => {
  // Each limit is a pair of minimum and maximum: [1, 3] gives a minimum of 1 and a maximum of 3.
  // Without a pair the minimum is 0 and the maximum null.
  const [minimumSkuSelect, maximumSkuSelect] = addon.skus ?? [0, null];
  const [minimumPerSkuQuantity, maximumPerSkuQuantity] = addon.each ?? [0, null];
  const [minimumTotalQuantity, maximumTotalQuantity] = addon.total ?? [0, null];
  return {
    id: addon.id,
    addons: addon.products.flatMap((code) => {
      // A code without a product is left out instead of failing the whole view. `addons: true`
      // makes the product bring its own add-ons along, which is where the recursion happens.
      const product = req.shop.index.productByCode.get(code);
      return product ? [productView(product, req, { addons: true })] : [];
    }),
    minimumSkuSelect,
    maximumSkuSelect,
    minimumPerSkuQuantity,
    maximumPerSkuQuantity,
    minimumTotalQuantity,
    maximumTotalQuantity,
    isEntangle: !!addon.entangled,
    meta: {
      price: addon.price ?? 'increment',
      sectionHeader: !!addon.sectionHeader,
      inputReadOnly: !!addon.readOnly,
      addonHeader: { title: byLocale(addon.title), description: byLocale(addon.description) },
      defaultSelectedSkuCodes: addon.defaults ?? [],
      addonCustomerRemarks: (addon.remarks ?? []).map((remark) => ({
        ...remark,
        maxNonEnglishCharacters: remark.maxCharacters,
        maxNoOfLines: 5,
        englishCharacterLength: 1,
        nonEnglishCharacterLength: 1,
      })),
    },
  };
};

/**
 * Searches just the given product's add-ons, so callers must pass the product that offers the
 * add-on. An undefined product or a null id finds nothing.
 */
export const addonOf = (product: Product | undefined, id: number | null) =>
  product?.addons.find((addon) => addon.id === id);

/**
 * Keeps the add-on's limits and settings but empties its product list, so a cart line doesn't
 * carry every product on offer. `addons` has to come after the spread to replace the full list.
 */
export const productAddonView = (addon: AddonSeed | undefined, req: ShopRequest) =>
  addon ? { ...addonView(addon, req), addons: [] } : null;

function productFields(product: Product, req: ShopRequest) {
  const { shop } = req;
  const { id, code, title, details, detailsPlainText } = product;
  const options = (shop.index.colorOptionsOf.get(id) ?? []).map((option) => colorOptionFields(option, req));
  const skus = activeSkus(shop, id);
  // Reviews without a rating are left out, so they don't pull the average down. The average is
  // rounded to one decimal: 5, 4 and 4 give 4.33, which becomes 43 and then 4.3. Without ratings
  // it is null, which avoids dividing by zero.
  const ratings = shop.reviews.flatMap(({ productId, rating }) =>
    productId === id && rating ? [rating] : [],
  );
  // `{{origin}}` is literal text and not a template expression, so it is still in the URL when
  // this view returns it.
  const href = `{{origin}}/${req.locale}/product/${code.toLowerCase()}/${id}`;
  return {
    id,
    code,
    title,
    details,
    detailsPlainText,
    canonicalHref: href,
    shareUrl: href,
    shareImageUrl: pictureUrl(
      shop.index.colorOptionsOf.get(id)?.[0]?.pictures[0] ?? 'missing',
      'mobileLarge',
    ),
    sellPrice: formatAmount(product.sellPrice),
    originalPrice: formatAmount(product.originalPrice),
    sellLoyaltyPoints: product.sellLoyaltyPoints,
    stockLevel: sumOfStock(skus),
    brands: product.brands,
    activeCustomLabels: labelsOf(product),
    colorOptions: options,
    colorOptionIds: options.map((option) => option.id),
    defaultColorOption: options[0],
    defaultColorOptionId: options[0]?.id,
    sizeOptions: [...new Set(skus.map(({ sizeCode }) => sizeCode))].map(sizeOf),
    colorOptionVariantType: {
      name: defineText('Colour', '顏色'),
      hideVariant: product.hideVariants.includes('colorOption'),
    },
    sizeOptionVariantType: {
      name: defineText('Size', '尺碼'),
      hideVariant: product.hideVariants.includes('sizeOption'),
    },
    hideVariants: product.hideVariants,
    productAddonIds: product.addons.map((addon) => addon.id),
    productDetailAttributes: product.attributes.map(([label, value], index) => ({
      id: index + 1,
      label,
      value,
    })),
    reviewsAverageRating: ratings.length
      ? Math.round((ratings.reduce((sum, rating) => sum + rating, 0) / ratings.length) * 10) / 10
      : null,
    meta: {
      siblingsProductCodes: product.siblings?.codes ?? [],
      siblingsTitle: product.siblings?.title ?? '',
      siblingsDisplaySequence: product.siblings?.sequence ?? null,
      sizeGuideSlug: product.sizeGuide ? 'size-guide' : '',
      sizeGuideUrl: '',
      sizeOptionDisplayMode: '',
      enableSizeOptionInlinePrice: null,
    },
  };
}

export const productView = (product: Product, req: ShopRequest, { addons = false } = {}) => ({
  ...productFields(product, req),
  skus: activeSkus(req.shop, product.id).map((sku) => skuInside(sku, req)),
  productAddons: addons ? product.addons.map((addon) => addonView(addon, req)) : undefined,
});

/**
 * The embedded product comes without its list of skus, because this sku would be in it again. Its
 * add-ons are built only on request, since each one brings whole products along.
 */
export const skuView = (sku: Sku, req: ShopRequest, { addons = false } = {}) => {
  const product = req.shop.index.product.get(sku.productId);
  return {
    ...skuInside(sku, req),
    product: product && {
      ...productFields(product, req),
      productAddons: addons ? product.addons.map((addon) => addonView(addon, req)) : undefined,
    },
  };
};

/**
 * The product and the skus are siblings here: neither contains the other, though each sku repeats
 * the fields of this colour option.
 */
export const colorOptionView = (option: ColorOption, req: ShopRequest) => {
  const product = req.shop.index.product.get(option.productId);
  return {
    ...colorOptionFields(option, req),
    product: product && productFields(product, req),
    skus: activeSkus(req.shop, option.productId)
      .filter(({ colorOptionId }) => colorOptionId === option.id)
      .map((sku) => skuInside(sku, req)),
  };
};
