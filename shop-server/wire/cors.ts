import type { FastifyInstance } from 'fastify';

const corsHeaders = {
  'access-control-allow-origin': '*',
  'access-control-allow-methods': 'GET, POST, PUT, DELETE',
  'access-control-allow-headers':
    'Content-Type, X-Auth-Token, X-DEVICE-UDID, X-APP-VERSION, web-app-version, X-REQUEST-SOURCE, X-TARVEX-WEBVIEW',
  // Expose the server's time to the web app, which uses it to correct the device's clock.
  'access-control-expose-headers': 'Date',
  // Cache the result of preflight requests. Otherwise, browsers send one before every request.
  'access-control-max-age': '7200',
};

/** Allows requests from other origins, because the web app's development server has its own port. */
export function allowAllOrigins(app: FastifyInstance) {
  app.addHook('onRequest', async (request, reply) => {
    reply.headers(corsHeaders);
    if (request.method === 'OPTIONS') return reply.code(204).send();
  });
}
