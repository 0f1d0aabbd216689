/*
 * Checks that the server guide is complete: the app must be able to sell a product, sell a dish
 * and delete an account with nothing but what the guide documents. At load time, the guide's
 * Markdown is parsed into endpoint patterns, and its first two JSON blocks, in that order, become
 * the initial settings and the restaurant theme. openGuideShop then puts a filter built from these
 * between the app and the sample server. It stores the page in a shared variable, which the step
 * helpers and the clean-up after each test use, so every test must call it first.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Page } from 'playwright-core';
import { getButton, waitForThankYouPage } from './payment-steps';
import { openShop, type Shop } from './shop';

/** The page that explains how to connect a company's own server. */
const guide = readFileSync(join(__dirname, '../docs/server.md'), 'utf8');

/**
 * Turns inline code such as "GET carts/:id" into the pattern ^GET carts/[^/]+$, so a parameter
 * matches exactly one path segment.
 */
const endpointPatterns = [...guide.matchAll(/`((?:GET|POST|PUT|DELETE) [^`]+)`/g)].map(
  ([, endpoint = '']) => new RegExp(`^${endpoint.replace(/:\w+/g, '[^/]+')}$`),
);

const THEME_SETTING = 'theme.mobile.config';

/** The system settings for a new shop, including its theme, and the theme options for restaurants. */
const [initialSettings, restaurantTheme] = [...guide.matchAll(/```json\n(.*?)```/gs)].map(([, text = '']) =>
  JSON.parse(text),
);

let shop: Shop;
let page: Page;
beforeAll(async () => {
  shop = await openShop();
});
beforeEach(() => shop.reset());
// Stop intercepting requests. Otherwise, those that are still pending when the browser closes fail the test.
afterEach(() => page.unrouteAll({ behavior: 'ignoreErrors' }));
afterAll(() => shop.close());

/**
 * Opens the app with a server that has only the endpoints and settings from the guide, and sends no checksums.
 * Adds the sample shop's colours, because the built-in colours have too little contrast.
 */
async function openGuideShop(path: string, themeOptions: object = {}) {
  // visit() has already loaded a path when it returns the page. Opening the app's path here would
  // let its first requests through before the filter exists, so that path is loaded last.
  page = await shop.visit('/dev');
  // [^?]+ keeps the match within the path, so a query string that contains "/api/" is not
  // intercepted.
  await page.route(/^[^?]+\/(api\/|maintenance\.json)/, async (route) => {
    const { pathname } = new URL(route.request().url());
    // Drops the API prefix with its two variable segments: a POST to /api/v2/a/b/carts becomes
    // "POST carts". Other paths stay whole, as in "GET /maintenance.json".
    const endpoint = `${route.request().method()} ${pathname.replace(/^\/api\/v2\/[^/]+\/[^/]+\//, '')}`;
    if (!endpointPatterns.some((pattern) => pattern.test(endpoint)))
      return route.fulfill({ status: 404, json: { code: 404 } });
    const response = await route.fetch();
    const { cache_checksum: _, ...body } = await response.json();
    if (endpoint === 'GET system_settings') {
      const isTheme = ({ name }: { name: string }) => name === THEME_SETTING;
      // Keeps the sample shop's theme variables before the next statement replaces the settings
      // they come from.
      const { variables } = body.data.system_settings.find(isTheme).value;
      body.data.system_settings = initialSettings.map((setting: { name: string; value: object }) =>
        isTheme(setting) ? { ...setting, value: { ...setting.value, ...themeOptions, variables } } : setting,
      );
    }
    // Status and headers come from the real response, and only the body is replaced.
    return route.fulfill({ response, json: body });
  });
  await page.goto(shop.url + path);
}

async function signIn() {
  await getButton(page, 'Sign In with Email').click();
  await page.getByRole('textbox', { name: 'Email' }).fill('member@example.com');
  await page.getByLabel('Password', { exact: true }).fill('shop-server');
  await getButton(page, 'Sign In').click();
}

/**
 * Presses Checkout twice, because a guest has to sign in after the first press.
 */
async function addToCartAndCheckOut(productTitle: string) {
  await page.getByText(productTitle).filter({ visible: true }).first().click();
  await getButton(page, 'Add to Cart').click();
  await page.getByText('Added to your bag.').waitFor();
  // Matches only the start of the name, because the tab's label can include the number of items,
  // as in "Cart, 1".
  await page.getByRole('tab', { name: /^Cart/ }).click();
  await getButton(page, 'Checkout').click();
  await signIn();
  await getButton(page, 'Checkout').click();
}

/**
 * Places the order in two rounds: the first press comes before the payment method is chosen, the
 * second after it.
 */
async function payByBankTransfer() {
  await page.getByRole('checkbox').press('Space');
  await getButton(page, 'Place Order').click();
  await getButton(page, 'Confirm').click();
  await getButton(page, 'Bank transfer').click();
  await getButton(page, 'Place Order').click();
  await waitForThankYouPage(page);
}

test('sells a product with only the endpoints and settings from the guide', async () => {
  await openGuideShop('/');
  await addToCartAndCheckOut('Ash table lamp');
  await page.getByRole('radio', { name: /^Standard delivery/ }).click();
  await payByBankTransfer();
});

test('sells a dish to take away with only the endpoints and settings from the guide', async () => {
  await openGuideShop('/order_method/takeAway?storeCode=K01', restaurantTheme);
  await addToCartAndCheckOut('Barbecued pork noodles');
  await getButton(page, /^Take-Away Time/).click();
  await page.getByRole('radio', { name: 'Now' }).click();
  await payByBankTransfer();
});

test('deletes an account with only the endpoints and settings from the guide', async () => {
  await openGuideShop('/user');
  await getButton(page, 'Sign Up or Login').click();
  await signIn();
  await getButton(page, 'Personal details').click();
  await getButton(page, 'Delete Account').click();
  await page.getByRole('checkbox').first().press('Space');
  await page.getByRole('checkbox').last().press('Space');
  await page.getByRole('textbox', { name: 'Reason' }).fill('Moving abroad');
  await getButton(page, 'Yes, Delete Now').click();
  await page.getByText('Your account has been permanently deleted.').waitFor();
});
