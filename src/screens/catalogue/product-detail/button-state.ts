import type { Product, Sku } from '@/core/records';
import { getFirstAmount, isAmount } from '@/helpers/decimal';
import { parseStockLevel } from '@/helpers/stock';

export interface ButtonInputs {
  /** The SKU that the button adds to the cart. Its ID is missing if the SKU is no longer sold. */
  sku?: Partial<Sku> | null;
  /** The product. Its price is used if the SKU has no price. */
  product?: Pick<Product, 'sellPrice'>;
  availableQuantity: number;
  quantity: number;
  isLoading: boolean;
  /** Names of the checks that the SKU fails, such as "storeOpeningHours". */
  selectedSkuInvalidKeys: readonly string[];
  isAddonsValid: boolean;
  isSizeSelected: boolean;
  fromShoppingCart: boolean;
}

const isUnavailable = (sku?: Partial<Sku> | null) => sku?.originalPrice === null || sku?.sellPrice === null;

export const isSoldOut = (sku?: Partial<Sku> | null) => !!sku && parseStockLevel(sku.stockLevel) <= 0;

/** Returns the state of the add-to-cart button. The state is also the translation key of the button title. */
export function getButtonState(inputs: ButtonInputs) {
  const { sku, availableQuantity, selectedSkuInvalidKeys } = inputs;
  if (isUnavailable(sku)) return 'unavailable';
  if (isSoldOut(sku)) return 'outOfStock';
  if (availableQuantity < 1) return 'noAvailableQuantity';
  if (availableQuantity < inputs.quantity) return 'exceededMaxQuantity';
  if (inputs.isLoading) return 'loading';
  if (selectedSkuInvalidKeys.includes('storeOpeningHours')) return 'storeClosed';
  if (selectedSkuInvalidKeys.length) return 'mainSkuInvalid';
  if (!inputs.isAddonsValid) return 'addonsIncomplete';
  // Don't ask for a size while the customer edits a cart line, because the line's size can't be changed.
  if (!sku?.id && (inputs.isSizeSelected || inputs.fromShoppingCart)) return 'unavailable';
  if (!inputs.isSizeSelected) return 'select';
  // Disable the button if the price is missing.
  if (!isAmount(getFirstAmount(sku?.sellPrice, inputs.product?.sellPrice))) return 'unavailable';
  return inputs.fromShoppingCart ? 'update' : 'normal';
}
