import { type ShopServer, startShopServer } from '../shop-server/server';
import { openWebKit } from './webkit';

let shop: ShopServer;
let safari: Awaited<ReturnType<typeof openWebKit>>;
beforeEach(async () => {
  shop = await startShopServer({ port: 0, webRoot: `${__dirname}/../dist/web` });
  safari = await openWebKit();
});
afterEach(async () => {
  await shop.close();
  await safari.close();
});

const documents = [
  ['/shop/product/1009', 'Description', 'How to care for cotton shades'],
  ['/pages/by_id/2', 'Returns', /^Changed your mind/],
  ['/news/1', 'A pot for two', 'What we learned'],
] as const;

test('shows descriptions, help pages and news every time they are opened', async () => {
  // Open each document several times. A document that reports its height too early stays hidden, but only
  // occasionally.
  for (const [path, title, text] of [...documents, ...documents, ...documents]) {
    await safari.open(shop.url + path);
    await safari.see(text, title);
  }
});

test('places an order after signing in during checkout', async () => {
  await safari.open(`${shop.url}/shop/product/1009`);
  await safari.press('Add to Cart');
  await safari.see('Added to your cart.');
  await safari.press(/^Cart/);
  await safari.press('Checkout');

  await safari.press('Sign In with Mobile or Email');
  await safari.press('Email');
  await safari.type('Email', 'member@example.com');
  await safari.type('Password', 'shop-server');
  await safari.press('Sign In');

  await safari.press('Checkout');
  await safari.press('Start Shopping');
  await safari.press(/^Standard delivery/);
  await safari.press(/^I accept/);
  await safari.press('Continue to Payment');
  await safari.press('Confirm');
  await safari.press('One Time Payment');
  await safari.press('Pay', /./);
  await safari.see('Thank you for your order');
});
