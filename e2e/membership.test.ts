/*
 * Buys membership ranks in three ways: as an upgrade by a member, on two devices at once, and
 * during sign-up. A purchase runs from a rank card through placing the order to the payment frame,
 * and the rank is then read back from the account pages. The shop is reset before each test,
 * because a paid rank would otherwise change what the next one is offered.
 */
import type { Page } from 'playwright-core';
import { openShop, type Shop } from './shop';

let shop: Shop;
beforeAll(async () => {
  shop = await openShop();
});
beforeEach(() => shop.reset());
afterAll(() => shop.close());

const getButton = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });
const getRankCard = (page: Page, name: string) => page.getByRole('group', { name, exact: true });
/**
 * Several fields can have the same label, and the last one is used.
 */
const getField = (page: Page, name: string) => page.getByLabel(name, { exact: true }).last();

async function payForMembership(page: Page) {
  // The terms have to be accepted before the order is placed.
  await page.getByRole('checkbox').click();
  await getButton(page, 'Place Order').click();
  await getButton(page, 'Confirm').click();
  await pay(page);
}

async function pay(page: Page) {
  await getButton(page, 'One Time Payment').click();
  // The payment form is in a frame of its own, so its button cannot be found from the page. Hidden
  // frames are skipped.
  await page.frameLocator('iframe:visible').getByRole('button', { name: 'Pay', exact: true }).click();
  await getButton(page, 'Continue').click();
}

test('upgrades the membership after payment, and keeps the shopping cart', async () => {
  const page = await shop.signIn('/shop/product/1009');
  await getButton(page, 'Add to Cart').click();
  await page.getByText('Added to your cart.').waitFor();
  await page.goto(`${shop.url}/user/current-customer-rank`);
  await getButton(page, 'Upgrade My Membership').click();
  // The general upgrade button stays disabled here, so the upgrade starts from the Gold card
  // instead.
  expect(await getButton(page, 'Upgrade from Gold').isDisabled()).toBe(true);
  await getRankCard(page, 'Gold').getByRole('button', { name: 'Upgrade' }).click();
  await getButton(page, 'Confirm').click();
  await payForMembership(page);

  // Tab names can end with a count, as in "Cart, 1", so the start of the name is enough.
  await page.getByRole('tab', { name: /^Account/ }).click();
  await getRankCard(page, 'Gold').getByRole('button', { name: 'Current Plan' }).waitFor();
  await page.getByRole('tab', { name: /^Cart/ }).click();
  // Buying a rank is an order too, and it must not empty the cart that was filled before.
  await page.getByText('Ash table lamp').first().waitFor();
});

test('rejects an upgrade that was already paid for on another device', async () => {
  const [page, otherDevice] = [
    await shop.signIn('/user/customer-ranks'),
    await shop.signIn('/user/customer-ranks'),
  ];
  // Both devices are brought to the last step before either orders, so the second keeps a screen
  // that will be out of date.
  for (const device of [page, otherDevice]) {
    await getRankCard(device, 'Gold').getByRole('button', { name: 'Upgrade' }).click();
    await getButton(device, 'Confirm').click();
    await device.getByRole('checkbox').click();
  }
  await getButton(page, 'Place Order').click();
  await getButton(page, 'Confirm').click();
  // The order now exists but is unpaid, and the page is left at this point.
  await getButton(page, 'One Time Payment').waitFor();

  await page.goto(`${shop.url}/user/customer-ranks`);
  await getRankCard(page, 'Gold').getByRole('button', { name: 'Upgrade' }).click();
  await getButton(page, 'Confirm').click();
  await page.getByRole('checkbox').click();
  await getButton(page, 'Place Order').click();
  // Where the first attempt had to be confirmed, the second is offered to continue the payment of
  // the order already placed.
  await getButton(page, 'Continue Payment').click();
  await pay(page);

  await getButton(otherDevice, 'Place Order').click();
  // The other device still shows the old offer. Its order must be refused, or the same rank would
  // be paid for twice.
  await otherDevice.getByText('Your membership has changed').waitFor();
  await getButton(otherDevice, 'OK').click();
  // After the message, that device shows the rank bought on the first one.
  await getRankCard(otherDevice, 'Gold').getByRole('button', { name: 'Current Plan' }).waitFor();
});

test('charges a new member for the membership rank selected during sign-up', async () => {
  const page = await shop.visit('/user/points');
  await getButton(page, 'New here? Sign up').click();
  await getField(page, 'Mobile Number').fill('00000009');
  await getButton(page, 'Continue').click();
  await getRankCard(page, 'Silver').getByRole('button', { name: 'View Details' }).click();
  await page.getByRole('heading', { name: 'How long it lasts' }).waitFor();
  // The rank is chosen before the account exists, so the sign-up has to carry it along to the end.
  await getButton(page, 'Choose').last().click();

  const fieldValues = {
    Email: 'ada@example.com',
    Password: 'long enough',
    'First Name': 'Ada',
    'Last Name': 'Wong',
  };
  for (const [name, text] of Object.entries(fieldValues)) await getField(page, name).fill(text);
  await getButton(page, 'Alternatively Verify Mobile Number Via SMS').click();
  await getButton(page, 'OK').click();
  // The code is read after the message has been requested and confirmed, since there is none to
  // read before that.
  await getField(page, 'Mobile Validation Code').fill(await shop.getVerificationCode());
  await page.getByRole('checkbox', { name: /terms and conditions/ }).click();
  await getButton(page, 'SUBMIT').click();
  // The order page for Silver opens right after the sign-up, without the rank being chosen again.
  await page.getByText('Upgrade to Silver', { exact: true }).waitFor();
  await payForMembership(page);

  await page.goto(`${shop.url}/user/current-customer-rank`);
  await page.getByText('Silver', { exact: true }).waitFor();
});
