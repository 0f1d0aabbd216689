/*
 * Plays diners who order and pay at a restaurant table, while calls to the dev endpoint stand in
 * for the staff. A page joins a table through a link or a typed code, and two signed-in pages can
 * share one table and its bill. Orders and payments change what the other page and the staff see,
 * so the tests switch between these sides. The shop is reset after each test, because several
 * tests use the same table.
 */
import type { Page } from 'playwright-core';
import { openShop, type Shop, signInWithPassword } from './shop';

let shop: Shop;
beforeAll(async () => {
  shop = await openShop();
});
afterEach(() => shop.reset());
afterAll(() => shop.close());

/**
 * The table's code goes into the query unescaped: "K01-05" gives `/ot/v/?t=tbl&u=K01-05`.
 */
const getTableLink = (table: string) => `/ot/v/?t=tbl&u=${table}`;
const getButton = (page: Page, name: string | RegExp) => page.getByRole('button', { name, disabled: false });
const openTab = (page: Page, name: RegExp) => page.getByRole('tab', { name }).click();
const getVisibleText = (page: Page, text: string) => page.getByText(text).filter({ visible: true }).last();

/**
 * Expects the page to show the shop with the dish in sight. It ends on the Shop tab again, so
 * calls can follow each other.
 */
async function placeOrder(page: Page, dishName: string) {
  await getVisibleText(page, dishName).click();
  await getButton(page, 'Add to Cart').click();
  await openTab(page, /^Shop/);
  await getButton(page, 'View Cart').click();
  await getButton(page, 'Place Order').click();
  // The order is confirmed before the tab changes, so a caller can rely on it being on the bill.
  await page.getByText('Thank You!').waitFor();
  await openTab(page, /^Shop/);
}

test('pays for several orders from the same table at once', async () => {
  const page = await shop.signIn();
  await openTab(page, /^Scan/);
  await getButton(page, 'Scan QR Code').click();
  const codeField = page.getByRole('textbox', { name: 'Type or paste a code' });
  await codeField.fill(`${shop.url}/ot/v/?t=stc&u=K01-12B`);
  await codeField.press('Enter');
  await getButton(page, 'Dine-in: Table 12B').waitFor();
  await page.getByText('Your membership discount applies to this table.').waitFor();

  await placeOrder(page, 'Barbecued pork noodles');
  await placeOrder(page, 'Vegetable curry with rice');

  await page.getByRole('link', { name: 'Mains' }).click();
  await page.waitForURL(/products/);
  await getButton(page, 'Options').click();
  await getButton(page, 'Some water, please').click();
  await page.getByRole('dialog').getByRole('button').last().click();
  const { calls, tables } = await shop.callDevEndpoint('GET', 'staff');
  // Both orders must be on one bill for the table, next to the single call for water.
  expect([calls.length, tables]).toEqual([1, [{ code: 'K01-12B', total: '176.0' }]]);
  // The staff answer the call here, which makes the page show the dialog that is closed below.
  await shop.callDevEndpoint('POST', `staff/calls/${calls[0].id}/attend`);
  await getButton(page, 'Open').click();
  const attendedDialog = page.getByRole('dialog').filter({ hasText: 'We have seen that you called.' });
  await attendedDialog.getByRole('button').click();

  await getButton(page, 'Options').click();
  await getButton(page, 'Checkout').click();
  await page.getByRole('checkbox').press('Space');
  await getButton(page, 'Continue to Payment').click();
  await getButton(page, 'Confirm').click();
  await getButton(page, /^VISA/).click();
  await page.frameLocator('iframe:visible').getByRole('button', { name: 'Pay', exact: true }).click();
  await page.getByText('Thank you for your order').waitFor();
  await getVisibleText(page, 'HK$176.00').waitFor();
  // Once the bill is paid, the table must disappear from the staff's list.
  expect((await shop.callDevEndpoint('GET', 'staff')).tables).toEqual([]);

  await openTab(page, /^Cart/);
  await page.getByText('Your cart is empty.').waitFor();
});

