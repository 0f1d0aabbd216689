/*
 * Follows customers who choose how and where they receive an order: delivery to a new address,
 * take-away from a store, or retail. It also covers the store filters, the booking page and the
 * address book. The tests start as a guest or as a sample customer and work mainly through the
 * short helpers below, which press the first match for a role and name. Data is reset before each
 * test, so addresses and settings from one test should not reach the next.
 */
import type { Page } from 'playwright-core';
import { openShop, type Shop, signInWithPassword } from './shop';

let shop: Shop;
beforeAll(async () => {
  shop = await openShop();
});
beforeEach(() => shop.reset());
afterAll(() => shop.close());

type Role = 'button' | 'checkbox' | 'link' | 'radio' | 'tab';
/**
 * A plain string matches any part of a name, regardless of case, so several elements can qualify
 * and the first one is used. Tests pass an anchored expression such as /^Add$/ where a longer name
 * must not match.
 */
const getFirstByRole = (page: Page, role: Role, name: string | RegExp) =>
  page.getByRole(role, { name }).first();
const press = (page: Page, role: Role, name: string | RegExp) => getFirstByRole(page, role, name).click();
/**
 * Both parts are needed: the page can read the coordinates only if the permission is granted.
 */
const tungChungLocationOptions = {
  permissions: ['geolocation'],
  geolocation: { latitude: 22.2889, longitude: 113.9412 },
};

/**
 * The sheet must be open and show the current method. The exact match tells the button "Take-Away"
 * from one that also names the store, such as "Take-Away: ...".
 */
async function selectOrderMethod(page: Page, currentMethod: string, newMethod: string) {
  await page.getByRole('button', { name: currentMethod, exact: true }).click();
  await page.getByText(newMethod, { exact: true }).click();
}

/**
 * Expects an open address form. It doesn't fill in a name, so a customer whose form needs one must
 * get it before this call, as in the test with the new member.
 */
async function submitAddress(page: Page, building: string) {
  await press(page, 'button', /^Area/);
  await press(page, 'radio', 'Hong Kong Island');
  await press(page, 'button', /^District/);
  await press(page, 'radio', 'Sheung Wan');
  await page.getByLabel('Flat, floor and building').fill(building);
  await press(page, 'button', 'Submit');
}

test('starts a delivery order after a new member has added an address', async () => {
  const page = await shop.signIn('/shop', 'New Member');
  await press(page, 'button', 'Order Method');
  await selectOrderMethod(page, 'Retail', 'Food Delivery');
  await press(page, 'button', 'Choose a delivery address');
  await page.getByLabel('First Name').fill('Mei');
  await page.getByLabel('Last Name').fill('Chan');
  await submitAddress(page, 'Ladder Court');
  await press(page, 'button', 'Start Ordering');
  // The button that shows the order method now names the building, which proves that the new
  // address was selected.
  await getFirstByRole(page, 'button', /^Food Delivery: Ladder Court/).waitFor();
  await press(page, 'link', /^Mains$/);
  await getFirstByRole(page, 'link', /HK\$/).waitFor();
});

test('returns to the order method sheet after a sign-in, and delivers to a new address', async () => {
  const page = await shop.visit('/order_method/delivery');
  await press(page, 'button', 'Choose a delivery address');
  await signInWithPassword(page);
  // The sign-in must lead back to the same sheet, where the button has to be pressed again.
  await press(page, 'button', 'Choose a delivery address');
  await press(page, 'button', /^Add$/);
  await submitAddress(page, 'Moon House');
  await press(page, 'button', 'Start Ordering');
  await getFirstByRole(page, 'button', /^Food Delivery: Moon House/).waitFor();
});

test('opens a product list once the order method is selected, even after a reload', async () => {
  const page = await shop.visit('/shop/category?filters|categoryCode=coats');
  // Wait until the sheet has appeared once. Otherwise, the reload could come too early to test
  // that it opens again.
  await getFirstByRole(page, 'button', 'Start Shopping').waitFor();
  await page.reload();
  await press(page, 'button', 'Start Shopping');
  await getFirstByRole(page, 'link', /Light raincoat/).waitFor();
});

