/*
 * Follows coupons and vouchers through their life: redeemed, owned, applied at checkout, sent to a
 * friend, activated and used. The shop is reset before each test, because the expected coupon
 * counts and lists depend on the starting data. Each test signs in by itself and then moves
 * between pages as a customer would, checking that a change made on one page shows up on another.
 */
import type { Page } from 'playwright-core';
import { openShop, type Shop, signInWithPassword } from './shop';

let shop: Shop;
beforeAll(async () => {
  shop = await openShop();
});
beforeEach(() => shop.reset());
afterAll(() => shop.close());

/**
 * Disabled buttons match too, which the gift test needs to check that a button is disabled.
 */
const getButton = (page: Page, name: string | RegExp) => page.getByRole('button', { name });
const press = (page: Page, name: string | RegExp) => getButton(page, name).click();

test('moves a coupon to the used coupons after it has been used for an order', async () => {
  const page = await shop.signIn('/shop/product/1009');
  await press(page, 'Add to Cart');
  await page.getByText('Added to your cart.').waitFor();
  await page.goto(`${shop.url}/user/coupons/coupon_market`);
  await press(page, /Ten off/);
  await press(page, 'Redeem Coupon');
  await page.getByText('for 200 pts?').waitFor();
  await press(page, 'Confirm');
  await getButton(page, 'Redeem Again').waitFor();
  await page.getByText('3,040').last().waitFor();

  // Equal coupons share one button that shows their number, so the count is part of the name: 4
  // gives the pattern `Ten off.*x4 COUPONS`.
  const getOwnedCoupon = (count: number) => getButton(page, new RegExp(`Ten off.*x${count} COUPONS`));
  await page.goBack();
  await page.getByRole('tab', { name: 'Owned' }).click();
  await getOwnedCoupon(4).waitFor();

  await page.getByRole('tab', { name: /^Cart/ }).click();
  await press(page, 'Checkout');
  await press(page, 'Start Shopping');
  await page.getByRole('radio', { name: /^Standard delivery/ }).click();
  // The loose pattern also matches "Use My Coupons", whatever stands between the two words.
  await press(page, /Use.*Coupon/i);
  await getOwnedCoupon(4).click();
  // The group opens into single coupons with the same name, so the first one is taken.
  await getButton(page, /Ten off.*Validity Period/)
    .first()
    .click();
  await press(page, 'Use Coupon');
  await press(page, 'View Cart');
  await page.getByText('-HK$10.00').first().waitFor();
  await page.getByRole('checkbox').press('Space');
  await press(page, 'Continue to Payment');
  await press(page, 'Confirm');
  await press(page, 'One Time Payment');
  // The Pay button is inside an iframe, which page locators don't search. `:visible` skips hidden
  // iframes.
  await page.frameLocator('iframe:visible').getByRole('button', { name: 'Pay', exact: true }).click();
  await press(page, /^Continue/);

  await page.getByRole('tab', { name: /^Account/ }).click();
  // One of the four coupons has been spent, so three must be left.
  await getOwnedCoupon(3).waitFor();
  await page.goto(`${shop.url}/user/used-coupons`);
  await getButton(page, /Ten off.*Used at/).waitFor();
});

test('lets a friend accept a gift voucher from its link after signing in', async () => {
  // The clipboard permissions let the test read the message that the page copies when the gift is
  // sent.
  const page = await shop.signIn('/user/vouchers', 'Every Member', {
    permissions: ['clipboard-read', 'clipboard-write'],
  });
  await press(page, /Gift voucher/);
  await press(page, 'Send eVoucher');
  // Withdrawing the gift must make it possible to send the voucher again.
  await press(page, 'Withdraw Gift');
  await getButton(page, 'Send eVoucher').waitFor();
  // Overwrites the message of the first sending. Otherwise the loop below would end at once with
  // that message instead of the second one.
  await page.evaluate('navigator.clipboard.writeText("")');
  await press(page, 'Send eVoucher');
  await getButton(page, 'Withdraw Gift').waitFor();
  // While the gift is waiting to be accepted, its owner must not be able to activate it.
  expect(await getButton(page, 'Activate Code').isDisabled()).toBe(true);
  let message = '';
  while (!message) message = await page.evaluate<string>('navigator.clipboard.readText()');
  // Keeps what follows the shop's address, up to the end of the message, because `visit` is given
  // a path. A message that ends in the shop's address and `/gift/7` gives `/gift/7`.
  const giftPath = message.slice(message.indexOf(shop.url) + shop.url.length);

  const friendPage = await shop.visit(giftPath);
  await signInWithPassword(friendPage, 'friend@example.com');
  await press(friendPage, 'Accept');
  await friendPage.waitForURL(/\/user\/my-coupons\/\d+$/);
  await friendPage.getByTestId(/^qr-code:LV-/).waitFor();
  await friendPage.goto(`${shop.url}/user/coupon-token-transfer-transactions`);
  await friendPage.getByText('Gift voucher HK$100').waitFor();

  // The owner's page still offers to withdraw the gift, although the friend has accepted it by
  // now. The attempt must lead on to the owner's other coupons.
  await press(page, 'Withdraw Gift');
  await press(page, 'OK');
  await getButton(page, 'Browse My e-coupons').waitFor();
});

