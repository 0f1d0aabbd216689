import { camelCase } from '@/core/key-case';
import { t } from '@/core/locale';
import type { Product, ProductAddon, Sku } from '@/core/records';
import { createThemeConfigReader } from '@/core/settings';
import { isAmount } from '@/helpers/decimal';
import { parseStockLevel } from '@/helpers/stock';
import type { AddonValueEntry } from '../addon-value';
import { maximaOf, remarkLimitsOf, selectionType, totalOf } from './section-rules';
import type { AddonOption } from './types';

/** What the page knows about the skus that add-ons offer. */
export interface AddonStock {
  /** Fresh prices and stock. */
  skus: readonly Sku[];
  /** The skus that cannot be ordered here and now. */
  invalidSkuIds: ReadonlySet<number>;
  getAddonAvailableQuantity: (skuId: number) => number;
  /** The rank whose member prices are shown. */
  rankCode: string;
  loading: boolean;
}

const option = createThemeConfigReader('screens.productDetail.addonsList');

const recordOf = ({ skus }: AddonStock, sku: Sku) => skus.find(({ id }) => id === sku.id);

export const skuStockLevel = (stock: AddonStock, sku: Sku) =>
  parseStockLevel(recordOf(stock, sku)?.stockLevel);

export function addonSkuPrice(stock: AddonStock, sku: Sku, display: string): AddonOption['price'] {
  const record = recordOf(stock, sku);
  const sellPrice = record?.sellPrice;
  if (!isAmount(sellPrice) || Number(sellPrice) === 0 || display === 'hidden') return false;
  const rank = camelCase(stock.rankCode);
  const memberPrice = record?.meta?.memberPrice?.[rank] ?? sku.meta?.memberPrice?.[rank];
  const prefix = display === 'fixed' ? undefined : '+';
  if (!isAmount(memberPrice)) return [{ sellPrice, prefix }, undefined];
  return [
    { label: t('screens.products.price.nonMember'), sellPrice, prefix },
    { label: t('screens.products.price.member'), sellPrice: memberPrice, prefix },
  ];
}

function looksOf(product: Product, sku: Sku, isUnavailable: boolean, loading: boolean) {
  const colorOption = product.colorOptions?.find(({ id }) => id === sku.colorOptionId);
  const name = colorOption?.name ?? product.title ?? '';
  const unavailable = isUnavailable ? ` (${t('screens.productDetail.addons.unavailable')})` : '';
  const hasThumbnail = product.isSibling
    ? option('siblingsThumbnailEnabled', false)
    : option('thumbnailEnabled', true);
  const picture =
    colorOption?.defaultImage?.versions?.mobileSmall || colorOption?.images?.[0]?.versions?.mobileSmall;
  return {
    name,
    title: name + (loading ? ` - ${t('screens.productDetail.addons.loading')}` : unavailable),
    thumbnailUrl: (hasThumbnail && picture) || undefined,
  };
}

/** The rows of a section, each with the product that offers it. `entries` are the section's own. */
export function optionsOf(
  addon: ProductAddon,
  parentIdentifierUuid: string,
  entries: readonly AddonValueEntry[],
  stock: AddonStock,
): { row: AddonOption; product: Product }[] {
  const chosen = entries.filter(({ quantity }) => quantity > 0);
  const maxima = maximaOf(addon);
  const minimum = addon.minimumPerSkuQuantity ?? 0;
  const display = addon.meta?.price ?? (addon.id === null ? 'fixed' : 'increment');

  function whatIsLeft(quantity: number) {
    if (selectionType(addon) === 'single') return 1;
    return !quantity && chosen.length >= maxima.skus ? 0 : maxima.units - totalOf(chosen) + quantity;
  }

  function rowOf(product: Product, sku: Sku): AddonOption {
    const entry = entries.find(({ skuId }) => skuId === sku.id);
    const quantity = entry?.quantity ?? 0;
    const stockLevel = skuStockLevel(stock, sku);
    const isUnavailable = stock.invalidSkuIds.has(sku.id) || minimum > stockLevel;
    const limits = [
      addon.maximumPerSkuQuantity,
      stockLevel,
      stock.getAddonAvailableQuantity(sku.id),
      whatIsLeft(quantity),
    ];
    const max = Math.max(
      0,
      Math.min(
        isUnavailable ? quantity : Infinity,
        ...limits.map((limit) => limit ?? Infinity).filter((limit) => !Number.isNaN(limit)),
      ),
    );
    return {
      ...looksOf(product, sku, isUnavailable, stock.loading),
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
      price: addonSkuPrice(stock, sku, display),
      requiredLabel: quantity > 0 && quantity < minimum ? { state: 'incomplete', count: minimum } : undefined,
      remarkLimits: remarkLimitsOf(addon, sku.code),
    };
  }

  return (addon.addons ?? []).flatMap((product) =>
    (product.skus ?? []).map((sku) => ({ row: rowOf(product, sku), product })),
  );
}
