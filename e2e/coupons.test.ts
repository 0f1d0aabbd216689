import type { Page } from 'playwright-core';
import { openShop, type Shop, signInWithPassword } from './shop';

let shop: Shop;
beforeAll(async () => {
  shop = await openShop();
});
beforeEach(() => shop.reset());
afterAll(() => shop.close());

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });
const press = (page: Page, name: string | RegExp) => button(page, name).click();

test('a coupon is redeemed with points, used at checkout and found among the used ones', async () => {
  const page = await shop.signIn('/shop/product/1009');
  await press(page, 'Add to Cart');
  await page.getByText('Added to your cart.').waitFor();
  await page.goto(`${shop.url}/user/coupons/coupon_market`);
  await press(page, /Ten off/);
  await press(page, 'Redeem Coupon');
  await page.getByText('for 200 pts?').waitFor();
  await press(page, 'Confirm');
  await button(page, 'Redeem Again').waitFor();
  await page.getByText('3,040').last().waitFor();

  const owned = (count: number) => button(page, new RegExp(`Ten off.*x${count} COUPONS`));
  await page.goBack();
  await page.getByRole('tab', { name: 'Owned' }).click();
  await owned(4).waitFor();

  await page.getByRole('tab', { name: /^Cart/ }).click();
  await press(page, 'Checkout');
  await press(page, 'Start Shopping');
  await page.getByRole('radio', { name: /^Standard delivery/ }).click();
  await press(page, /Use.*Coupon/i);
  await owned(4).click();
  await button(page, /Ten off.*Validity Period/)
    .first()
    .click();
  await press(page, 'Use Coupon');
  await press(page, 'View Cart');
  await page.getByText('-HK$10.00').first().waitFor();
  await page.getByRole('checkbox').press('Space');
  await press(page, 'Continue to Payment');
  await press(page, 'Confirm');
  await press(page, 'One Time Payment');
  await page.frameLocator('iframe:visible').getByRole('button', { name: 'Pay', exact: true }).click();
  await press(page, /^Continue/);

  await page.getByRole('tab', { name: /^Account/ }).click();
  await owned(3).waitFor();
  await page.goto(`${shop.url}/user/used-coupons`);
  await button(page, /Ten off.*Used at/).waitFor();
});

test('a gift is sent, withdrawn, sent again and accepted from its link by a friend who has to sign in', async () => {
  const page = await shop.signIn('/user/vouchers', 'Every Member', {
    permissions: ['clipboard-read', 'clipboard-write'],
  });
  await press(page, /Gift voucher/);
  await press(page, 'Send eVoucher');
  await press(page, 'Withdraw Gift');
  await button(page, 'Send eVoucher').waitFor();
  await page.evaluate('navigator.clipboard.writeText("")');
  await press(page, 'Send eVoucher');
  await button(page, 'Withdraw Gift').waitFor();
  expect(await button(page, 'Activate Code').isDisabled()).toBe(true);
  let message = '';
  while (!message) message = await page.evaluate<string>('navigator.clipboard.readText()');
  const path = message.slice(message.indexOf(shop.url) + shop.url.length);

  const friend = await shop.visit(path);
  await signInWithPassword(friend, 'friend@example.com');
  await press(friend, 'Accept');
  await friend.waitForURL(/\/user\/my-coupons\/\d+$/);
  await friend.getByTestId(/^qr-code:LV-/).waitFor();
  await friend.goto(`${shop.url}/user/coupon-token-transfer-transactions`);
  await friend.getByText('Gift voucher HK$100').waitFor();

  await press(page, 'Withdraw Gift');
  await press(page, 'OK');
  await button(page, 'Browse My e-coupons').waitFor();
});

test('an activated voucher leaves the list, and its secret stays in the history', async () => {
  const page = await shop.signIn('/user/my-coupons');
  await press(page, /Gift voucher/);
  await press(page, 'Activate Code');
  await press(page, 'Confirm');
  const secret = await page.getByTestId(/^qr-code:[0-9A-F]{12}$/).getAttribute('data-testid');
  await page.goBack();
  await button(page, /Cash voucher/).waitFor();
  await button(page, /Gift voucher/).waitFor({ state: 'detached' });

  await page.goto(`${shop.url}/user/used-vouchers`);
  await press(page, /Gift voucher/);
  await page.getByTestId(secret!).waitFor();
  await page.reload();
  await page.getByTestId(secret!).waitFor();
});

test('a typed code is checked, waits under "Processing" and turns into coupons', async () => {
  const page = await shop.signIn('/user/coupons/coupon_market', 'New Member');
  await press(page, 'Add Redemption Code');
  const field = page.getByRole('textbox');
  await field.fill('NOTHING');
  await field.press('Enter');
  await page.getByText('Redemption code is not valid').waitFor();
  await field.fill('TWO');
  await press(page, 'Apply');
  await page.getByRole('heading', { name: 'Processing' }).waitFor();
  for (const id of [1001, 1002])
    await shop.callDevEndpoint('PUT', `records/redeemTasks/${id}`, { startedAt: '2026-01-01T00:00' });
  await button(page, /Free cake.*Ready to use/).waitFor();
  await button(page, /Friends’ tea.*Ready to use/).waitFor();
  await page.getByRole('heading', { name: 'Processing' }).waitFor({ state: 'detached' });
});

test('the checkout’s picker applies a coupon and removes it again', async () => {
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
  await page.getByText('-HK$68.00').first().waitFor();

  await press(page, /Use.*Coupon/i);
  await press(page, /A tenth off everything.*Ready to use/);
  await press(page, 'Remove Coupon From Cart');
  await press(page, 'Confirm');
  await button(page, 'Use Coupon').waitFor();
  await page.getByText('-HK$68.00').first().waitFor({ state: 'detached' });
});

test('a coupon that gives a product leads back to the cart, and the next checkout has both', async () => {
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
  await button(page, /Free cake.*Validity/)
    .first()
    .waitFor();
  // One more is on its way to a friend.
  expect(await button(page, /Free cake.*Validity/).count()).toBe(1);
  await press(page, /Free cake.*Validity.*Giftable/);
  await press(page, 'Use Coupon');
  await press(page, 'Add to Cart');
  await page.getByText('Subtotal (2 Items)').waitFor();
  await press(page, 'Checkout');
  await button(page, 'Continue to Payment').waitFor();
  await page.getByText('-HK$46.00').filter({ visible: true }).first().waitFor();
});
