import type { Page } from 'playwright-core';
import { openShop, type Shop } from './shop';

let shop: Shop;
beforeAll(async () => {
  shop = await openShop();
});
afterEach(() => shop.reset());
afterAll(() => shop.close());

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, disabled: false });
const radio = (page: Page, name: string | RegExp) => page.getByRole('radio', { name });
const see = (page: Page, text: string | RegExp) =>
  page.getByText(text).filter({ visible: true }).first().waitFor();

async function choose(page: Page, field: RegExp, option: string | RegExp) {
  await button(page, field).click();
  await page.getByRole('dialog').getByRole('radio', { name: option }).click();
  await page.getByRole('dialog').waitFor({ state: 'detached' });
}

async function checkOutLamp() {
  const page = await shop.signIn('/shop/product/1009');
  await button(page, 'Add to Cart').click();
  await see(page, 'Added to your cart.');
  await page.getByRole('tab', { name: /^Cart/ }).click();
  await button(page, 'Checkout').click();
  await button(page, 'Start Shopping').click();
  await radio(page, /^Standard delivery/).waitFor();
  return page;
}

test('a member has a lamp delivered on a chosen day, with a promo code and a coupon', async () => {
  const page = await checkOutLamp();
  await page.getByRole('checkbox').click();
  await button(page, 'Continue to Payment').click();
  await see(page, 'You must choose a delivery method to continue.');
  await page.getByRole('button', { name: 'Ok', exact: true }).click();

  await button(page, /^Delivery Address/).click();
  await radio(page, /Lantern House/).click();
  await button(page, 'Continue').click();
  await button(page, /^Delivery Address.*Lantern House/s).waitFor();
  await radio(page, /^On a day you choose/).click();
  await choose(page, /^Delivery Date/, '2026-06-12');
  await choose(page, /^Delivery Time/, /^09:00/);
  await see(page, 'HK$740.00');

  await button(page, 'Add Promo Code').click();
  await page.getByRole('textbox', { name: 'Promo Code' }).fill('welcome20');
  await page.keyboard.press('Enter');
  await see(page, 'HK$720.00');

  await button(page, 'Use My Coupons').click();
  await page.getByRole('tab', { name: 'Owned' }).waitFor();
  await page.getByText('A tenth off everything').filter({ visible: true }).click();
  await button(page, 'Use Coupon').click();
  await page.getByRole('dialog').getByRole('button', { name: 'View Cart' }).click();
  await button(page, 'Remove, A tenth off everything').waitFor();

  await button(page, 'Continue to Payment').click();
  await page.getByRole('dialog').getByText('Lantern House').waitFor();
});

test('a member collects at a store instead, and gets the address back with home delivery', async () => {
  const page = await checkOutLamp();
  await radio(page, 'Collect at a store').click();
  await button(page, /^Store, Choose a store/).click();
  await page.getByText('Lanvoy Central', { exact: true }).click();
  await button(page, 'Change Store').waitFor();

  await radio(page, 'Home delivery').click();
  await button(page, /^Delivery Address.*Ladder Court/s).waitFor();
  await radio(page, /^Standard delivery/).waitFor();
});
