/*
 * Builds the JSON for products, colour options, SKUs and add-ons from the shop's index. Internal
 * functions return the fields of one record, and the exported converters combine them with those
 * of related records. Nested SKUs contain their colour option, but that option lists no SKUs,
 * which ends the circle. Add-ons are different: they contain whole products, which in turn contain
 * their own add-ons. Inactive SKUs are left out of lists, stock levels and price comparisons.
 */
import type { AddonSeed } from '../seed/catalogue-types';
import { findLabel } from '../seed/labels';
import { sizes } from '../seed/taxonomy';
import type { ColorOption, Product, Sku } from '../state/catalogue';
import type { Shop } from '../state/shop';
import { getPictureUrl, toPictureJson } from '../wire/pictures';
import type { ShopRequest } from '../wire/shop-request';
import { toSimplifiedChinese } from '../wire/simplified-chinese';
import { defineText, formatAmount } from '../wire/text';

// Products, colour options and SKUs refer to each other. To avoid endless nesting, a nested record omits the
// fields that lead back to its parent record.

/** Returns whether the record is in stock. Null means unlimited stock. */
export const isInStock = ({ stockLevel }: { stockLevel: number | null }) =>
  stockLevel === null || stockLevel > 0;

/** Returns the total stock level, or null if any SKU has unlimited stock. */
const sumStock = (skus: Sku[]) =>
  skus.some(({ stockLevel }) => stockLevel === null)
    ? null
    : skus.reduce((sum, { stockLevel }) => sum + (stockLevel ?? 0), 0);

/**
 * A product without SKUs gives an empty list, for which sumStock returns 0. It therefore counts as
 * sold out, not as unlimited.
 */
const getActiveSkus = (shop: Shop, productId: number) =>
  (shop.index.skusByProduct.get(productId) ?? []).filter(({ active }) => active);

/** Returns the price without member discounts: the SKU's price or, if it has none, the product's price. */
export const getSkuPrice = (shop: Shop, sku: Sku) =>
  Number(sku.sellPrice ?? shop.index.productById.get(sku.productId)?.sellPrice ?? 0);

/**
 * On equal prices, the earlier SKU wins. An empty list gives undefined, so callers need a fallback
 * price.
 */
const findCheapestSku = (shop: Shop, skus: Sku[]) =>
  skus.reduce<Sku | undefined>(
    (cheapestSku, sku) =>
      cheapestSku && getSkuPrice(shop, cheapestSku) <= getSkuPrice(shop, sku) ? cheapestSku : sku,
    undefined,
  );

/**
 * The ID is the position in the list of sizes plus one, so the third size gets 3. Reordering that
 * list changes the IDs. An unknown code has index -1 and gives ID 0 without any other fields.
 */
const getSizeOption = (code: string) => {
  const index = sizes.findIndex((size) => size.code === code);
  return { id: index + 1, ...sizes[index] };
};

/**
 * An unknown product has no labels, so callers can pass the result of a lookup directly.
 */
const getProductLabels = (product: Product | undefined) => (product?.labels ?? []).map(findLabel);

function getColorOptionFields(option: ColorOption, req: ShopRequest) {
  const { shop, customer } = req;
  const product = shop.index.productById.get(option.productId);
  // The index groups SKUs by product, so narrow them down to this colour. Stock and price below
  // then describe the colour, not the whole product.
  const skus = getActiveSkus(shop, option.productId).filter(
    ({ colorOptionId }) => colorOptionId === option.id,
  );
  const images = option.pictures.map(toPictureJson);
  const cheapestSku = findCheapestSku(shop, skus);
  // Without a signed-in customer this is undefined, and the JSON gets null. A favourite that is no
  // longer liked is ignored too.
  const favourite =
    customer &&
    shop.favourites.find(
      (item) => item.userId === customer.id && item.colorOptionId === option.id && item.liked,
    );
  // The selling price and original price come from the same SKU, the cheapest one, so that they
  // can be compared. If the colour has no active SKU, both fall back to the product's prices.
  return {
    id: option.id,
    type: 'ColorOption',
    code: option.code,
    name: option.name,
    hexValue: option.hexValue,
    swatch: toPictureJson(option.swatch),
    images,
    defaultImage: images[0],
    stockLevel: sumStock(skus),
    sellPrice: formatAmount(cheapestSku ? getSkuPrice(shop, cheapestSku) : (product?.sellPrice ?? 0)),
    originalPrice: formatAmount(cheapestSku?.originalPrice ?? product?.originalPrice ?? 0),
    sellLoyaltyPoints: product?.sellLoyaltyPoints ?? null,
    favourite: favourite
      ? { id: favourite.id, favourableType: 'ColorOption', favourableId: option.id, liked: true }
      : null,
    activeCustomLabels: getProductLabels(product),
  };
}

