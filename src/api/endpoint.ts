import { CANCELLED, MISSING_ARGUMENT } from '@/core/api-error';
import { isRecord } from '@/core/json';
import { getLocaleParam } from '@/core/locale';
import type { Json } from '@/core/records';
import { stateStore } from '@/core/store';
import type { Checksums } from './api-callbacks';
import { cancelRequest } from './cancel-request';
import { ApiService, getApiAbsoluteUrl, type Query, type RequestOptions } from './client';
import { hasRequiredArguments, isInvalidPathSegment } from './required-arguments';
import type { ResponseData } from './response-data';
import type { RequestScope } from './scope';

/** A record's ID. If it is missing, the endpoint function rejects without sending a request. */
export type Id = number | string | null | undefined;

/** Arguments that many endpoints accept. Most endpoints send any additional arguments as query parameters. */
export interface Arguments extends Query {
  /** Name of the params builder that adds the default arguments. */
  schemaType?: string | null;
  page?: number;
  pageSize?: number;
  includes?: string | string[];
  includeGroups?: string | string[];
  filters?: Query;
  /** Selects the commerce channel, such as "membership". Same as `commerceType` in `RequestOptions`. */
  type?: string | null;
  /** The key with which `cancelRequest` can cancel the request. Defaults to the endpoint's name. */
  cancelKey?: string;
}

/** Adds default arguments, such as `includes` and `pageSize`, to the caller's arguments. */
export type ParamsBuilder = <A extends Arguments>(args: A) => A;
export type ParamsBuilders = { default: ParamsBuilder; [schemaType: string]: ParamsBuilder };

interface EndpointRequest<A> {
  /** The URL path as literal strings and named arguments, such as `['carts', { id }]`. */
  path?: (string | Record<string, Id>)[];
  /** Whether the path is directly below `/api`, without an API version, locale and commerce channel. */
  isUnversioned?: boolean;
  url?: string;
  /**
   * Groups of required arguments. If an argument is missing, no request is sent, and a warning names all
   * arguments of its group.
   */
  required?: Record<string, unknown>[];
  query?: Query;
  body?: Query;
  headers?: RequestOptions['headers'];
  type?: string | null;
  cache?: boolean;
  /** Additional arguments for the requests that load later pages. */
  nextPageArguments?: Partial<A>;
  /**
   * The filters of a list request. The returned list contains them as `query`, so that callers can check
   * whether the list is outdated.
   */
  filters?: Query;
}

export interface ApiResponse {
  data?: Json;
  cacheChecksum?: Checksums;
  [field: string]: Json;
}

interface EndpointDefinition<A> {
  method?: 'get' | 'post' | 'put' | 'delete';
  builders?: ParamsBuilder | ParamsBuilders;
  /**
   * Returns a separate cancel key for each record, so that requests for different records don't cancel each
   * other.
   */
  cancelKey?: NoInfer<(args: A) => string>;
  camelCaseStopPaths?: readonly string[];
  /** Converts the raw response. Replaces the default conversion to camel case. */
  convertResponse?: (raw: Json) => ApiResponse;
  /** Returns whether the response's `data` is valid. Ignored if `recordKey` or `listKey` is set. */
  isDataValid?: (data: Json) => boolean;
  request: (args: A) => EndpointRequest<A> | Promise<EndpointRequest<A>>;
}

type ListKey = {
  [Name in keyof ResponseData]: ResponseData[Name] extends unknown[] ? Name : never;
}[keyof ResponseData];

/**
 * By default, only a non-empty object is a valid record. Endpoints that return a list or a string as their
 * record must therefore provide `isRecordValid`.
 */
type RecordValidation<Payload> = Payload extends unknown[] | string
  ? { isRecordValid: (value: unknown) => boolean }
  : { isRecordValid?: (value: unknown) => boolean };

/** Use this as `isRecordValid` if the server can omit the record. */
export const allowMissingRecord = () => true;

/** Use this as `isRecordValid` if the endpoint returns either an object or an array. Both may be empty. */
export const isRecordOrList = (value: unknown) => isRecord(value) || Array.isArray(value);

