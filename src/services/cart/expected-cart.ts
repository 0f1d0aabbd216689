import type { CartAction, LineAction } from '@/api/endpoints/cart';
import type { Cart, CartLineProperty } from '@/core/records';

type Lines = readonly CartLineProperty[];

const isLineAction = (action: CartAction): action is LineAction =>
  action.actionType === 'add_main_cart_line_property' || action.actionType === 'update_cart_line_property';

function lineOf(lines: Lines, { id, identifierUuid, skuId }: LineAction) {
  if (id) return lines.find((line) => line.id === id);
  if (identifierUuid) return lines.find((line) => line.identifierUuid === identifierUuid);
  return lines.find((line) => line.skuId === skuId && !line.parentIdentifierUuid);
}

function without(lines: Lines, removed: CartLineProperty): CartLineProperty[] {
  const children = lines.filter(
    (line) => line.parentIdentifierUuid && line.parentIdentifierUuid === removed.identifierUuid,
  );
  return children.reduce(
    without,
    lines.filter((line) => line !== removed),
  );
}

function applied(lines: CartLineProperty[], action: LineAction): CartLineProperty[] {
  const { actionType: _, quantityMode, quantity: given = 1, ...fields } = action;
  const known = lineOf(lines, action);
  const quantity = quantityMode === 'fixed' ? given : (known?.quantity ?? 0) + given;
  if (quantity <= 0) return known ? without(lines, known) : lines;
  if (known) return lines.map((line) => (line === known ? { ...line, quantity } : line));
  // Only the server can give the new line its id.
  return [...lines, { id: 0, ...fields, quantity, isMainProperty: !action.parentIdentifierUuid }];
}

/** The cart with the lines that a batch gives it. Prices and checksum stay, so it cannot be checked out. */
export const expectedCart = (cart: Cart, actions: readonly CartAction[]): Cart => ({
  ...cart,
  cartLineProperties: actions.filter(isLineAction).reduce(applied, cart.cartLineProperties ?? []),
});

/** Whether a cart reflects a batch, which the server applies whole or not at all. */
export function showsBatch(cart: Cart, actions: readonly CartAction[], before?: Cart): boolean {
  const lineActions = actions.filter(isLineAction);
  if (!lineActions.length) return !!before?.checksum && !!cart.checksum && before.checksum !== cart.checksum;
  const expected = lineActions.reduce(applied, before?.cartLineProperties ?? []);
  return lineActions.every(
    (action) =>
      lineOf(cart.cartLineProperties ?? [], action)?.quantity === lineOf(expected, action)?.quantity,
  );
}
