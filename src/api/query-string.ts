import { isRecord } from '@/core/json';

/** Encodes a value as `key=value` pairs, such as "ids[]=1" for arrays and "filters[name]=x" for objects. */
function encodePairs(key: string, value: unknown): string[] {
  if (value === undefined) return [];
  if (Array.isArray(value)) return value.flatMap((item) => encodePairs(`${key}[]`, item));
  if (isRecord(value)) {
    return Object.entries(value).flatMap(([name, nestedValue]) =>
      encodePairs(key ? `${key}[${name}]` : name, nestedValue),
    );
  }
  const text = value instanceof Date ? value.toISOString() : String(value ?? '');
  return [`${encodeURIComponent(key)}=${encodeURIComponent(text)}`];
}

/** Appends a query to a URL, which may already have one. */
export function appendQuery(url: string, query: object) {
  const queryString = encodePairs('', query).join('&');
  return queryString ? `${url}${url.includes('?') ? '&' : '?'}${queryString}` : url;
}