const isNonEmptyRecord = (value: unknown) => isRecord(value) && Object.keys(value).length > 0;

/** Removes null entries from an array. Returns any other value unchanged. */
export const removeNulls = <Payload>(payload: Payload) =>
  (Array.isArray(payload) ? payload.filter((entry) => entry !== null) : payload) as Payload;

export type PagedList<Name extends string, Item> = Record<Name, Item[]> & {
  /** Loads the next page. `null` on the last page. */
  next: (() => Promise<PagedList<Name, Item>>) | null;
  /** Loads all other pages at once. `null` unless this is the first of several pages. */
  all: (() => Promise<PagedList<Name, Item>[]>) | null;
  count: number;
  cacheChecksum?: Checksums;
  query?: Query;
};

export type Endpoint<A, Result> =
  Record<never, never> extends A
    ? (args?: A, scope?: RequestScope) => Promise<Result>
    : (args: A, scope?: RequestScope) => Promise<Result>;

/**
 * Creates a function that calls an API endpoint. The function resolves with a record from the response
 * (`recordKey`), a page of a list (`listKey`), the result of `parseResponse`, or the whole response. If the
 * expected data is missing, the function rejects with a network error, because screens would otherwise show
 * an empty result.
 */
export function createEndpoint<Name extends keyof ResponseData, A extends object>(
  name: string,
  definition: EndpointDefinition<A> & { recordKey: Name } & NoInfer<RecordValidation<ResponseData[Name]>>,
): Endpoint<A, Pick<ResponseData, Name>>;
export function createEndpoint<Name extends ListKey, A extends object>(
  name: string,
  definition: EndpointDefinition<A> & {
    listKey: Name;
    transformItems?: (items: ResponseData[Name], query: Query) => ResponseData[Name];
  },
): Endpoint<A, PagedList<Name, ResponseData[Name][number]>>;
export function createEndpoint<Result, A extends object>(
  name: string,
  definition: EndpointDefinition<A> & { parseResponse: (response: ApiResponse, args: A) => Result },
): Endpoint<A, Result>;
export function createEndpoint<A extends object>(
  name: string,
  definition: EndpointDefinition<A>,
): Endpoint<A, ApiResponse>;
export function createEndpoint(
  name: string,
  definition: EndpointDefinition<Json> & {
    recordKey?: string;
    listKey?: string;
    isRecordValid?: (value: unknown) => boolean;
    transformItems?: (items: Json[], query: Query) => Json[];
    parseResponse?: (response: ApiResponse, args: Json) => unknown;
  },
): Endpoint<Json, Json> {
  const {
    method = 'get',
    recordKey,
    listKey,
    transformItems = (items) => items,
    parseResponse,
    convertResponse,
  } = definition;
  const { isRecordValid = isNonEmptyRecord, isDataValid } = definition;

  const hasExpectedData = ({ data }: ApiResponse) => {
    if (listKey) return Array.isArray(data?.[listKey]);
    return recordKey ? isRecordValid(data?.[recordKey]) : (isDataValid?.(data) ?? true);
  };

  const callEndpoint = async (
    callerArgs: Json = {},
    scope?: RequestScope,
    sharedSignal?: AbortSignal,
  ): Promise<Json> => {
    const { cancelKey, ...args } = addDefaultArguments(definition.builders, callerArgs);
    const signal =
      sharedSignal ?? createCancelSignal(cancelKey ?? definition.cancelKey?.(args) ?? name, method, scope);
    const userId = getUserId();
    // Treat the request as cancelled if the customer has signed out in the meantime.
    const isCancelled = () =>
      signal.aborted || scope?.isClosed() || (userId !== null && userId !== getUserId());

    const request = await definition.request(args);
    const options = buildRequestOptions(name, request);
    if (!options) throw MISSING_ARGUMENT;
    if (isCancelled()) throw CANCELLED;
    const responsePromise = ApiService[method]({
      ...options,
      body: request.body,
      signal,
      commerceType: request.type,
      cache: request.cache,
      camelCaseStopPaths: definition.camelCaseStopPaths,
      useCamelCase: !convertResponse,
      hasExpectedData,
    });
    const responseBody = await (scope?.awaitResponse(responsePromise) ?? responsePromise).catch((failure) => {
      throw isCancelled() ? CANCELLED : failure;
    });
    if (isCancelled()) throw CANCELLED;

    const response: ApiResponse = convertResponse ? convertResponse(responseBody) : responseBody;
    if (parseResponse) return parseResponse(response, args);
    if (recordKey) return { [recordKey]: removeNulls(response.data?.[recordKey]) };
    return listKey ? toPagedList(listKey, response, request, callerArgs, scope) : response;
  };

  const toPagedList = (
    key: string,
    response: ApiResponse,
    request: EndpointRequest<Json>,
    callerArgs: Json,
    scope?: RequestScope,
  ) => {
    const { page = 1 } = callerArgs;
    const items: Json[] = removeNulls(response.data[key]);
    const {
      isLastPage,
      nextPage = 0,
      totalPages = 1,
      totalCount = items.length,
    } = response.data?.[`${key}Pagination`] ?? {};
    const laterPageArgs = { ...callerArgs, ...request.nextPageArguments };
    return {
      [key]: transformItems(items, request.query ?? {}),
      next:
        (isLastPage ?? nextPage <= page)
          ? null
          : () => callEndpoint({ ...laterPageArgs, page: page + 1 }, scope),
      all:
        page === 1 && totalPages > 1
          ? () => {
              // Share one signal. Otherwise, each page request in a scope would cancel the previous page
              // request.
              const sharedSignal = createCancelSignal(callerArgs.cancelKey ?? name, method, scope);
              return Promise.all(
                Array.from({ length: totalPages - 1 }, (_, index) =>
                  callEndpoint(
                    { ...laterPageArgs, pageCountless: true, page: index + 2 },
                    scope,
                    sharedSignal,
                  ),
                ),
              );
            }
          : null,
      count: totalCount,
      cacheChecksum: response.cacheChecksum,
      query: request.filters,
    };
  };

  return callEndpoint;
}

