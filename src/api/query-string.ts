import { isRecord } from '@/core/trees';

/** A list repeats its key with "[]", a record puts the names of its members in brackets. */
function pairs(key: string, value: unknown): string[] {
  if (value === undefined) return [];
  if (Array.isArray(value)) return value.flatMap((item) => pairs(`${key}[]`, item));
  if (isRecord(value)) {
    return Object.entries(value).flatMap(([name, member]) => pairs(key ? `${key}[${name}]` : name, member));
  }
  const text = value instanceof Date ? value.toISOString() : String(value ?? '');
  return [`${encodeURIComponent(key)}=${encodeURIComponent(text)}`];
}

/** Adds a query to an address that may have one. */
export function withQuery(address: string, query: object) {
  const text = pairs('', query).join('&');
  return text ? `${address}${address.includes('?') ? '&' : '?'}${text}` : address;
}
