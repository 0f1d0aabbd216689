import { startPhone } from './phone';

test('opens the requested screen after a guest has signed in by SMS', async () => {
  const phone = await startPhone({ link: '/user/orders' });
  await phone.signInBySms();
  await phone.waitForRoute('OrdersHome');
});

test('finishes the WhatsApp sign-in when the customer returns through the same gift link', async () => {
  const giftLink = '/user/coupons/tokens/GIFT%2F1?transfer=a%2Bb&couponId=1';
  const tokenFields = { token: 'GIFT/1', transferToken: 'a+b', transferState: 'transfer_in_progress' };
  const phone = await startPhone({
    link: giftLink,
    prepare: ({ callDevEndpoint }) => callDevEndpoint('PUT', 'records/couponTokens/1006', tokenFields),
  });
  await phone.press('button', 'New here? Sign up');
  await phone.type('Mobile Number', '00000001');
  await phone.press('button', 'Continue');
  await phone.press('button', 'Sign In Via WhatsApp');
  await phone.press('button', 'Continue on WhatsApp');
  await phone.waitFor(() => expect(phone.native.openedUrls).toHaveLength(1));
  phone.setAppState('background');
  const message = new URL(phone.native.openedUrls[0]!).searchParams.get('text') ?? '';
  await fetch(/http\S+/.exec(message)?.[0] ?? '');
  phone.openLink(giftLink);
  phone.setAppState('active');
  await phone.waitForRoute('CouponTokenDetailByToken');
});

test('returns to the open order or product after a customer whose session expired has signed in again', async () => {
  const phone = await startPhone({ customer: 'Every Member', link: '/user/orders' });
  await phone.find('link', /#C1022/);
  await phone.callDevEndpoint('POST', 'sign_out');
  await phone.press('link', /#C1022/);
  await phone.see('Please sign in again.');
  await phone.press('button', 'Try Again');
  await phone.signInBySms();
  await phone.see('Delivery Status: Preparing');

  phone.openLink('/shop/product/1009');
  await phone.see('Ash table lamp');
  phone.openLink('/shop/product/1003');
  await phone.see('Belted wool coat');
  await phone.callDevEndpoint('POST', 'sign_out');
  await phone.press('button', /favourites/i);
  await phone.press('button', 'OK');
  // Sign in without a verification code, because the server already trusts this phone.
  await phone.press('button', 'New here? Sign up');
  await phone.type('Mobile Number', '00000001');
  await phone.press('button', 'Continue');
  await phone.waitForRoute('ProductDetail');
  await phone.find('heading', /Belted wool coat/);
});

test('registers a new customer with the selected country calling code', async () => {
  const value = { enable_membership_selection: false };
  const phone = await startPhone({
    link: '/user/orders',
    prepare: ({ callDevEndpoint }) =>
      callDevEndpoint('PUT', 'settings/theme.mobile.config', { value, merge: true }),
  });
  await phone.press('button', 'New here? Sign up');
  await phone.type('Mobile Number', '00000009');
  await phone.press('button', /Country code/);
  await phone.press('button', /Macao/);
  await phone.press('button', 'Continue');
  await phone.register();
  await phone.waitForRoute('OrdersHome');
  expect(phone.getState().userProfile.user).toMatchObject({ firstName: 'Ada', phone: '+85300000009' });
});

test('signs in with Apple on iOS and with Facebook on Android, even if the first attempt was cancelled', async () => {
  const phone = await startPhone({
    link: '/user/orders',
    native: { hasFacebookConfig: true, socialAccount: null },
  });
  await phone.find('button', 'Continue with Facebook');
  const [provider, buttonName] = phone.os === 'ios' ? ['apple', /Apple/] : ['facebook', /Facebook/];
  expect(phone.getScreen().queryAllByText(/Apple/)).toHaveLength(phone.os === 'ios' ? 1 : 0);
  await phone.press('button', buttonName);
  await phone.find('button', buttonName);
  phone.native.socialAccount = 'somebody-new';
  await phone.press('button', buttonName);
  await phone.waitForRoute('OrdersHome');
  expect(phone.native.alerts).toEqual([]);
  expect(phone.getState().userProfile.user.connectedSocialLoginProviders).toEqual([provider]);
});

test('explains why the Facebook sign-in fails on iOS if the customer has denied tracking', async () => {
  const phone = await startPhone({
    link: '/user/orders',
    native: { hasFacebookConfig: true, allowsTracking: false },
  });
  if (phone.os === 'ios') {
    await phone.press('button', /Facebook/);
    await phone.see(/only if you allow tracking/);
    await phone.press('button', 'OK');
    phone.native.allowsTracking = true;
  }
  await phone.press('button', /Facebook/);
  await phone.waitForRoute('OrdersHome');
});

test("opens the requested screen after a sign-in that restarts the app in the account's language", async () => {
  const phone = await startPhone({
    link: '/user/orders',
    prepare: async ({ callDevEndpoint }) => {
      await callDevEndpoint('PUT', 'settings/account.login.mobile.supported_codes', { value: ['email'] });
      await callDevEndpoint('PUT', 'records/users/1', { locale: 'zh-HK' });
    },
  });
  await phone.press('button', /with Email/);
  // Include a trailing space, which some keyboards add. The sign-in must ignore it.
  await phone.type('Email', 'member@example.com ');
  await phone.type('Password', 'shop-server', { submit: true });
  await phone.press('button', '立即重新啟動');
  await phone.waitFor(() => expect(phone.native.isRestartRequested).toBe(true));
  await phone.restart();
  await phone.waitForRoute('OrdersHome');
  await phone.goBack();
  await phone.waitForRoute('AccountHome');
});
