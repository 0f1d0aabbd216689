/*
 * Changes a cart by a list of actions from the app, which take effect together or not at all. Each
 * action is matched to a handler by its type and runs on a copy of the cart, followed by a stock
 * check against the state before it. Handlers edit that copy directly and refuse by throwing an
 * ErrorResponse, so they never have to undo anything. The caller's cart changes only after every
 * action has passed.
 */
import dayjs from 'dayjs';
import {
  deliveryTimeSlots,
  deliveryTypesByChannel,
  findCourierService,
  getDeliveryType,
} from '../seed/delivery';
import { toSnakeCaseKey } from '../wire/convert';
import { ErrorResponse } from '../wire/errors';
import type { Json, ShopRequest } from '../wire/shop-request';
import { createStableUuid } from '../wire/text';
import { calculateCartPrices, getOversoldQuantities, updateCartVersion } from './carts';
import { applyCouponToken } from './coupons';
import { getAddonLines, getMainLines } from './pricing';
import type { Cart, CartLine, CartShipment } from './records';
import type { Shop } from './shop';

type ActionHandler = (req: ShopRequest, cart: Cart, action: Json) => void;

/**
 * Offers the seven days from tomorrow on. If the clock says 2031-05-06, these are 2031-05-07 to
 * 2031-05-13.
 */
export const getAvailableDeliveryDates = ({ clock }: Shop) =>
  [1, 2, 3, 4, 5, 6, 7].map((days) => dayjs(clock.now()).add(days, 'day').format('YYYY-MM-DD'));

/**
 * Falls back to the SKU only if the action has no UUID at all. A UUID without a match means a
 * particular line that is not there, so another line with the same SKU must not be changed in its
 * place.
 */
function findLine(cart: Cart, { id, identifierUuid, groupUuid, parentIdentifierUuid, skuId }: Json) {
  const matchingLine = cart.lines.find(
    (line) => line.id === id || (identifierUuid && line.identifierUuid === identifierUuid),
  );
  if (matchingLine || identifierUuid || groupUuid || parentIdentifierUuid) return matchingLine;
  return getMainLines(cart.lines).find((line) => line.skuId === skuId);
}

/**
 * Add-ons go together with their main line, because they would otherwise refer to a parent that no
 * longer exists.
 */
function removeLine(cart: Cart, line: CartLine) {
  const removedLines = [line, ...getAddonLines(cart.lines, line)];
  cart.lines = cart.lines.filter((other) => !removedLines.includes(other));
}

function addLine(req: ShopRequest, cart: Cart, action: Json) {
  const sku = req.shop.index.skuById.get(action.skuId);
  if (!sku?.active || sku.notAllowedToCheckout) throw new ErrorResponse(20500);
  const { parentIdentifierUuid: parentUuid } = action;
  // The parent must already be in the cart, so within one request it has to be added before its
  // add-ons.
  if (parentUuid && !cart.lines.some(({ identifierUuid }) => identifierUuid === parentUuid))
    throw new ErrorResponse(422);
  const id = req.shop.nextId('cartLine');
  const line: CartLine = {
    id,
    skuId: sku.id,
    quantity: 0,
    groupUuid: action.groupUuid ?? createStableUuid('group', id),
    identifierUuid: action.identifierUuid ?? createStableUuid('line', id),
    parentIdentifierUuid: action.parentIdentifierUuid || null,
    productAddonId: action.productAddonId ?? null,
    customerRemark: '',
    placeOrderSequence: null,
  };
  cart.lines.push(line);
  return line;
}

/**
 * Adds, changes or removes a line. With 2 in the cart and a quantity of 3, 'fixed' gives 3 and any
 * other mode gives 5. A quantity of -2 in increment mode gives 0, which removes the line.
 */
