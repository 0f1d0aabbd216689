import { getCustomerOrderNo, getOrderNumber, getTableCode, getTableLabel } from './order-labels';

test('pads order numbers to four digits', () => {
  expect([' 7 ', 1234567, undefined].map(getCustomerOrderNo)).toEqual(['0007', '1234567', '0000']);
});

const referenceNumbers = {
  referenceNumber: 'R-9',
  externalReferenceNumber: 'EXT-1',
  cartReferenceNumber: '77',
};

it.each([
  [{ ...referenceNumbers, shipments: [{ id: 1 }, { id: 2, ticketNumber: ' 12' }] }, '0012'],
  [referenceNumbers, '0077'],
  [{ ...referenceNumbers, cartReferenceNumber: '' }, 'EXT-1'],
  [{ referenceNumber: 'R-1009' }, 'R-1009'],
  [{}, ''],
])('returns the order number of %j', (order, number) => expect(getOrderNumber(order)).toBe(number));

it.each([
  [{ dineInTableNumber: 12, dineInTableSubNumber: 'B' }, '12 (B)'],
  [{ dineInTableNumber: '12', dineInTableSubNumber: null }, '12'],
  [null, ''],
])('returns the table label for %j', (meta, label) => expect(getTableLabel(meta)).toBe(label));

test.each([
  [12, 'B', '12B'],
  [1, 2, '1 (2)'],
  [5, null, '5'],
])(
  'returns the table code for table %s with the sub-number %s',
  (dineInTableNumber, dineInTableSubNumber, label) => {
    expect(getTableCode({ dineInTableNumber, dineInTableSubNumber })).toBe(label);
  },
);
