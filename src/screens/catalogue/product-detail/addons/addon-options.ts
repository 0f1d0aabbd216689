/*
 * Turns the products of an add-on section into option rows, one per SKU. `buildOptions` combines
 * three sources for each row: the section's limits, the customer's current entries, and the
 * current prices and stock in `AddonStock`. From these it derives the highest quantity the row may
 * have, whether it is disabled, and its price and labels. Nothing is stored here, so rows must be
 * rebuilt after a change to the entries or the stock.
 */
import { camelCase } from '@/core/key-case';
import { t } from '@/core/locale';
import type { Product, ProductAddon, Sku } from '@/core/records';
import { createThemeConfigReader } from '@/core/settings';
import { isAmount } from '@/helpers/decimal';
import { parseStockLevel } from '@/helpers/stock';
import type { AddonValueEntry } from '../addon-value';
import { findNoteLimits, getSectionMaximums, getTotalQuantity, selectionType } from './section-rules';
import type { AddonOption } from './types';

/** Prices, stock and availability of the add-on SKUs. */
export interface AddonStock {
  /** SKUs with their current prices and stock. */
  skus: readonly Sku[];
  /** IDs of the SKUs that can't be ordered at the moment, for example because the store is closed. */
  invalidSkuIds: ReadonlySet<number>;
  getAddonAvailableQuantity: (skuId: number) => number;
  /** The customer rank that determines the member prices. */
  rankCode: string;
  loading: boolean;
}

const getThemeOption = createThemeConfigReader('screens.productDetail.addonsList');

const findCurrentSku = ({ skus }: AddonStock, sku: Sku) => skus.find(({ id }) => id === sku.id);

export const skuStockLevel = (stock: AddonStock, sku: Sku) =>
  parseStockLevel(findCurrentSku(stock, sku)?.stockLevel);

/**
 * Returns `false` if no price should be shown, which includes a price of zero. Otherwise, the
 * result is a pair whose second element is the member price, or `undefined` if there is none for
 * the customer's rank. For rank `gold_plus`, the member price is looked up under `goldPlus`.
 */
export function addonSkuPrice(stock: AddonStock, sku: Sku, priceDisplay: string): AddonOption['price'] {
  const currentSku = findCurrentSku(stock, sku);
  const sellPrice = currentSku?.sellPrice;
  if (!isAmount(sellPrice) || Number(sellPrice) === 0 || priceDisplay === 'hidden') return false;
  const rankKey = camelCase(stock.rankCode);
  // The SKU in the product data serves as a fallback if the current SKU has no member price for
  // this rank.
  const memberPrice = currentSku?.meta?.memberPrice?.[rankKey] ?? sku.meta?.memberPrice?.[rankKey];
  const prefix = priceDisplay === 'fixed' ? undefined : '+';
  if (!isAmount(memberPrice)) return [{ sellPrice, prefix }, undefined];
  return [
    { label: t('screens.products.price.nonMember'), sellPrice, prefix },
    { label: t('screens.products.price.member'), sellPrice: memberPrice, prefix },
  ];
}

/**
 * `name` stays free of status suffixes because it is also used in the titles of nested sections.
 * Only `title` gets a suffix, and while loading, the loading text replaces the unavailable one.
 */
function getDisplayProps(product: Product, sku: Sku, isUnavailable: boolean, loading: boolean) {
  const colorOption = product.colorOptions?.find(({ id }) => id === sku.colorOptionId);
  const name = colorOption?.name ?? product.title ?? '';
  const unavailableSuffix = isUnavailable ? ` (${t('screens.productDetail.addons.unavailable')})` : '';
  const isThumbnailEnabled = product.isSibling
    ? getThemeOption('siblingsThumbnailEnabled', false)
    : getThemeOption('thumbnailEnabled', true);
  const imageUrl =
    colorOption?.defaultImage?.versions?.mobileSmall || colorOption?.images?.[0]?.versions?.mobileSmall;
  return {
    name,
    title: name + (loading ? ` - ${t('screens.productDetail.addons.loading')}` : unavailableSuffix),
    thumbnailUrl: (isThumbnailEnabled && imageUrl) || undefined,
  };
}

/**
 * Builds the options of a section, and returns each option with its product. `entries` must contain only
 * entries of this section.
 */
export function buildOptions(
  addon: ProductAddon,
  parentIdentifierUuid: string,
  entries: readonly AddonValueEntry[],
  stock: AddonStock,
): { row: AddonOption; product: Product }[] {
  const selectedEntries = entries.filter(({ quantity }) => quantity > 0);
  const sectionMaximums = getSectionMaximums(addon);
  const minimumQuantity = addon.minimumPerSkuQuantity ?? 0;
  // Without a configured display, a section whose ID is null shows full prices, and other sections
  // show surcharges with a plus sign.
  const priceDisplay = addon.meta?.price ?? (addon.id === null ? 'fixed' : 'increment');

  // The option's own quantity is added back because it is already part of the total. With a
  // maximum of 4 units and 3 selected in option A, A may have 4 - 3 + 3 = 4 and the others 1. Once
  // the maximum number of SKUs is reached, unselected options get 0. Single choice skips this, so
  // that the customer can still switch to another option.
  function getRemainingQuantity(quantity: number) {
    if (selectionType(addon) === 'single') return 1;
    return !quantity && selectedEntries.length >= sectionMaximums.skus
      ? 0
      : sectionMaximums.units - getTotalQuantity(selectedEntries) + quantity;
  }

  function createOption(product: Product, sku: Sku): AddonOption {
    const entry = entries.find(({ skuId }) => skuId === sku.id);
    const quantity = entry?.quantity ?? 0;
    const stockLevel = skuStockLevel(stock, sku);
    // A stock of 1 can't satisfy a minimum of 2 per SKU, so such an option counts as unavailable
    // too.
    const isUnavailable = stock.invalidSkuIds.has(sku.id) || minimumQuantity > stockLevel;
    const quantityLimits = [
      addon.maximumPerSkuQuantity,
      stockLevel,
      stock.getAddonAvailableQuantity(sku.id),
      getRemainingQuantity(quantity),
    ];
    // Missing limits become Infinity, and NaN is dropped because it would make the whole minimum
    // NaN. An unavailable option is capped at its current quantity, so it can be reduced but not
    // increased.
    const max = Math.max(
      0,
      Math.min(
        isUnavailable ? quantity : Infinity,
        ...quantityLimits.map((limit) => limit ?? Infinity).filter((limit) => !Number.isNaN(limit)),
      ),
    );
    // An option that already has a quantity is never disabled, even if `max` has dropped to 0, so
    // the customer can still remove it.
    return {
      ...getDisplayProps(product, sku, isUnavailable, stock.loading),
      id: sku.id,
      skuCode: sku.code,
      addonId: product.id,
      productAddonId: addon.id,
      parentIdentifierUuid,
      quantity,
      identifierUuids: entry?.identifierUuids ?? [],
      customerRemark: entry?.customerRemark,
      stockLevel,
      max,
      isUnavailable,
      disabled: !quantity && max < 1,
      price: addonSkuPrice(stock, sku, priceDisplay),
      requiredLabel:
        quantity > 0 && quantity < minimumQuantity
          ? { state: 'incomplete', count: minimumQuantity }
          : undefined,
      noteLimits: findNoteLimits(addon, sku.code),
    };
  }

  return (addon.addons ?? []).flatMap((product) =>
    (product.skus ?? []).map((sku) => ({ row: createOption(product, sku), product })),
  );
}
