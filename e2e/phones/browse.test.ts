/*
 * Checks product lists, the stored sign-in and launch links on a simulated phone. The tests reach
 * the app in different ways: restart() starts it again with its stored data, reopen() launches it
 * again in the same process, with or without a link, and openLink() sends a link to the running
 * app.
 */
import { startPhone } from './phone';

test('sorts and filters a product list', async () => {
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
  // The list narrows from 26 items to 15 under Clothing and to 5 with the two brands, so the
  // filters must work on top of the tab.
  await phone.see('Showing: 5 items');
});

test('keeps a member signed in after a restart', async () => {
  const phone = await startPhone({ customer: 'Every Member' });
  await phone.restart();
  // Check that iOS still uses the storage key of older app versions. With another key, customers would lose
  // their stored data when they update the app.
  if (phone.os === 'ios') expect(phone.native.storedValues.has('@ZQ:com.lanvoy.shop/store')).toBe(true);
  await phone.waitFor(() =>
    expect(JSON.stringify(phone.getState().userProfile)).toContain('member@example.com'),
  );
  // The phone goes offline before the link opens, so the product can't be loaded and the app must
  // show the connection modal instead.
  phone.setOnline(false);
  phone.openLink('/shop/product/1002');
  await phone.waitForRoute('NetworkConnectionModal');
});

test('ignores the previous launch link when the app is reopened in the same process', async () => {
  const phone = await startPhone({ link: '/shop/product/1009' });
  await phone.see('Ash table lamp');
  phone.reopen('/shop/product/1003');
  await phone.see('Belted wool coat');
  phone.openLink('/user');
  await phone.waitForRoute('AccountHome');
  // Reopening without a link must lead to Home. A product screen here would mean that the link of
  // an earlier launch was used again.
  phone.reopen();
  await phone.waitForRoute('Home');
});

test('opens the product from a web link that the app receives shortly after launch', async () => {
  const link = 'https://shop.lanvoy.example/en-HK/product/1009';
  const phone = await startPhone({ native: { delayedLaunchLink: link } });
  await phone.waitForRoute('ProductDetail');
});
