import { openShop, type Shop } from './shop';

let shop: Shop;
beforeAll(async () => {
  shop = await openShop();
});
afterAll(() => shop.close());

test('an order follows the staff, survives a reload, and the history reaches its last page', async () => {
  const page = await shop.signIn('/user/orders');
  await page.getByRole('link', { name: /#C1022/ }).click();
  await page.getByText('Delivery Status: Preparing').waitFor();
  await shop.tool('POST', 'staff/orders/LV10022/ship');
  await page.getByRole('button', { name: 'Refresh' }).click();
  await page.getByText('Delivery Status: Shipped').waitFor();
  await page.reload();
  await page.getByText('Delivery Status: Shipped').waitFor();

  await page.getByRole('button', { name: 'Back' }).click();
  await page.getByRole('link', { name: /#C1022/ }).hover();
  const oldest = page.getByRole('link', { name: /#C1001/ });
  while (!(await oldest.isVisible())) await page.mouse.wheel(0, 600);
});