/**
 * sizeOptionId must come from getSizeOption, so that it matches the IDs in the product's
 * sizeOptions.
 */
export const getRelatedIds = ({ productId, colorOptionId, sizeCode }: Sku) => ({
  productId,
  colorOptionId,
  sizeOptionId: getSizeOption(sizeCode).id,
});

/**
 * Returns the SKU's own values. A selling price of null stays null here and isn't replaced by the
 * product's price as in getSkuPrice.
 */
function getSkuFields(sku: Sku, { shop }: ShopRequest) {
  return {
    id: sku.id,
    code: sku.code,
    ...getRelatedIds(sku),
    stockLevel: sku.stockLevel,
    notAllowedToCheckout: sku.notAllowedToCheckout,
    sellPrice: sku.sellPrice === null ? null : formatAmount(sku.sellPrice),
    originalPrice: formatAmount(sku.originalPrice),
    sellLoyaltyPoints: sku.sellLoyaltyPoints,
    currencyCode: shop.currencyCode,
    sizeOption: getSizeOption(sku.sizeCode),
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

/**
 * Use only the fields of the colour option here. toColorOptionJson would list the SKUs again and
 * call this function without end.
 */
const toNestedSkuJson = (sku: Sku, req: ShopRequest) => {
  const colorOption = req.shop.index.colorOptionById.get(sku.colorOptionId);
  return {
    ...getSkuFields(sku, req),
    activeCustomLabels: getProductLabels(req.shop.index.productById.get(sku.productId)),
    colorOption: colorOption && getColorOptionFields(colorOption, req),
  };
};

/**
 * Hong Kong and Taiwan share the same Chinese text, and the simplified text is derived from it.
 * English is the default. Missing texts become empty strings.
 */
const getTextByLocale = (texts: [string, string] | undefined) => {
  const [en = '', zh = ''] = texts ?? [];
  return { 'en-HK': en, 'zh-HK': zh, 'zh-CN': toSimplifiedChinese(zh), 'zh-TW': zh, default: en };
};

/**
 * This function and toProductJson call each other, so TypeScript can't infer both return types and
 * needs this explicit one. The recursion ends only at products without add-ons, so a product must
 * never be reachable through its own add-ons.
 */
const toAddonJson = (addon: AddonSeed, req: ShopRequest): object => {
  // Without a range, the minimum is 0 and the maximum is null. The same applies to the two ranges
  // below.
  const [minimumSkuSelect, maximumSkuSelect] = addon.skuCountRange ?? [0, null];
  const [minimumPerSkuQuantity, maximumPerSkuQuantity] = addon.quantityPerSkuRange ?? [0, null];
  const [minimumTotalQuantity, maximumTotalQuantity] = addon.totalQuantityRange ?? [0, null];
  return {
    id: addon.id,
    addons: addon.products.flatMap((code) => {
      // Codes that aren't in this shop's index are skipped, so the list can be shorter than the
      // one in the seed.
      const product = req.shop.index.productByCode.get(code);
      return product ? [toProductJson(product, req, { addons: true })] : [];
    }),
    minimumSkuSelect,
    maximumSkuSelect,
    minimumPerSkuQuantity,
    maximumPerSkuQuantity,
    minimumTotalQuantity,
    maximumTotalQuantity,
    isEntangle: !!addon.showsParentName,
    meta: {
      price: addon.priceDisplay ?? 'increment',
      sectionHeader: !!addon.sectionHeader,
      inputReadOnly: !!addon.readOnly,
      addonHeader: {
        title: getTextByLocale(addon.title),
        description: getTextByLocale(addon.description),
      },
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
 * Returns undefined if the product is unknown or has no such add-on. toProductAddonJson turns that
 * into null.
 */
export const findAddon = (product: Product | undefined, id: number | null) =>
  product?.addons.find((addon) => addon.id === id);

/**
 * Describes the add-on's rules and texts without its products. The empty list must come after the
 * spread to replace the full one.
 */
export const toProductAddonJson = (addon: AddonSeed | undefined, req: ShopRequest) =>
  addon ? { ...toAddonJson(addon, req), addons: [] } : null;

function getProductFields(product: Product, req: ShopRequest) {
  const { shop } = req;
  const { id, code, title, details, detailsPlainText } = product;
  const colorOptionsJson = (shop.index.colorOptionsByProduct.get(id) ?? []).map((option) =>
    getColorOptionFields(option, req),
  );
  // Prefer the first colour in stock, otherwise take the first one. With stock levels of 0, 3 and
  // null, the second is chosen. Without any colours, this is undefined.
  const defaultColorOption = colorOptionsJson.find(isInStock) ?? colorOptionsJson[0];
  // Sizes are also taken from these SKUs, so a size with no active SKU isn't offered. The set
  // below keeps one entry per size, even if several colours have it.
  const skus = getActiveSkus(shop, id);
  // Reviews without a rating don't count towards the average, which is rounded to one decimal
  // place: 4, 5 and 5 give 4.7. Without any ratings, it is null.
  const ratings = shop.reviews.flatMap(({ productId, rating }) =>
    productId === id && rating ? [rating] : [],
  );
  // Only the locale, code and ID are filled in here. The origin in double braces remains in the
  // text as a placeholder.
  const productUrl = `{{origin}}/${req.locale}/product/${code.toLowerCase()}/${id}`;
  return {
    id,
    code,
    title,
    details,
    detailsPlainText,
    canonicalHref: productUrl,
    shareUrl: productUrl,
    shareImageUrl: getPictureUrl(
      shop.index.colorOptionsByProduct.get(id)?.[0]?.pictures[0] ?? 'missing',
      'mobileLarge',
    ),
    sellPrice: formatAmount(product.sellPrice),
    originalPrice: formatAmount(product.originalPrice),
    sellLoyaltyPoints: product.sellLoyaltyPoints,
    stockLevel: sumStock(skus),
    brands: product.brands,
    activeCustomLabels: getProductLabels(product),
    colorOptions: colorOptionsJson,
    colorOptionIds: colorOptionsJson.map((option) => option.id),
    defaultColorOption,
    defaultColorOptionId: defaultColorOption?.id,
    sizeOptions: [...new Set(skus.map(({ sizeCode }) => sizeCode))].map(getSizeOption),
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

/**
 * Add-ons are included only on request, because each one brings whole products with it. Otherwise,
 * the field is undefined and missing from the serialised JSON.
 */
export const toProductJson = (product: Product, req: ShopRequest, { addons = false } = {}) => ({
  ...getProductFields(product, req),
  skus: getActiveSkus(req.shop, product.id).map((sku) => toNestedSkuJson(sku, req)),
  productAddons: addons ? product.addons.map((addon) => toAddonJson(addon, req)) : undefined,
});

/**
 * The nested product has no list of SKUs, because that would lead back to this one. The SKU is
 * converted even if it is inactive, so a cart can still show it.
 */
export const toSkuJson = (sku: Sku, req: ShopRequest, { addons = false } = {}) => {
  const product = req.shop.index.productById.get(sku.productId);
  return {
    ...toNestedSkuJson(sku, req),
    product: product && {
      ...getProductFields(product, req),
      productAddons: addons ? product.addons.map((addon) => toAddonJson(addon, req)) : undefined,
    },
  };
};

/**
 * The product is added here and not in getColorOptionFields, because getProductFields calls that
 * function for every colour and would recurse without end.
 */
export const toColorOptionJson = (option: ColorOption, req: ShopRequest) => {
  const product = req.shop.index.productById.get(option.productId);
  return {
    ...getColorOptionFields(option, req),
    product: product && getProductFields(product, req),
    skus: getActiveSkus(req.shop, option.productId)
      .filter(({ colorOptionId }) => colorOptionId === option.id)
      .map((sku) => toNestedSkuJson(sku, req)),
  };
};
