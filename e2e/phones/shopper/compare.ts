/*
 * Checks the app and the server's records against the model of what a shopper has done. Each
 * comparison fetches fresh records, then handles orders, carts and the screen in that order,
 * because a placed order first takes its items out of the model's carts. The checks also write to
 * the model: they note handled orders, the pending payment and the checkout summary, and clear the
 * flags that excuse outdated parts of the screen. A failed comparison is repeated once before the
 * failure counts.
 */
import dayjs from 'dayjs';
import { deliveryTimeSlots, findCourierService } from '../../../shop-server/seed/delivery';
import { translate } from '../../../shop-server/wire/text';
import { realEnvironment } from '../harness/app-process';
import type { Phone } from '../phone';
import {
  applySignIn,
  type CartLines,
  countItems,
  DEFAULT_ADDRESS,
  expectInvariant,
  getCartLines,
  getChannel,
  orderMethods,
  type ProductKey,
  products,
  readCheckoutSummary,
  reportViolation,
  type ShopperModel,
  SUBMIT_BUTTON,
  toSortedEntries,
} from './shopper-model';
import { hasCartTab } from './steps';

// biome-ignore lint/suspicious/noExplicitAny: the server's records have no types
type Json = any;

async function fetchRecords(phone: Phone) {
  const fetchList = async (list: string): Promise<Json[]> =>
    (await phone.callDevEndpoint('GET', `records/${list}`)).records;
  // The names must stay in the same order as the variables that receive the lists.
  const [carts = [], orders = [], skus = [], stores = []] = await Promise.all(
    ['carts', 'orders', 'skus', 'stores'].map(fetchList),
  );
  // Adds up quantities by product, so sizes are not told apart: one line with 1 and another with 2
  // of the same product give 3. A product that the model doesn't know keeps its ID as the key, so
  // it shows up as a difference instead of vanishing.
  function countProducts(lines: Json[]) {
    const quantityByProductKey: Record<string, number> = {};
    for (const { sku_id, quantity } of lines) {
      const { product_id } = skus.find(({ id }) => id === sku_id);
      const productKey =
        Object.keys(products).find((name) => products[name as ProductKey].id === product_id) ?? product_id;
      quantityByProductKey[productKey] = (quantityByProductKey[productKey] ?? 0) + quantity;
    }
    return toSortedEntries(quantityByProductKey as CartLines);
  }
  return { carts, orders, stores, countProducts };
}

type ServerRecords = Awaited<ReturnType<typeof fetchRecords>>;

/**
 * An order counts as placed once it is paid, or once its state says so even without a completed
 * payment.
 */
const isOrderPlaced = ({ payment_state, state }: Json) =>
  payment_state === 'payment_paid' || ['reserved', 'confirmed', 'completed'].includes(state);

/** Formats the details of an order in the same way as the checkout page. */
function formatLikeCheckout(
  { shipments: [shipment], cart_meta: meta, prices }: Json,
  { stores }: ServerRecords,
) {
  // The texts must match what checkout displays, such as "6:30 PM" for a time and "HK$1,234.50"
  // for a total of 1234.5. Details that the order lacks stay empty, which `checkOrder` treats as a
  // case of its own.
  const takeAwayTime = meta.take_away_time && dayjs(meta.take_away_time).format('h:mm A');
  return {
    address: shipment.delivery_address?.street_line_1,
    store: stores.find(({ id }) => id === shipment.pickup_store_id)?.name,
    options: translate(findCourierService(shipment.courier_service_id)?.name ?? '', false),
    date: shipment.delivery_date,
    slot: deliveryTimeSlots.find(({ id }) => id === shipment.delivery_time_slot_id)?.label,
    time: takeAwayTime,
    total: `HK$${Number(prices.total).toLocaleString('en', { minimumFractionDigits: 2 })}`,
  };
}

/**
 * Compares a newly placed order with the snapshot in `confirmedOrder`, not with the current cart,
 * which may have changed since the customer confirmed.
 */
