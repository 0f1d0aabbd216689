import { links } from '.';

jest.unmock('.');

const openSpy = jest.spyOn(window, 'open');
const followedLinks: string[] = [];
document.addEventListener('click', (event) => event.preventDefault());
jest.spyOn(HTMLAnchorElement.prototype, 'click').mockImplementation(function (this: HTMLAnchorElement) {
  followedLinks.push(this.href);
});

it.each([
  ['https://one.example/a?b=c', true],
  ['HTTP://one.example', true],
  ['tel:+85212345678', true],
  ['mailto:a@one.example', true],
  ['weixin://pay', false],
  ['javascript:alert(1)', false],
  ['/path', false],
])('returns whether %s can be opened: %s', async (url, expected) => {
  openSpy.mockReturnValue({ opener: window } as Window);
  expect(await links.canOpen(url)).toBe(expected);
  expect(await links.open(url)).toBe(expected);
});

it('opens web pages in a tab without `window.opener`, and returns false if the browser blocks the tab', async () => {
  const tab = { opener: window } as Window;
  openSpy.mockReturnValueOnce(tab);
  expect(await links.open('https://one.example')).toBe(true);
  expect(tab.opener).toBeNull();
  openSpy.mockReturnValueOnce(null);
  expect(await links.open('https://one.example')).toBe(false);
  await links.open('tel:+85212345678');
  expect(followedLinks).toContain('tel:+85212345678');
});

it('searches the map by coordinates, or by address if the place has no coordinates', async () => {
  openSpy.mockClear().mockReturnValue({} as Window);
  const store = { name: 'Central', address: '1 Main Street & Co' };
  expect(await links.openMap({ ...store, lat: '22.28', long: '114.15' })).toBe(true);
  expect(await links.openMap(store)).toBe(true);
  expect(await links.openMap({ name: 'Central', address: '' })).toBe(false);
  const queries = openSpy.mock.calls.map(([url]) => new URL(String(url)).searchParams.get('query'));
  expect(queries).toEqual(['22.28,114.15', '1 Main Street & Co']);
});