test('moves an activated voucher to the used vouchers, where its code is still visible', async () => {
  const page = await shop.signIn('/user/my-coupons');
  await press(page, /Gift voucher/);
  await press(page, 'Activate Code');
  await press(page, 'Confirm');
  // Remembers the test ID with the voucher's code, so that the later steps can look for this very
  // code and not just any QR code.
  const codeTestId = await page.getByTestId(/^qr-code:[0-9A-F]{12}$/).getAttribute('data-testid');
  await page.goBack();
  // Waits for another voucher first, because the next check would also pass on a list that hasn't
  // loaded.
  await getButton(page, /Cash voucher/).waitFor();
  await getButton(page, /Gift voucher/).waitFor({ state: 'detached' });

  await page.goto(`${shop.url}/user/used-vouchers`);
  await press(page, /Gift voucher/);
  await page.getByTestId(codeTestId!).waitFor();
  // After a reload, the code can't come from the page's memory.
  await page.reload();
  await page.getByTestId(codeTestId!).waitFor();
});

test('shows a redemption code as processing until its coupons are ready', async () => {
  const page = await shop.signIn('/user/coupons/coupon_market', 'New Member');
  await press(page, 'Add Redemption Code');
  const field = page.getByRole('textbox');
  await field.fill('NOTHING');
  await field.press('Enter');
  await page.getByText('Redemption code is not valid').waitFor();
  await field.fill('TWO');
  await press(page, 'Apply');
  await page.getByRole('heading', { name: 'Processing' }).waitFor();
  // Moves the start of both tasks back, so that the coupons become ready without waiting for the
  // processing time.
  for (const id of [1001, 1002])
    await shop.callDevEndpoint('PUT', `records/redeemTasks/${id}`, { startedAt: '2026-01-01T00:00' });
  await getButton(page, /Free cake.*Ready to use/).waitFor();
  await getButton(page, /Friends’ tea.*Ready to use/).waitFor();
  await page.getByRole('heading', { name: 'Processing' }).waitFor({ state: 'detached' });
});

test('removes an applied coupon through the coupon picker at checkout', async () => {
  const page = await shop.signIn('/shop/product/1009');
  await press(page, 'Add to Cart');
  await page.getByText('Added to your cart.').waitFor();
  await page.getByRole('tab', { name: /^Cart/ }).click();
  await press(page, 'Checkout');
  await press(page, 'Start Shopping');
  await press(page, /Use.*Coupon/i);
  await press(page, /A tenth off everything.*Ready to use/);
  await press(page, 'Use Coupon');
  await press(page, 'View Cart');
  // A tenth off is HK$68.00 here, so the coupon applies to an amount of HK$680.00.
  await page.getByText('-HK$68.00').first().waitFor();

  await press(page, /Use.*Coupon/i);
  await press(page, /A tenth off everything.*Ready to use/);
  await press(page, 'Remove Coupon From Cart');
  await press(page, 'Confirm');
  await getButton(page, 'Use Coupon').waitFor();
  // `first()` is resolved anew on each check, so this waits until no copy of the discount is left.
  await page.getByText('-HK$68.00').first().waitFor({ state: 'detached' });
});

test("adds a coupon's free product to the cart, and applies the coupon at checkout", async () => {
  const page = await shop.signIn('/order_method/takeAway?storeCode=K01');
  await page.waitForURL(/\/shop/);
  await page.getByRole('tab', { name: /^Home/ }).click();
  await page.getByText('Strawberry layer cake').filter({ visible: true }).first().click();
  await press(page, 'Add to Cart');
  await page.getByText('Added to your cart.').waitFor();
  await page.getByRole('tab', { name: /^Cart/ }).click();
  await press(page, 'Checkout');
  await press(page, 'Use My Coupons');
  await press(page, /Free cake.*COUPONS/);
  // `count()` doesn't wait, so the list must have appeared before the coupons are counted.
  await getButton(page, /Free cake.*Validity/)
    .first()
    .waitFor();
  // The second free-cake coupon is not listed, because it has been sent to a friend.
  expect(await getButton(page, /Free cake.*Validity/).count()).toBe(1);
  await press(page, /Free cake.*Validity.*Giftable/);
  await press(page, 'Use Coupon');
  await press(page, 'Add to Cart');
  // The cart now holds the cake that was added by hand and the coupon's free product.
  await page.getByText('Subtotal (2 Items)').waitFor();
  await press(page, 'Checkout');
  await getButton(page, 'Continue to Payment').waitFor();
  await page.getByText('-HK$46.00').filter({ visible: true }).first().waitFor();
});