test("opens the booking page of the selected store in the customer's language", async () => {
  const page = await shop.visit('/user/stores/201', { locale: 'zh-HK' });
  await press(page, 'button', '立即訂座');
  // The booking page is in a frame, which page locators don't search. The heading is the Chinese
  // name of Sheung Wan, the store with the number 201.
  await page.frameLocator('iframe').getByRole('heading', { name: /上環/ }).waitFor();
});

test('discards store filters unless the customer applies them', async () => {
  // Adds the category menu to the search screen. The last steps of this test browse through it.
  const search = { content_sequence: ['categoryAccordionMenu', 'contentGroups'] };
  await shop.callDevEndpoint('PUT', 'settings/theme.mobile.config', {
    value: { screens: { search } },
    merge: true,
  });
  // Open the category menu without an animation. Otherwise, Playwright scrolls the half-open menu, which moves
  // back during the click.
  const page = await shop.visit('/user/stores', { ...tungChungLocationOptions, reducedMotion: 'reduce' });
  await page.getByRole('heading', { name: 'Nearest' }).waitFor();
  await getFirstByRole(page, 'link', /Tung Chung/).waitFor();
  // Runs the same steps twice, and only the second round applies the filter. Since the checkbox
  // must be unchecked each time, the second round fails if closing the sheet has kept the choice.
  for (const buttonName of ['Close', 'Apply']) {
    await press(page, 'button', 'Filter by');
    await press(page, 'button', 'Brand');
    await page.getByRole('checkbox', { name: 'Lanvoy Kitchen', checked: false }).click();
    await press(page, 'button', 'Back');
    await press(page, 'button', buttonName);
  }
  // Tung Chung was listed before, so its disappearance shows that the brand filter now works.
  await getFirstByRole(page, 'link', /Tung Chung/).waitFor({ state: 'detached' });
  await press(page, 'link', /Sheung Wan/);
  await page.waitForURL(/stores\/201$/);
  await press(page, 'button', 'Take-Away');

  await press(page, 'button', /^Take-Away: .*Sheung Wan/);
  // Changes to a store that is closed at the test's default time, and then leaves take-away for
  // retail.
  await press(page, 'button', /^Lanvoy Kitchen Sheung Wan/);
  await press(page, 'radio', /Wan Chai/);
  await page.getByText('Our shop is currently closed.').waitFor();
  await press(page, 'button', 'Try another shop');
  await selectOrderMethod(page, 'Take-Away', 'Retail');
  await press(page, 'button', 'Start Shopping');
  // Asking for a collapsed button makes sure that the click opens the section rather than closing
  // it.
  await page.getByRole('button', { name: 'Clothes', expanded: false }).click();
  await page.getByRole('button', { name: 'Accessories', expanded: false }).click();
  await press(page, 'link', /^Shoes$/);
  await getFirstByRole(page, 'link', /HK\$/).waitFor();
});

test('saves and deletes an address that was found on the map', async () => {
  // Makes coordinates mandatory, so the address has to come from the map search.
  await shop.callDevEndpoint('PUT', 'settings/address.delivery_address.lat_long_are_mandatory', {
    value: true,
  });
  const page = await shop.signIn('/user/addresses', 'New Member');
  await press(page, 'button', 'Add a New Address');
  await page.getByPlaceholder('Search').fill('Riverside');
  await press(page, 'button', /^Riverside Plaza/);
  // Wait until the search result has filled in the area. The district is still chosen by hand.
  await getFirstByRole(page, 'button', /New Territories/).waitFor();
  await press(page, 'button', /^District/);
  await press(page, 'radio', 'Sha Tin');
  await page.getByLabel('First Name').fill('Mei');
  await page.getByLabel('Last Name').fill('Chan');
  // Submits the form from the last name field, without pressing a button.
  await page.keyboard.press('Enter');
  await press(page, 'link', /Riverside Plaza, 18 Bridge Road, Sha Tin/);
  // The coordinates of the search result must have been saved with the address.
  await page.getByText('22.38170, 114.18810').waitFor();
  await press(page, 'button', 'Expand');
  await press(page, 'button', 'Delete');
  // The new member had no other address, so deleting this one empties the book.
  await page.getByText('Your Address Book Is Empty').waitFor();
});
