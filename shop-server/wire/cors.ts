import type { FastifyInstance } from 'fastify';

const headers = {
  'access-control-allow-origin': '*',
  'access-control-allow-methods': 'GET, POST, PUT, DELETE',
  'access-control-allow-headers':
    'Content-Type, X-Auth-Token, X-DEVICE-UDID, X-APP-VERSION, web-app-version, X-REQUEST-SOURCE, X-TARVEX-WEBVIEW',
  // The application corrects the device's clock by it.
  'access-control-expose-headers': 'Date',
  // Otherwise a browser asks again before every request.
  'access-control-max-age': '7200',
};

/** The application may be served from another origin than the API, such as a bundler with live reload. */
export function allowEveryOrigin(app: FastifyInstance) {
  app.addHook('onRequest', async (request, reply) => {
    reply.headers(headers);
    if (request.method === 'OPTIONS') return reply.code(204).send();
  });
}