function upsertLine(
  req: ShopRequest,
  cart: Cart,
  action: Json,
  existingLine: CartLine | undefined,
  quantityMode: string,
) {
  const quantity = Number(action.quantity ?? 1);
  // Refuses fractions and text that is not a number, which Number turns into NaN. The text '2' is
  // accepted.
  if (!Number.isInteger(quantity)) throw new ErrorResponse(422);
  const newQuantity = quantityMode === 'fixed' ? quantity : (existingLine?.quantity ?? 0) + quantity;
  if (newQuantity <= 0) {
    if (existingLine) removeLine(cart, existingLine);
    return;
  }
  const line = existingLine ?? addLine(req, cart, action);
  line.quantity = newQuantity;
  if (action.customerRemark !== undefined) line.customerRemark = String(action.customerRemark ?? '');
  if (action.placeOrderSequence !== undefined) line.placeOrderSequence = action.placeOrderSequence;
}

const addMainLine: ActionHandler = (req, cart, action) => {
  const { identifierUuid } = action;
  const existingLine = identifierUuid && cart.lines.find((line) => line.identifierUuid === identifierUuid);
  // If the line already exists, the app is retrying a request. Set the quantity instead of increasing it
  // again.
  upsertLine(req, cart, action, existingLine || undefined, existingLine ? 'fixed' : 'increment');
};

/**
 * If no line matches, a positive quantity adds a new one.
 */
const updateLine: ActionHandler = (req, cart, action) =>
  upsertLine(req, cart, action, findLine(cart, action), action.quantityMode ?? 'increment');

const assertValid = (condition: unknown) => {
  // Respond with 422, because the app would treat a 404 as a missing cart.
  if (!condition) throw new ErrorResponse(422);
};

/**
 * Checks only the fields that have a value. A null passes, because it clears the field.
 */
function validateShipment({ shop }: ShopRequest, cart: Cart, shipmentChanges: Partial<CartShipment>) {
  const { deliveryAddressId, pickupStoreId, courierServiceId, deliveryDate, deliveryTimeSlotId } =
    shipmentChanges;
  if (deliveryAddressId) {
    assertValid(
      shop.deliveryAddresses.some(({ id, userId }) => id === deliveryAddressId && userId === cart.userId),
    );
  }
  if (pickupStoreId) assertValid(shop.stores.some(({ id }) => id === pickupStoreId));
  // Compares with the delivery type on the cart, so updateShipment must set a new type before it
  // calls this. An unknown courier has no type and is refused.
  if (courierServiceId)
    assertValid(findCourierService(courierServiceId)?.deliveryType === cart.shipment.deliveryType);
  if (deliveryDate) assertValid(getAvailableDeliveryDates(shop).includes(deliveryDate));
  if (deliveryTimeSlotId) assertValid(deliveryTimeSlots.some(({ id }) => id === deliveryTimeSlotId));
}

const shipmentFieldNames = [
  'deliveryAddressId',
  'pickupStoreId',
  'courierServiceId',
  'deliveryDate',
  'deliveryTimeSlotId',
] as const;

const updateShipment: ActionHandler = (req, cart, action) => {
  const { shipment } = cart;
  assertValid(action.id === undefined || action.id === shipment.id);
  const supportsPickupStore = 'pickup_store_id' in getDeliveryType(shipment.deliveryType).fields;
  // Choosing a pickup store without naming a delivery type switches to collecting at a store,
  // unless the current type already has a pickup store field.
  const deliveryType =
    action.deliveryType ?? (action.pickupStoreId && !supportsPickupStore ? 'collect_at_store' : undefined);
  if (deliveryType && deliveryType !== shipment.deliveryType) {
    assertValid(deliveryTypesByChannel[cart.channel]?.includes(deliveryType));
    shipment.deliveryType = deliveryType;
    // Clears what the new type does not use. Its field names are in snake case, so pickupStoreId
    // is looked up as pickup_store_id.
    for (const name of shipmentFieldNames) {
      if (!(toSnakeCaseKey(name) in getDeliveryType(deliveryType).fields))
        Object.assign(shipment, { [name]: null });
    }
    // Both types may have a courier field, but a courier service belongs to one type, so the old
    // choice has to go.
    if (findCourierService(shipment.courierServiceId)?.deliveryType !== deliveryType)
      shipment.courierServiceId = null;
  }
  validateShipment(req, cart, action);
  for (const name of shipmentFieldNames) {
    // An absent field keeps its value, while null clears it.
    if (action[name] !== undefined) Object.assign(shipment, { [name]: action[name] });
  }
};

