/*
 * Runs the payment service against a fake `fetch` and fake native payments, so the tests see both
 * what is sent and how answers are handled. Each test may replace `getResponse` to script the
 * server, and `requests` records the calls in order. The groups follow a payment's course: listing
 * the methods, creating the request, paying through an SDK, and polling the order afterwards.
 * Shared state is set up again before each test.
 */
import type { Json, Order, PaymentProvider } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { isManualPayment } from '@/helpers/payment-providers';
import { paymentsFake } from '@/platform/payments/fake';
import { AlipayPaymentModule } from './modules/device-sdks';
import { PaymePaymentModule } from './modules/web-wallets';
import { PaymentService } from './payment-service';

const order: Order = { id: 5, uuid: 'u-5', priceDetails: { totalPrice: '12.5' } };

/**
 * Splits a type into the two codes that a provider record carries: 'cod___cod' gives 'cod' and
 * 'cod'.
 */
function createProvider(id: number, type: string, overrides: Partial<PaymentProvider> = {}): PaymentProvider {
  const [paymentGatewayServiceCode, paymentProviderInternalCode] = type.split('___');
  return { id, paymentGatewayServiceCode, paymentProviderInternalCode, ...overrides };
}

const registerSettings = (values: Record<string, string>) =>
  SystemSettingService.register({
    systemSettings: Object.entries(values).map(([name, value]) => ({ name, value })),
  });

let requests: { url: string; body: Json }[];
/**
 * Read on every call to `fetch`, so a test can change the answer midway, even after the payment
 * has been prepared.
 */
let getResponse: (url: string) => Json;

beforeEach(() => {
  requests = [];
  getResponse = () => ({ data: { payment_request: { id: 9 } } });
  paymentsFake.reset();
  registerSettings({
    'frontend.app_url': 'https://app.example/start',
    'frontend.site_url': 'https://www.example',
  });
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (url, init) => {
    // Requests without a body, such as the IP lookup, are recorded too and therefore count in the
    // indexes used below.
    requests.push({ url: String(url), body: init?.body && JSON.parse(String(init.body)) });
    const response = getResponse(String(url));
    // Strings are sent as they are, which allows plain text and answers that aren't valid JSON. A
    // new `Response` is needed per call because a body can be read only once.
    return new Response(typeof response === 'string' ? response : JSON.stringify(response));
  });
});
afterEach(() => {
  jest.restoreAllMocks();
  // The polling test switches to fake timers, which would otherwise stay active for later tests.
  jest.useRealTimers();
});

const preparePayment = (type: string, providerOverrides = {}, orderToPay = order) =>
  PaymentService.generateRequest({
    order: orderToPay,
    paymentProvider: createProvider(1, type, providerOverrides),
  });

describe('available payment methods', () => {
  const bank = createProvider(7, 'Customer_Manual___Bank_Transfer');
  const card = createProvider(1, 'cybersource___cybs_vm', { allowGeneratePaymentToken: true });
  const savedCards = createProvider(2, 'cybersource___cybs_vm_token', {
    availablePaymentProviderTokens: [
      { id: 11, displayCardNumber: '4000xxxxxxxx4242' },
      { id: 12, displayCardNumber: 'xx44xx' },
    ],
  });
  // Names a row by the first value it has: the card number for saved cards, the subtitle for new
  // cards, the ID for everything else.
  const getRowNames = (...args: Parameters<typeof PaymentService.getAvailablePaymentMethods>) =>
    PaymentService.getAvailablePaymentMethods(...args).map(
      (row) => row.paymentToken?.formattedCardNumber ?? row.subtitle ?? row.id,
    );

  test('recognises a bank transfer as a manual payment regardless of letter case', () => {
    expect([bank, card].map(isManualPayment)).toEqual([true, false]);
  });

  test('lists saved cards first and omits removed cards', () => {
    // The server lists the bank transfer first, but it ends up last, because card rows move to the
    // front when new cards can be saved.
    expect(getRowNames([bank, card, savedCards])).toEqual([
      '4000****4242',
      '****44xx',
      'Add New Card',
      'One Time Payment',
      7,
    ]);
    // Provider 2 and token 11 both match the first saved card, so only the second one remains.
    expect(getRowNames([card, savedCards], [{ id: 2, paymentToken: { id: 11 } }])).toEqual([
      '****44xx',
      'Add New Card',
      'One Time Payment',
    ]);
  });

  test('lists payment methods in the same sequence as the server if new cards cannot be saved', () => {
    // No provider for new cards is present here, so the saved cards replace their provider where
    // it stood, between 7 and 4.
    expect(getRowNames([bank, savedCards, createProvider(4, 'cod___cod')])).toEqual([
      7,
      '4000****4242',
      '****44xx',
      4,
    ]);
    const cardWithoutSaving = { ...card, allowGeneratePaymentToken: false };
    // The card provider stays a single row, shown by its ID 1, since it isn't expanded when cards
    // can't be saved.
    expect(getRowNames([cardWithoutSaving, savedCards], [{ id: 2, paymentToken: { id: 11 } }])).toEqual([
      1,
      '****44xx',
    ]);
    // A provider of saved cards without any tokens expands to nothing and disappears from the
    // list.
    expect(getRowNames([bank, createProvider(2, 'cybersource___cybs_vm_token')])).toEqual([7]);
  });

  test('omits payment methods that are not enabled in the build settings', () => {
    expect(getRowNames([bank, createProvider(3, 'alipay___alipay')])).toEqual([7]);
  });
});

