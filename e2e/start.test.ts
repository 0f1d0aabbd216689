import { openShop, type Shop } from './shop';

let shop: Shop;
beforeAll(async () => {
  shop = await openShop();
});
afterAll(() => shop.close());

test('the application opens in a browser', async () => {
  const page = await shop.visit();
  await page.getByRole('tab', { name: 'Home', selected: true }).waitFor();
});