const updateCart: ActionHandler = (_, cart, action) => {
  if (action.billingAddressId !== undefined) cart.billingAddressId = action.billingAddressId;
  cart.meta = { ...cart.meta, ...action.mergeMeta };
  // Remove the milliseconds from the take-away time, as some production servers do. The app must accept the
  // slightly different time in the response.
  const { takeAwayTime } = cart.meta;
  // For example, 2031-05-06T12:30:00.000Z becomes 2031-05-06T12:30:00Z.
  if (typeof takeAwayTime === 'string') cart.meta.takeAwayTime = takeAwayTime.replace(/\.\d+/, '');
  // The names to remove are in snake case, so the stored keys are converted to compare them. This
  // runs after the merge, so a key that is both merged and removed ends up removed.
  for (const name of action.removeMeta ?? []) {
    for (const key of Object.keys(cart.meta)) if (toSnakeCaseKey(key) === name) delete cart.meta[key];
  }
};

const actionHandlers: Record<string, ActionHandler> = {
  add_main_cart_line_property: addMainLine,
  update_cart_line_property: updateLine,
  update_cart_shipment: updateShipment,
  update_cart: updateCart,
  apply_coupon_token: ({ shop, customer }, cart, { couponTokenToken }) =>
    applyCouponToken(shop, cart, customer, couponTokenToken),
  // Removing a coupon that is not on the cart changes nothing and is not an error.
  remove_coupon_token: (_, cart, { couponTokenToken }) => {
    cart.coupons = cart.coupons.filter((token) => token !== couponTokenToken);
  },
};

/**
 * Rejects a cart change that increases a SKU's quantity beyond its stock level. Allows all other changes,
 * even if the cart already contains more than is in stock.
 */
function assertStockIsSufficient(shop: Shop, previousCart: Cart, cart: Cart) {
  // If a SKU was already 2 over its stock, a change that leaves it 1 or 2 over passes, and one
  // that makes it 3 over is refused.
  const previousOversoldQuantities = new Map(
    getOversoldQuantities(shop, calculateCartPrices(shop, previousCart)),
  );
  if (
    getOversoldQuantities(shop, calculateCartPrices(shop, cart)).some(
      ([skuId, quantity]) => quantity > (previousOversoldQuantities.get(skuId) ?? 0),
    )
  ) {
    throw new ErrorResponse(20704);
  }
}

/**
 * Applies all actions in order. If any of them is rejected, leaves the cart unchanged and lists the rejected
 * actions in the error response.
 */
export function applyActions(req: ShopRequest, cart: Cart, actions: Json[]) {
  // A cart that has become an order can no longer be changed.
  if (cart.orderId !== null) throw new ErrorResponse(20302);
  const rejectedActions: { errorCode: number; actionParams: Json }[] = [];
  let draft = structuredClone(cart);
  for (const action of actions) {
    // Each action gets its own copy, so one that fails halfway leaves nothing behind for the next.
    // Later actions are still tried after a rejection, which lets the response list all rejected
    // ones.
    const nextDraft = structuredClone(draft);
    try {
      const handleAction = actionHandlers[action?.actionType];
      if (!handleAction) throw new ErrorResponse(422);
      handleAction(req, nextDraft, action);
      assertStockIsSufficient(req.shop, draft, nextDraft);
      draft = nextDraft;
    } catch (error) {
      // Any other error is a fault in the program and not a refusal, so it ends the request. The
      // cart is still unchanged at this point.
      if (!(error instanceof ErrorResponse)) throw error;
      rejectedActions.push({ errorCode: error.code, actionParams: action });
    }
  }
  const [firstRejection] = rejectedActions;
  if (firstRejection) throw new ErrorResponse(firstRejection.errorCode, { actionErrors: rejectedActions });
  // Copies the result into the existing object instead of replacing it, so that other references
  // to this cart see the change.
  Object.assign(cart, draft);
  updateCartVersion(req.shop, cart);
}
