import { stripHtmlAsync } from './plain-text';

jest.mock('./html', () => {
  throw new Error('The chunk failed to load');
});

test('removes tags even if the HTML parser cannot be loaded', async () => {
  expect(await stripHtmlAsync('<p>Closed <b>today</b></p>')).toBe('Closed today');
  expect(await stripHtmlAsync('Order < 5 or > 9<br/>items')).toBe('Order < 5 or > 9 items');
});
