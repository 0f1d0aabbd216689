import type { Page } from 'playwright-core';
import { openShop, type Shop } from './shop';

let shop: Shop;
beforeAll(async () => {
  shop = await openShop();
});
beforeEach(() => shop.reset());
afterAll(() => shop.close());

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });
const card = (page: Page, name: string) => page.getByRole('group', { name, exact: true });
const field = (page: Page, name: string) => page.getByLabel(name, { exact: true }).last();

async function payForMembership(page: Page) {
  await page.getByRole('checkbox').click();
  await button(page, 'Place Order').click();
  await button(page, 'Confirm').click();
  await pay(page);
}

async function pay(page: Page) {
  await button(page, 'One Time Payment').click();
  await page.frameLocator('iframe:visible').getByRole('button', { name: 'Pay', exact: true }).click();
  await button(page, 'Continue').click();
}

test('a member pays for a higher rank and gets it, while the shopping cart stays', async () => {
  const page = await shop.signIn('/shop/product/1009');
  await button(page, 'Add to Cart').click();
  await page.getByText('Added to your cart.').waitFor();
  await page.goto(`${shop.url}/user/current-customer-rank`);
  await button(page, 'Upgrade My Membership').click();
  expect(await button(page, 'Upgrade from Gold').isDisabled()).toBe(true);
  await card(page, 'Gold').getByRole('button', { name: 'Upgrade' }).click();
  await button(page, 'Confirm').click();
  await payForMembership(page);

  await page.getByRole('tab', { name: /^Account/ }).click();
  await card(page, 'Gold').getByRole('button', { name: 'Current Plan' }).waitFor();
  await page.getByRole('tab', { name: /^Cart/ }).click();
  await page.getByText('Ash table lamp').first().waitFor();
});

test('an upgrade that a reload has interrupted is paid once, and is not sold again on the second phone', async () => {
  const [page, other] = [
    await shop.signIn('/user/customer-ranks'),
    await shop.signIn('/user/customer-ranks'),
  ];
  for (const one of [page, other]) {
    await card(one, 'Gold').getByRole('button', { name: 'Upgrade' }).click();
    await button(one, 'Confirm').click();
    await one.getByRole('checkbox').click();
  }
  await button(page, 'Place Order').click();
  await button(page, 'Confirm').click();
  await button(page, 'One Time Payment').waitFor();

  await page.goto(`${shop.url}/user/customer-ranks`);
  await card(page, 'Gold').getByRole('button', { name: 'Upgrade' }).click();
  await button(page, 'Confirm').click();
  await page.getByRole('checkbox').click();
  await button(page, 'Place Order').click();
  await button(page, 'Continue Payment').click();
  await pay(page);

  await button(other, 'Place Order').click();
  await other.getByText('Your membership has changed').waitFor();
  await button(other, 'OK').click();
  await card(other, 'Gold').getByRole('button', { name: 'Current Plan' }).waitFor();
});

test('a newcomer chooses a paid rank while signing up and pays for it', async () => {
  const page = await shop.visit('/user/points');
  await button(page, 'New here? Sign up').click();
  await field(page, 'Mobile Number').fill('00000009');
  await button(page, 'Continue').click();
  await card(page, 'Silver').getByRole('button', { name: 'View Details' }).click();
  await page.getByRole('heading', { name: 'How long it lasts' }).waitFor();
  await button(page, 'Choose').last().click();

  const entries = {
    Email: 'ada@example.com',
    Password: 'long enough',
    'First Name': 'Ada',
    'Last Name': 'Wong',
  };
  for (const [name, text] of Object.entries(entries)) await field(page, name).fill(text);
  await button(page, 'Alternatively Verify Mobile Number Via SMS').click();
  await button(page, 'OK').click();
  await field(page, 'Mobile Validation Code').fill(await shop.getLastCode());
  await page.getByRole('checkbox', { name: /terms and conditions/ }).click();
  await button(page, 'SUBMIT').click();
  await page.getByText('Upgrade to Silver', { exact: true }).waitFor();
  await payForMembership(page);

  await page.goto(`${shop.url}/user/current-customer-rank`);
  await page.getByText('Silver', { exact: true }).waitFor();
});
