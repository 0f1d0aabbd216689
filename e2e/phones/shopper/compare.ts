import dayjs from 'dayjs';
import { courierOf, timeSlots } from '../../../shop-server/seed/delivery';
import { translate } from '../../../shop-server/wire/text';
import { realEnvironment } from '../harness/process';
import type { Phone } from '../phone';
import {
  answersOf,
  broken,
  channelOf,
  comeBack,
  countOf,
  DEFAULT_ADDRESS,
  type Good,
  goods,
  type Ledger,
  type Lines,
  linesOf,
  methods,
  must,
  PLACE_ORDER,
  sorted,
} from './ledger';
import { hasCartTab } from './steps';

// biome-ignore lint/suspicious/noExplicitAny: the server's own records, read the way a test expects them
type Json = any;

/** The server's own records. */
async function recordsOf(phone: Phone) {
  const all = async (list: string): Promise<Json[]> =>
    (await phone.callDevEndpoint('GET', `records/${list}`)).records;
  const [carts = [], orders = [], skus = [], stores = []] = await Promise.all(
    ['carts', 'orders', 'skus', 'stores'].map(all),
  );
  function linesFrom(lines: Json[]) {
    const found: Record<string, number> = {};
    for (const { sku_id, quantity } of lines) {
      const { product_id } = skus.find(({ id }) => id === sku_id);
      const good = Object.keys(goods).find((name) => goods[name as Good].id === product_id) ?? product_id;
      found[good] = (found[good] ?? 0) + quantity;
    }
    return sorted(found as Lines);
  }
  return { carts, orders, stores, linesFrom };
}

type Records = Awaited<ReturnType<typeof recordsOf>>;

const isPlaced = ({ payment_state, state }: Json) =>
  payment_state === 'payment_paid' || ['reserved', 'confirmed', 'completed'].includes(state);

/** The order in the words of the checkout page. */
function factsOf({ shipments: [shipment], cart_meta: meta, prices }: Json, { stores }: Records) {
  const time = meta.take_away_time && dayjs(meta.take_away_time).format('h:mm A');
  return {
    address: shipment.delivery_address?.street_line_1,
    store: stores.find(({ id }) => id === shipment.pickup_store_id)?.name,
    options: translate(courierOf(shipment.courier_service_id)?.name ?? '', false),
    date: shipment.delivery_date,
    slot: timeSlots.find(({ id }) => id === shipment.delivery_time_slot_id)?.label,
    time,
    total: `HK$${Number(prices.total).toLocaleString('en', { minimumFractionDigits: 2 })}`,
  };
}

function checkOrder(order: Json, { agreed }: Ledger, records: Records) {
  if (!agreed) return broken(`No order without Confirm\n  but ${order.reference_number} is placed`);
  const { answers, lines, method } = agreed;
  for (const [name, fact] of Object.entries(factsOf(order, records))) {
    const shown = answers[name as keyof typeof answers];
    const isSame = fact ? shown.includes(fact) || shown === 'Now' : !shown || name === 'options';
    if (!isSame) must(`The order has the ${name} that checkout showed`, fact, shown);
  }
  for (const [name, value] of Object.entries(methods[method]!.cart.meta))
    must(`The order has the ${name} of its method`, order.cart_meta[name], value);
  must(
    'The order holds what was in the cart',
    records.linesFrom(order.prices.groups.map(({ main }: Json) => main)),
    sorted(lines),
  );
}

function checkOrders(ledger: Ledger, records: Records) {
  const { orders } = records;
  for (const order of orders) {
    const name = order.reference_number;
    const payments = order.payment_requests.filter(({ state }: Json) => state === 'completed');
    if (payments.length > 1) broken(`No order is paid twice\n  but ${name} is`);
    if (!isPlaced(order) || ledger.orders.includes(name)) continue;
    checkOrder(order, ledger, records);
    ledger.orders.push(name);
    const { lines: bought = {}, method = '' } = ledger.agreed ?? {};
    const channel = methods[method]?.channel ?? channelOf(ledger);
    // What she has put there since stays.
    const rest = Object.entries(ledger.carts[channel] ?? {}).map(([good, quantity]) => [
      good,
      quantity - (bought[good as Good] ?? 0),
    ]);
    ledger.carts[channel] = Object.fromEntries(rest);
    ledger.agreed = undefined;
    ledger.answers = undefined;
    // Another address was for that order only.
    if (channel === 'ecom') ledger.home = DEFAULT_ADDRESS;
  }
  const open = orders.filter(({ state }) => state === 'pending');
  must('A customer has one order at most that waits for its payment', open.length > 1, false);
  if (!open.length) ledger.agreed = undefined;
  ledger.payment = open[0]?.payment_requests.find(({ state }: Json) => state === 'pending')?.id;
}

