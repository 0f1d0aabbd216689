import { links } from '.';

jest.unmock('.');

const opened = jest.spyOn(window, 'open');
const followed: string[] = [];
document.addEventListener('click', (event) => event.preventDefault());
jest.spyOn(HTMLAnchorElement.prototype, 'click').mockImplementation(function (this: HTMLAnchorElement) {
  followed.push(this.href);
});

it.each([
  ['https://one.example/a?b=c', true],
  ['HTTP://one.example', true],
  ['tel:+85212345678', true],
  ['mailto:a@one.example', true],
  ['weixin://pay', false],
  ['javascript:alert(1)', false],
  ['/path', false],
])('%s can be opened: %s', async (url, expected) => {
  opened.mockReturnValue({ opener: window } as Window);
  expect(await links.canOpen(url)).toBe(expected);
  expect(await links.open(url)).toBe(expected);
});

it('opens pages in a tab that cannot reach back, and tells when the browser blocked it', async () => {
  const tab = { opener: window } as Window;
  opened.mockReturnValueOnce(tab);
  expect(await links.open('https://one.example')).toBe(true);
  expect(tab.opener).toBeNull();
  opened.mockReturnValueOnce(null);
  expect(await links.open('https://one.example')).toBe(false);
  expect(followed).toContain('tel:+85212345678');
});

it('searches a map by position, else by address, else not at all', async () => {
  opened.mockClear().mockReturnValue({} as Window);
  const store = { name: 'Central', address: '1 Main Street & Co' };
  expect(await links.openMap({ ...store, lat: '22.28', long: '114.15' })).toBe(true);
  expect(await links.openMap(store)).toBe(true);
  expect(await links.openMap({ name: 'Central', address: '' })).toBe(false);
  const queries = opened.mock.calls.map(([url]) => new URL(String(url)).searchParams.get('query'));
  expect(queries).toEqual(['22.28,114.15', '1 Main Street & Co']);
});
