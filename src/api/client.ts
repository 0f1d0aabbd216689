import { CANCELLED } from '@/core/api-error';
import { __CONF__ } from '@/core/config';
import { prioritiseRequest } from '@/core/first-screen';
import { isRecord } from '@/core/json';
import { convertKeysToCamelCase, convertKeysToSnakeCase } from '@/core/key-case';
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
  /** The path below the commerce channel's URL, such as "stores". Ignored if `url` is set. */
  path?: string;
  url?: string;
  params?: Query;
  headers?: Record<string, string | null | undefined>;
  cancelKey?: string;
  /** Cancels the request when aborted. If this is set, `cancelKey` is ignored. */
  signal?: AbortSignal;
  /** Returns the value that the request rejects with after an error response. `body` has camel-case keys. */
  formatError?: (body: Json) => unknown;
  /** Set this to `false` to receive the response with the server's snake-case keys. */
  useCamelCase?: boolean;
  /**
   * Selects the commerce channel in the URL: "membership" for membership upgrades, or "build" for the default
   * channel from the build configuration. By default, the order method determines the channel.
   */
  commerceType?: string | null;
  /**
   * Paths to objects in the response whose keys must not be converted to camel case, such as
   * "data.attachment.direct_upload_data.params".
   */
  camelCaseStopPaths?: readonly string[];
  /**
   * Returns whether a successful response has the expected data. If not, the request rejects with a network
   * error.
   */
  hasExpectedData?: (body: Json) => boolean;
}

export interface GetOptions extends RequestOptions {
  /** Whether to use the response cache. Prices, stock levels and favourites are never cached. */
  cache?: boolean;
}

export interface BodyOptions extends RequestOptions {
  body?: Query;
}

type HttpMethod = 'get' | 'post' | 'put' | 'delete';

const trimSlashes = (text: string) => text.trim().replace(/^\/+|\/+$/g, '');

const getApiEndpoint = (): string => stateStore.getState().config.apiEndpoint || __CONF__.API_ENDPOINT;

export const getApiUrl = () => trimSlashes(getApiEndpoint());

/** Returns the absolute URL for a path below the server's `/api`. */
export function getApiAbsoluteUrl(path = '', getEndpoint: () => string = getApiEndpoint) {
  return [trimSlashes(getEndpoint()), 'api', trimSlashes(path)].join('/');
}

export function getApiAndCommerceCode(commerceType?: string | null) {
  if (commerceType === 'membership') return 'mobile_membership_upgrade';
  const selectedChannel = stateStore.getState().orderMethod.orderMethod.commerceChannel;
  const commerceChannel = commerceType === 'build' ? null : selectedChannel;
  return `mobile_${commerceChannel || __CONF__.COMMERCE_CHANNEL_CODE}`;
}

const removeMissingValues = (record: Query) =>
  Object.fromEntries(Object.entries(record).filter(([, value]) => value !== null && value !== undefined));

