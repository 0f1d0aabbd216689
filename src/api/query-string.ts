import { isRecord } from '@/core/json';

/** Encodes a value as `key=value` pairs, such as "ids[]=1" for arrays and "filters[name]=x" for objects. */
function encodeQueryPairs(key: string, value: unknown): string[] {
  if (value === undefined) return [];
  if (Array.isArray(value)) return value.flatMap((item) => encodeQueryPairs(`${key}[]`, item));
  if (isRecord(value)) {
    return Object.entries(value).flatMap(([name, nestedValue]) =>
      encodeQueryPairs(key ? `${key}[${name}]` : name, nestedValue),
    );
  }
  const text = value instanceof Date ? value.toISOString() : String(value ?? '');
  return [`${encodeURIComponent(key)}=${encodeURIComponent(text)}`];
}

/** Appends query parameters to a URL, even if the URL already has some. */
export function appendQuery(url: string, query: object) {
  const queryString = encodeQueryPairs('', query).join('&');
  return queryString ? `${url}${url.includes('?') ? '&' : '?'}${queryString}` : url;
}
