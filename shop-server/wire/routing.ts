import { setTimeout as wait } from 'node:timers/promises';
import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';
import type { RequestRule, Shop } from '../state/shop';
import { getChecksums } from './checksums';
import { fromWireFormat, toWireFormat } from './convert';
import { createNotFoundError, ErrorResponse } from './errors';
import { filterByIncludes } from './includes';
import { locales, ShopRequest } from './shop-request';
import { isChineseLocale } from './text';

/** A response body that isn't wrapped in a `data` object. */
export class UnwrappedResponse {
  constructor(readonly record: unknown) {}
}

/** A web page. Clients that request JSON get `record` instead. */
export class Page {
  constructor(
    readonly html: string,
    readonly record: object = {},
  ) {}
}

/** Redirects the browser after a form submission. Clients that request JSON get `record` instead. */
export class Redirect {
  constructor(
    readonly url: string,
    readonly record: object = {},
  ) {}
}

export type Handler = (req: ShopRequest) => object | undefined;

/**
 * Handlers by method and path, such as "GET stores". Paths without a leading slash are relative to
 * "/api/v2/:locale/:channel/".
 */
export type Routes = Record<string, Handler>;

const getNonEmptyString = (value: unknown) => (typeof value === 'string' && value ? value : undefined);

export const acceptsHtml = (request: FastifyRequest) => !!request.headers.accept?.includes('text/html');

const getOrigin = (request: FastifyRequest) => `${request.protocol}://${request.host}`;

function parseQuery(request: FastifyRequest) {
  const query = new Map<string, string[]>();
  const { searchParams } = new URL(request.url, 'http://localhost');
  for (const [key, value] of searchParams) {
    const name = key.replace(/\[\d*\]$/, '');
    query.set(name, [...(query.get(name) ?? []), value]);
  }
  return query;
}

/**
 * Whether a query parameter contains a placeholder that the app should have replaced. Ignores `q`, because
 * customers can search for any text.
 */
const hasPlaceholder = ([name, values]: [string, string[]]) =>
  name !== 'q' && values.some((value) => /\{\{.+\}\}|%\{.+\}/.test(value));

function createShopRequest(shop: Shop, request: FastifyRequest): ShopRequest {
  const { locale, channel, ...pathParams } = request.params as Record<string, string>;
  const query = parseQuery(request);
  const channelCode =
    channel === 'mobile_membership_upgrade' ? 'membership_upgrade' : channel?.replace(/^mobile_/, '');
  if (channel !== undefined) {
    const isKnownChannel =
      channel.startsWith('mobile_') && shop.channels.some((item) => item.code === channelCode);
    if (!locale || !locales.includes(locale) || !isKnownChannel) throw createNotFoundError();
    if ([...query].some(hasPlaceholder)) {
      throw new ErrorResponse(422, {
        message: 'The query contains a placeholder that the app should have replaced.',
      });
    }
  }
  const requestedLocale = locale ?? query.get('locale')?.[0];
  return new ShopRequest(
    shop,
    requestedLocale && locales.includes(requestedLocale) ? requestedLocale : 'en-HK',
    channelCode ?? 'ecom',
    pathParams,
    query,
    fromWireFormat(request.body ?? {}),
    request.body ?? {},
    getOrigin(request),
    getNonEmptyString(request.headers['x-auth-token']),
    getNonEmptyString(request.headers['x-device-udid']),
  );
}

const getWireFormatOptions = (request: FastifyRequest) => {
  const { locale } = request.params as { locale?: string };
  const requestedLocale = locale ?? parseQuery(request).get('locale')?.[0];
  return {
    chinese: isChineseLocale(requestedLocale),
    simplified: requestedLocale === 'zh-CN',
    origin: getOrigin(request),
  };
};