/** Renames catalogue filters as the server expects, and converts all other keys to snake case. */
export function resolveParams(params: Query = {}): Query {
  const {
    activeCustomLabelCode,
    brandCode,
    brandCodes,
    brandNames: _displayOnly,
    categoryCode,
    code,
    colorMasterCode,
    departmentCode,
    keywords,
    labelMasterCode,
    priceStoreCode,
    productGroupCode,
    sizeMasterCode,
    ...otherParams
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
  for (const [key, value] of Object.entries<unknown>(convertKeysToSnakeCase(otherParams))) {
    // Add an underscore before the first number, because the server expects names such as "iso_3166_eq".
    query[key.replace(/([a-z]+)(\d)/i, '$1_$2')] = value;
  }
  return removeMissingValues(query);
}

export const resolveBody = (body: Query = {}): Query => removeMissingValues(convertKeysToSnakeCase(body));

let deviceId: string | null = null;
let deviceIdRequest: Promise<void> | undefined;

/** Returns the device ID, or `null` until it has been read. */
export const getDeviceUDID = () => deviceId;

/** Waits until the device ID has been read. Never rejects. If reading fails, the next call tries again. */
export async function waitForDeviceId() {
  if (deviceId) return;
  deviceIdRequest ??= device
    .id()
    .then((id) => {
      deviceId = id;
    })
    .catch(() => undefined)
    .finally(() => {
      deviceIdRequest = undefined;
    });
  await deviceIdRequest;
}

/** URL-encodes non-ASCII characters, because HTTP headers can't contain them. Some app names are Chinese. */
const toHeaderValue = (text: string) => text.replace(/[^\x20-\x7e]+/g, encodeURIComponent);

export function resolveHeaders(headers: RequestOptions['headers'] = {}): Record<string, string> {
  const { name, version, build } = device.app;
  const appVersion = toHeaderValue(
    `${name} (v${version}.${build}) [${device.os === 'ios' ? 'ios' : 'android'}]`,
  );
  void waitForDeviceId();
  return removeMissingValues({
    Accept: 'application/json',
    'Content-Type': 'application/json',
    'X-Auth-Token': stateStore.getState().login.auth.token || null,
    'X-DEVICE-UDID': deviceId,
    'web-app-version': appVersion,
    'X-APP-VERSION': appVersion,
    ...headers,
  }) as Record<string, string>;
}

/** Returns whether a response contains an error list, even an empty one. `body` has camel-case keys. */
export const isErrorExist = (body: Json) => Boolean(body?.errors || body?.batchActionErrors);

/** Matches request URLs whose responses must not be cached, because the data changes too often. */
const UNCACHEABLE_URL_PATTERN = /price_details|stock_level|favourite/;

async function sendRequest(url: string, init: RequestInit) {
  const sentAt = Date.now();
  const response = await prioritiseRequest(fetchText(url, init));
  if (url.startsWith(getApiUrl())) updateServerClock(response.date, sentAt);
  return response;
}

/** Parses a JSON object. Returns `null` for any other response body, such as a proxy's HTML page. */
function parseBody({ ok, text }: TextResponse): Json {
  if (ok && !text) return {};
  try {
    const body = JSON.parse(text);
    return isRecord(body) && (ok || Object.keys(body).length) ? body : null;
  } catch {
    return null;
  }
}

/** Returns a URL's path for error reports. Replaces record IDs with ":id", because some IDs are secret. */
const getRedactedPath = (url: string) =>
  url
    .replace(/^[a-z]+:\/\/[^/]*\/|\?.*$/gi, '')
    .replace(/(by_token\/)[^/]+/, '$1:id')
    .split('/')
    .map((segment) => (/\d|^.{25,}$/.test(segment) ? ':id' : segment))
    .join('/');

/** Adds the request's method, path, status and session number to a failure. */
function addRequestDetails<Failure>(
  failure: Failure,
  method: HttpMethod,
  urlOrPath: string,
  { status, sessionNumber }: { status?: number; sessionNumber?: number } = {},
): Failure {
  if (!isRecord(failure)) return failure;
  return {
    ...failure,
    sessionNumber,
    request: { method: method.toUpperCase(), path: getRedactedPath(urlOrPath), status },
  };
}

async function makeRequest(method: HttpMethod, options: GetOptions & BodyOptions): Promise<Json> {
  const { params = {}, formatError, useCamelCase = true, cancelKey } = options;
  const { schemaVersion, ...otherParams } = params;
  const query = method === 'get' ? { schemaVersion: SCHEMA_VERSION, ...params } : otherParams;
  const body =
    method === 'get' ? {} : resolveBody({ schemaVersion: schemaVersion || SCHEMA_VERSION, ...options.body });

  const channel = getApiAndCommerceCode(options.commerceType);
  const endpointUrl =
    options.url || getApiAbsoluteUrl(`/v2/${getLocaleParam()}/${channel}/${options.path ?? ''}`);
  const url = appendQuery(endpointUrl, resolveParams(query));
  const signal = options.signal ?? (cancelKey ? cancelRequest.cancelToken(cancelKey) : undefined);

  const isCacheable = method === 'get' && options.cache && !UNCACHEABLE_URL_PATTERN.test(url);
  const catalogUpdatedAt = stateStore.getState().checksums.cacheChecksum.catalogUpdatedAt;
  const cachedText = isCacheable ? await ResponseCacheStore.getItem(url, catalogUpdatedAt) : null;
  const headers = resolveHeaders(options.headers);
  const sessionNumber = headers['X-Auth-Token'] ? getSessionNumber() : undefined;
  const response = cachedText
    ? { ok: true, status: 200, text: cachedText }
    : await sendRequest(url, {
        method: method.toUpperCase(),
        headers,
        body: Object.keys(body).length ? JSON.stringify(body) : undefined,
        signal,
      }).catch((failure) => {
        throw addRequestDetails(failure, method, options.path ?? endpointUrl);
      });
  if (signal?.aborted) throw CANCELLED;

  const { status } = response;
  const addDetails = (failure: unknown) =>
    addRequestDetails(failure, method, options.path ?? endpointUrl, { status, sessionNumber });
  const rawBody = parseBody(response);
  const convertedBody = convertKeysToCamelCase(rawBody, { stopPaths: options.camelCaseStopPaths });
  if (!rawBody) throw addDetails(createNetworkError());
  if (!response.ok || isErrorExist(convertedBody)) {
    throw addDetails(formatError ? formatError(convertedBody) : convertResponseToErrorObject(convertedBody));
  }
  if (options.hasExpectedData && !options.hasExpectedData(convertedBody))
    throw addDetails(createNetworkError());
  // Ignore checksums from other servers, because they describe different data. The settings screen sends a
  // request to another server to check that server's URL.
  if (!cachedText && rawBody.cache_checksum && url.startsWith(getApiUrl())) {
    const { catalogUpdatedAt: newCatalogUpdatedAt } = convertedBody.cacheChecksum;
    if (isCacheable && newCatalogUpdatedAt)
      void ResponseCacheStore.setItem(url, response.text, newCatalogUpdatedAt);
    apiCallbacks.onChecksums?.(convertedBody.cacheChecksum);
  }
  return useCamelCase ? convertedBody : rawBody;
}

/** Sends requests to the shop's API. */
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
