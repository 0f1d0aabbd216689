import type { CartAction, CartLineAction } from '@/api/endpoints/cart';
import type { Cart, CartLineProperty } from '@/core/records';

type Lines = readonly CartLineProperty[];

const isLineAction = (action: CartAction): action is CartLineAction =>
  action.actionType === 'add_main_cart_line_property' || action.actionType === 'update_cart_line_property';

function findLine(lines: Lines, { id, identifierUuid, skuId }: CartLineAction) {
  if (id) return lines.find((line) => line.id === id);
  if (identifierUuid) return lines.find((line) => line.identifierUuid === identifierUuid);
  return lines.find((line) => line.skuId === skuId && !line.parentIdentifierUuid);
}

function removeLine(lines: Lines, removedLine: CartLineProperty): CartLineProperty[] {
  const childLines = lines.filter(
    (line) => line.parentIdentifierUuid && line.parentIdentifierUuid === removedLine.identifierUuid,
  );
  return childLines.reduce(
    removeLine,
    lines.filter((line) => line !== removedLine),
  );
}

function applyAction(lines: CartLineProperty[], action: CartLineAction): CartLineProperty[] {
  const { actionType: _, quantityMode, quantity: requestedQuantity = 1, ...fields } = action;
  const existingLine = findLine(lines, action);
  const quantity =
    quantityMode === 'fixed' ? requestedQuantity : (existingLine?.quantity ?? 0) + requestedQuantity;
  if (quantity <= 0) return existingLine ? removeLine(lines, existingLine) : lines;
  if (existingLine) return lines.map((line) => (line === existingLine ? { ...line, quantity } : line));
  // Use 0 as the new line's ID until the server assigns one.
  return [...lines, { id: 0, ...fields, quantity, isMainProperty: !action.parentIdentifierUuid }];
}

/**
 * Returns the cart with the changes applied to its lines. Prices and checksum are not updated, so this cart
 * cannot be checked out.
 */
export const getOptimisticCart = (cart: Cart, actions: readonly CartAction[]): Cart => ({
  ...cart,
  cartLineProperties: actions.filter(isLineAction).reduce(applyAction, cart.cartLineProperties ?? []),
});

/**
 * Returns whether the cart includes the changes. The server applies either all changes or none, so checking
 * the lines is enough.
 */
export function includesChanges(cart: Cart, actions: readonly CartAction[], previousCart?: Cart): boolean {
  const lineActions = actions.filter(isLineAction);
  if (!lineActions.length)
    return !!previousCart?.checksum && !!cart.checksum && previousCart.checksum !== cart.checksum;
  const expectedLines = lineActions.reduce(applyAction, previousCart?.cartLineProperties ?? []);
  return lineActions.every(
    (action) =>
      findLine(cart.cartLineProperties ?? [], action)?.quantity === findLine(expectedLines, action)?.quantity,
  );
}
