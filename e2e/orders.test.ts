import { openShop, type Shop } from './shop';

let shop: Shop;
beforeAll(async () => {
  shop = await openShop();
});
afterAll(() => shop.close());

test('updates the order status when the customer tries to cancel an order that has already shipped', async () => {
  const page = await shop.signIn('/user/orders');
  await page.getByRole('link', { name: /#C1022/ }).click();
  await page.getByText('Delivery Status: Preparing').waitFor();
  await shop.callDevEndpoint('POST', 'staff/orders/LV10022/ship');
  // The page has not been refreshed since the order was shipped, so it still offers to cancel the order.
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
  const oldestOrder = page.getByRole('link', { name: /#C1001/ });
  while (!(await oldestOrder.isVisible())) await page.mouse.wheel(0, 600);
});

test('wraps a long order number, because customers need it for a bank transfer', async () => {
  const orderNumber = 'ORDER-2026-0000012345';
  const { records } = await shop.callDevEndpoint('GET', 'records/orders');
  const { id, uuid } = records.find(
    (order: { reference_number: string }) => order.reference_number === 'LV10022',
  );
  await shop.callDevEndpoint('PUT', `records/orders/${id}`, { cart_reference_number: orderNumber });
  const page = await shop.signIn(`/user/orders/${uuid}`);
  const isCutOff = await page
    .getByText(orderNumber, { exact: true })
    .evaluate(({ scrollWidth, clientWidth }) => scrollWidth > clientWidth);
  expect(isCutOff).toBe(false);
});
