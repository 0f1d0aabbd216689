import { I18n } from '@/core/locale';
import { Address, formatAddress } from './address';

test.each([
  [['Flat A, ', '', 'Hong Kong,'], ', ', 'Flat A, Hong Kong'],
  [['1 Queen’s Road', ' , ', ' ', null, 'Central'], ', ', '1 Queen’s Road, Central'],
  ['Shop 1<br />\nK&amp;L Tower', undefined, 'Shop 1\nK&L Tower'],
  ['<p>Shop 1<br>Level 2</p><p>Central</p>', ', ', 'Shop 1, Level 2, Central'],
  [null, undefined, ''],
])('removes tags, empty lines and stray commas from the address %j', (address, separator, text) => {
  expect(formatAddress(address, separator)).toBe(text);
});

test('formats an address on one line or on several lines', () => {
  const address = new Address({ formattedAddressLines: ['A &amp; B Tower', 'Central'] });
  expect(address.convertToString('one-line')).toBe('A & B Tower, Central');
  expect(address.convertToString('multi-line')).toBe('A & B Tower\nCentral');
});

test('adds the postal mark to a Japanese postcode only if the app is in Japanese', () => {
  const tokyo = { country: 'jp', zip: 1000001, streetLine1: '千代田' };
  const { locale } = I18n;
  const formatZip = (address: object) => new Address({ ...address }).format().zip;
  expect(formatZip(tokyo)).toBe(1000001);
  I18n.locale = 'ja';
  expect(formatZip(tokyo)).toBe('〒 1000001');
  expect(formatZip({ ...tokyo, zip: '〒100' })).toBe('〒100');
  expect(formatZip({ ...tokyo, streetLine1: 'Chiyoda' })).toBe(1000001);
  I18n.locale = locale;
});
