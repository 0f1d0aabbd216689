import type { Customer } from '../state/records';
import type { Shop } from '../state/shop';
import { notFound, Refusal } from './errors';
import { simplified } from './simplified';
import { say, type Text } from './text';

// Bodies are whatever a caller sent; handlers test what they take out.
// biome-ignore lint/suspicious/noExplicitAny: see above
export type Json = any;

export const locales = ['en-HK', 'zh-HK', 'zh-CN', 'zh-TW'];

export function sayIn(locale: string, text: Text) {
  const said = say(text, locale !== 'en-HK');
  return locale === 'zh-CN' ? simplified(said) : said;
}

/** One request, as handlers see it. */
export class ShopRequest {
  constructor(
    readonly shop: Shop,
    readonly locale: string,
    /** The channel's code; "membership_upgrade" for the membership. */
    readonly channel: string,
    readonly path: Record<string, string>,
    private readonly query: Map<string, string[]>,
    /** The whole body with camel-case keys. */
    readonly body: Json,
    /** The same as it was sent. */
    readonly raw: Json,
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

  say(text: Text) {
    return sayIn(this.locale, text);
  }

  /** The record that the body brings under `data`. */
  sent(name: string): Json {
    const record = this.body?.data?.[name];
    return record !== null && typeof record === 'object' ? record : {};
  }

  one(key: string): string | undefined {
    return this.query.get(key)?.[0] || undefined;
  }

  many(key: string): string[] {
    return this.query.get(key)?.filter(Boolean) ?? [];
  }

  /** A list that was sent as one text with commas; absent stays absent. */
  commaList(key: string): string[] | undefined {
    return this.query.has(key)
      ? this.many(key).flatMap((part) => part.split(',').filter(Boolean))
      : undefined;
  }

  has(key: string) {
    return this.query.has(key);
  }

  keys() {
    return [...this.query.keys()];
  }

  number(key: string): number | undefined {
    const value = Number(this.one(key));
    return Number.isFinite(value) && value > 0 ? value : undefined;
  }

  id(key = 'id') {
    return Number(this.path[key]);
  }

  get customer(): Customer | undefined {
    const id = this.token ? this.shop.sessions.get(this.token) : undefined;
    return id === undefined ? undefined : this.shop.users.find((user) => user.id === id);
  }

  /** The signed-in customer of a member's resource. */
  member(): Customer {
    if (!this.customer) throw new Refusal(401);
    return this.customer;
  }
}

export function found<Record>(record: Record | undefined): Record {
  if (record === undefined) throw notFound();
  return record;
}
