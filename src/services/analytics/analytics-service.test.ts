/*
 * Checks what the analytics trackers send, end to end: metrics are read from the bodies of
 * recorded fetch calls, and Firebase and Facebook events from a fake platform module. A test calls
 * a tracker synchronously, then waits in getSentEvents and compares both lists. The config copy,
 * the fetch spy and the fake are shared by all tests, so they are reset before each one.
 */
import { SET_API_ENDPOINT } from '@/core/action-types';
import { __CONF__ } from '@/core/config';
import { logger } from '@/core/logger';
import { stateStore } from '@/core/store';
import { analyticsFake } from '@/platform/analytics/fake';
import { setupTestServer } from '../../../shop-server/testing';
import { AnalyticsService } from './analytics-service';
import { FirebaseAnalyticsService } from './firebase-analytics-service';
import { MetricsService } from './metrics-service';
import { toContentId } from './trackers/send-event';

// Jest hoists this call above the imports, so the services and this test receive the same copied
// `__CONF__`. The copy can be changed without touching the object in the real module.
jest.mock('@/core/config', () => {
  const actual = jest.requireActual('@/core/config');
  return { ...actual, __CONF__: { ...actual.__CONF__ } };
});

const shop = setupTestServer();
/**
 * Without a mock implementation the spy still performs the request and merely records it.
 */
const fetchSpy = jest.spyOn(globalThis, 'fetch');
// Failing trackers log at both levels: catchErrors warns about exceptions, and logIfRejected
// reports rejected sends at debug level.
for (const level of ['warn', 'debug'] as const) jest.spyOn(logger, level).mockImplementation(() => {});
/**
 * The services read their switch on each call, so a change here applies to the next event.
 */
const setAnalyticsSwitches = (value: string) =>
  Object.assign(__CONF__, { 'ANALYTICS.TARVEX.ENABLE': value, 'ANALYTICS.FACEBOOK.ENABLE': value });

beforeAll(() => {
  stateStore.dispatch({ type: SET_API_ENDPOINT, apiEndpoint: shop.url });
});
beforeEach(() => {
  setAnalyticsSwitches('on');
  analyticsFake.reset();
  // Forgets the recorded requests but keeps the spy in place; otherwise a test would also see the
  // metrics of earlier tests.
  fetchSpy.mockClear();
});

/**
 * Waits for pending events. Returns the metrics sent to the shop's server, and the events sent to Firebase
 * and Facebook.
 */
async function getSentEvents() {
  // Trackers return nothing to await, so the test can only give their sends time to finish.
  await new Promise((resolve) => setTimeout(resolve, 50));
  const metrics = fetchSpy.mock.calls.map(([, init]) => JSON.parse(String(init?.body)).metric);
  const events = analyticsFake.calls.map((call) => ({ ...call }));
  return { metrics, events };
}

test('sends events only to Firebase when the other services are disabled', async () => {
  setAnalyticsSwitches('');
  AnalyticsService.trackLogin({ method: 'email' });
  AnalyticsService.trackProductView({ sku: { id: 1, sellPrice: '5' } });
  const { events, metrics } = await getSentEvents();
  expect(metrics).toEqual([]);
  expect(events.map(({ to }) => to)).toEqual(['firebase', 'firebase']);
  // Null, and not the undefined that follows the missing-name warning, shows that the switch is
  // checked before the name.
  expect(MetricsService.trackEvent('')).toBeNull();
});

const mugSku = {
  id: 7,
  code: 'MUG-01',
  sellPrice: '98.0',
  colorOptionId: 3,
  colorOption: { id: 3, code: 'blue', name: 'Blue' },
  sizeOption: { id: 1, name: 'M' },
  product: { id: 2, code: 'MUG', title: 'Mug' },
};
/**
 * What mapItem makes of `line` below: the ID is the SKU code, the variant joins colour and size,
 * and the price text '98.0' becomes the number 98.
 */
const firebaseItem = {
  item_brand: '',
  item_category: '',
  item_id: 'MUG-01',
  item_name: 'Mug',
  item_variant: 'Blue / M',
  price: 98,
  quantity: 3,
};
const line = { id: 1, sku: mugSku, quantity: 3, priceDetails: { mainPropertyUnitPrice: '98.0' } };
const order = {
  referenceNumber: 'R1',
  currencyCode: 'TWD',
  priceDetails: { orderTotalPrice: '294.0' },
  orderLineProperties: [line],
};
const menu = {
  id: 1,
  sku: { id: 8, code: 'MENU' },
  groupUuid: 'a',
  isMainProperty: true,
  quantity: 2,
  priceDetails: { mainPropertyUnitPrice: '108.0' },
};
/**
 * One steak per menu. It has no mainPropertyUnitPrice, so its price comes from propertyUnitPrice.
 */
const steak = {
  id: 2,
  sku: { id: 9, code: 'STEAK' },
  groupUuid: 'a',
  isMainProperty: false,
  quantity: 1,
  priceDetails: { propertyUnitPrice: '38.0' },
};
/**
 * Two menus with one steak each make 2 × 1 = 2 steaks, and a total value of 2 × 108 + 2 × 38 =
 * 292.
 */
const menuItems = [
  { item_id: 'MENU', price: 108, quantity: 2 },
  { item_id: 'STEAK', price: 38, quantity: 2 },
];

/**
 * Each case holds a title, the call and the expected output. An omitted list means that nothing
 * may be sent there, and an empty object stands for one metric whose fields are not checked. In
 * the add-to-cart case the value is 2 × 10 + 1 × 5 = 25.
 */
