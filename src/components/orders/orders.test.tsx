import { fireEvent, render, screen } from '@testing-library/react-native';
import type { Summary } from '@/services/orders/price-summary';
import { getInvoiceRows } from './meta-invoice/invoice-rows';
import { OrderDetailLineItem, OrderDetailOrderLineProperty } from './order-line-item/OrderRowItem';
import { OrderTotalDetail } from './order-total-detail/OrderTotalDetail';
import { priceRows, type RowDefinition } from './order-total-detail/price-rows';

const texts = () => screen.getAllByText(/./).map(({ props }) => [props.children].flat().join('').trim());

beforeAll(() => jest.useFakeTimers());
afterAll(() => jest.useRealTimers());

describe('the totals', () => {
  const vouchers = [{ voucherAmount: '-0.1' }, { totalAmount: '-0.3' }, { totalAmount: '0.1' }];

  it.each<[string, Summary, RowDefinition[], string]>([
    ['hide what is zero', { delivery: '0.0', serviceCharge: '10.0' }, [], 'serviceCharge 10.0, discount 0.0'],
    ['sum what the lines show', { vouchers }, [], 'voucher -0.3 (2), discount 0.0'],
    [
      'hide vouchers that take nothing off',
      { vouchers: [{ totalAmount: '3.0' }], discounts: [] },
      [],
      'discount 0 (0)',
    ],
    [
      'can be overridden but not extended',
      {},
      [
        { code: 'deliveryFee', visibility: 'visible' },
        { code: 'discount', visibility: 'hidden' },
        { code: 'tip', visibility: 'visible' },
      ],
      'deliveryFee 0.0',
    ],
  ])('%s', (_, summary, overrides, expected) => {
    const rows = priceRows(summary, overrides).slice(1, -1);
    const shown = rows.map(
      ({ code, amount, entries }) => `${code} ${amount}${entries ? ` (${entries.length})` : ''}`,
    );
    expect(shown.join(', ')).toBe(expected);
  });

  it('fold one list at a time, and list only completed payments', () => {
    render(
      <OrderTotalDetail
        summary={{ vouchers, discounts: [{ title: 'Sale', totalAmount: '-5.0' }] }}
        paymentRequests={[
          { id: 1, state: 'failed', providerComputedName: 'Alipay' },
          { id: 2, state: 'completed', providerComputedName: 'Octopus', paidAmount: '9.0' },
        ]}
      />,
    );
    fireEvent.press(screen.getByText('Discount'));
    expect(screen.getByRole('button', { expanded: false })).toHaveTextContent(/Discount/);
    expect(screen.getByRole('button', { expanded: true })).toHaveTextContent(/Voucher/);
    expect(texts().filter((text) => text.startsWith('Paid'))).toEqual(['Paid With Octopus $9.00']);
  });
});

it('a plain line takes its prices from the breakdown and strikes the price before it', () => {
  const product = {
    id: 1,
    title: 'Shirt',
    brands: [{ id: 1, name: 'Acme' }],
    hideVariants: ['colorOption' as const],
  };
  const orderLine = {
    id: 4,
    quantity: 2,
    unitPrice: '12.0',
    sku: { id: 1, product, colorOption: { id: 1, name: 'Red' }, sizeOption: { id: 1, name: 'M' } },
    priceDetails: {
      orderLineSubtotalPriceBreakdown: [
        { unitAmount: '10.0', totalAmount: '20.0' },
        { title: 'Coupon', targetType: 'CouponUsage', totalAmount: '-5.0' },
      ],
    },
  };
  render(<OrderDetailLineItem orderLine={orderLine} returnRequestOrderLineIds={[4]} />);
  expect(texts().join('|')).toBe('Returned|Acme, Shirt|M|$10.00|x2|$24.00|$15.00|Coupon|-$5.00');
});

it('a line of a return shows what it has cost, also without a discount', () => {
  render(<OrderDetailLineItem item={{ id: 4, quantity: 2, sellingUnitPrice: '12.0', subtotal: '24.0' }} />);
  expect(texts().join('|')).toBe('$12.00|x2|$24.00');
});

it('a group shows its add-ons and is returned by its related line', () => {
  const cheese = {
    id: 5,
    quantity: 2,
    colorOption: { id: 1, name: 'Cheese' },
    priceDetails: { propertyUnitPrice: '5.0' },
  };
  const orderLine = {
    id: 4,
    relatedOrderLineId: 9,
    sku: { id: 1, product: { id: 1, title: 'Burger', sizeOptionVariantType: { hideVariant: true } } },
    priceDetails: {
      mainPropertyUnitPrice: '12.0',
      mainPropertyTotalPrice: '12.0',
      mainPropertySubtotalPrice: '12',
    },
    payload: [cheese],
  };
  render(<OrderDetailOrderLineProperty orderLine={orderLine} returnRequestOrderLineIds={[9]} />);
  expect(texts().join('|')).toBe('Returned|Burger|-|Cheese (+\u00a0$5.00)x2|$12.00|x1|$12.00');
});

it('the e-invoice prefers the cart’s values and the names of the definitions', () => {
  const rows = getInvoiceRows(
    { cartMeta: { twInvoiceType: 'donate' }, meta: { twInvoiceType: 'personal', twInvoiceDonate: '919' } },
    [
      {
        id: 1,
        metaModelName: 'cart',
        fieldKey: 'tw_invoice_type',
        fieldName: 'Kind',
        fieldType: 'enum',
        metaDefinitionValueListItems: [{ value: 'donate', name: 'Donate it' }],
      },
    ],
  );
  expect(rows.map(({ label, value }) => `${label}: ${value}`)).toEqual(['Kind: Donate it', 'Donation: 919']);
});
