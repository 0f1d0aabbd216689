import { isRecord } from '@/core/json';
import { getLocaleParam } from '@/core/locale';
import type { Json } from '@/core/records';
import { stateStore } from '@/core/store';
import { cancelRequest } from './cancel-request';
import { ApiService, getApiAbsoluteUrl, type Query, type RequestOptions } from './client';
import type { Checksums } from './hooks';
import type { ReplyData } from './replies';
import { hasAll, isNoSegment } from './required';
import type { RequestScope } from './scope';

/** A record's id as an argument. Without a value the call fails and sends nothing. */
export type Id = number | string | null | undefined;

/** Arguments common to many endpoints; those that an endpoint does not use go into its query. */
export interface Arguments extends Query {
  /** Chooses the builder that completes the arguments. */
  schemaType?: string | null;
  page?: number;
  pageSize?: number;
  includes?: string | string[];
  includeGroups?: string | string[];
  filters?: Query;
  /** The commerce type, such as "membership". */
  type?: string | null;
  /** Takes the place of the endpoint's name in the cancel registry. */
  cancelKey?: string;
}

/** Completes a caller's arguments with the defaults of one kind of request. */
export type Builder = <A extends Arguments>(args: A) => A;
export type BuilderSet = { default: Builder; [schemaType: string]: Builder };

interface Request<A> {
  /** Literal segments and named arguments: `['carts', { id }]`. */
  path?: (string | Record<string, Id>)[];
  /** For paths outside the versioned API. */
  unversioned?: boolean;
  url?: string;
  /** A group fails when one of its values is missing. */
  required?: Record<string, unknown>[];
  query?: Query;
  body?: Query;
  headers?: RequestOptions['headers'];
  type?: string | null;
  cache?: boolean;
  /** Extra arguments for the requests of later pages. */
  keep?: Partial<A>;
  /** Returned with a list, for callers that need the filters that it was loaded with. */
  filters?: Query;
}

export interface Reply {
  data?: Json;
  cacheChecksum?: Checksums;
  [member: string]: Json;
}

interface Definition<A> {
  method?: 'get' | 'post' | 'put' | 'delete';
  builders?: Builder | BuilderSet;
  /** Gives concurrent requests of one endpoint separate cancel keys. */
  cancelKey?: NoInfer<(args: A) => string>;
  camelCaseStopPaths?: readonly string[];
  /** Takes the place of the reply's conversion to camel case. */
  convert?: (raw: Json) => Reply;
  /** Whether the reply's `data` holds what is read from it; `gives` and `lists` check that themselves. */
  expects?: (data: Json) => boolean;
  request: (args: A) => Request<A> | Promise<Request<A>>;
}

type Listed = {
  [Name in keyof ReplyData]: ReplyData[Name] extends unknown[] ? Name : never;
}[keyof ReplyData];

/** By default a payload must be a non-empty object; an endpoint can supply its own test. */
type PayloadTest<Payload> = Payload extends unknown[] | string
  ? { isPayload: (value: unknown) => boolean }
  : { isPayload?: (value: unknown) => boolean };

/** For a payload whose absence has a meaning. */
export const isOptional = () => true;

/** For a payload that may be empty, and that the server sends as a record or as a list. */
export const isRecordOrList = (value: unknown) => isRecord(value) || Array.isArray(value);

const hasMembers = (value: unknown) => isRecord(value) && Object.keys(value).length > 0;

/** A list without its null entries; anything else stays as it is. */
export const withoutNulls = <Payload>(payload: Payload) =>
  (Array.isArray(payload) ? payload.filter((entry) => entry !== null) : payload) as Payload;

