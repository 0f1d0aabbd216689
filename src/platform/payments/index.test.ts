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
  ['returns "done" after a successful payment', {}, {}, { result: 'done' }, 1],
  [
    'returns "cancelled" if the customer closes the payment sheet',
    {},
    { error: { code: 'Canceled', message: 'Closed' } },
    { result: 'cancelled' },
    1,
  ],
  [
    "returns Stripe's error message if the payment fails",
    {},
    { error: { code: 'Failed', message: 'Declined' } },
    { result: 'failed', message: 'Declined' },
    1,
  ],
  [
    'does not open the payment sheet if Stripe fails to prepare it',
    { error: { message: 'Wrong secret' } },
    {},
    { result: 'failed', message: 'Wrong secret' },
    0,
  ],
])('%s', async (_title, preparationResult, presentationResult, outcome, sheetCount) => {
  mockStripe.initPaymentSheet.mockResolvedValue(preparationResult);
  mockStripe.presentPaymentSheet.mockReset().mockResolvedValue(presentationResult);
  expect([await pay(), mockStripe.presentPaymentSheet.mock.calls.length]).toEqual([outcome, sheetCount]);
});

test('fails without calling Stripe if the publishable key is missing', async () => {
  mockStripe.initStripe.mockClear();
  expect(await pay('merchant', '')).toEqual({ result: 'failed', message: '' });
  expect(mockStripe.initStripe).not.toHaveBeenCalled();
});

test('offers Apple Pay in the payment sheet only if the shop has a merchant ID', async () => {
  mockStripe.initPaymentSheet.mockResolvedValue({ error: {} });
  await pay('merchant');
  await pay();
  const applePayOptions = mockStripe.initPaymentSheet.mock.calls.slice(-2).map(([{ applePay }]) => applePay);
  expect(applePayOptions).toEqual([{ merchantCountryCode: expect.stringMatching(/^[A-Z]{2}$/) }, undefined]);
});

test('does not open a screen for links that return from the bank to the payment sheet', async () => {
  mockStripe.initPaymentSheet.mockResolvedValue({ error: {} });
  await pay();
  const openLink = jest.fn();
  ['shop://bank', 'shop://stripe-redirect', 'shop://cart'].forEach(payments.ignoreReturnLinks(openLink));
  await new Promise((resolve) => setTimeout(resolve));
  expect(openLink.mock.calls).toEqual([['shop://cart']]);
});
