import type { ScreenContent } from '../harness/screen-content';

/**
 * Products that the customer can buy. Only one box is in stock, and the bag costs points instead of money.
 */
export const products = {
  lamp: { id: 1009, title: 'Ash table lamp', isRetail: true },
  box: { id: 1045, title: 'Tea lover’s box', isRetail: true },
  bag: { id: 1011, title: 'Members’ leather bag', isRetail: true },
  noodles: { id: 1015, title: 'Barbecued pork noodles', isRetail: false },
  cake: { id: 1017, title: 'Strawberry layer cake', isRetail: false },
};
export type ProductKey = keyof typeof products;

interface OrderMethod {
  channel: string;
  /** The part after `/order_method/` in the link that selects this order method. */
  link: string;
  /** The text that the shop's header shows for this order method. */
  header: string;
  locationName: string;
  /** The values that the cart should have with this order method. */
  expectedCart: {
    deliveryType: string;
    address: number | null;
    store: number | null;
    meta: Record<string, string>;
  };
}

export const orderMethods: Record<string, OrderMethod> = {
  online: {
    channel: 'ecom',
    link: 'ecom?storeCode=warehouse',
    header: 'Retail: Online Store',
    locationName: '',
    expectedCart: { deliveryType: 'shipped_from_warehouse', address: null, store: null, meta: {} },
  },
  central: {
    channel: 'ecom',
    link: 'ecom?storeCode=S01',
    header: 'Retail: Lanvoy Central',
    locationName: 'Lanvoy Central',
    expectedCart: { deliveryType: 'collect_at_store', address: null, store: 101, meta: {} },
  },
  kowloon: {
    channel: 'ecom',
    link: 'ecom?storeCode=S03',
    header: 'Retail: Lanvoy Tsim Sha Tsui',
    locationName: 'Lanvoy Tsim Sha Tsui',
    expectedCart: { deliveryType: 'collect_at_store', address: null, store: 103, meta: {} },
  },
  takeAway: {
    channel: 'take_away',
    link: 'takeAway?storeCode=K01',
    header: 'Take-Away: Lanvoy Kitchen Sheung Wan',
    locationName: 'Lanvoy Kitchen Sheung Wan',
    expectedCart: {
      deliveryType: 'collect_at_store',
      address: null,
      store: 201,
      meta: { dining_mode: 'pickup' },
    },
  },
  lantern: {
    channel: 'delivery',
    link: 'delivery',
    header: 'Food Delivery: 9/F, Lantern House',
    locationName: '9/F, Lantern House',
    expectedCart: { deliveryType: 'delivered_by_store', address: 9, store: 201, meta: {} },
  },
  temple: {
    channel: 'delivery',
    link: 'delivery',
    header: 'Food Delivery: Flat 3C, Temple House',
    locationName: 'Flat 3C, Temple House',
    expectedCart: { deliveryType: 'delivered_by_store', address: 3, store: 203, meta: {} },
  },
};

/** The default shipping address. The customer can select another address at checkout. */
export const DEFAULT_ADDRESS = 'Flat 6B, Ladder Court';

/** The name of the button that submits the checkout page. */
export const SUBMIT_BUTTON = 'Continue to Payment';

/** The selections and the total that the checkout page shows. */
export interface CheckoutSummary {
  address: string;
  store: string;
  /** The selected delivery type and courier. */
  options: string;
  date: string;
  slot: string;
  time: string;
  coupons: string;
  total: string;
}

export type CartLines = Partial<Record<ProductKey, number>>;

/**
 * The expected state of the shop, derived from the customer's steps. The test compares it with the app and
 * the server.
 */
