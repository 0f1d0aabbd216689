import dayjs from 'dayjs';
import { courierOf, deliveryTypeOf, offeredTypes, timeSlots } from '../seed/delivery';
import { toSnakeCaseKey } from '../wire/convert';
import { ErrorResponse } from '../wire/errors';
import type { Json, ShopRequest } from '../wire/shop-request';
import { createStableUuid } from '../wire/text';
import { getMissingStock, pricesOf, touch } from './carts';
import { applyToken } from './coupons';
import { belowOf, mainLines } from './pricing';
import type { Cart, CartLine, CartShipment } from './records';
import type { Shop } from './shop';

type Change = (req: ShopRequest, cart: Cart, action: Json) => void;

export const deliveryDates = ({ clock }: Shop) =>
  [1, 2, 3, 4, 5, 6, 7].map((days) => dayjs(clock.now()).add(days, 'day').format('YYYY-MM-DD'));

function findLine(cart: Cart, { id, identifierUuid, groupUuid, parentIdentifierUuid, skuId }: Json) {
  const known = cart.lines.find(
    (line) => line.id === id || (identifierUuid && line.identifierUuid === identifierUuid),
  );
  if (known || identifierUuid || groupUuid || parentIdentifierUuid) return known;
  return mainLines(cart.lines).find((line) => line.skuId === skuId);
}

function removeLine(cart: Cart, line: CartLine) {
  const gone = [line, ...belowOf(cart.lines, line)];
  cart.lines = cart.lines.filter((one) => !gone.includes(one));
}

function addLine(req: ShopRequest, cart: Cart, action: Json) {
  const sku = req.shop.index.sku.get(action.skuId);
  if (!sku?.active || sku.notAllowedToCheckout) throw new ErrorResponse(20500);
  const { parentIdentifierUuid: parent } = action;
  if (parent && !cart.lines.some(({ identifierUuid }) => identifierUuid === parent))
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

function setLine(req: ShopRequest, cart: Cart, action: Json, known: CartLine | undefined, mode: string) {
  const quantity = Number(action.quantity ?? 1);
  if (!Number.isInteger(quantity)) throw new ErrorResponse(422);
  const next = mode === 'fixed' ? quantity : (known?.quantity ?? 0) + quantity;
  if (next <= 0) {
    if (known) removeLine(cart, known);
    return;
  }
  const line = known ?? addLine(req, cart, action);
  line.quantity = next;
  if (action.customerRemark !== undefined) line.customerRemark = String(action.customerRemark ?? '');
  if (action.placeOrderSequence !== undefined) line.placeOrderSequence = action.placeOrderSequence;
}

const addMain: Change = (req, cart, action) => {
  const { identifierUuid } = action;
  const known = identifierUuid && cart.lines.find((line) => line.identifierUuid === identifierUuid);
  // The same order sent twice must not count twice.
  setLine(req, cart, action, known || undefined, known ? 'fixed' : 'increment');
};

const updateLine: Change = (req, cart, action) =>
  setLine(req, cart, action, findLine(cart, action), action.quantityMode ?? 'increment');

const known = (condition: unknown) => {
  // Not 404: that would say that the cart itself is gone.
  if (!condition) throw new ErrorResponse(422);
};

function checkChoices({ shop }: ShopRequest, cart: Cart, given: Partial<CartShipment>) {
  const { deliveryAddressId, pickupStoreId, courierServiceId, deliveryDate, deliveryTimeSlotId } = given;
  if (deliveryAddressId) {
    known(
      shop.deliveryAddresses.some(({ id, userId }) => id === deliveryAddressId && userId === cart.userId),
    );
  }
  if (pickupStoreId) known(shop.stores.some(({ id }) => id === pickupStoreId));
  if (courierServiceId) known(courierOf(courierServiceId)?.deliveryType === cart.shipment.deliveryType);
  if (deliveryDate) known(deliveryDates(shop).includes(deliveryDate));
  if (deliveryTimeSlotId) known(timeSlots.some(({ id }) => id === deliveryTimeSlotId));
}

const choices = [
  'deliveryAddressId',
  'pickupStoreId',
  'courierServiceId',
  'deliveryDate',
  'deliveryTimeSlotId',
] as const;

const updateShipment: Change = (req, cart, action) => {
  const { shipment } = cart;
  known(action.id === undefined || action.id === shipment.id);
  const takesStore = 'pickup_store_id' in deliveryTypeOf(shipment.deliveryType).fields;
  const type = action.deliveryType ?? (action.pickupStoreId && !takesStore ? 'collect_at_store' : undefined);
  if (type && type !== shipment.deliveryType) {
    known(offeredTypes[cart.channel]?.includes(type));
    shipment.deliveryType = type;
    for (const name of choices) {
      if (!(toSnakeCaseKey(name) in deliveryTypeOf(type).fields)) Object.assign(shipment, { [name]: null });
    }
    if (courierOf(shipment.courierServiceId)?.deliveryType !== type) shipment.courierServiceId = null;
  }
  checkChoices(req, cart, action);
  for (const name of choices) {
    if (action[name] !== undefined) Object.assign(shipment, { [name]: action[name] });
  }
};

const updateCart: Change = (_, cart, action) => {
  if (action.billingAddressId !== undefined) cart.billingAddressId = action.billingAddressId;
  cart.meta = { ...cart.meta, ...action.mergeMeta };
  // Like many servers, this one keeps whole seconds.
  const { takeAwayTime } = cart.meta;
  if (typeof takeAwayTime === 'string') cart.meta.takeAwayTime = takeAwayTime.replace(/\.\d+/, '');
  for (const name of action.removeMeta ?? []) {
    for (const key of Object.keys(cart.meta)) if (toSnakeCaseKey(key) === name) delete cart.meta[key];
  }
};

const changes: Record<string, Change> = {
  add_main_cart_line_property: addMain,
  update_cart_line_property: updateLine,
  update_cart_shipment: updateShipment,
  update_cart: updateCart,
  apply_coupon_token: ({ shop, customer }, cart, { couponTokenToken }) =>
    applyToken(shop, cart, customer, couponTokenToken),
  remove_coupon_token: (_, cart, { couponTokenToken }) => {
    cart.coupons = cart.coupons.filter((token) => token !== couponTokenToken);
  },
};

/** Refuses what takes more from the stock than before and more than there is. */
function checkStock(shop: Shop, before: Cart, cart: Cart) {
  const had = new Map(getMissingStock(shop, pricesOf(shop, before)));
  if (
    getMissingStock(shop, pricesOf(shop, cart)).some(([skuId, quantity]) => quantity > (had.get(skuId) ?? 0))
  ) {
    throw new ErrorResponse(20704);
  }
}

/** Applies all actions in their order, or none: then the reply names each that was refused. */
export function applyActions(req: ShopRequest, cart: Cart, actions: Json[]) {
  if (cart.orderId !== null) throw new ErrorResponse(20302);
  const refused: { errorCode: number; actionParams: Json }[] = [];
  let draft = structuredClone(cart);
  for (const action of actions) {
    const next = structuredClone(draft);
    try {
      const change = changes[action?.actionType];
      if (!change) throw new ErrorResponse(422);
      change(req, next, action);
      checkStock(req.shop, draft, next);
      draft = next;
    } catch (error) {
      if (!(error instanceof ErrorResponse)) throw error;
      refused.push({ errorCode: error.code, actionParams: action });
    }
  }
  const [first] = refused;
  if (first) throw new ErrorResponse(first.errorCode, { batch: refused });
  Object.assign(cart, draft);
  touch(req.shop, cart);
}
