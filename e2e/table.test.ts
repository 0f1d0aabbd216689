import type { Page } from 'playwright-core';
import { openShop, type Shop, signInWithPassword } from './shop';

let shop: Shop;
beforeAll(async () => {
  shop = await openShop();
});
afterEach(() => shop.reset());
afterAll(() => shop.close());

const link = (table: string) => `/ot/v/?t=tbl&u=${table}`;
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, disabled: false });
const tab = (page: Page, name: RegExp) => page.getByRole('tab', { name }).click();
const shown = (page: Page, text: string) => page.getByText(text).filter({ visible: true }).last();

async function order(page: Page, dish: string) {
  await shown(page, dish).click();
  await button(page, 'Add to Cart').click();
  await tab(page, /^Shop/);
  await button(page, 'View Cart').click();
  await button(page, 'Place Order').click();
  await page.getByText('Thank You!').waitFor();
  await tab(page, /^Shop/);
}

test('a member scans a table, orders twice, calls the waiter, gets the answer, and pays', async () => {
  const page = await shop.signIn();
  await tab(page, /^Scan/);
  await button(page, 'Scan QR Code').click();
  const code = page.getByRole('textbox', { name: 'Type or paste a code' });
  await code.fill(`${shop.url}/ot/v/?t=stc&u=K01-12B`);
  await code.press('Enter');
  await button(page, 'Dine-in: Table 12B').waitFor();
  await page.getByText('Your membership discount applies to this table.').waitFor();

  await order(page, 'Barbecued pork noodles');
  await order(page, 'Vegetable curry with rice');

  await page.getByRole('link', { name: 'Mains' }).click();
  await page.waitForURL(/products/);
  await button(page, 'Options').click();
  await button(page, 'Some water, please').click();
  await page.getByRole('dialog').getByRole('button').last().click();
  const { calls, tables } = await shop.callDevEndpoint('GET', 'staff');
  expect([calls.length, tables]).toEqual([1, [{ code: 'K01-12B', total: '176.0' }]]);
  await shop.callDevEndpoint('POST', `staff/calls/${calls[0].id}/attend`);
  await button(page, 'Open').click();
  const answer = page.getByRole('dialog').filter({ hasText: 'We have seen that you called.' });
  await answer.getByRole('button').click();

  await button(page, 'Options').click();
  await button(page, 'Checkout').click();
  await page.getByRole('checkbox').press('Space');
  await button(page, 'Continue to Payment').click();
  await button(page, 'Confirm').click();
  await button(page, /^VISA/).click();
  await page.frameLocator('iframe:visible').getByRole('button', { name: 'Pay', exact: true }).click();
  await page.getByText('Thank you for your order').waitFor();
  await shown(page, 'HK$176.00').waitFor();
  expect((await shop.callDevEndpoint('GET', 'staff')).tables).toEqual([]);

  await tab(page, /^Cart/);
  await page.getByText('Your cart is empty.').waitFor();
});

test('a table for members opens after a sign-in, and its diner is thanked when the staff close it', async () => {
  const page = await shop.visit(link('K01-MEMBER'));
  await signInWithPassword(page);
  await button(page, 'View Placed Orders').click();
  await page.getByText('Nothing Ordered Yet').waitFor();

  await shop.callDevEndpoint('POST', 'staff/tables/K01-MEMBER/close', { withOrder: false });
  await tab(page, /^Shop/);
  await page.getByText('Thank you for dining with us!').waitFor();
});

test('of two diners one leaves a payment unfinished, and the bill that is paid at the till is paid once', async () => {
  const page = await shop.signIn(link('K01-05'));
  await order(page, 'Barbecued pork noodles');
  const friend = await shop.signIn(link('K01-05'), 'Gift Friend');
  await button(friend, 'View Placed Orders').click();
  await friend.getByRole('checkbox').press('Space');

  await button(page, 'View Placed Orders').click();
  await page.getByRole('checkbox').press('Space');
  await button(page, 'Continue to Payment').click();
  await button(page, 'Confirm').click();
  await button(page, /^VISA/).waitFor();
  await button(friend, 'Continue to Payment').click();
  await friend.getByText('Someone else is paying').waitFor();
  await button(friend, 'OK').click();

  await page.reload();
  await button(page, 'Cancel Payment').click();
  await button(page, 'View Placed Orders').waitFor();
  await button(friend, 'Continue to Payment').click();
  await button(friend, 'Confirm').click();
  await button(friend, 'One Time Payment').click();
  await friend.frameLocator('iframe:visible').getByRole('button', { name: 'Pay', exact: true }).waitFor();

  await shop.callDevEndpoint('POST', 'staff/tables/K01-05/close', { withOrder: true });
  // The page to pay on has gone by itself.
  await friend.getByText('Thank you for your order').waitFor();
});
