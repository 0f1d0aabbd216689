import { isRecord } from '@/core/json';

/** An array repeats its key with "[]"; an object puts its member names in brackets. */
function pairs(key: string, value: unknown): string[] {
  if (value === undefined) return [];
  if (Array.isArray(value)) return value.flatMap((item) => pairs(`${key}[]`, item));
  if (isRecord(value)) {
    return Object.entries(value).flatMap(([name, member]) => pairs(key ? `${key}[${name}]` : name, member));
  }
  const text = value instanceof Date ? value.toISOString() : String(value ?? '');
  return [`${encodeURIComponent(key)}=${encodeURIComponent(text)}`];
}

/** Appends a query to a URL that may already have one. */
export function appendQuery(address: string, query: object) {
  const text = pairs('', query).join('&');
  return text ? `${address}${address.includes('?') ? '&' : '?'}${text}` : address;
}
