/*
 * Checks price formatting before and after the currencies reach the shared Redux store. The tests
 * must run in this order, because the second one leaves its currencies in the store, where the
 * first expects none.
 */
import { fetchCurrenciesAction } from '@/core/actions';
import { stateStore } from '@/core/store';
import { PriceFormatService } from './price-format-service';

const { f } = PriceFormatService;

const hkdFormat = {
  symbol: '$',
  disambiguateSymbol: 'HK$',
  symbolFirst: true,
  thousandsSeparator: ',',
  decimalMark: '.',
  decimalPlaces: 2,
};
/**
 * HKD comes first, so it is the fallback for a missing or unknown code. TWD leaves out
 * `symbolFirst` and the separators to exercise the defaults.
 */
const currencies = [
  { code: 'HKD', formatData: hkdFormat },
  {
    code: 'EUR',
    formatData: {
      ...hkdFormat,
      symbol: '€',
      disambiguateSymbol: '',
      symbolFirst: false,
      thousandsSeparator: '.',
      decimalMark: ',',
    },
  },
  { code: 'TWD', formatData: { symbol: 'NT$', decimalPlaces: 0 } },
];

test('uses a default price format until the currencies are loaded', () => {
  expect(f('1234.5')).toBe('$1,234.50');
});

test('formats a price according to its currency', () => {
  stateStore.dispatch(fetchCurrenciesAction({ currencies }));
  expect(f(1234.5)).toBe('HK$1,234.50');
  expect(f(1234.5, { code: 'EUR' })).toBe('1.234,50€');
  expect(f('1234.0', { code: 'TWD' })).toBe('NT$1,234');
  expect(f(0, { code: 'XXX' })).toBe('HK$0.00');
  expect([f(5, { customPriceText: 'Free' }), f(5, { customPriceText: '' })]).toEqual(['Free', 'HK$5.00']);
});