function checkCarts(phone: Phone, ledger: Ledger, { carts, linesFrom }: Records) {
  const { cartIds, guestCartIds } = phone.getState().cart;
  if (phone.getRouteName() === 'CartHome') ledger.isMoved = false;
  for (const [channel, id] of Object.entries(cartIds)) {
    const open = (one?: string) => carts.find((cart) => cart.id === one && cart.state !== 'closed');
    const cart = open(id);
    // What she has chosen as a guest follows when she comes to that channel.
    const waiting = (guestCartIds[channel] ?? []).map(open);
    const held = linesFrom([cart, ...waiting].flatMap((one) => one?.lines ?? []));
    must(`The ${channel} cart holds what was put there`, held, sorted(ledger.carts[channel] ?? {}));
    if (!held.length || !ledger.method || channel !== channelOf(ledger) || ledger.isMoved) continue;
    const { delivery_type: deliveryType, delivery_address_id: addressId } = cart.shipment;
    const expected = methods[ledger.method]!.cart;
    // A parcel's address may still be only the order method's, and one that was chosen earlier stays on the cart.
    const isParcel = deliveryType === 'shipped_from_warehouse';
    must(
      'The cart says the same as the order method',
      {
        deliveryType,
        address: isParcel ? null : addressId,
        store: cart.shipment.pickup_store_id,
        meta: cart.meta,
      },
      expected,
    );
  }
}

function checkScreen(phone: Phone, ledger: Ledger) {
  const reading = phone.readScreen();
  const { controls, texts } = reading;
  const route = phone.getRouteName();
  const lines = linesOf(ledger);
  const method = methods[ledger.method ?? ''];
  // Nobody else changes the cart, and a paid one has become an order.
  must('A cart is called changed only when it is', texts.includes('Your Cart Has Changed'), false);

  if (hasCartTab(reading)) {
    const badge = controls.find(({ role, name }) => role === 'tab' && name.startsWith('Cart'))!.name;
    if (badge === 'Cart' || route === 'CartHome') ledger.isAhead = false;
    const count = countOf(lines);
    if (!ledger.isAhead) must('The badge is the cart', badge, count ? `Cart, ${count}` : 'Cart');
    const header = controls.find(({ name }) => /^(Retail|Delivery|Take-Away): /.test(name))?.name;
    if (header && method)
      must('The header shows the order method', header.slice(0, method.header.length), method.header);
  }

  if (route === 'CartHome') {
    const shown = controls.flatMap(({ name }) => /^Remove (.*)/.exec(name)?.[1] ?? []);
    const expected = sorted(lines).map(([good]) => goods[good as Good].title);
    must('The cart screen shows the goods', [...new Set(shown)].sort(), expected.sort());
    const checkout = controls.find(({ name }) => name === 'Checkout');
    if (checkout) must('What is in stock can be checked out', checkout.isEnabled, true);
  }

  if (route === 'Checkout' && controls.some(({ name }) => name === PLACE_ORDER)) {
    const answers = answersOf(reading);
    const place = `${answers.address} ${answers.store}`;
    const chosen = method?.place || (answers.address && ledger.home) || '';
    if (!place.includes(chosen)) must('Checkout shows the chosen place', place, chosen);
    if (ledger.answers) must('Checkout has kept the answers', answers, ledger.answers);
    ledger.answers = answers;
  }
  if (texts.includes('Please Check Your Order')) ledger.answers = undefined;
}

async function compareOnce(phone: Phone, ledger: Ledger) {
  if (ledger.left) {
    // Until the next login a member's carts are closed to her.
    if (!phone.getState().userProfile.user.isLoggedIn) return;
    comeBack(ledger);
  }
  const records = await recordsOf(phone);
  checkOrders(ledger, records);
  checkCarts(phone, ledger, records);
  if (!phone.native.alerts.length) checkScreen(phone, ledger);
}

/** Compares screen, carts and orders with the ledger. What differs may only be late, and gets a second look. */
export const compare = (phone: Phone, ledger: Ledger) =>
  compareOnce(phone, ledger).catch(async () => {
    await realEnvironment.wait(1000);
    await phone.waitUntilIdle();
    await compareOnce(phone, ledger);
  });
