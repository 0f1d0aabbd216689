import { act } from '@testing-library/react-native';
import { stateStore } from '@/core/store';
import { renderScreen } from '@/navigation/render-screen';
import { setupTestShop } from '@/navigation/screen-testing';
import { webViewFake } from '@/platform/web-view/fake';
import { getShopPageUrl } from './page-url';

const shop = setupTestShop();
afterEach(webViewFake.reset);
const homeUrlTemplate = 'https://menu.example/:locale/menu?l=:locale&d=:department';
const homeUrl = 'https://menu.example/en-HK/menu?l=en-HK&d=';

test.each([
  ['returns the home page if the link has no page URL', undefined, homeUrl],
  [
    'fills in the placeholders in the page URL',
    'https://menu.example/:locale/sale',
    'https://menu.example/en-HK/sale',
  ],
  ["allows the brand's own hosts", 'https://shop.lanvoy.example/sale', 'https://shop.lanvoy.example/sale'],
  ['rejects other hosts', 'https://other.example/', homeUrl],
  [
    'rejects a URL whose user name looks like an allowed host',
    'https://menu.example@other.example/',
    homeUrl,
  ],
  [
    'rejects a URL with an invalid port after an allowed host',
    'https://menu.example:shop.other.example/',
    homeUrl,
  ],
  ['rejects JavaScript URLs', 'javascript://menu.example/%0Aalert(1)', homeUrl],
  ['rejects paths without a host', '/local/page', homeUrl],
])('%s', (_title, pageUrl, expectedUrl) => {
  expect(getShopPageUrl(pageUrl, homeUrlTemplate, { locale: 'en-HK', shop: '', department: '' })).toBe(
    expectedUrl,
  );
});

test('opens the shop home screen if there is no page to show', async () => {
  const { navigator } = await renderScreen('ShopNextLevel', { pageUrl: 'https://other.example/' });
  expect(navigator.navigate).toHaveBeenCalledWith('ShopHome');
  expect(webViewFake.page).toBeNull();
});

test('updates the selected department without reloading the page, and opens only one link after a double press', async () => {
  shop.setSettings({ 'page.mobile_shop_home_page_url': homeUrlTemplate });
  const { navigator } = await renderScreen('ShopNextLevel');
  const { source } = webViewFake.page!;
  const postMessage = (type: string, payload?: object) =>
    act(() => webViewFake.page?.onMessage?.(JSON.stringify({ type, payload })));

  postMessage('select_department');
  postMessage('select_department', { departmentCode: 'home' });
  expect(stateStore.getState().department.currentDeptCode).toBe('home');
  expect(webViewFake.page?.source).toEqual(source);

  const clock = jest.spyOn(Date, 'now').mockReturnValue(1000);
  postMessage('navigate', { url: 'https://menu.example/en-HK/product/7?onShare=x' });
  clock.mockReturnValue(1300);
  expect(webViewFake.page?.onRequest?.({ url: 'https://menu.example/en-HK/product/8' })).toBe(false);
  clock.mockRestore();
  expect(navigator.push.mock.calls).toEqual([['ProductDetail', { productId: '7' }]]);
});
