import { fireEvent, render, screen } from '@testing-library/react-native';
import type { SummaryAmounts } from '@/services/orders/price-summary';
import { getInvoiceRows } from './meta-invoice/invoice-rows';
import { OrderDetailLineItem, OrderDetailOrderLineProperty } from './order-line-item/OrderRowItem';
import { OrderTotalDetail } from './order-total-detail/OrderTotalDetail';
import { getPriceRows, type RowDefinition } from './order-total-detail/price-rows';

const getTexts = () => screen.getAllByText(/./).map(({ props }) => [props.children].flat().join('').trim());

beforeAll(() => jest.useFakeTimers());
afterAll(() => jest.useRealTimers());

describe('order totals', () => {
  const vouchers = [{ voucherAmount: '-0.1' }, { totalAmount: '-0.3' }, { totalAmount: '0.1' }];

  it.each<[string, SummaryAmounts, RowDefinition[], string]>([
    [
      'hides the delivery fee if it is zero',
      { delivery: '0.0', serviceCharge: '10.0' },
      [],
      'serviceCharge 10.0, discount 0.0',
    ],
    [
      'adds up all vouchers, but lists only those that reduce the price',
      { vouchers },
      [],
      'voucher -0.3 (2), discount 0.0',
    ],
    [
      "hides the vouchers if they don't reduce the price",
      { vouchers: [{ totalAmount: '3.0' }], discounts: [] },
      [],
      'discount 0 (0)',
    ],
    [
      'applies visibility overrides to existing price rows, but does not add new rows',
      {},
      [
        { code: 'deliveryFee', visibility: 'visible' },
        { code: 'discount', visibility: 'hidden' },
        { code: 'tip', visibility: 'visible' },
      ],
      'deliveryFee 0.0',
    ],
  ])('%s', (_title, summary, overrides, expected) => {
    const rows = getPriceRows(summary, overrides).slice(1, -1);
    const rowSummaries = rows.map(
      ({ code, amount, entries }) => `${code} ${amount}${entries ? ` (${entries.length})` : ''}`,
    );
    expect(rowSummaries.join(', ')).toBe(expected);
  });

  it('collapses the discounts independently of the vouchers', () => {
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
    expect(getTexts().filter((text) => text.startsWith('Paid'))).toEqual(['Paid With Octopus $9.00']);
  });
});

it('shows the discounted prices from the price breakdown next to the original price', () => {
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
  expect(getTexts().join('|')).toBe('Returned|Acme, Shirt|M|$10.00|x2|$24.00|$15.00|Coupon|-$5.00');
});

it('shows the regular price of a line without a price breakdown', () => {
  render(<OrderDetailLineItem item={{ id: 4, quantity: 2, sellingUnitPrice: '12.0', subtotal: '24.0' }} />);
  expect(getTexts().join('|')).toBe('$12.00|x2|$24.00');
});

it('shows the "returned" badge on a line with add-ons if its related order line was returned', () => {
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
  expect(getTexts().join('|')).toBe('Returned|Burger|-|Cheese (+\u00a0$5.00)x2|$12.00|x1|$12.00');
});

it('uses e-invoice data from the order only if the cart has none', () => {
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
