import { startPhone } from './phone';

test('lets a member select another address if the first address is outside the delivery area', async () => {
  const phone = await startPhone({
    customer: 'Every Member',
    link: '/order_method/delivery',
    prepare: ({ callDevEndpoint }) => callDevEndpoint('PUT', 'records/delivery_addresses/3', { lat: 23 }),
  });
  await phone.press('button', 'Choose a delivery address');
  await phone.press('radio', /Temple House/);
  await phone.press('button', 'Continue');
  await phone.press('button', 'Start Ordering');
  await phone.see("We don't deliver to that location");
  await phone.press('button', 'Dismiss');
  await phone.press('button', /Temple House/);
  await phone.press('radio', /Ladder Court/);
  await phone.press('button', 'Continue');
  await phone.press('button', 'Start Ordering');
  await phone.waitForRoute('ShopHome');
  await phone.press('link', 'Mains');
  await phone.waitForRoute('Products');
});

test('delivers to an address that was added in the order method sheet', async () => {
  const phone = await startPhone({ customer: 'Every Member', link: '/order_method/delivery' });
  await phone.press('button', 'Choose a delivery address');
  await phone.press('button', 'Add');
  await phone.press('button', /^Area/);
  await phone.press('radio', 'Kowloon');
  await phone.press('button', /^District/);
  await phone.press('radio', 'Jordan');
  await phone.type('Flat, floor and building', 'Moon House');
  await phone.press('button', 'Submit');
  await phone.press('button', 'Start Ordering');
  await phone.find('button', /^Food Delivery: Moon House/);
});

test('lets a guest select a store after the order method has been selected', async () => {
  const value = { screens: { order_method: { store_locator: { enable_filter: false } } } };
  const phone = await startPhone({
    prepare: ({ callDevEndpoint }) =>
      callDevEndpoint('PUT', 'settings/theme.mobile.config', { merge: true, value }),
  });
  await phone.press('tab', 'Shop');
  await phone.press('button', 'Online Store');
  await phone.see('Nearest');
  await phone.press('radio', /Lanvoy Central/);
  await phone.find('button', 'Retail: Lanvoy Central');
});

test("fills in a new address from the phone's position", async () => {
  const phone = await startPhone({
    customer: 'Gift Friend',
    link: '/user/addresses',
    prepare: ({ callDevEndpoint }) =>
      callDevEndpoint('PUT', 'settings/address.delivery_address.lat_long_are_mandatory', { value: true }),
  });
  await phone.press('button', /^Add .*New Address$/);
  await phone.see('Hong Kong Island');
  await phone.press('button', /^District/);
  await phone.press('radio', 'Sheung Wan');
  await phone.press('button', 'Submit');
  await phone.see(/Old Godown, 33 Ladder Street, Sheung Wan/);
});