describe('payment requests', () => {
  const completionUrl = 'https://www.example/en-HK/checkout/payment-processing/?uuid=u-5';
  // The first row has no payment module and shows the default mode. The next two treat the same
  // setting differently: the card URL keeps the path `/start`, while the PayMe URL drops it.
  test.each([
    ['cod___cod', { mode: 'SA' }],
    [
      'cybersource___cybs_vm_token',
      { mode: 'TOKEN', redirect_url: 'https://app.example/start/order/complete/' },
    ],
    [
      'payme___payment_request',
      {
        redirect_url: 'https://app.example/order/complete/?webview=1&uuid=u-5',
        failed_url: 'https://app.example/order/complete/?webview=1&uuid=u-5&failed=1',
      },
    ],
    ['qfpay_overseas___qr_pay_payme_wap', { h5_complete_url: completionUrl }],
    ['qfpay_overseas___online_checkout', { redirect_url: completionUrl, failed_url: completionUrl }],
  ])('sends the request options that the payment provider %s requires', async (type, options) => {
    // The extra parameter is passed in camel case and expected in snake case in the request body.
    await preparePayment(type, { extraParams: { generatePaymentToken: true } });
    const commonFields = {
      amount: '12.5',
      order_id: 5,
      order_uuid: 'u-5',
      payment_provider_id: 1,
      generate_payment_token: true,
    };
    // The comparison is exact, so an unexpected extra field fails the test as well as a missing
    // one.
    expect(requests.map(({ body }) => body.data.payment_request)).toEqual([{ ...commonFields, ...options }]);
  });

  test('sends the customer’s public IP address with a WeChat payment', async () => {
    // Only the payment endpoint answers with JSON. The other request gets an address with a line
    // break at the end, which has to be trimmed.
    getResponse = (url) =>
      url.includes('payment_requests') ? { data: { payment_request: { id: 9 } } } : '10.1.2.3\n';
    const { htmlHeaders } = await preparePayment('qfpay_overseas___wechat_h5_web_mainland_hk');
    // The IP lookup is request 0, because its result is part of the payment request that follows.
    expect(requests[1]?.body.data.payment_request.h5_spbill_create_ip).toBe('10.1.2.3');
    expect(htmlHeaders).toEqual({ Referer: 'https://www.example' });
  });

  test('sends no payment request if the order total or the return URL is missing', async () => {
    // This order has no `priceDetails`, so its total is unknown, which must not be treated as
    // zero.
    await expect(preparePayment('cod___cod', {}, { id: 5 })).rejects.toHaveProperty('generalError');
    // Displaces the settings from `beforeEach`, so that the return URL can't be built.
    registerSettings({ other: '' });
    // The missing setting is logged as an error, which is expected here and kept out of the test
    // output.
    jest.spyOn(console, 'error').mockImplementationOnce(() => {});
    await expect(preparePayment('payme___payment_request')).rejects.toMatchObject({
      generalError: { message: expect.stringContaining('not been set up') },
    });
    expect(requests).toEqual([]);
  });

  test.each([
    ['opens no web page if there is no payment URL', 'cod___cod', {}, true],
    [
      'opens the payment URL of a provider that has no payment module',
      'card_demo___demo_card',
      { pay_url: 'https://pay.example' },
      false,
    ],
    [
      'opens the payment URL for card payments',
      'cybersource___cybs_vm',
      { pay_url: 'https://pay.example' },
      false,
    ],
    [
      'uses the Stripe SDK even if there is a payment URL',
      'stripe___stripe',
      { pay_url: 'https://pay.example' },
      true,
    ],
  ])('%s', async (_title, type, payment_data, useSdk) => {
    // Without `payment_data` in the row, `JSON.stringify` drops the key, so the response has no
    // payment URL at all.
    getResponse = () => ({ data: { payment_request: { id: 9, payment_data } } });
    expect(await preparePayment(type)).toMatchObject({ useSdk });
  });
});

