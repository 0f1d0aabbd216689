import { startPhone } from './phone';

test('a customer sorts and filters a list', async () => {
  const phone = await startPhone();
  await phone.press('link', 'Clothes');
  await phone.press('button', 'Choose Method');
  await phone.press('button', 'Start Shopping');
  await phone.see('Showing: 26 items');
  await phone.press('tab', 'Clothing');
  await phone.see('Showing: 15 items');
  await phone.press('button', 'Sort');
  await phone.press('radio', 'Price: low to high');
  await phone.press('button', 'FILTERS');
  await phone.press('button', /Brands/);
  await phone.press('checkbox', /Bobbin Lane/);
  await phone.press('checkbox', /Dune & Daughter/);
  await phone.press('button', 'VIEW ITEMS');
  await phone.see('Showing: 5 items');
});

test('a member is still signed in after a restart, and is told when the connection goes', async () => {
  const phone = await startPhone({ as: 'Every Member' });
  await phone.restart();
  // An earlier generation of the application has left its state on iPhones under this key.
  if (phone.os === 'ios') expect(phone.native.values.has('@ZQ:com.lanvoy.shop/store')).toBe(true);
  await phone.waitFor(() =>
    expect(JSON.stringify(phone.getState().userProfile)).toContain('member@example.com'),
  );
  phone.setOnline(false);
  phone.openLink('/shop/product/1002');
  await phone.waitForRoute('NetworkConnectionModal');
});

test('each launch opens its own link, also in a process that has opened another one before', async () => {
  const phone = await startPhone({ link: '/shop/product/1009' });
  await phone.see('Ash table lamp');
  phone.reopen('/shop/product/1003');
  await phone.see('Belted wool coat');
  phone.openLink('/user');
  await phone.waitForRoute('AccountHome');
  phone.reopen();
  await phone.waitForRoute('Home');
});

test('a web link opens its page also when the phone hands it over a moment late', async () => {
  const link = 'https://shop.lanvoy.example/en-HK/product/1009';
  const phone = await startPhone({ native: { lateLink: link } });
  await phone.waitForRoute('ProductDetail');
});
