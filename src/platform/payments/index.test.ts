import { payments } from '.';

jest.unmock('.');

const mockStripe = {
  initStripe: jest.fn(),
  initPaymentSheet: jest.fn(),
  presentPaymentSheet: jest.fn(),
  handleURLCallback: jest.fn(async (url: string) => url.includes('bank')),
};
jest.mock('@stripe/stripe-react-native', () => mockStripe);

const pay = (merchantId?: string, publishableKey = 'key') =>
  payments.paySheet({
    publishableKey,
    clientSecret: 'secret',
    merchantName: 'Shop',
    merchantId,
    scheme: 'shop',
    amount: '1.0',
  });

test.each([
  [{}, {}, { result: 'done' }, 1],
  [{}, { error: { code: 'Canceled', message: 'Closed' } }, { result: 'cancelled' }, 1],
  [{}, { error: { code: 'Failed', message: 'Declined' } }, { result: 'failed', message: 'Declined' }, 1],
  [{ error: { message: 'Wrong secret' } }, {}, { result: 'failed', message: 'Wrong secret' }, 0],
])('prepared with %j and presented with %j', async (prepared, presented, outcome, sheets) => {
  mockStripe.initPaymentSheet.mockResolvedValue(prepared);
  mockStripe.presentPaymentSheet.mockReset().mockResolvedValue(presented);
  expect([await pay(), mockStripe.presentPaymentSheet.mock.calls.length]).toEqual([outcome, sheets]);
});

test('without a key of the shop nothing is asked of the library, which would close the application', async () => {
  mockStripe.initStripe.mockClear();
  expect(await pay('merchant', '')).toEqual({ result: 'failed', message: '' });
  expect(mockStripe.initStripe).not.toHaveBeenCalled();
});

test('the sheet offers Apple Pay only when the shop has a merchant for it', async () => {
  await pay('merchant');
  await pay();
  const offered = mockStripe.initPaymentSheet.mock.calls.slice(-2).map(([{ applePay }]) => applePay);
  expect(offered).toEqual([{ merchantCountryCode: 'HK' }, undefined]);
});

test('links that belong to the card sheet do not reach the router', async () => {
  mockStripe.initPaymentSheet.mockResolvedValue({ error: {} });
  await pay();
  const open = jest.fn();
  ['shop://bank', 'shop://stripe-redirect', 'shop://cart'].forEach(payments.ignoreReturnLinks(open));
  await new Promise((resolve) => setTimeout(resolve));
  expect(open.mock.calls).toEqual([['shop://cart']]);
});
