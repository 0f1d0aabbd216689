import type { Customer } from '../state/records';
import type { Shop } from '../state/shop';
import { createNotFoundError, ErrorResponse } from './errors';
import { toSimplifiedChinese } from './simplified-chinese';
import { isChineseLocale, type Text, translate } from './text';

// A request body can contain anything, so handlers have to check the values that they use.
// biome-ignore lint/suspicious/noExplicitAny: see above
export type Json = any;

export const locales = ['en-HK', 'zh-HK', 'zh-CN', 'zh-TW'];

export function translateTo(locale: string, text: Text) {
  const translation = translate(text, isChineseLocale(locale));
  return locale === 'zh-CN' ? toSimplifiedChinese(translation) : translation;
}

/** A request to the shop server, parsed for the handlers. */
export class ShopRequest {
  constructor(
    readonly shop: Shop,
    readonly locale: string,
    /** Code of the channel, such as "ecom" or "membership_upgrade". */
    readonly channel: string,
    readonly pathParams: Record<string, string>,
    private readonly query: Map<string, string[]>,
    /** The body, with its keys converted to camel case. */
    readonly body: Json,
    /** The body without any conversion. */
    readonly rawBody: Json,
    readonly origin: string,
    readonly authToken: string | undefined,
    readonly deviceId: string | undefined,
  ) {}

  get chinese() {
    return isChineseLocale(this.locale);
  }

  get simplified() {
    return this.locale === 'zh-CN';
  }

  translate(text: Text) {
    return translateTo(this.locale, text);
  }

  /** Returns the record with this name from the body's `data`, or an empty object if there is none. */
  getPayload(name: string): Json {
    const record = this.body?.data?.[name];
    return record !== null && typeof record === 'object' ? record : {};
  }

  getParam(key: string): string | undefined {
    return this.query.get(key)?.[0] || undefined;
  }

  getParams(key: string): string[] {
    return this.query.get(key)?.filter(Boolean) ?? [];
  }

  /** Splits a comma-separated parameter. Returns undefined if the parameter is missing. */
  getListParam(key: string): string[] | undefined {
    return this.query.has(key)
      ? this.getParams(key).flatMap((part) => part.split(',').filter(Boolean))
      : undefined;
  }

  hasParam(key: string) {
    return this.query.has(key);
  }

  getParamNames() {
    return [...this.query.keys()];
  }

  getNumberParam(key: string): number | undefined {
    const value = Number(this.getParam(key));
    return Number.isFinite(value) && value > 0 ? value : undefined;
  }

  getId(key = 'id') {
    return Number(this.pathParams[key]);
  }

  get customer(): Customer | undefined {
    const id = this.authToken ? this.shop.sessions.get(this.authToken) : undefined;
    return id === undefined ? undefined : this.shop.users.find((user) => user.id === id);
  }

  /** Returns the signed-in customer. Rejects the request if the customer is a guest. */
  requireMember(): Customer {
    if (!this.customer) throw new ErrorResponse(401);
    return this.customer;
  }
}

export function ensureFound<Item>(record: Item | undefined): Item {
  if (record === undefined) throw createNotFoundError();
  return record;
}