function checkOrder(order: Json, { confirmedOrder }: ShopperModel, records: ServerRecords) {
  if (!confirmedOrder)
    return reportViolation(
      `The customer has confirmed every placed order\n  but not ${order.reference_number}`,
    );
  const { summary, lines, orderMethod } = confirmedOrder;
  for (const [name, orderValue] of Object.entries(formatLikeCheckout(order, records))) {
    const checkoutValue = summary[name as keyof typeof summary];
    // Checkout may show more text around a value, so containing it is enough, and "Now" is
    // accepted for whatever value the order got. If the order has no value, checkout must have
    // shown none either, except for the options.
    const matchesCheckout = orderValue
      ? checkoutValue.includes(orderValue) || checkoutValue === 'Now'
      : !checkoutValue || name === 'options';
    if (!matchesCheckout)
      expectInvariant(`The order has the ${name} that checkout showed`, orderValue, checkoutValue);
  }
  for (const [name, value] of Object.entries(orderMethods[orderMethod]!.expectedCart.meta))
    expectInvariant(`The order has the ${name} of its order method`, order.cart_meta[name], value);
  expectInvariant(
    'The order contains the items of the cart',
    records.countProducts(order.prices.groups.map(({ main_line }: Json) => main_line)),
    toSortedEntries(lines),
  );
}

function checkOrders(model: ShopperModel, records: ServerRecords) {
  const { orders } = records;
  for (const order of orders) {
    const orderNumber = order.reference_number;
    const completedPayments = order.payment_requests.filter(({ state }: Json) => state === 'completed');
    // This comes before the skip below, so orders that were checked earlier are still tested for a
    // second payment.
    if (completedPayments.length > 1) reportViolation(`No order is paid twice\n  but ${orderNumber} is`);
    if (!isOrderPlaced(order) || model.checkedOrderNumbers.includes(orderNumber)) continue;
    checkOrder(order, model, records);
    // Recorded only after the check, so that an order whose check throws is checked again on the
    // retry.
    model.checkedOrderNumbers.push(orderNumber);
    const { lines: orderedLines = {}, orderMethod = '' } = model.confirmedOrder ?? {};
    // Use the channel of the confirmed order, since the customer may have switched to another
    // order method meanwhile. With 3 lamps in the model and 2 ordered, 1 remains.
    const channel = orderMethods[orderMethod]?.channel ?? getChannel(model);
    // Keep the items that were added after the order was confirmed.
    const remainingLines = Object.entries(model.carts[channel] ?? {}).map(([productKey, quantity]) => [
      productKey,
      quantity - (orderedLines[productKey as ProductKey] ?? 0),
    ]);
    model.carts[channel] = Object.fromEntries(remainingLines);
    model.confirmedOrder = undefined;
    model.checkoutSummary = undefined;
    // Reset the address, because an address that was selected at checkout applies only to that order.
    if (channel === 'ecom') model.shippingAddress = DEFAULT_ADDRESS;
  }
  const pendingOrders = orders.filter(({ state }) => state === 'pending');
  expectInvariant('A customer has at most one unpaid order', pendingOrders.length > 1, false);
  // Without an unpaid order, the confirmation no longer applies, and the next order needs its own.
  if (!pendingOrders.length) model.confirmedOrder = undefined;
  model.pendingPaymentId = pendingOrders[0]?.payment_requests.find(
    ({ state }: Json) => state === 'pending',
  )?.id;
}

function checkCarts(phone: Phone, model: ShopperModel, { carts, countProducts }: ServerRecords) {
  const { cartIds, guestCartIds } = phone.getState().cart;
  // Opening the cart ends the period in which its location may lag behind the order method.
  if (phone.getRouteName() === 'CartHome') model.isCartLocationOutdated = false;
  for (const [channel, id] of Object.entries(cartIds)) {
    // Closed carts count as missing, so their lines are left out.
    const findOpenCart = (cartId?: string) =>
      carts.find((cart) => cart.id === cartId && cart.state !== 'closed');
    const cart = findOpenCart(id);
    // Include the carts that the customer filled as a guest. The app merges such a cart into the member's
    // cart only when the customer next shops in the same channel.
    const guestCarts = (guestCartIds[channel] ?? []).map(findOpenCart);
    const cartLines = countProducts([cart, ...guestCarts].flatMap((openCart) => openCart?.lines ?? []));
    expectInvariant(
      `The ${channel} cart contains the items that were added`,
      cartLines,
      toSortedEntries(model.carts[channel] ?? {}),
    );
    // The model knows the expected location only for the channel of the selected order method.
    // Carts of other channels are compared by their items alone.
    if (
      !cartLines.length ||
      !model.orderMethod ||
      channel !== getChannel(model) ||
      model.isCartLocationOutdated
    )
      continue;
    const { delivery_type: deliveryType, delivery_address_id: addressId } = cart.shipment;
    const expectedCart = orderMethods[model.orderMethod]!.expectedCart;
    // Ignore the address if the items are shipped. The cart may not have an address yet, or may still have
    // the previous address.
    const isShipped = deliveryType === 'shipped_from_warehouse';
    expectInvariant(
      'The cart matches the order method',
      {
        deliveryType,
        address: isShipped ? null : addressId,
        store: cart.shipment.pickup_store_id,
        meta: cart.meta,
      },
      expectedCart,
    );
  }
}

