import type { Customer } from '../state/records';
import type { Shop } from '../state/shop';
import { ErrorResponse, notFound } from './errors';
import { toSimplified } from './simplified';
import { type Text, translate } from './text';

// Bodies are whatever a caller sent; handlers test what they take out.
// biome-ignore lint/suspicious/noExplicitAny: see above
export type Json = any;

export const locales = ['en-HK', 'zh-HK', 'zh-CN', 'zh-TW'];

export function translateTo(locale: string, text: Text) {
  const said = translate(text, locale !== 'en-HK');
  return locale === 'zh-CN' ? toSimplified(said) : said;
}

/** One request, as handlers see it. */
export class ShopRequest {
  constructor(
    readonly shop: Shop,
    readonly locale: string,
    /** The channel's code; "membership_upgrade" for the membership. */
    readonly channel: string,
    readonly pathParams: Record<string, string>,
    private readonly query: Map<string, string[]>,
    /** The whole body with camel-case keys. */
    readonly body: Json,
    /** The same as it was sent. */
    readonly rawBody: Json,
    readonly origin: string,
    readonly token: string | undefined,
    readonly device: string | undefined,
  ) {}

  get chinese() {
    return this.locale !== 'en-HK';
  }

  get simplified() {
    return this.locale === 'zh-CN';
  }

  translate(text: Text) {
    return translateTo(this.locale, text);
  }

  /** The record that the body brings under `data`. */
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

  /** A list that was sent as one text with commas; absent stays absent. */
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
    const id = this.token ? this.shop.sessions.get(this.token) : undefined;
    return id === undefined ? undefined : this.shop.users.find((user) => user.id === id);
  }

  /** The signed-in customer of a member's resource. */
  requireMember(): Customer {
    if (!this.customer) throw new ErrorResponse(401);
    return this.customer;
  }
}

export function ensureFound<Record>(record: Record | undefined): Record {
  if (record === undefined) throw notFound();
  return record;
}
