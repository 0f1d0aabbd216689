import type { Product, Sku } from '@/core/records';
import { getFirstAmount, isAmount } from '@/helpers/decimal';
import { parseStockLevel } from '@/helpers/stock';

export interface ButtonInputs {
  /** What the button would buy; without an id it is no longer sold. */
  sku?: Partial<Sku> | null;
  /** Its price is shown for a sku without one. */
  product?: Pick<Product, 'sellPrice'>;
  availableQuantity: number;
  quantity: number;
  isLoading: boolean;
  /** The checks that the sku does not pass. */
  selectedSkuInvalidKeys: readonly string[];
  isAddonsValid: boolean;
  isSizeChosen: boolean;
  fromShoppingCart: boolean;
}

const isUnavailable = (sku?: Partial<Sku> | null) => sku?.originalPrice === null || sku?.sellPrice === null;

export const isSoldOut = (sku?: Partial<Sku> | null) => !!sku && parseStockLevel(sku.stockLevel) <= 0;

/** The state of the add-to-cart button, which is also the key of its text. */
export function buttonState(page: ButtonInputs) {
  const { sku, availableQuantity, selectedSkuInvalidKeys } = page;
  if (isUnavailable(sku)) return 'unavailable';
  if (isSoldOut(sku)) return 'outOfStock';
  if (availableQuantity < 1) return 'noAvailableQuantity';
  if (availableQuantity < page.quantity) return 'exceededMaxQuantity';
  if (page.isLoading) return 'loading';
  if (selectedSkuInvalidKeys.includes('storeOpeningHours')) return 'storeClosed';
  if (selectedSkuInvalidKeys.length) return 'mainSkuInvalid';
  if (!page.isAddonsValid) return 'addonsIncomplete';
  // The size of an edited line cannot be chosen anew.
  if (!sku?.id && (page.isSizeChosen || page.fromShoppingCart)) return 'unavailable';
  if (!page.isSizeChosen) return 'select';
  // Nobody could tell what it costs.
  if (!isAmount(getFirstAmount(sku?.sellPrice, page.product?.sellPrice))) return 'unavailable';
  return page.fromShoppingCart ? 'update' : 'normal';
}
