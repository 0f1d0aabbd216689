/*
 * Checks how prices, plain numbers, loyalty points and tax labels are formatted, including missing
 * and invalid values.
 */
import { formatCurrency, formatNumber, parseLoyaltyPoints, taxHelper } from './money';

// The symbol "$&" would be expanded if it were used as a replacement string, and options that are
// null or undefined must keep their defaults.
test.each([
  [1234.5, {}, '$1,234.50'],
  ['0', {}, '$0.00'],
  ['-1234567.891', {}, '-$1,234,567.89'],
  [100, { precision: 0, symbol: 'NT$' }, 'NT$100'],
  ['1234.5', { symbol: '$&', format: '%v %s', thousand: '.', decimal: ',' }, '1.234,50 $&'],
  [999, { precision: null, thousand: undefined }, '$999.00'],
  [999, { precision: '2' as never }, '$999.00'],
  [undefined, {}, '–'],
  ['soon', {}, '–'],
])('formats %s as a price', (value, options, text) => {
  expect(formatCurrency(value, options)).toBe(text);
});

test.each([
  [1234567, '1,234,567'],
  ['12.5', '13'],
  [null, '0'],
])('formats %s as a number', (value, text) => {
  expect(formatNumber(value)).toBe(text);
});

// For "-0.5", the whole part alone would lose the minus sign, so the sign comes from comparing the
// full value with 0.
test.each([
  ['1234.50', '1,234.50'],
  ['1000.0', '1,000'],
  ['1000.05', '1,000.05'],
  [12345, '12,345'],
  ['.5', '0.5'],
  ['-0.5', '-0.5'],
  ['-1200.00', '-1,200'],
  [undefined, '0'],
  ['none', '0'],
])('formats %s loyalty points', (value, text) => {
  expect(parseLoyaltyPoints(value)).toBe(text);
});

test('appends the tax label to the price', () => {
  expect([taxHelper.labelIncl('$5'), taxHelper.labelPlus('$5')]).toEqual(['$5 (Incl. Tax)', '$5 +TAX']);
});