export type PagedList<Name extends string, Item> = Record<Name, Item[]> & {
  /** Fetches the following page; null on the last one. */
  next: (() => Promise<PagedList<Name, Item>>) | null;
  /** Fetches all other pages at once; only the first of several pages has it. */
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
 * Defines one endpoint function. It resolves with the reply's named entity (`gives`), a page of a list
 * (`lists`), the result of `read`, or the whole reply. A reply without its payload counts as no reply, so
 * that it is never shown as an empty result.
 */
export function endpoint<Name extends keyof ReplyData, A extends object>(
  name: string,
  definition: Definition<A> & { gives: Name } & NoInfer<PayloadTest<ReplyData[Name]>>,
): Endpoint<A, Pick<ReplyData, Name>>;
export function endpoint<Name extends Listed, A extends object>(
  name: string,
  definition: Definition<A> & {
    lists: Name;
    refine?: (items: ReplyData[Name], query: Query) => ReplyData[Name];
  },
): Endpoint<A, PagedList<Name, ReplyData[Name][number]>>;
export function endpoint<Result, A extends object>(
  name: string,
  definition: Definition<A> & { read: (reply: Reply, args: A) => Result },
): Endpoint<A, Result>;
export function endpoint<A extends object>(name: string, definition: Definition<A>): Endpoint<A, Reply>;
export function endpoint(
  name: string,
  definition: Definition<Json> & {
    gives?: string;
    lists?: string;
    isPayload?: (value: unknown) => boolean;
    refine?: (items: Json[], query: Query) => Json[];
    read?: (reply: Reply, args: Json) => unknown;
  },
): Endpoint<Json, Json> {
  const { method = 'get', gives, lists, refine = (items) => items, read, convert } = definition;
  const { isPayload = hasMembers, expects } = definition;

  const isComplete = ({ data }: Reply) => {
    if (lists) return Array.isArray(data?.[lists]);
    return gives ? isPayload(data?.[gives]) : (expects?.(data) ?? true);
  };

  const call = async (given: Json = {}, scope?: RequestScope, running?: AbortSignal): Promise<Json> => {
    const { cancelKey, ...args } = completed(definition.builders, given);
    const signal = running ?? begin(cancelKey ?? definition.cancelKey?.(args) ?? name, method, scope);
    const customer = signedIn();
    // A reply for a customer who has signed out meanwhile is dropped.
    const abandoned = () =>
      signal.aborted || scope?.closed() || (customer !== null && customer !== signedIn());

    const request = await definition.request(args);
    const options = address(name, request);
    if (!options || abandoned()) throw undefined;
    const answer = ApiService[method]({
      ...options,
      body: request.body,
      signal,
      commerceType: request.type,
      cache: request.cache,
      camelCaseStopPaths: definition.camelCaseStopPaths,
      useCamelCase: !convert,
      isComplete,
    });
    const received = await (scope?.deliver(answer) ?? answer).catch((failure) => {
      throw abandoned() ? undefined : failure;
    });
    if (abandoned()) throw undefined;

    const reply: Reply = convert ? convert(received) : received;
    if (read) return read(reply, args);
    if (gives) return { [gives]: withoutNulls(reply.data?.[gives]) };
    return lists ? paged(lists, reply, request, given, scope) : reply;
  };

  const paged = (list: string, reply: Reply, request: Request<Json>, given: Json, scope?: RequestScope) => {
    const { page = 1 } = given;
    const items: Json[] = withoutNulls(reply.data[list]);
    const {
      isLastPage,
      nextPage = 0,
      totalPages = 1,
      totalCount = items.length,
    } = reply.data?.[`${list}Pagination`] ?? {};
    const onwards = { ...given, ...request.keep };
    return {
      [list]: refine(items, request.query ?? {}),
      next: (isLastPage ?? nextPage <= page) ? null : () => call({ ...onwards, page: page + 1 }, scope),
      all:
        page === 1 && totalPages > 1
          ? () => {
              const together = begin(given.cancelKey ?? name, method, scope);
              return Promise.all(
                Array.from({ length: totalPages - 1 }, (_, index) =>
                  call({ ...onwards, pageCountless: true, page: index + 2 }, scope, together),
                ),
              );
            }
          : null,
      count: totalCount,
      cacheChecksum: reply.cacheChecksum,
      query: request.filters,
    };
  };

  return call;
}

const signedIn = () => stateStore.getState().login.auth.userId;

/** Within a scope a newer read cancels the older one of the same endpoint. */
function begin(name: string, method: string, scope?: RequestScope) {
  const key = scope?.key(name) ?? name;
  if (scope && method === 'get') cancelRequest.cancel([key]);
  return cancelRequest.cancelToken(key);
}

function completed(builders: Definition<Json>['builders'], given: Json) {
  if (!builders) return given;
  const schemaTypes = typeof builders === 'function' ? { default: builders } : builders;
  return getSchemaParams({ schemaTypes, params: given });
}

/** Completes the arguments with the builder that `schemaType` names, else with the default one. */
export function getSchemaParams<A extends Arguments>({
  schemaTypes,
  params: { schemaType, ...args },
}: {
  schemaTypes: BuilderSet;
  params: A;
}): A {
  const named = schemaType && Object.hasOwn(schemaTypes, schemaType) ? schemaTypes[schemaType] : undefined;
  return (named ?? schemaTypes.default)(args as A);
}

/** The request's path or URL; nothing when an argument is missing. */
function address(name: string, { path = [], required = [], unversioned, ...request }: Request<Json>) {
  const inPath = path.filter((part) => typeof part === 'object');
  if (!hasAll(name, inPath, isNoSegment) || !hasAll(name, required)) return null;
  const joined = path
    .map((part) => (typeof part === 'string' ? part : encodeURIComponent(String(Object.values(part)[0]))))
    .join('/');
  if (!unversioned) {
    return { path: joined, url: request.url, params: request.query, headers: request.headers };
  }
  return {
    url: getApiAbsoluteUrl(joined),
    params: { locale: getLocaleParam(), ...request.query },
    headers: { 'X-REQUEST-SOURCE': 'mobile', ...request.headers },
  };
}
