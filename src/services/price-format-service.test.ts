import { fetchCurrenciesAction } from '@/core/actions';
import { stateStore } from '@/core/store';
import { PriceFormatService } from './price-format-service';

const { f } = PriceFormatService;

const format = {
  symbol: '$',
  disambiguateSymbol: 'HK$',
  symbolFirst: true,
  thousandsSeparator: ',',
  decimalMark: '.',
  decimalPlaces: 2,
};
const currencies = [
  { code: 'HKD', formatData: format },
  {
    code: 'EUR',
    formatData: {
      ...format,
      symbol: '€',
      disambiguateSymbol: '',
      symbolFirst: false,
      thousandsSeparator: '.',
      decimalMark: ',',
    },
  },
  { code: 'TWD', formatData: { symbol: 'NT$', decimalPlaces: 0 } },
];

test('formats prices in a default format before the currencies are loaded', () => {
  expect(f('1234.5')).toBe('$1,234.50');
});

test('formats a price in the currency of its record', () => {
  stateStore.dispatch(fetchCurrenciesAction({ currencies }));
  expect(f(1234.5)).toBe('HK$1,234.50');
  expect(f(1234.5, { code: 'EUR' })).toBe('1.234,50€');
  expect(f('1234.0', { code: 'TWD' })).toBe('NT$1,234');
  expect(f(0, { code: 'XXX' })).toBe('HK$0.00');
  expect([f(5, { customPriceText: 'Free' }), f(5, { customPriceText: '' })]).toEqual(['Free', 'HK$5.00']);
});