function checkScreen(phone: Phone, model: ShopperModel) {
  const content = phone.readScreen();
  const { controls, texts } = content;
  const routeName = phone.getRouteName();
  const lines = getCartLines(model);
  const orderMethod = orderMethods[model.orderMethod ?? ''];
  // Nobody else changes the customer's cart, so the app must not report a changed cart.
  expectInvariant(
    'The app reports a changed cart only after a change by someone else',
    texts.includes('Your Cart Has Changed'),
    false,
  );

  if (hasCartTab(content)) {
    const cartTabName = controls.find(({ role, name }) => role === 'tab' && name.startsWith('Cart'))!.name;
    // The badge is trusted again once it shows no count or the cart itself is open. Until then, an
    // outdated number is tolerated.
    if (cartTabName === 'Cart' || routeName === 'CartHome') model.isCartBadgeOutdated = false;
    const itemCount = countItems(lines);
    if (!model.isCartBadgeOutdated)
      expectInvariant(
        'The badge shows the number of items in the cart',
        cartTabName,
        itemCount ? `Cart, ${itemCount}` : 'Cart',
      );
    const orderMethodHeader = controls.find(({ name }) =>
      /^(Retail|Food Delivery|Take-Away): /.test(name),
    )?.name;
    if (orderMethodHeader && orderMethod)
      expectInvariant(
        'The header shows the order method',
        orderMethodHeader.slice(0, orderMethod.header.length),
        orderMethod.header,
      );
  }

  if (routeName === 'CartHome') {
    // Reads the titles from the remove buttons: "Remove Ash table lamp" gives "Ash table lamp".
    // The set below merges repeated titles, because a product can fill several lines, while the
    // model has one entry for it.
    const visibleTitles = controls.flatMap(({ name }) => /^Remove (.*)/.exec(name)?.[1] ?? []);
    const expectedTitles = toSortedEntries(lines).map(
      ([productKey]) => products[productKey as ProductKey].title,
    );
    expectInvariant(
      'The cart screen lists the items of the cart',
      [...new Set(visibleTitles)].sort(),
      expectedTitles.sort(),
    );
    const checkoutButton = controls.find(({ name }) => name === 'Checkout');
    if (checkoutButton)
      expectInvariant('The customer can check out items that are in stock', checkoutButton.isEnabled, true);
  }

  if (routeName === 'Checkout' && controls.some(({ name }) => name === SUBMIT_BUTTON)) {
    const summary = readCheckoutSummary(content);
    const visibleLocation = `${summary.address} ${summary.store}`;
    // A location fixed by the order method comes first. Otherwise, the shipping address is
    // expected, but only if the page shows an address. The empty fallback matches everything, so
    // nothing is compared then.
    const expectedLocation = orderMethod?.locationName || (summary.address && model.shippingAddress) || '';
    if (!visibleLocation.includes(expectedLocation))
      expectInvariant('Checkout shows the selected store or address', visibleLocation, expectedLocation);
    // The first visit only stores the summary. Later readings must equal it until an order is
    // placed or the text below resets it.
    if (model.checkoutSummary)
      expectInvariant('Checkout keeps its selections', summary, model.checkoutSummary);
    model.checkoutSummary = summary;
  }
  if (texts.includes('Please Check Your Order')) model.checkoutSummary = undefined;
}

async function compareOnce(phone: Phone, model: ShopperModel) {
  if (model.previousSession) {
    // A guest can't access a member's carts, so skip the comparison until the next sign-in.
    if (!phone.getState().userProfile.user.isLoggedIn) return;
    // Must run before the checks, which compare against the carts of the signed-in member.
    applySignIn(model);
  }
  const records = await fetchRecords(phone);
  checkOrders(model, records);
  checkCarts(phone, model, records);
  // While an alert is present, only the records are compared.
  if (!phone.native.alerts.length) checkScreen(phone, model);
}

/**
 * Compares the screen, carts and orders with the model. Retries once, because the app may still be updating.
 */
export const compareWithModel = (phone: Phone, model: ShopperModel) =>
  compareOnce(phone, model).catch(async () => {
    // The second attempt continues with the model as the first one left it, so orders already
    // recorded as checked are skipped. If it fails too, its error reaches the caller.
    await realEnvironment.wait(1000);
    await phone.waitUntilIdle();
    await compareOnce(phone, model);
  });
