import dayjs from 'dayjs';
import { toSimplified } from './simplified';
import { BilingualText, RawValue } from './text';

export interface Reader {
  chinese: boolean;
  /** In simplified Chinese. */
  simplified?: boolean;
  /** The request's scheme and host; every URL in a reply begins with it. */
  origin: string;
}

const snakes = new Map<string, string>();
const camels = new Map<string, string>();

function remember(names: Map<string, string>, key: string, make: () => string) {
  const known = names.get(key);
  if (known !== undefined) return known;
  const made = make();
  // Codes are keys too, and a caller may send any number of them.
  if (names.size < 5000) names.set(key, made);
  return made;
}

export const toSnakeCaseKey = (key: string) =>
  key.includes('|') || key.startsWith('__')
    ? key
    : remember(snakes, key, () =>
        key
          .replace(/([a-z0-9])([A-Z])/g, '$1_$2')
          .replace(/([a-z])(\d)/g, '$1_$2')
          .toLowerCase(),
      );

export const camelCase = (key: string) =>
  key.includes('|') || key.startsWith('__')
    ? key
    : remember(camels, key, () => key.replace(/_+([a-z0-9])/g, (_, next: string) => next.toUpperCase()));

/** Only names of fields change their form; area, locale and date codes that serve as keys do not. */
const isName = (key: string) => /^[a-z][A-Za-z0-9_]*$/.test(key);

/** Converts a handler's result for sending: one language, absolute URLs, keys in snake case. */
export function toWire(value: unknown, reader: Reader, keepKeys = false): unknown {
  // An empty field is sent as null; values that must leave as they are keep their empty texts.
  if (value === '') return keepKeys ? value : null;
  if (typeof value === 'string') return value.replaceAll('{{origin}}', reader.origin);
  if (value === null || typeof value !== 'object') return value;
  if (value instanceof BilingualText) {
    if (!reader.chinese) return toWire(value.en, reader);
    return toWire(reader.simplified ? toSimplified(value.zh) : value.zh, reader);
  }
  if (value instanceof Date) return dayjs(value).format('YYYY-MM-DDTHH:mm:ss.SSSZ');
  if (value instanceof RawValue) return toWire(value.value, reader, true);
  if (Array.isArray(value)) return value.map((item) => toWire(item, reader, keepKeys));
  const out: Record<string, unknown> = {};
  for (const [key, item] of Object.entries(value)) {
    if (item !== undefined) {
      out[keepKeys || !isName(key) ? key : toSnakeCaseKey(key)] = toWire(item, reader, keepKeys);
    }
  }
  return out;
}

/** What a request brought, with the server's own camel-case keys. */
export function fromWire(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(fromWire);
  if (value === null || typeof value !== 'object') return value;
  return Object.fromEntries(Object.entries(value).map(([key, item]) => [camelCase(key), fromWire(item)]));
}
