import { isEmpty } from '@/core/json';
import type { Cart, CartLineProperty } from '@/core/records';
import { parseStockLevel } from '@/helpers/stock';
import { isNotNullOrUndefined } from '@/helpers/utils';

/** A line that is in the cart or about to be added to it. */
type Line = Pick<CartLineProperty, 'skuId' | 'groupUuid' | 'sku' | 'quantity'> & {
  /** The line's add-ons. */
  payload?: Pick<CartLineProperty, 'sku' | 'quantity'>[] | null;
};

const NO_LIMIT = Number.POSITIVE_INFINITY;

const getLines = (cart?: Cart | null) => cart?.cartLineProperties ?? [];

/** Returns the cart's main lines. Add-ons don't count towards the cart's limits. */
const getMainLines = (cart?: Cart | null) => getLines(cart).filter((line) => line.isMainProperty === true);

const sumBy = <Item>(items: readonly Item[], getAmount: (item: Item) => number | null | undefined) =>
  items.reduce((sum, item) => sum + (getAmount(item) ?? 0), 0);

const getTotalQuantity = (lines: readonly { quantity?: number | null }[]) =>
  sumBy(lines, ({ quantity }) => quantity);

export function validateCartMax({ cart }: { cart?: Cart | null }): true | string[] {
  const mainLines = getMainLines(cart);
  const skuIds = new Set(mainLines.map(({ skuId }) => skuId));
  const exceededLimits = [
    ...(skuIds.size > (cart?.cartMaxNumOfSku ?? NO_LIMIT) ? ['cartMaxNumOfSku'] : []),
    ...(getTotalQuantity(mainLines) > (cart?.cartMaxNumOfQty ?? NO_LIMIT) ? ['cartMaxNumOfQty'] : []),
  ];
  return exceededLimits.length === 0 || exceededLimits;
}

/** Returns the cart's main lines except the given line. */
const getOtherMainLines = (cart: Cart | null | undefined, { groupUuid }: Line) =>
  getMainLines(cart).filter((line) => line.groupUuid !== groupUuid);

const getRemainingSkuLimit = (cart: Cart | null | undefined, line: Line) =>
  (cart?.cartMaxNumOfQtyPerSku ?? NO_LIMIT) -
  getTotalQuantity(getOtherMainLines(cart, line).filter(({ skuId }) => skuId === line.skuId));

export function validateCartLineMax({
  cart,
  cartLine,
}: {
  cart?: Cart | null;
  cartLine: Line;
}): true | string[] {
  return (cartLine.quantity ?? 0) <= getRemainingSkuLimit(cart, cartLine) || ['cartMaxNumOfQtyPerSku'];
}

/**
 * Returns how many more units of the main line each add-on's stock allows. Skips add-ons that aren't in the
 * cart.
 */
function getUnitsAllowedByAddons(cart: Cart | null | undefined, addons: NonNullable<Line['payload']>) {
  return addons.flatMap(({ sku }) => {
    const cartLines = getLines(cart).filter((line) => line.sku?.id === sku?.id);
    const quantityPerUnit = getTotalQuantity(addons.filter((addon) => addon.sku?.id === sku?.id));
    if (!cartLines.length || !quantityPerUnit) return [];
    const quantityInCart = sumBy(
      cartLines,
      ({ calculationQuantity, quantity }) => calculationQuantity ?? quantity,
    );
    return Math.floor((parseStockLevel(cartLines[0]?.sku?.stockLevel) - quantityInCart) / quantityPerUnit);
  });
}

/** Returns the maximum quantity of the line, or `Infinity` if no limit applies. */
export function getCartLineAvailableQuantity({
  cart,
  cartLine,
}: {
  cart?: Cart | null;
  cartLine: Line;
}): number {
  const otherLines = getOtherMainLines(cart, cartLine);
  const { sku, payload, quantity } = cartLine;
  return Math.min(
    (cart?.cartMaxNumOfQty ?? NO_LIMIT) - getTotalQuantity(otherLines),
    getRemainingSkuLimit(cart, cartLine),
    parseStockLevel(sku?.stockLevel) -
      getTotalQuantity(otherLines.filter((line) => line.sku?.id === sku?.id)),
    ...getUnitsAllowedByAddons(cart, payload ?? []).map((unitsLeft) => unitsLeft + (quantity ?? 0)),
  );
}

type LineFilter = Partial<CartLineProperty> | null;

const matchesFilter = (line: CartLineProperty, filter: LineFilter = {}) =>
  Object.entries(filter ?? {}).every(([name, value]) => line[name as keyof CartLineProperty] === value);

/**
 * Returns how many units of a SKU are in the cart. Multiplies each add-on's quantity by the quantity of its
 * main line.
 */
export function getSkuTotalQuantityInCart({
  cart,
  skuId,
  filter,
  reject,
}: {
  cart?: Cart | null;
  skuId?: number | null;
  /** Only lines with these field values are counted. */
  filter?: LineFilter;
  /** Lines with these field values are not counted. */
  reject?: LineFilter;
}): number {
  const lines = getLines(cart).filter(
    (line) => matchesFilter(line, filter) && (isEmpty(reject) || !matchesFilter(line, reject)),
  );
  const getMainLineQuantity = ({ groupUuid }: CartLineProperty) =>
    lines.find((line) => line.isMainProperty && line.groupUuid === groupUuid)?.quantity ?? 1;
  return sumBy(
    // Some cart responses omit `sku`, so fall back to `skuId`.
    lines.filter((line) => (line.sku?.id ?? line.skuId) === skuId),
    (line) => (line.quantity ?? 0) * (line.isMainProperty ? 1 : getMainLineQuantity(line)),
  );
}

/**
 * Merges add-ons with the same SKU and parent line, and adds up their quantities. `parentField` is the
 * field with the parent line's ID.
 */
export function mergeAddons<Addon extends Pick<CartLineProperty, 'sku' | 'quantity'>>(
  addons: readonly Addon[],
  parentField: keyof Addon,
): Addon[] {
  const mergedAddons = new Map<string | number, Addon>();
  addons.forEach((addon, index) => {
    const ids = [addon.sku?.id, addon[parentField]];
    const key = ids.every(isNotNullOrUndefined) ? ids.join('/') : index;
    const existingAddon = mergedAddons.get(key);
    mergedAddons.set(
      key,
      existingAddon
        ? { ...existingAddon, quantity: (existingAddon.quantity ?? 1) + (addon.quantity ?? 1) }
        : addon,
    );
  });
  return [...mergedAddons.values()];
}

export const groupCartLineAddonsWithQuantity = (addons: readonly CartLineProperty[] = []) =>
  mergeAddons(addons, 'parentIdentifierUuid');
