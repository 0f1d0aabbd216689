import type { ScreenContent } from '../harness/reading';

/** What the shopper buys. There is a single box, and the bag costs only points. */
export const goods = {
  lamp: { id: 1009, title: 'Ash table lamp', isRetail: true },
  box: { id: 1045, title: 'Tea lover’s box', isRetail: true },
  bag: { id: 1011, title: 'Members’ leather bag', isRetail: true },
  noodles: { id: 1015, title: 'Barbecued pork noodles', isRetail: false },
  cake: { id: 1017, title: 'Strawberry layer cake', isRetail: false },
};
export type Good = keyof typeof goods;

interface Method {
  channel: string;
  /** What the link to the order method sheet chooses by itself. */
  link: string;
  /** In the header of the shop. */
  header: string;
  place: string;
  /** What it asks of the cart. */
  cart: { deliveryType: string; address: number | null; store: number | null; meta: Record<string, string> };
}

export const methods: Record<string, Method> = {
  online: {
    channel: 'ecom',
    link: 'ecom?storeCode=warehouse',
    header: 'Retail: Online Store',
    place: '',
    cart: { deliveryType: 'shipped_from_warehouse', address: null, store: null, meta: {} },
  },
  central: {
    channel: 'ecom',
    link: 'ecom?storeCode=S01',
    header: 'Retail: Lanvoy Central',
    place: 'Lanvoy Central',
    cart: { deliveryType: 'collect_at_store', address: null, store: 101, meta: {} },
  },
  kowloon: {
    channel: 'ecom',
    link: 'ecom?storeCode=S03',
    header: 'Retail: Lanvoy Tsim Sha Tsui',
    place: 'Lanvoy Tsim Sha Tsui',
    cart: { deliveryType: 'collect_at_store', address: null, store: 103, meta: {} },
  },
  takeAway: {
    channel: 'take_away',
    link: 'takeAway?storeCode=K01',
    header: 'Take-Away: Lanvoy Kitchen Sheung Wan',
    place: 'Lanvoy Kitchen Sheung Wan',
    cart: { deliveryType: 'collect_at_store', address: null, store: 201, meta: { dining_mode: 'pickup' } },
  },
  lantern: {
    channel: 'delivery',
    link: 'delivery',
    header: 'Delivery: 9/F, Lantern House',
    place: '9/F, Lantern House',
    cart: { deliveryType: 'delivered_by_store', address: 9, store: 201, meta: {} },
  },
  temple: {
    channel: 'delivery',
    link: 'delivery',
    header: 'Delivery: Flat 3C, Temple House',
    place: 'Flat 3C, Temple House',
    cart: { deliveryType: 'delivered_by_store', address: 3, store: 203, meta: {} },
  },
};

/** Where her parcels go unless she says otherwise. */
export const DEFAULT_ADDRESS = 'Flat 6B, Ladder Court';

/** The last button of the checkout page. */
export const PLACE_ORDER = 'Continue to Payment';

/** What checkout shows as chosen. */
export interface Answers {
  address: string;
  store: string;
  /** Delivery type and courier. */
  options: string;
  date: string;
  slot: string;
  time: string;
  coupons: string;
  total: string;
}

export type Lines = Partial<Record<Good, number>>;

/** What the shopper knows by herself, without asking application or server. */
export interface Ledger {
  method?: keyof typeof methods;
  /** The address that she has chosen at checkout for her parcels. */
  home?: string;
  /** The goods put into each channel's cart, and neither removed nor bought. */
  carts: Record<string, Lines>;
  /** She has changed the place at checkout, which the cart learns with its next change. */
  isMoved?: boolean;
  /** What checkout showed when it was last open, as long as nothing has changed since. */
  answers?: Answers;
  /** What the last button of checkout was pressed for. */
  placing?: { answers: Answers; lines: Lines; method: string };
  /** The same once she has agreed to it with Confirm, until the order is made or given up. */
  agreed?: Ledger['placing'];
  /** The payment that the bank still has to confirm. */
  payment?: number;
  /** She has paid elsewhere, and the application has had no occasion to hear of it. */
  isAhead?: boolean;
  /** Her login has ended. How she ordered before, and what was in that channel's cart without a method. */
  left?: { method?: string; retail: number };
  orders: string[];
  /** What the last step changes, unless it is refused. It waits for the answer to a dialog. */
  change?: () => void;
}

/** Reports what must never happen. */
export function broken(what: string) {
  throw new Error(what);
}

export function must(invariant: string, actual: unknown, expected: unknown) {
  const [is, should] = [JSON.stringify(actual), JSON.stringify(expected)];
  if (is !== should) broken(`${invariant}\n  expected ${should}\n  but it is ${is}`);
}

export const channelOf = ({ method }: Ledger) => (method ? methods[method]!.channel : 'ecom');
export const linesOf = (ledger: Ledger): Lines => {
  ledger.carts[channelOf(ledger)] ??= {};
  return ledger.carts[channelOf(ledger)]!;
};
export const sorted = (lines: Lines) =>
  Object.entries(lines)
    .filter(([, quantity]) => quantity)
    .sort();
/** She is a guest now, who has chosen nothing yet. */
export function leave(ledger: Ledger) {
  ledger.left = { method: ledger.method, retail: countOf(ledger.carts.ecom ?? {}) };
  ledger.method = undefined;
  ledger.home = undefined;
}

/** She has signed in again, and gets her method back unless she has begun to shop in another way. */
export function comeBack(ledger: Ledger) {
  const { method, retail = 0 } = ledger.left ?? {};
  const hasFilledOther =
    countOf(ledger.carts.ecom ?? {}) > retail && method && methods[method]!.channel !== 'ecom';
  if (!hasFilledOther) ledger.method ??= method;
  ledger.left = undefined;
}

export const countOf = (lines: Lines) => Object.values(lines).reduce((sum, quantity) => sum + quantity, 0);

export function answersOf({ controls, texts }: ScreenContent): Answers {
  const after = (title: string) => texts[texts.lastIndexOf(title) + 1 || texts.length] ?? '';
  const named = (pattern: RegExp) =>
    controls.flatMap(({ name }) => pattern.exec(name)?.[1]?.replace(/^Choose .*/, '') || []).join(', ');
  return {
    address: named(/^Delivery Address ([^\n]*)/),
    store: after('Store').replace(/^(\*|Choose .*)$/, ''),
    options: controls
      .flatMap(({ name, role, isChecked }) => (role === 'radio' && isChecked ? name : []))
      .join(', '),
    date: named(/^Delivery Date, (.*)/),
    slot: named(/^Delivery Time, (.*)/),
    time: named(/^Take-Away Time, (.*)/),
    coupons: named(/^Remove, (.*)/),
    total: after('Total'),
  };
}