function sendResponse(
  req: ShopRequest,
  result: object | undefined,
  request: FastifyRequest,
  reply: FastifyReply,
) {
  const convertValue = (value: unknown) => toWireFormat(value, req);
  if (result instanceof Redirect || result instanceof Page) {
    // Send payment pages as HTML unless the request asks for JSON. The app fetches some of these pages
    // without an `Accept` header.
    const isPaymentPage = result instanceof Page && request.url.startsWith('/dev/pay/');
    const wantsHtml = isPaymentPage ? request.headers.accept !== 'application/json' : acceptsHtml(request);
    if (!wantsHtml) return reply.send(convertValue(result.record));
    return result instanceof Redirect
      ? reply.redirect(convertValue(result.url) as string, 303)
      : reply.type('text/html; charset=utf-8').send(convertValue(result.html));
  }
  const isApiRequest = request.url.startsWith('/api');
  const filterPayload = (data: unknown) =>
    isApiRequest ? filterByIncludes(data, req.getListParam('includes') ?? []) : data;
  const responseBody =
    result instanceof UnwrappedResponse
      ? (convertValue(result.record) as object)
      : { data: filterPayload(convertValue(result ?? {})) };
  return reply.send(
    isApiRequest ? { ...responseBody, cache_checksum: convertValue(getChecksums(req)) } : responseBody,
  );
}

/** Sends any error as an error response in the API's format. */
export function sendError(error: unknown, request: FastifyRequest, reply: FastifyReply) {
  const status = (error as { statusCode?: number }).statusCode;
  let errorResponse = error instanceof ErrorResponse ? error : new ErrorResponse(422);
  if (!(error instanceof ErrorResponse) && !(status && status < 500)) {
    console.error(`shop server: ${request.method} ${request.url} failed`, error);
    errorResponse = new ErrorResponse(500, {
      status: 500,
      message: 'Unexpected error in the shop server. See its log for details.',
    });
  }
  return reply
    .code(errorResponse.status)
    .send(toWireFormat(errorResponse.body(), getWireFormatOptions(request)));
}

const apiPathPrefixPattern = /^\/+api\/+v2\/+[^/]+\/+[^/]+\/+/;

const matchesRule = (rule: RequestRule, method: string, path: string) => {
  const [ruleSegments, pathSegments] = [rule.path.split('/'), path.split('/')];
  return (
    (!rule.method || rule.method.toUpperCase() === method) &&
    rule.times !== 0 &&
    ruleSegments.length === pathSegments.length &&
    ruleSegments.every((segment, index) => segment === '*' || segment === pathSegments[index])
  );
};

const requestsWithLostResponse = new WeakSet<FastifyRequest>();

/** Applies the first request rule that matches: delays the request, drops it or responds with an error. */
export async function applyRequestRules(shop: Shop, request: FastifyRequest, reply: FastifyReply) {
  const path = (request.url.split('?')[0] ?? '').replace(apiPathPrefixPattern, '');
  const rule = shop.switches.rules.find((item) => matchesRule(item, request.method, path));
  if (!rule || request.url.startsWith('/dev')) return;
  if (rule.times) rule.times -= 1;
  if (rule.delay) await wait(rule.delay);
  if (rule.loseResponse) requestsWithLostResponse.add(request);
  else if (rule.drop) {
    reply.hijack();
    request.raw.destroy();
  } else if (rule.code || rule.status) {
    const { code = rule.status ?? 422, status, message } = rule;
    throw new ErrorResponse(code, { status, message });
  }
}

export function addRoutes(app: FastifyInstance, getShop: () => Shop, routes: Routes) {
  for (const [route, handler] of Object.entries(routes)) {
    const [method = '', path = ''] = route.split(' ');
    app.route({
      method,
      url: path.startsWith('/') ? path : `/api/v2/:locale/:channel/${path}`,
      handler: (request, reply) => {
        const req = createShopRequest(getShop(), request);
        if (req.deviceId && req.customer) req.shop.userIdByDevice.set(req.deviceId, req.customer.id);
        const result = handler(req);
        if (!requestsWithLostResponse.has(request)) return sendResponse(req, result, request, reply);
        reply.hijack();
        // Send part of a response before closing the connection. Otherwise, browsers would retry the request
        // automatically.
        request.socket.end('HTTP/1.1 200 OK\r\nContent-Length: 100\r\n\r\n{');
      },
    });
  }
}