const cases: [string, () => void, { metrics?: object[]; events?: object[] }][] = [
  [
    'sends the product and colour IDs as top-level fields of a metric',
    () => AnalyticsService.trackAddToFavourite({ productId: 1, colorOptionId: 2 }),
    { metrics: [{ event: 'customer_add_favourite', event_value: 1, product_id: 1, color_option_id: 2 }] },
  ],
  [
    'nests the data of a push message in event_data',
    () => AnalyticsService.trackReadPushMessage({ id: 5, type: 'order', sentAt: 'now' }),
    { metrics: [{ event_data: { push_message: { id: 5, type: 'order', sent_at: 'now' } } }] },
  ],
  [
    'reports a completed order to the shop’s server, Firebase and Facebook',
    () => AnalyticsService.trackCheckoutCompleteOrder({ order, slugName: 'list' }),
    {
      metrics: [
        {
          event: 'customer_checkout_complete_order',
          order_reference_number: 'R1',
          event_data: { order_reference_number: 'R1', databin: { slug_name: 'list' } },
        },
      ],
      events: [
        {
          event: 'purchase',
          value: 294,
          currency: 'TWD',
          params: { fb_content_type: 'product', fb_content_id: 'MUG-01', fb_num_items: 3 },
        },
        {
          event: 'logPurchase',
          params: { currency: 'TWD', items: [firebaseItem], value: 294, shipping: 0, transaction_id: 'R1' },
        },
      ],
    },
  ],
  ['ignores an order without lines', () => AnalyticsService.trackCheckoutCompletePayment({ order: {} }), {}],
  [
    'uses the unit prices to calculate the value of removed lines',
    () => AnalyticsService.trackMultiRemoveFromCart({ items: [line] }),
    { events: [{ event: 'logRemoveFromCart', params: { items: [firebaseItem], value: 294 } }] },
  ],
  [
    'counts the paid add-ons of a dish once for each unit of the dish',
    () => {
      // The order lists dish and add-on side by side, while the removed line below carries its
      // add-on in `payload`; both must give the same items.
      AnalyticsService.trackCheckoutCompletePayment({ order: { orderLineProperties: [menu, steak] } });
      AnalyticsService.trackMultiRemoveFromCart({ items: [{ ...menu, payload: [steak] }] });
    },
    {
      metrics: [{}],
      events: [
        { event: 'logAddPaymentInfo', params: { items: menuItems } },
        { event: 'logRemoveFromCart', params: { items: menuItems, value: 292 } },
      ],
    },
  ],
  [
    'sends one metric per product added to the cart',
    () =>
      AnalyticsService.trackMultiAddToCart({
        items: [
          { id: 'a', price: 10, quantity: 2 },
          { id: 'b', price: 5, quantity: 1 },
        ],
        rows: [{}],
      }),
    {
      metrics: [{ event_value: 2 }, { event_value: 1 }],
      events: [{ value: 25, params: { fb_content_id: '["a","b"]' } }, { params: { value: 25 } }],
    },
  ],
  [
    'includes the viewed product in a screen view event',
    () =>
      AnalyticsService.trackScreenView({
        currentRoute: { routeName: 'ProductDetail', params: { sku: mugSku, onShare: () => {} } },
        prevRoute: { routeName: 'Home' },
      }),
    {
      metrics: [
        {
          event: 'screen_view',
          event_data: {
            screen: 'ProductDetail',
            prev_screen: 'Home',
            params: { sku_code: 'MUG-01', color_option_code: 'blue', product_id: 2 },
          },
        },
      ],
      events: [{ params: { screen_class: 'ProductDetail', screen_name: 'ProductDetail' } }],
    },
  ],
];

test.each(cases)('%s', async (_title, trackEvent, { metrics = [], events = [] }) => {
  trackEvent();
  // toMatchObject ignores extra fields but requires arrays of the same length and order, so an
  // unexpected additional event fails the case.
  expect(await getSentEvents()).toMatchObject({ metrics, events });
});

test('does not throw if an event cannot be tracked', async () => {
  analyticsFake.failure = new Error('refused');
  // Parameter defaults replace undefined but not null, so this reaches the tracker as it is;
  // whatever the tracker throws is caught by catchErrors.
  expect(() => AnalyticsService.trackLogin(null as never)).not.toThrow();
  AnalyticsService.trackSignUp();
  expect(await getSentEvents()).toEqual({ metrics: [], events: [] });
  // The name is checked before Firebase is called, so the error concerns the name and not the
  // failure set above.
  await expect(FirebaseAnalyticsService.trackEvent({ eventName: 'logOther' })).rejects.toThrow(
    'FirebaseAnalyticsService: "logOther" is not supported.',
  );
  // The tracker modules are merged by name, so a duplicate name would silently replace a tracker
  // and lower this count. Update it when adding or removing a tracker.
  expect(Object.keys(AnalyticsService)).toHaveLength(46);
});

// Seven codes of 10 characters take 7 × 12 + 6 commas + 2 brackets = 92 characters; an eighth
// would make 105. In the last case the full text has 102 characters, and dropping 'D' leaves 98.
test.each([
  ['uses a single product code as the content ID', ['A'.repeat(20)], 'A'.repeat(20)],
  ['encodes several product codes as a JSON array', ['A', 'B'], '["A","B"]'],
  [
    'drops the last product codes if the content ID would exceed 100 characters',
    Array.from({ length: 30 }, () => 'B'.repeat(10)),
    JSON.stringify(Array.from({ length: 7 }, () => 'B'.repeat(10))),
  ],
  ['drops the last product code instead of truncating it', ['C'.repeat(94), 'D'], `["${'C'.repeat(94)}"]`],
])('%s', (_title, codes, contentId) => {
  expect(toContentId(codes)).toBe(contentId);
});