test('shows the thank-you screen when the staff close the table', async () => {
  const page = await shop.visit(getTableLink('K01-MEMBER'));
  await signInWithPassword(page);
  await getButton(page, 'View Placed Orders').click();
  await page.getByText('Nothing Ordered Yet').waitFor();

  await shop.callDevEndpoint('POST', 'staff/tables/K01-MEMBER/close', { withOrder: false });
  // The staff closed the table without the page taking part. Opening the Shop tab is the step
  // after which the diner must be told.
  await openTab(page, /^Shop/);
  await page.getByText('Thank you for dining with us!').waitFor();

  await getButton(page, 'Choose Order Method').click();
  await getButton(page, 'Start Shopping').click();
  await page.getByRole('link', { name: 'Clothing' }).waitFor();
  // `count()` doesn't wait, so the link above must show first that the new page has loaded.
  expect(await getButton(page, 'Back').count()).toBe(0);
});

test('updates the bill when the diner returns to it', async () => {
  const page = await shop.signIn(getTableLink('K01-05'));
  const friendPage = await shop.signIn(getTableLink('K01-05'), 'Gift Friend');
  await placeOrder(page, 'Barbecued pork noodles');
  await getButton(page, 'View Placed Orders').click();
  await getVisibleText(page, 'HK$85.80').waitFor();

  // The friend orders inside the callback, so the first page has to pick up the changed bill on
  // its return.
  await shop.returnLater(page, 0.2, () => placeOrder(friendPage, 'Vegetable curry with rice'));
  await getButton(page, 'Ok').click();
  // The bill rises from HK$85.80 to HK$176.00, so the friend's curry adds HK$90.20.
  await getVisibleText(page, 'HK$176.00').waitFor();

  const closeTable = () => shop.callDevEndpoint('POST', 'staff/tables/K01-05/close', { withOrder: true });
  await shop.returnLater(page, 3, closeTable);
  await page.getByText('Thank you for dining with us!').waitFor();
});

test('prevents diners from paying for the same table twice', async () => {
  const page = await shop.signIn(getTableLink('K01-05'));
  await placeOrder(page, 'Barbecued pork noodles');
  const friendPage = await shop.signIn(getTableLink('K01-05'), 'Gift Friend');
  // The friend opens the bill and ticks the checkbox before the payment starts, so this page isn't
  // reloaded before it tries to pay as well.
  await getButton(friendPage, 'View Placed Orders').click();
  await friendPage.getByRole('checkbox').press('Space');

  await getButton(page, 'View Placed Orders').click();
  await page.getByRole('checkbox').press('Space');
  await getButton(page, 'Continue to Payment').click();
  await getButton(page, 'Confirm').click();
  // The payment has been started but not completed, which is enough to block the friend.
  await getButton(page, /^VISA/).waitFor();
  await getButton(friendPage, 'Continue to Payment').click();
  await friendPage.getByText('Someone else is paying').waitFor();
  await getButton(friendPage, 'OK').click();

  // The pending payment must survive a reload, and the page must then offer to cancel it.
  await page.reload();
  await getButton(page, 'Cancel Payment').click();
  await getButton(page, 'View Placed Orders').waitFor();
  // Cancelling frees the bill, so the same button that was refused before must now work for the
  // friend.
  await getButton(friendPage, 'Continue to Payment').click();
  await getButton(friendPage, 'Confirm').click();
  await getButton(friendPage, 'One Time Payment').click();
  // Waits for the Pay button without pressing it, so the bill is still unpaid when the staff close
  // the table.
  await friendPage.frameLocator('iframe:visible').getByRole('button', { name: 'Pay', exact: true }).waitFor();

  await shop.callDevEndpoint('POST', 'staff/tables/K01-05/close', { withOrder: true });
  // The pay page must close by itself, because the staff have closed the table.
  await friendPage.getByText('Thank you for your order').waitFor();
});
