import type { Product, Sku } from '@/core/records';
import { getFirstAmount, isAmount } from '@/helpers/decimal';
import { parseStockLevel } from '@/helpers/stock';

export interface ButtonInputs {
  /** The SKU that the button adds to the cart. If it has no ID, it is no longer sold. */
  sku?: Partial<Sku> | null;
  /** Provides the price if the SKU has none. */
  product?: Pick<Product, 'sellPrice'>;
  availableQuantity: number;
  quantity: number;
  isLoading: boolean;
  /** Names of the checks that the SKU fails. */
  selectedSkuInvalidKeys: readonly string[];
  isAddonsValid: boolean;
  isSizeSelected: boolean;
  fromShoppingCart: boolean;
}

const isUnavailable = (sku?: Partial<Sku> | null) => sku?.originalPrice === null || sku?.sellPrice === null;

export const isSoldOut = (sku?: Partial<Sku> | null) => !!sku && parseStockLevel(sku.stockLevel) <= 0;

/** Returns the state of the add-to-cart button, which is also the translation key of the button's title. */
export function getButtonState(page: ButtonInputs) {
  const { sku, availableQuantity, selectedSkuInvalidKeys } = page;
  if (isUnavailable(sku)) return 'unavailable';
  if (isSoldOut(sku)) return 'outOfStock';
  if (availableQuantity < 1) return 'noAvailableQuantity';
  if (availableQuantity < page.quantity) return 'exceededMaxQuantity';
  if (page.isLoading) return 'loading';
  if (selectedSkuInvalidKeys.includes('storeOpeningHours')) return 'storeClosed';
  if (selectedSkuInvalidKeys.length) return 'mainSkuInvalid';
  if (!page.isAddonsValid) return 'addonsIncomplete';
  // Don't ask for a size when the customer edits a cart line, because its size can't be changed.
  if (!sku?.id && (page.isSizeSelected || page.fromShoppingCart)) return 'unavailable';
  if (!page.isSizeSelected) return 'select';
  // Disable the button if the price is missing.
  if (!isAmount(getFirstAmount(sku?.sellPrice, page.product?.sellPrice))) return 'unavailable';
  return page.fromShoppingCart ? 'update' : 'normal';
}