const getUserId = () => stateStore.getState().login.auth.userId;

/**
 * Creates the signal that cancels a request. Within a scope, a new GET request also cancels the previous GET
 * request to the same endpoint.
 */
function createCancelSignal(name: string, method: string, scope?: RequestScope) {
  const key = scope?.createCancelKey(name) ?? name;
  if (scope && method === 'get') cancelRequest.cancel([key]);
  return cancelRequest.cancelToken(key);
}

function addDefaultArguments(builders: EndpointDefinition<Json>['builders'], callerArgs: Json) {
  if (!builders) return callerArgs;
  const schemaTypes = typeof builders === 'function' ? { default: builders } : builders;
  return getSchemaParams({ schemaTypes, params: callerArgs });
}

/** Adds default arguments with the params builder for `schemaType`. Falls back to the default builder. */
export function getSchemaParams<A extends Arguments>({
  schemaTypes,
  params: { schemaType, ...args },
}: {
  schemaTypes: ParamsBuilders;
  params: A;
}): A {
  const selectedBuilder =
    schemaType && Object.hasOwn(schemaTypes, schemaType) ? schemaTypes[schemaType] : undefined;
  return (selectedBuilder ?? schemaTypes.default)(args as A);
}

/** Returns the request's path or URL, query and headers, or `null` if a required argument is missing. */
function buildRequestOptions(
  name: string,
  { path = [], required = [], isUnversioned, ...request }: EndpointRequest<Json>,
) {
  const pathArguments = path.filter((part) => typeof part === 'object');
  if (
    !hasRequiredArguments(name, pathArguments, isInvalidPathSegment) ||
    !hasRequiredArguments(name, required)
  )
    return null;
  const joinedPath = path
    .map((part) => (typeof part === 'string' ? part : encodeURIComponent(String(Object.values(part)[0]))))
    .join('/');
  if (!isUnversioned) {
    return { path: joinedPath, url: request.url, params: request.query, headers: request.headers };
  }
  return {
    url: getApiAbsoluteUrl(joinedPath),
    params: { locale: getLocaleParam(), ...request.query },
    headers: { 'X-REQUEST-SOURCE': 'mobile', ...request.headers },
  };
}