export interface ShopperModel {
  orderMethod?: keyof typeof orderMethods;
  /** The shipping address that the customer has selected at checkout. */
  shippingAddress?: string;
  /** The items in the cart of each channel. */
  carts: Record<string, CartLines>;
  /**
   * Whether the cart still has its previous address or store after a change at checkout. The next cart update
   * corrects this.
   */
  isCartLocationOutdated?: boolean;
  /** The summary that checkout showed last. Undefined if a step may have changed it since then. */
  checkoutSummary?: CheckoutSummary;
  /** The order that the customer has submitted at checkout. */
  submittedOrder?: { summary: CheckoutSummary; lines: CartLines; orderMethod: string };
  /** The order that the customer has confirmed. Undefined once the order is placed or cancelled. */
  confirmedOrder?: ShopperModel['submittedOrder'];
  /** ID of the payment that the bank still has to confirm. */
  pendingPaymentId?: number;
  /** Whether the cart badge may be outdated because the customer has paid outside the app. */
  isCartBadgeOutdated?: boolean;
  /**
   * The order method and the number of retail items before the sign-out. Set only while the member is signed
   * out.
   */
  previousSession?: { orderMethod?: string; retailItemCount: number };
  /** Numbers of the placed orders that have already been checked, or that existed before the test. */
  checkedOrderNumbers: string[];
  /**
   * Applies the last step to this model. Called once the app has accepted the step, which may first require
   * the customer to close a dialog.
   */
  applyChange?: () => void;
}

export function reportViolation(message: string) {
  throw new Error(message);
}

export function expectInvariant(invariant: string, actual: unknown, expected: unknown) {
  const [actualJson, expectedJson] = [JSON.stringify(actual), JSON.stringify(expected)];
  if (actualJson !== expectedJson)
    reportViolation(`${invariant}\n  expected ${expectedJson}\n  but it is ${actualJson}`);
}

export const getChannel = ({ orderMethod }: ShopperModel) =>
  orderMethod ? orderMethods[orderMethod]!.channel : 'ecom';
export const getCartLines = (model: ShopperModel): CartLines => {
  model.carts[getChannel(model)] ??= {};
  return model.carts[getChannel(model)]!;
};
export const toSortedEntries = (lines: CartLines) =>
  Object.entries(lines)
    .filter(([, quantity]) => quantity)
    .sort();
/** Updates the model after a sign-out: a guest starts without an order method. */
export function applySignOut(model: ShopperModel) {
  model.previousSession = {
    orderMethod: model.orderMethod,
    retailItemCount: countItems(model.carts.ecom ?? {}),
  };
  model.orderMethod = undefined;
  model.shippingAddress = undefined;
}

/**
 * Updates the model after the member has signed in again. The sign-in restores the order method, unless the
 * customer has selected another order method or filled the retail cart as a guest.
 */
export function applySignIn(model: ShopperModel) {
  const { orderMethod, retailItemCount = 0 } = model.previousSession ?? {};
  const hasFilledRetailCart =
    countItems(model.carts.ecom ?? {}) > retailItemCount &&
    orderMethod &&
    orderMethods[orderMethod]!.channel !== 'ecom';
  if (!hasFilledRetailCart) model.orderMethod ??= orderMethod;
  model.previousSession = undefined;
}

export const countItems = (lines: CartLines) =>
  Object.values(lines).reduce((sum, quantity) => sum + quantity, 0);

export function readCheckoutSummary({ controls, texts }: ScreenContent): CheckoutSummary {
  const getTextAfter = (title: string) => texts[texts.lastIndexOf(title) + 1 || texts.length] ?? '';
  const getMatchingNames = (pattern: RegExp) =>
    controls.flatMap(({ name }) => pattern.exec(name)?.[1]?.replace(/^Choose .*/, '') || []).join(', ');
  return {
    address: getMatchingNames(/^Delivery Address ([^\n]*)/),
    store: getTextAfter('Store').replace(/^(\*|Choose .*)$/, ''),
    options: controls
      .flatMap(({ name, role, isChecked }) => (role === 'radio' && isChecked ? name : []))
      .join(', '),
    date: getMatchingNames(/^Delivery Date, (.*)/),
    slot: getMatchingNames(/^Delivery Time, (.*)/),
    time: getMatchingNames(/^Take-Away Time, (.*)/),
    coupons: getMatchingNames(/^Remove, (.*)/),
    total: getTextAfter('Total'),
  };
}
