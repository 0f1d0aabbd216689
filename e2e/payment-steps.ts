/*
 * Shares locators and page actions for purchases that Playwright drives through the shop. A test
 * opens a product page, then runs addToCartAndCheckOut, completeCheckoutForm and placeOrder in
 * this order, because each one starts on the screen where the one before it ended. These steps
 * keep no state of their own; the page carries the progress.
 */
import type { Page } from 'playwright-core';

export const LAMP_PATH = '/shop/product/1009';
export const getButton = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true });
export const getPayPageButton = (page: Page, name: string) =>
  page.frameLocator('iframe:visible').getByRole('button', { name, exact: true });
export const waitForThankYouPage = (page: Page) => page.getByText('Thank you for your order').waitFor();

export async function addToCartAndCheckOut(page: Page, signIn?: () => Promise<void>) {
  // Poll the order every 200 ms instead of every five seconds, to speed up the tests.
  await page.evaluate(`{
    const repeat = setInterval;
    window.setInterval = (tick, delay) => repeat(tick, delay === 5000 ? 200 : delay);
  }`);
  await getButton(page, 'Add to Cart').click();
  await page.getByText('Added to your cart.').waitFor();
  await page.getByRole('tab', { name: /^Cart/ }).click();
  await getButton(page, 'Checkout').click();
  // Pass signIn if the visitor starts as a guest. The first press on Checkout then leads to the
  // sign-in, and Checkout has to be pressed again afterwards.
  if (signIn) {
    await signIn();
    await getButton(page, 'Checkout').click();
  }
  await getButton(page, 'Start Shopping').click();
}

export async function completeCheckoutForm(page: Page) {
  await page.getByRole('radio', { name: /^Standard delivery/ }).click();
  await page.getByRole('checkbox').press('Space');
}

export async function placeOrder(page: Page) {
  await getButton(page, 'Continue to Payment').click();
  await getButton(page, 'Confirm').click();
}
