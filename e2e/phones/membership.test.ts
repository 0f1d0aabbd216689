import { completePaymentPage } from './payment-steps';
import { startPhone } from './phone';

test('shows the member QR code on launch if the customer has opted in', async () => {
  const phone = await startPhone({ customer: 'Every Member', link: '/memberQrcode' });
  await phone.see('M0001');
  phone.fireEvent(phone.getScreen().getByLabelText('Show QR Code on app launch'), 'valueChange', true);
  await phone.press('button', 'Close');
  await phone.restart();
  await phone.waitForRoute('MemberQrcodeModal');
  await phone.see('M0001');
  await phone.goBack();
  await phone.waitFor(() => expect(phone.getRouteName()).not.toBe('MemberQrcodeModal'));
});

test('deducts the points for a rank extension and lists them in the points history', async () => {
  const phone = await startPhone({ customer: 'Every Member', link: '/user/customer-ranks' });
  await phone.press('button', 'Extend');
  await phone.press('button', 'Use 2,000 points for 12 months');
  await phone.see('2,000 pts x 1');
  await phone.press('checkbox');
  await phone.press('button', 'Place Order');
  await phone.see('Confirm Order');
  await phone.see('One more year of Silver for points');
  await phone.press('button', 'Confirm');
  await phone.waitForRoute('CheckoutComplete');
  await phone.waitFor(() =>
    expect(phone.getState().userProfile.loyaltyInformation.totalLoyaltyPoints).toBe('1240.0'),
  );
  await phone.press('button', 'Continue');

  phone.openLink('/user/points-history');
  await phone.see('-2,000 pts');
  await phone.see('Lanvoy Central');
});

test('resumes the payment for a rank upgrade after a restart', async () => {
  const phone = await startPhone({ customer: 'Every Member', link: '/user/customer-ranks' });
  async function placeOrder() {
    await phone.press('button', 'Upgrade');
    await phone.press('button', 'Confirm');
    await phone.press('checkbox');
    await phone.press('button', 'Place Order');
  }
  await placeOrder();
  await phone.press('button', 'Confirm');
  await phone.find('button', 'One Time Payment');

  await phone.restart();
  phone.openLink('/user/customer-ranks');
  await placeOrder();
  await phone.press('button', 'Continue Payment');
  await phone.press('button', 'One Time Payment');
  await completePaymentPage(phone, 'paid');
  await phone.waitForRoute('CheckoutComplete');
  await phone.waitFor(() =>
    expect(phone.getState().userProfile.loyaltyInformation.currentCustomerRank?.code).toBe('gold'),
  );
});

test('copies and shares the referral code', async () => {
  const phone = await startPhone({ customer: 'Every Member', link: '/user/referral' });
  await phone.see('This Month');
  await phone.press('button', /M0001/);
  await phone.see('Referral Code Copied!');
  expect(phone.native.clipboard).toBe('M0001');
  await phone.press('button', 'Share My Referral Code');
  await phone.waitFor(() => expect(JSON.stringify(phone.native.sharedItems)).toContain('M0001'));
});
