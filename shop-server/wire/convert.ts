import dayjs from 'dayjs';
import { toSimplifiedChinese } from './simplified-chinese';
import { BilingualText, RawValue } from './text';

export interface WireFormatOptions {
  chinese: boolean;
  /** Whether to convert Chinese text to simplified Chinese. */
  simplified?: boolean;
  /** Scheme and host of the request. They replace `{{origin}}` in URLs. */
  origin: string;
}

const snakeCaseKeyCache = new Map<string, string>();
const camelCaseKeyCache = new Map<string, string>();

function convertKeyWithCache(cachedKeys: Map<string, string>, key: string, convertKey: () => string) {
  const cachedKey = cachedKeys.get(key);
  if (cachedKey !== undefined) return cachedKey;
  const convertedKey = convertKey();
  // Limit the cache size, because clients can send any number of different keys.
  if (cachedKeys.size < 5000) cachedKeys.set(key, convertedKey);
  return convertedKey;
}

export const toSnakeCaseKey = (key: string) =>
  key.includes('|') || key.startsWith('__')
    ? key
    : convertKeyWithCache(snakeCaseKeyCache, key, () =>
        key
          .replace(/([a-z0-9])([A-Z])/g, '$1_$2')
          .replace(/([a-z])(\d)/g, '$1_$2')
          .toLowerCase(),
      );

export const toCamelCaseKey = (key: string) =>
  key.includes('|') || key.startsWith('__')
    ? key
    : convertKeyWithCache(camelCaseKeyCache, key, () =>
        key.replace(/_+([a-z0-9])/g, (_, next: string) => next.toUpperCase()),
      );

/**
 * Whether the key is a field name. Other keys, such as area codes, locales and dates, must not be converted.
 */
const isFieldName = (key: string) => /^[a-z][A-Za-z0-9_]*$/.test(key);

/**
 * Converts a handler's result to the JSON of the response, with text in the requested language, absolute URLs
 * and snake-case keys.
 */
export function toWireFormat(value: unknown, options: WireFormatOptions, keepKeys = false): unknown {
  // Send empty strings as null, except in raw values.
  if (value === '') return keepKeys ? value : null;
  if (typeof value === 'string') return value.replaceAll('{{origin}}', options.origin);
  if (value === null || typeof value !== 'object') return value;
  if (value instanceof BilingualText) {
    if (!options.chinese) return toWireFormat(value.en, options);
    return toWireFormat(options.simplified ? toSimplifiedChinese(value.zh) : value.zh, options);
  }
  if (value instanceof Date) return dayjs(value).format('YYYY-MM-DDTHH:mm:ss.SSSZ');
  if (value instanceof RawValue) return toWireFormat(value.value, options, true);
  if (Array.isArray(value)) return value.map((item) => toWireFormat(item, options, keepKeys));
  const result: Record<string, unknown> = {};
  for (const [key, item] of Object.entries(value)) {
    if (item !== undefined) {
      result[keepKeys || !isFieldName(key) ? key : toSnakeCaseKey(key)] = toWireFormat(
        item,
        options,
        keepKeys,
      );
    }
  }
  return result;
}

/** Converts the keys of a request body to camel case. */
export function fromWireFormat(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(fromWireFormat);
  if (value === null || typeof value !== 'object') return value;
  return Object.fromEntries(
    Object.entries(value).map(([key, item]) => [toCamelCaseKey(key), fromWireFormat(item)]),
  );
}
