import { startPhone } from './phone';

test('a member sends a voucher as a gift, and a friend who is launched by its link accepts it', async () => {
  const phone = await startPhone({ as: 'Every Member', link: '/user/my-coupons' });
  await phone.press('button', /Gift voucher/);
  await phone.press('button', 'Send eVoucher');
  await phone.find('button', 'Withdraw Gift');
  await phone.waitFor(() =>
    expect(JSON.stringify(phone.native.shared)).toMatch(/tokens\/T\w+\?transfer=[\w-]+&couponId=10/),
  );

  const gift = { token: 'GIFT/1', transferToken: 'a+b', transferState: 'transfer_in_progress' };
  const friend = await startPhone({
    as: 'Gift Friend',
    link: '/user/coupons/tokens/GIFT%2F1?transfer=a%2Bb&couponId=1',
    prepare: ({ callDevEndpoint }) => callDevEndpoint('PUT', 'records/couponTokens/1006', gift),
  });
  await friend.press('button', 'Accept');
  await friend.see(/show the QR code to our staff/);
});

test('a member sorts the vouchers and activates one', async () => {
  const phone = await startPhone({ as: 'Every Member', link: '/user/vouchers' });
  await phone.press('button', 'Sort by: Most Recent');
  await phone.press('radio', 'Earliest Expiration Date');
  await phone.find('button', 'Sort by: Earliest Expiration Date');
  await phone.press('button', /Cash voucher/);
  await phone.press('button', 'Activate Code');
  await phone.press('button', 'Confirm');
  await phone.see('eVoucher successfully activated.');
});

test('an activation that fails half way goes on at the next visit', async () => {
  const phone = await startPhone({ as: 'Every Member', link: '/user/my-coupons' });
  await phone.press('button', /Gift voucher/);
  await phone.find('button', 'Activate Code');
  const rule = { path: 'coupon_usages', times: 1, status: 422, message: 'The till is busy.' };
  await phone.callDevEndpoint('PUT', 'switches', { rules: [rule] });
  await phone.press('button', 'Activate Code');
  await phone.press('button', 'Confirm');
  await phone.see(rule.message);
  await phone.press('button', 'OK');
  await phone.goBack();
  await phone.press('button', /Gift voucher/);
  await phone.press('button', 'Activate Code');
  await phone.press('button', 'Confirm');
  await phone.see('eVoucher successfully activated.');
});

test('a typed code opens its coupon, which appears when the server has made it', async () => {
  const phone = await startPhone({ as: 'New Member', link: '/user/my-coupons' });
  await phone.press('button', 'Redeem Now');
  await phone.press('button', 'Add Redemption Code');
  await phone.type('Enter redemption code', 'ONE', { submit: true });
  await phone.waitForRoute('CouponTokenDetail');
  await phone.see(/Preparing|Processing/);
  await phone.callDevEndpoint('PUT', 'records/redeemTasks/1001', { startedAt: '2026-01-01T00:00' });
  await phone.see(/show the QR code to our staff/);
});
