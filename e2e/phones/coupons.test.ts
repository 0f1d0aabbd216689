/*
 * Tests how coupons and vouchers are sent, accepted, activated and redeemed on a simulated phone.
 * Dev endpoints set up what the buttons don't: a gift that is already on its way, a request that
 * fails once, and a redemption that has been processed.
 */
import { startPhone } from './phone';

test('lets a friend accept a gift voucher by launching the app from the gift link', async () => {
  const phone = await startPhone({ customer: 'Every Member', link: '/user/my-coupons' });
  await phone.press('button', /Gift voucher/);
  await phone.press('button', 'Send eVoucher');
  await phone.find('button', 'Withdraw Gift');
  // Checks only the form of the shared link. The friend below doesn't open this link, but one for
  // another voucher whose tokens are known in advance.
  await phone.waitFor(() =>
    expect(JSON.stringify(phone.native.sharedItems)).toMatch(/tokens\/T\w+\?transfer=[\w-]+&couponId=10/),
  );

  // A slash and a plus have a meaning of their own in URLs, so the link carries GIFT/1 as GIFT%2F1
  // and a+b as a%2Bb. The app must decode them exactly once, because an unencoded plus in a query
  // can be read as a space.
  const tokenFields = { token: 'GIFT/1', transferToken: 'a+b', transferState: 'transfer_in_progress' };
  const friendPhone = await startPhone({
    customer: 'Gift Friend',
    link: '/user/coupons/tokens/GIFT%2F1?transfer=a%2Bb&couponId=1',
    // The gift must be in place before the app follows its launch link, so it is written here and
    // not after startPhone.
    prepare: ({ callDevEndpoint }) => callDevEndpoint('PUT', 'records/couponTokens/1006', tokenFields),
  });
  await friendPhone.press('button', 'Accept');
  await friendPhone.see(/show the QR code to our staff/);
});

test('activates a voucher from the sorted list', async () => {
  const phone = await startPhone({ customer: 'Every Member', link: '/user/vouchers' });
  await phone.press('button', 'Sort by: Most Recent');
  await phone.press('radio', 'Earliest Expiration Date');
  // The button's label shows the current order, so this waits for the new sorting before the
  // voucher is pressed.
  await phone.find('button', 'Sort by: Earliest Expiration Date');
  await phone.press('button', /Cash voucher/);
  await phone.press('button', 'Activate Code');
  await phone.press('button', 'Confirm');
  await phone.see('eVoucher successfully activated.');
});

test('activates a voucher on the second attempt if the server has rejected the first', async () => {
  const phone = await startPhone({ customer: 'Every Member', link: '/user/my-coupons' });
  await phone.press('button', /Gift voucher/);
  await phone.find('button', 'Activate Code');
  // With times set to 1, only the first activation gets status 422. The rule is then used up, and
  // the second attempt gets the server's normal answer.
  const errorRule = { path: 'coupon_usages', times: 1, status: 422, message: 'The till is busy.' };
  await phone.callDevEndpoint('PUT', 'switches', { rules: [errorRule] });
  await phone.press('button', 'Activate Code');
  await phone.press('button', 'Confirm');
  await phone.see(errorRule.message);
  await phone.press('button', 'OK');
  // Leaves the voucher and opens it again, so the second attempt starts on a new screen and the
  // failed one must not have used up the voucher.
  await phone.goBack();
  await phone.press('button', /Gift voucher/);
  await phone.press('button', 'Activate Code');
  await phone.press('button', 'Confirm');
  await phone.see('eVoucher successfully activated.');
});

test('shows the coupon once the server has processed the redemption code', async () => {
  const phone = await startPhone({ customer: 'New Member', link: '/user/my-coupons' });
  await phone.press('button', 'Redeem Now');
  await phone.press('button', 'Add Redemption Code');
  await phone.type('Enter redemption code', 'ONE', { submit: true });
  await phone.waitForRoute('CouponTokenDetail');
  await phone.see(/Preparing|Processing/);
  // Moves the start of the task into the past, so the server treats it as finished and the test
  // doesn't have to wait. The open screen must then replace the progress text with the coupon.
  await phone.callDevEndpoint('PUT', 'records/redeemTasks/1001', { startedAt: '2026-01-01T00:00' });
  await phone.see(/show the QR code to our staff/);
});
