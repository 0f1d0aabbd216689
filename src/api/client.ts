import { __CONF__ } from '@/core/config';
import { prioritiseRequest } from '@/core/first-screen';
import { isRecord } from '@/core/json';
import { toCamelCase, toSnakeCase } from '@/core/key-case';
import { getLocaleParam } from '@/core/locale';
import type { Json } from '@/core/records';
import { updateServerClock } from '@/core/shop-clock';
import { stateStore } from '@/core/store';
import { device } from '@/platform/device';
import { apiCallbacks } from './api-callbacks';
import { cancelRequest } from './cancel-request';
import { convertResponseToErrorObject, createNetworkError } from './error';
import { fetchText, type TextResponse } from './fetch-text';
import { appendQuery } from './query-string';
import { ResponseCacheStore } from './response-cache';
import { getSessionNumber } from './session-number';

const SCHEMA_VERSION = '2023-03-09';

export type Query = Record<string, unknown>;

export interface RequestOptions {
  /** Relative to the channel's URL; ignored when `url` is given. */
  path?: string;
  url?: string;
  params?: Query;
  headers?: Record<string, string | null | undefined>;
  cancelKey?: string;
  /** Cancels the request in place of a cancel key. */
  signal?: AbortSignal;
  /** Builds the error from the camel-cased body of a refusal. */
  formatError?: (body: Json) => unknown;
  /** False hands the reply back with the server's keys. */
  useCamelCase?: boolean;
  /** "membership" selects the channel of membership upgrades, "build" the one that the build is made for. */
  commerceType?: string | null;
  /** Dot paths in the server's key case; keys below them are not converted. */
  camelCaseStopPaths?: readonly string[];
  /** Whether a successful, camel-cased body holds what was asked for; if not, it counts as no reply. */
  isComplete?: (body: Json) => boolean;
}

export interface GetOptions extends RequestOptions {
  /** Lets the response cache serve and keep the reply. */
  cache?: boolean;
}

export interface BodyOptions extends RequestOptions {
  body?: Query;
}

type Method = 'get' | 'post' | 'put' | 'delete';

const trimmed = (text: string) => text.trim().replace(/^\/+|\/+$/g, '');

const apiBase = (): string => stateStore.getState().config.apiEndpoint || __CONF__.API_ENDPOINT;

export const getApiUrl = () => trimmed(apiBase());

/** The URL of a server path outside the versioned API. */
export function getApiAbsoluteUrl(path = '', endpoint: () => string = apiBase) {
  return [trimmed(endpoint()), 'api', trimmed(path)].join('/');
}

export function getApiAndCommerceCode(commerceType?: string | null) {
  if (commerceType === 'membership') return 'mobile_membership_upgrade';
  const chosen = stateStore.getState().orderMethod.orderMethod.commerceChannel;
  const commerceChannel = commerceType === 'build' ? null : chosen;
  return `mobile_${commerceChannel || __CONF__.COMMERCE_CHANNEL_CODE}`;
}

const present = (record: Query) =>
  Object.fromEntries(Object.entries(record).filter(([, value]) => value !== null && value !== undefined));

/** Maps catalogue filters to the server's names, and converts all other keys to snake case. */
export function resolveParams(params: Query = {}): Query {
  const {
    activeCustomLabelCode,
    brandCode,
    brandCodes,
    brandNames: _shownOnly,
    categoryCode,
    code,
    colorMasterCode,
    departmentCode,
    keywords,
    labelMasterCode,
    priceStoreCode,
    productGroupCode,
    sizeMasterCode,
    ...others
  } = params;
  const filters = {
    active_custom_label_code_eq: activeCustomLabelCode,
    brand_code_eq: brandCode || brandCodes,
    category_code_eq: categoryCode,
    code_eq: code,
    color_master_code_eq: colorMasterCode,
    department_code_eq: categoryCode ? null : departmentCode,
    label_master_code_eq: labelMasterCode,
    price_store_code_eq: priceStoreCode,
    product_group_code_eq: productGroupCode,
    q: keywords,
    size_master_code_eq: sizeMasterCode,
  };
  const query = Object.fromEntries(Object.entries(filters).filter(([, value]) => value));
  for (const [key, value] of Object.entries<unknown>(toSnakeCase(others))) {
    query[key.replace(/([a-z]+)(\d)/i, '$1_$2')] = value;
  }
  return present(query);
}

export const resolveBody = (body: Query = {}): Query => present(toSnakeCase(body));

let udid: string | null = null;
let identifying: Promise<void> | undefined;

/** Null until the device id has been read. */
export const getDeviceUDID = () => udid;

/** Resolves once the device id is known. A device that has none yet, just after a restart, is asked again. */
export async function waitForDeviceId() {
  if (udid) return;
  identifying ??= device
    .id()
    .then((id) => {
      udid = id;
    })
    .catch(() => undefined)
    .finally(() => {
      identifying = undefined;
    });
  await identifying;
}

/** Header values must be ASCII, and a name may be in another script. */
const headerText = (text: string) => text.replace(/[^\x20-\x7e]+/g, encodeURIComponent);

