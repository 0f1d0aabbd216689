import type { Json, Order, PaymentProvider } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { isManualPayment } from '@/helpers/payment-providers';
import { paymentsFake } from '@/platform/payments/fake';
import { AlipayPaymentModule } from './modules/device-sdks';
import { PaymePaymentModule } from './modules/web-wallets';
import { PaymentService } from './payment-service';

const order: Order = { id: 5, uuid: 'u-5', priceDetails: { totalPrice: '12.5' } };

function provider(id: number, type: string, more: Partial<PaymentProvider> = {}): PaymentProvider {
  const [paymentGatewayServiceCode, paymentProviderInternalCode] = type.split('___');
  return { id, paymentGatewayServiceCode, paymentProviderInternalCode, ...more };
}

const settings = (values: Record<string, string>) =>
  SystemSettingService.register({
    systemSettings: Object.entries(values).map(([name, value]) => ({ name, value })),
  });

let sent: { url: string; body: Json }[];
let reply: (url: string) => Json;

beforeEach(() => {
  sent = [];
  reply = () => ({ data: { payment_request: { id: 9 } } });
  paymentsFake.reset();
  settings({ 'frontend.app_url': 'https://app.example/start', 'frontend.site_url': 'https://www.example' });
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (url, init) => {
    sent.push({ url: String(url), body: init?.body && JSON.parse(String(init.body)) });
    const answer = reply(String(url));
    return new Response(typeof answer === 'string' ? answer : JSON.stringify(answer));
  });
});
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

const prepare = (type: string, more = {}, paid = order) =>
  PaymentService.generateRequest({ order: paid, paymentProvider: provider(1, type, more) });

describe('the methods on offer', () => {
  const bank = provider(7, 'Customer_Manual___Bank_Transfer');
  const card = provider(1, 'cybersource___cybs_vm', { allowGeneratePaymentToken: true });
  const saved = provider(2, 'cybersource___cybs_vm_token', {
    availablePaymentProviderTokens: [
      { id: 11, displayCardNumber: '4000xxxxxxxx4242' },
      { id: 12, displayCardNumber: 'xx44xx' },
    ],
  });
  const names = (...given: Parameters<typeof PaymentService.getAvailablePaymentMethods>) =>
    PaymentService.getAvailablePaymentMethods(...given).map(
      (row) => row.paymentToken?.formattedCardNumber ?? row.subtitle ?? row.id,
    );

  test('a bank transfer is paid outside the application, in whatever letters its code comes', () => {
    expect([bank, card].map(isManualPayment)).toEqual([true, false]);
  });

  test('saved cards come first, and a removed one is gone', () => {
    expect(names([bank, card, saved])).toEqual([
      '4000****4242',
      '****44xx',
      'Add New Card',
      'One Time Payment',
      7,
    ]);
    expect(names([card, saved], [{ id: 2, paymentToken: { id: 11 } }])).toEqual([
      '****44xx',
      'Add New Card',
      'One Time Payment',
    ]);
  });

  test('without a method that saves new cards the saved ones take the place of theirs', () => {
    expect(names([bank, saved, provider(4, 'cod___cod')])).toEqual([7, '4000****4242', '****44xx', 4]);
    const plain = { ...card, allowGeneratePaymentToken: false };
    expect(names([plain, saved], [{ id: 2, paymentToken: { id: 11 } }])).toEqual([1, '****44xx']);
    expect(names([bank, provider(2, 'cybersource___cybs_vm_token')])).toEqual([7]);
  });

  test('types that the build does not list are left out', () => {
    expect(names([bank, provider(3, 'alipay___alipay')])).toEqual([7]);
  });
});

