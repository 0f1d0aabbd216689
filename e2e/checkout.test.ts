/*
 * Drives the checkout in a browser, from one lamp in the cart to the payment confirmation. Both
 * tests begin with `openCheckoutWithLamp`, which signs in, fills the cart and returns a page whose
 * delivery options have loaded. They share one shop, which is reset after each test, so neither
 * builds on the other's cart or address.
 */
import type { Page } from 'playwright-core';
import { openShop, type Shop } from './shop';

let shop: Shop;
beforeAll(async () => {
  shop = await openShop();
});
afterEach(() => shop.reset());
afterAll(() => shop.close());

/**
 * `disabled: false` leaves out disabled buttons, so `waitFor` on this locator also waits until the
 * button is enabled.
 */
const getButton = (page: Page, name: string | RegExp) => page.getByRole('button', { name, disabled: false });
const getRadio = (page: Page, name: string | RegExp) => page.getByRole('radio', { name });
/**
 * Hidden copies of a text are filtered out, and `first()` prevents Playwright's strict-mode error
 * when several visible ones remain.
 */
const see = (page: Page, text: string | RegExp) =>
  page.getByText(text).filter({ visible: true }).first().waitFor();

async function selectOption(page: Page, field: RegExp, option: string | RegExp) {
  await getButton(page, field).click();
  await page.getByRole('dialog').getByRole('radio', { name: option }).click();
  // Without this wait, a second call could still find the radios of the dialog that is closing.
  await page.getByRole('dialog').waitFor({ state: 'detached' });
}

async function openCheckoutWithLamp() {
  const page = await shop.signIn('/shop/product/1009');
  await getButton(page, 'Add to Cart').click();
  await see(page, 'Added to your cart.');
  await page.getByRole('tab', { name: /^Cart/ }).click();
  await getButton(page, 'Checkout').click();
  await getButton(page, 'Start Shopping').click();
  await getRadio(page, /^Standard delivery/).waitFor();
  return page;
}

test('applies a promo code and a coupon to an order with a selected delivery date', async () => {
  const page = await openCheckoutWithLamp();
  await page.getByRole('checkbox').click();
  // No delivery method has been chosen yet, so this first attempt must be refused.
  await getButton(page, 'Continue to Payment').click();
  await see(page, 'You must choose a delivery method to continue.');
  await page.getByRole('button', { name: 'Ok', exact: true }).click();

  await getButton(page, /^Delivery Address/).click();
  await getRadio(page, /Lantern House/).click();
  await getButton(page, 'Continue').click();
  // The `s` flag lets the dot match line breaks between the label and the address.
  await getButton(page, /^Delivery Address.*Lantern House/s).waitFor();
  await getRadio(page, /^On a day you choose/).click();
  await selectOption(page, /^Delivery Date/, '2026-06-12');
  await selectOption(page, /^Delivery Time/, /^09:00/);
  await see(page, 'HK$740.00');

  await getButton(page, 'Add Promo Code').click();
  await page.getByRole('textbox', { name: 'Promo Code' }).fill('welcome20');
  await page.keyboard.press('Enter');
  // The promo code takes HK$20.00 off: 740.00 - 20.00 = 720.00.
  await see(page, 'HK$720.00');

  await getButton(page, 'Use My Coupons').click();
  await page.getByRole('tab', { name: 'Owned' }).waitFor();
  await page.getByText('A tenth off everything').filter({ visible: true }).click();
  await getButton(page, 'Use Coupon').click();
  await page.getByRole('dialog').getByRole('button', { name: 'View Cart' }).click();
  await getButton(page, 'Remove, A tenth off everything').waitFor();

  await getButton(page, 'Continue to Payment').click();
  await page.getByRole('dialog').getByText('Lantern House').waitFor();
});

test('restores the delivery address when the customer switches to store collection and back', async () => {
  const page = await openCheckoutWithLamp();
  await getRadio(page, 'Collect at a store').click();
  await getButton(page, /^Store, Choose a store/).click();
  await page.getByText('Lanvoy Central', { exact: true }).click();
  await getButton(page, 'Change Store').waitFor();

  await getRadio(page, 'Home delivery').click();
  // The test never picks an address itself, so this one must come from before the switch to store
  // collection.
  await getButton(page, /^Delivery Address.*Ladder Court/s).waitFor();
  await getRadio(page, /^Standard delivery/).waitFor();
});