export function resolveHeaders(headers: RequestOptions['headers'] = {}): Record<string, string> {
  const { name, version, build } = device.app;
  const appVersion = headerText(
    `${name} (v${version}.${build}) [${device.os === 'ios' ? 'ios' : 'android'}]`,
  );
  void waitForDeviceId();
  return present({
    Accept: 'application/json',
    'Content-Type': 'application/json',
    'X-Auth-Token': stateStore.getState().login.auth.token || null,
    'X-DEVICE-UDID': udid,
    'web-app-version': appVersion,
    'X-APP-VERSION': appVersion,
    ...headers,
  }) as Record<string, string>;
}

/** Whether a camel-cased reply body reports errors; an empty list of them counts. */
export const isErrorExist = (body: Json) => Boolean(body?.errors || body?.batchActionErrors);

/** Data that changes often must not come from the cache. */
const CHANGING = /price_details|stock_level|favourite/;

async function send(url: string, init: RequestInit) {
  const sentAt = Date.now();
  const reply = await prioritiseRequest(fetchText(url, init));
  if (url.startsWith(getApiUrl())) updateServerClock(reply.date, sentAt);
  return reply;
}

/** The body of a reply; null when it is not the server's own, such as the error page of a proxy. */
function parse({ ok, text }: TextResponse): Json {
  if (ok && !text) return {};
  try {
    const body = JSON.parse(text);
    return isRecord(body) && (ok || Object.keys(body).length) ? body : null;
  } catch {
    return null;
  }
}

/** The path for error reports, without record ids, since some of them are secrets. */
const placeOf = (address: string) =>
  address
    .replace(/^[a-z]+:\/\/[^/]*\/|\?.*$/gi, '')
    .replace(/(by_token\/)[^/]+/, '$1:id')
    .split('/')
    .map((part) => (/\d|^.{25,}$/.test(part) ? ':id' : part))
    .join('/');

/** Adds to a failure the request's method and path, and the number of the login that it was sent with. */
function located<Failure>(
  failure: Failure,
  method: Method,
  address: string,
  { status, login }: { status?: number; login?: number } = {},
): Failure {
  if (!isRecord(failure)) return failure;
  return { ...failure, login, request: { method: method.toUpperCase(), path: placeOf(address), status } };
}

async function makeRequest(method: Method, options: GetOptions & BodyOptions): Promise<Json> {
  const { params = {}, formatError, useCamelCase = true, cancelKey } = options;
  const { schemaVersion, ...otherParams } = params;
  const query = method === 'get' ? { schemaVersion: SCHEMA_VERSION, ...params } : otherParams;
  const body =
    method === 'get' ? {} : resolveBody({ schemaVersion: schemaVersion || SCHEMA_VERSION, ...options.body });

  const channel = getApiAndCommerceCode(options.commerceType);
  const address =
    options.url || getApiAbsoluteUrl(`/v2/${getLocaleParam()}/${channel}/${options.path ?? ''}`);
  const url = appendQuery(address, resolveParams(query));
  const signal = options.signal ?? (cancelKey ? cancelRequest.cancelToken(cancelKey) : undefined);

  const cached = method === 'get' && options.cache && !CHANGING.test(url);
  const catalogUpdatedAt = stateStore.getState().checksums.cacheChecksum.catalogUpdatedAt;
  const kept = cached ? await ResponseCacheStore.getItem(url, catalogUpdatedAt) : null;
  const headers = resolveHeaders(options.headers);
  const login = headers['X-Auth-Token'] ? getSessionNumber() : undefined;
  const reply = kept
    ? { ok: true, status: 200, text: kept }
    : await send(url, {
        method: method.toUpperCase(),
        headers,
        body: Object.keys(body).length ? JSON.stringify(body) : undefined,
        signal,
      }).catch((failure) => {
        throw located(failure, method, options.path ?? address);
      });
  if (signal?.aborted) throw undefined;

  const { status } = reply;
  const fail = (failure: unknown) => located(failure, method, options.path ?? address, { status, login });
  const raw = parse(reply);
  const converted = toCamelCase(raw, { stopPaths: options.camelCaseStopPaths });
  if (!raw) throw fail(createNetworkError());
  if (!reply.ok || isErrorExist(converted)) {
    throw fail(formatError ? formatError(converted) : convertResponseToErrorObject(converted));
  }
  if (options.isComplete && !options.isComplete(converted)) throw fail(createNetworkError());
  // A server whose URL is only being tested has other data.
  if (!kept && raw.cache_checksum && url.startsWith(getApiUrl())) {
    const { catalogUpdatedAt: repliedAt } = converted.cacheChecksum;
    if (cached && repliedAt) void ResponseCacheStore.setItem(url, reply.text, repliedAt);
    apiCallbacks.onChecksums?.(converted.cacheChecksum);
  }
  return useCamelCase ? converted : raw;
}

/** The only client of the commerce server. */
export const ApiService = {
  get: (options: GetOptions) => makeRequest('get', options),
  post: (options: BodyOptions) => makeRequest('post', options),
  put: (options: BodyOptions) => makeRequest('put', options),
  delete: (options: BodyOptions) => makeRequest('delete', options),
  getApiAbsoluteUrl,
  getApiAndCommerceCode,
  resolveParams,
  resolveBody,
  resolveHeaders,
  getDeviceUDID,
  isErrorExist,
};