describe('the payment request', () => {
  const completion = 'https://www.example/en-HK/checkout/payment-processing/?uuid=u-5';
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
    ['qfpay_overseas___qr_pay_payme_wap', { h5_complete_url: completion }],
    ['qfpay_overseas___online_checkout', { redirect_url: completion, failed_url: completion }],
  ])('of %s', async (type, options) => {
    await prepare(type, { extraParams: { generatePaymentToken: true } });
    const always = {
      amount: '12.5',
      order_id: 5,
      order_uuid: 'u-5',
      payment_provider_id: 1,
      generate_payment_token: true,
    };
    expect(sent.map(({ body }) => body.data.payment_request)).toEqual([{ ...always, ...options }]);
  });

  test('asks for the public IP only when a wallet needs it', async () => {
    reply = (url) =>
      url.includes('payment_requests') ? { data: { payment_request: { id: 9 } } } : '10.1.2.3\n';
    const { htmlHeaders } = await prepare('qfpay_overseas___wechat_h5_web_mainland_hk');
    expect(sent[1]?.body.data.payment_request.h5_spbill_create_ip).toBe('10.1.2.3');
    expect(htmlHeaders).toEqual({ Referer: 'https://www.example' });
  });

  test('is not sent without a known total or a URL to return to', async () => {
    await expect(prepare('cod___cod', {}, { id: 5 })).rejects.toHaveProperty('generalError');
    settings({ other: '' });
    jest.spyOn(console, 'error').mockImplementationOnce(() => {});
    await expect(prepare('payme___payment_request')).rejects.toMatchObject({
      generalError: { message: expect.stringContaining('not been set up') },
    });
    expect(sent).toEqual([]);
  });

  test.each([
    ['cod___cod', {}, true],
    ['card_demo___demo_card', { pay_url: 'https://pay.example' }, false],
    ['cybersource___cybs_vm', { pay_url: 'https://pay.example' }, false],
    ['stripe___stripe', { pay_url: 'https://pay.example' }, true],
  ])('of %s with %j runs on the device: %s', async (type, payment_data, useSdk) => {
    reply = () => ({ data: { payment_request: { id: 9, payment_data } } });
    expect(await prepare(type)).toMatchObject({ useSdk });
  });
});

describe('payments on the device', () => {
  beforeEach(() => {
    const pay_params = { client_secret: 'secret', merchant_id: 'merchant' };
    reply = () => ({ data: { payment_request: { id: 9, payment_data: { pay_params } } } });
  });

  test.each([
    [{ result: 'cancelled' }, { reason: 'CANCELLED' }],
    [
      { result: 'failed', message: 'Declined' },
      { reason: 'FAIL', message: 'Declined' },
    ],
  ] as const)('a card sheet that ends as %j', async (outcome, rejection) => {
    paymentsFake.outcome = outcome;
    await expect((await prepare('stripe___stripe')).onCreatePayment()).rejects.toMatchObject(rejection);
    expect(paymentsFake.requests).toMatchObject([{ clientSecret: 'secret', amount: '12.5' }]);
  });

  test('the Apple Pay sheet hears whether the server took its token', async () => {
    const pay_params = { merchant_id: 'merchant' };
    const request = { id: 9, order: { currency_code: 'HKD' }, payment_data: { pay_params } };
    reply = () => ({ data: { payment_request: request } });
    const payment = await prepare('cybersource_applepay___cybs_applepay');
    await payment.onCreatePayment();
    expect(sent[1]?.body.data.payment_response).toMatchObject({
      payment_request_id: 9,
      payload_params: { token: 'dG9rZW4=' },
    });
    reply = () => 'Bad gateway';
    await expect(payment.onCreatePayment()).rejects.toEqual({ reason: 'FAIL', message: expect.any(String) });
    expect(paymentsFake.requests).toMatchObject([
      { merchantId: 'merchant', amount: '12.5', currencyCode: 'HKD' },
      true,
      {},
      false,
    ]);
  });

  test.each([
    ['6001', { reason: 'CANCEL' }],
    ['4000', { reason: 'FAIL', message: 'Alipay Error, 4000' }],
  ])('Alipay with the status %s', async (resultStatus, rejection) => {
    paymentsFake.walletError = { resultStatus };
    await expect(AlipayPaymentModule.handlePaymentRequestCreated?.('1.0', {})).rejects.toEqual(rejection);
  });
});

test.each([
  ['hsbcpaymepay://pay', false],
  ['https://pay.example', true],
])('an error of the wallet page at %s is shown: %s', (url, isShown) => {
  expect(PaymePaymentModule.shouldShowWebviewError?.({ nativeEvent: { url } })).toBe(isShown);
});

test.each([
  { state: 'confirmed', payment_state: 'payment_paid' },
  { state: 'reserved', payment_state: 'payment_pending' },
  { state: 'declined', payment_state: 'payment_pending' },
])('only the newest poll reports, once, when the order is %j', async (status) => {
  jest.useFakeTimers();
  const replies = [
    'Bad gateway',
    { data: { order: { id: 5, state: 'pending', payment_state: 'payment_pending' } } },
  ];
  reply = () => replies.shift() ?? { data: { order: { id: 5, ...status } } };
  const [replaced, success] = [jest.fn(), jest.fn()];
  PaymentService.checkOrderStatus({ order, success: replaced });
  PaymentService.checkOrderStatus({ order, success });
  await jest.advanceTimersByTimeAsync(60_000);
  expect([sent.length, replaced.mock.calls.length]).toEqual([3, 0]);
  expect(success.mock.calls).toEqual([
    [expect.objectContaining({ state: status.state }), status.payment_state],
  ]);
});