describe('payments through native SDKs', () => {
  beforeEach(() => {
    // The response deliberately has no `order`, which the currency test below relies on.
    const pay_params = { client_secret: 'secret', merchant_id: 'merchant' };
    getResponse = () => ({ data: { payment_request: { id: 9, payment_data: { pay_params } } } });
  });

  test.each([
    [{ result: 'cancelled' }, { reason: 'CANCELLED' }],
    [
      { result: 'failed', message: 'Declined' },
      { reason: 'FAIL', message: 'Declined' },
    ],
  ] as const)('rejects the payment if the Stripe payment sheet returns %j', async (outcome, rejection) => {
    paymentsFake.outcome = outcome;
    // The rejection comes from `onCreatePayment`. Preparing the payment has to succeed first, as
    // the sheet opens only afterwards.
    await expect((await preparePayment('stripe___stripe')).onCreatePayment()).rejects.toMatchObject(
      rejection,
    );
    expect(paymentsFake.requests).toMatchObject([{ clientSecret: 'secret', amount: '12.5' }]);
  });

  test('reports to Apple Pay whether the server accepted the token', async () => {
    const pay_params = { merchant_id: 'merchant' };
    const request = { id: 9, order: { currency_code: 'HKD' }, payment_data: { pay_params } };
    getResponse = () => ({ data: { payment_request: request } });
    const payment = await preparePayment('cybersource_applepay___cybs_applepay');
    await payment.onCreatePayment();
    // Request 0 created the payment, and request 1 carries the token from the Apple Pay sheet to
    // the server.
    expect(requests[1]?.body.data.payment_response).toMatchObject({
      payment_request_id: 9,
      payload_params: { token: 'dG9rZW4=' },
    });
    // The same payment is tried again, but the answer is no longer JSON, so sending the token
    // fails after the sheet has returned one.
    getResponse = () => 'Bad gateway';
    await expect(payment.onCreatePayment()).rejects.toEqual({ reason: 'FAIL', message: expect.any(String) });
    // The fake records token requests and final results in one list. The first attempt ends with
    // true and the second with false, which shows that the sheet is finished either way.
    expect(paymentsFake.requests).toMatchObject([
      { merchantId: 'merchant', amount: '12.5', currencyCode: 'HKD' },
      true,
      {},
      false,
    ]);
  });

  test("passes the order's currency to Apple Pay even if the server's response omits the order", async () => {
    // With no currency in the server's response, TWD can only come from the order itself.
    const orderInTaiwan = { ...order, currencyCode: 'TWD' };
    await (await preparePayment('cybersource_applepay___cybs_applepay', {}, orderInTaiwan)).onCreatePayment();
    expect(paymentsFake.requests[0]).toMatchObject({ amount: '12.5', currencyCode: 'TWD' });
  });

  test.each([
    ['6001', { reason: 'CANCEL' }],
    ['4000', { reason: 'FAIL', message: 'Alipay Error, 4000' }],
  ])('rejects the payment if Alipay returns status %s', async (resultStatus, rejection) => {
    paymentsFake.walletError = { resultStatus };
    // The exact match also checks that a cancellation carries no message, whereas a failure
    // includes the status code.
    await expect(AlipayPaymentModule.handlePaymentRequestCreated?.('1.0', {})).rejects.toEqual(rejection);
  });
});

test.each([
  ['ignores web view errors while the PayMe app opens', 'hsbcpaymepay://pay', false],
  ['shows web view errors on payment pages', 'https://pay.example', true],
])('%s', (_title, url, isShown) => {
  expect(PaymePaymentModule.shouldShowWebviewError?.({ nativeEvent: { url } })).toBe(isShown);
});

// Each row ends polling for a different reason: the payment state changed, the order was reserved,
// or it was declined. In the last two the payment itself is still pending.
test.each([
  { state: 'confirmed', payment_state: 'payment_paid' },
  { state: 'reserved', payment_state: 'payment_pending' },
  { state: 'declined', payment_state: 'payment_pending' },
])('stops polling once the order status is %j', async (status) => {
  jest.useFakeTimers();
  // The first answer isn't JSON and the second is still pending. Neither may end the polling, so
  // the final status arrives with the third request.
  const responses = [
    'Bad gateway',
    { data: { order: { id: 5, state: 'pending', payment_state: 'payment_pending' } } },
  ];
  getResponse = () => responses.shift() ?? { data: { order: { id: 5, ...status } } };
  const [replacedSuccess, success] = [jest.fn(), jest.fn()];
  PaymentService.checkOrderStatus({ order, success: replacedSuccess });
  // Starting again for the same order must stop the first poll, whose callback is then never
  // called.
  PaymentService.checkOrderStatus({ order, success });
  // A minute spans many intervals of five seconds, so a poll that didn't stop would show up as
  // extra requests.
  await jest.advanceTimersByTimeAsync(60_000);
  // Three requests match the three scripted answers, so neither the replaced poll nor a finished
  // one has added any.
  expect([requests.length, replacedSuccess.mock.calls.length]).toEqual([3, 0]);
  expect(success.mock.calls).toEqual([
    [expect.objectContaining({ state: status.state }), status.payment_state],
  ]);
});
