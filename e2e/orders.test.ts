import { openShop, type Shop } from './shop';

let shop: Shop;
beforeAll(async () => {
  shop = await openShop();
});
afterAll(() => shop.close());

test('updates the status of a shipped order when the customer tries to cancel it', async () => {
  const page = await shop.signIn('/user/orders');
  await page.getByRole('link', { name: /#C1022/ }).click();
  await page.getByText('Delivery Status: Preparing').waitFor();
  await shop.callDevEndpoint('POST', 'staff/orders/LV10022/ship');
  // The open page has not been refreshed since, so it still offers to cancel the order.
  await page.getByRole('button', { name: 'Cancel Order' }).click();
  await page.getByRole('button', { name: 'Yes' }).click();
  await page.getByText('This order can no longer be cancelled.').waitFor();
  await page.getByRole('button', { name: 'OK' }).click();
  await page.getByText('Delivery Status: Shipped').waitFor();
  await page.getByRole('button', { name: 'Cancel Order' }).waitFor({ state: 'detached' });
  await page.reload();
  await page.getByText('Delivery Status: Shipped').waitFor();

  await page.getByRole('button', { name: 'Back' }).click();
  await page.getByRole('link', { name: /#C1022/ }).hover();
  const oldest = page.getByRole('link', { name: /#C1001/ });
  while (!(await oldest.isVisible())) await page.mouse.wheel(0, 600);
});
