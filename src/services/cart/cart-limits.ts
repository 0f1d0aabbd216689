import { isEmpty } from '@/core/json';
import type { Cart, CartLineProperty } from '@/core/records';
import { parseStockLevel } from '@/helpers/stock';

/** A line of the cart, or one that is about to be added. */
type Line = Pick<CartLineProperty, 'skuId' | 'groupUuid' | 'sku' | 'quantity'> & {
  /** Its add-ons. */
  payload?: Pick<CartLineProperty, 'sku' | 'quantity'>[] | null;
};

const NO_LIMIT = Number.POSITIVE_INFINITY;

const linesOf = (cart?: Cart | null) => cart?.cartLineProperties ?? [];

/** Add-ons never count towards the cart's limits. */
const mainLinesOf = (cart?: Cart | null) => linesOf(cart).filter((line) => line.isMainProperty === true);

const total = <Item>(items: readonly Item[], amountOf: (item: Item) => number | null | undefined) =>
  items.reduce((sum, item) => sum + (amountOf(item) ?? 0), 0);

const quantityOf = (lines: readonly { quantity?: number | null }[]) =>
  total(lines, ({ quantity }) => quantity);

export function validateCartMax({ cart }: { cart?: Cart | null }): true | string[] {
  const lines = mainLinesOf(cart);
  const skus = new Set(lines.map(({ skuId }) => skuId));
  const exceeded = [
    ...(skus.size > (cart?.cartMaxNumOfSku ?? NO_LIMIT) ? ['cartMaxNumOfSku'] : []),
    ...(quantityOf(lines) > (cart?.cartMaxNumOfQty ?? NO_LIMIT) ? ['cartMaxNumOfQty'] : []),
  ];
  return exceeded.length === 0 || exceeded;
}

/** The main lines beside the given one. */
const otherLines = (cart: Cart | null | undefined, { groupUuid }: Line) =>
  mainLinesOf(cart).filter((line) => line.groupUuid !== groupUuid);

const leftOfSku = (cart: Cart | null | undefined, line: Line) =>
  (cart?.cartMaxNumOfQtyPerSku ?? NO_LIMIT) -
  quantityOf(otherLines(cart, line).filter(({ skuId }) => skuId === line.skuId));

export function validateCartLineMax({
  cart,
  cartLine,
}: {
  cart?: Cart | null;
  cartLine: Line;
}): true | string[] {
  return (cartLine.quantity ?? 0) <= leftOfSku(cart, cartLine) || ['cartMaxNumOfQtyPerSku'];
}

/** How many more units the stock of the line's add-ons allows, for each add-on sku already in the cart. */
function addonsLeft(cart: Cart | null | undefined, payload: NonNullable<Line['payload']>) {
  return payload.flatMap(({ sku }) => {
    const inCart = linesOf(cart).filter((line) => line.sku?.id === sku?.id);
    const perUnit = quantityOf(payload.filter((addon) => addon.sku?.id === sku?.id));
    if (!inCart.length || !perUnit) return [];
    const taken = total(inCart, ({ calculationQuantity, quantity }) => calculationQuantity ?? quantity);
    return Math.floor((parseStockLevel(inCart[0]?.sku?.stockLevel) - taken) / perUnit);
  });
}

/** The highest quantity that the line may have; infinite when nothing limits it. */
export function getCartLineAvailableQuantity({
  cart,
  cartLine,
}: {
  cart?: Cart | null;
  cartLine: Line;
}): number {
  const others = otherLines(cart, cartLine);
  const { sku, payload, quantity } = cartLine;
  return Math.min(
    (cart?.cartMaxNumOfQty ?? NO_LIMIT) - quantityOf(others),
    leftOfSku(cart, cartLine),
    parseStockLevel(sku?.stockLevel) - quantityOf(others.filter((line) => line.sku?.id === sku?.id)),
    ...addonsLeft(cart, payload ?? []).map((left) => left + (quantity ?? 0)),
  );
}

type Fields = Partial<CartLineProperty> | null;

const matches = (line: CartLineProperty, fields: Fields = {}) =>
  Object.entries(fields ?? {}).every(([name, value]) => line[name as keyof CartLineProperty] === value);

/** How many units of a sku the cart holds. An add-on comes with each unit of its main line. */
export function getSkuTotalQuantityInCart({
  cart,
  skuId,
  filter,
  reject,
}: {
  cart?: Cart | null;
  skuId?: number | null;
  /** Only the lines with these values. */
  filter?: Fields;
  /** Not the lines with these values. */
  reject?: Fields;
}): number {
  const lines = linesOf(cart).filter(
    (line) => matches(line, filter) && (isEmpty(reject) || !matches(line, reject)),
  );
  const unitsOfGroup = ({ groupUuid }: CartLineProperty) =>
    lines.find((line) => line.isMainProperty && line.groupUuid === groupUuid)?.quantity ?? 1;
  return total(
    // Carts are also read without the records of their skus.
    lines.filter((line) => (line.sku?.id ?? line.skuId) === skuId),
    (line) => (line.quantity ?? 0) * (line.isMainProperty ? 1 : unitsOfGroup(line)),
  );
}

/** Shows each add-on once below its parent line, with the quantities added up. */
export function groupCartLineAddonsWithQuantity<
  Addon extends Pick<CartLineProperty, 'sku' | 'parentIdentifierUuid' | 'quantity'>,
>(addons: readonly Addon[] = []): Addon[] {
  const merged: Addon[] = [];
  for (const addon of addons) {
    const { sku, parentIdentifierUuid: parent } = addon;
    const same =
      sku?.id && parent
        ? merged.findIndex((one) => one.sku?.id === sku.id && one.parentIdentifierUuid === parent)
        : -1;
    const first = merged[same];
    if (first) merged[same] = { ...first, quantity: quantityOf([first, addon]) };
    else merged.push(addon);
  }
  return merged;
}
