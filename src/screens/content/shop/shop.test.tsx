import { act } from '@testing-library/react-native';
import { stateStore } from '@/core/store';
import { renderScreen } from '@/navigation/render-screen';
import { setupTestShop } from '@/navigation/screen-testing';
import { webViewFake } from '@/platform/web-view/fake';
import { shopPageUrl } from './page-url';

const shop = setupTestShop();
afterEach(webViewFake.reset);
const setting = 'https://menu.example/:locale/menu?l=:locale&d=:department';
const home = 'https://menu.example/en-HK/menu?l=en-HK&d=';

test.each([
  [undefined, home],
  ['https://menu.example/:locale/sale', 'https://menu.example/en-HK/sale'],
  ['https://shop.lanvoy.example/sale', 'https://shop.lanvoy.example/sale'],
  ['https://other.example/', home],
  ['https://menu.example@other.example/', home],
  ['https://menu.example:shop.other.example/', home],
  ['javascript://menu.example/%0Aalert(1)', home],
  ['/local/page', home],
])('a link with the page %s shows %s', (pageUrl, shown) => {
  expect(shopPageUrl(pageUrl, setting, { locale: 'en-HK', shop: '', department: '' })).toBe(shown);
});

test('without a page to show the shop home opens', async () => {
  const { navigator } = await renderScreen('ShopNextLevel', { pageUrl: 'https://other.example/' });
  expect(navigator.navigate).toHaveBeenCalledWith('ShopHome');
  expect(webViewFake.page).toBeNull();
});

test('the page chooses a department without loading again, and two quick links open one screen', async () => {
  shop.setSettings({ 'page.mobile_shop_home_page_url': setting });
  const { navigator } = await renderScreen('ShopNextLevel');
  const { source } = webViewFake.page!;
  const post = (type: string, payload?: object) =>
    act(() => webViewFake.page?.onMessage?.(JSON.stringify({ type, payload })));

  post('select_department');
  post('select_department', { departmentCode: 'home' });
  expect(stateStore.getState().department.currentDeptCode).toBe('home');
  expect(webViewFake.page?.source).toEqual(source);

  const clock = jest.spyOn(Date, 'now').mockReturnValue(1000);
  post('navigate', { url: 'https://menu.example/en-HK/product/7?onShare=x' });
  clock.mockReturnValue(1300);
  expect(webViewFake.page?.onRequest?.({ url: 'https://menu.example/en-HK/product/8' })).toBe(false);
  clock.mockRestore();
  expect(navigator.push.mock.calls).toEqual([['ProductDetail', { productId: '7' }]]);
});
