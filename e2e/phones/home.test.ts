import { startPhone } from './phone';

test('a member sees card, coupons and bookings on the home page and follows its links', async () => {
  const phone = await startPhone({ as: 'Every Member' });
  await phone.see('Hello, Every Member');
  await phone.see('2 Adult(s) 1 Kid(s)');
  await phone.press('link', /x3 COUPONS/);
  await phone.at('CouponTokensGroup');

  phone.open('/home');
  await phone.press('link', 'View All: Our shops and restaurants');
  await phone.press('link', 'Lanvoy Kitchen', -1);
  await phone.at('StoreLocatorHome');
});

test('a guest opens a link in the device’s browser, and products from a slide', async () => {
  const phone = await startPhone();
  await phone.press('link', 'How we make things');
  await phone.until(() => expect(phone.native.openedUrls).toEqual(['https://example.com/making']));
  await phone.press('button', 'The coat edit');
  await phone.at('Products');
});
