/*
 * Runs an HTTP server around one shop object that is held in a local variable. Parsers, hooks and
 * routes are registered first and the port is opened last, so no request can arrive at a
 * half-built app. The route groups get a getter instead of the shop itself, because a reset
 * replaces the whole object. The caller receives the address in use and a function that stops the
 * server.
 */
import Fastify from 'fastify';
import { streamNotifications } from './dev/push';
import { devRoutes } from './dev/routes';
import { servePictures } from './drawings/serve-pictures';
import { addressRoutes } from './routes/addresses';
import { addUploadRoutes, attachmentRoutes } from './routes/attachments';
import { cartRoutes } from './routes/carts';
import { catalogueRoutes } from './routes/catalogue';
import { checkoutRoutes } from './routes/checkout';
import { contentRoutes } from './routes/content';
import { couponRoutes } from './routes/coupons';
import { customerRoutes } from './routes/customers';
import { favouriteRoutes } from './routes/favourites';
import { loyaltyRoutes } from './routes/loyalty';
import { messageRoutes } from './routes/messages';
import { orderRoutes } from './routes/orders';
import { paymentRoutes } from './routes/payments';
import { referenceRoutes } from './routes/reference';
import { returnRoutes } from './routes/returns';
import { signInRoutes } from './routes/sign-in';
import { startRoutes } from './routes/start';
import { storeRoutes } from './routes/stores';
import { tableRoutes } from './routes/tables';
import { buildShop, type ResetOptions } from './state/shop';
import { serveWebApp } from './web/application';
import { allowAllOrigins } from './wire/cors';
import { addRoutes, applyRequestRules, sendError } from './wire/routing';

export interface ShopServer {
  port: number;
  url: string;
  close: () => Promise<void>;
}

interface ServerOptions {
  /** The port to listen on, or 0 for any free port. */
  port: number;
  /** Folder of the exported web app. */
  webRoot?: string;
  /** Must be a loopback host, because the sample data is not protected. */
  host?: string;
}

const loopbackHosts = ['localhost', '127.0.0.1', '::1'];

export async function startShopServer({
  port,
  webRoot,
  host = 'localhost',
}: ServerOptions): Promise<ShopServer> {
  if (!loopbackHosts.includes(host))
    throw new Error(`The shop server listens on this machine only, not on ${host}`);
  let shop = buildShop();
  // Bodies may be up to 20,000,000 bytes. Closing the app also ends open connections, so close()
  // does not wait for clients that keep theirs alive.
  const app = Fastify({
    routerOptions: { ignoreDuplicateSlashes: true, ignoreTrailingSlash: true, maxParamLength: 500 },
    bodyLimit: 20_000_000,
    forceCloseConnections: true,
  });

  // Fastify prefers a parser for the exact content type to the '*' one, so its built-in JSON
  // parser would otherwise still handle application/json.
  app.removeAllContentTypeParsers();
  // If a field name occurs twice, the last value wins: a=1&a=2 gives { a: '2' }.
  app.addContentTypeParser('application/x-www-form-urlencoded', { parseAs: 'string' }, (_, body, done) =>
    done(null, Object.fromEntries(new URLSearchParams(body as string))),
  );
  // Reads any other body as JSON, whatever its content type says. An empty body counts as {}.
  app.addContentTypeParser('*', { parseAs: 'string' }, (_, body, done) => {
    try {
      done(null, body ? JSON.parse(body as string) : {});
    } catch {
      done(Object.assign(new Error('The body is not JSON'), { statusCode: 400 }));
    }
  });

  allowAllOrigins(app);
  // The date follows the shop's clock, which a reset can move. Hooks run in the order they are
  // added, so this header is set before the request rules below run.
  app.addHook('onRequest', async (_, reply) => {
    reply.header('date', shop.clock.now().toUTCString());
  });
  app.addHook('onRequest', (request, reply) => applyRequestRules(shop, request, reply));
  app.setErrorHandler(sendError);

  const getShop = () => shop;
  // Edits made since the last build disappear with the old object. Code that keeps a shop instead
  // of calling getShop again would go on using the old one.
  const resetShop = (options: ResetOptions) => {
    shop = buildShop(options);
  };
  for (const routes of [
    startRoutes,
    referenceRoutes,
    storeRoutes,
    catalogueRoutes,
    contentRoutes,
    signInRoutes,
    customerRoutes,
    addressRoutes,
    attachmentRoutes,
    couponRoutes,
    favouriteRoutes,
    loyaltyRoutes,
    messageRoutes,
    cartRoutes,
    checkoutRoutes,
    orderRoutes,
    paymentRoutes,
    returnRoutes,
    tableRoutes,
    devRoutes(resetShop),
  ]) {
    addRoutes(app, getShop, routes);
  }
  servePictures(app);
  streamNotifications(app);
  addUploadRoutes(app, getShop);
  serveWebApp(app, webRoot);

  await app.listen({ port, host });
  const address = app.server.address();
  // If port 0 was requested, the system picks the port, and it is known only once listen has
  // finished.
  const actualPort = address && typeof address === 'object' ? address.port : port;
  return { port: actualPort, url: `http://localhost:${actualPort}`, close: () => app.close() };
}
