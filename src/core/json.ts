import type { Json } from './records';

// Merging these keys from outside input would pollute `Object.prototype`.
const REFUSED = ['__proto__', 'constructor', 'prototype'];

/** A plain record, not a list, a date or a file. */
export function isRecord(value: unknown): value is Record<string, Json> {
  if (typeof value !== 'object' || value === null) return false;
  const prototype = Object.getPrototypeOf(value);
  return prototype === Object.prototype || prototype === null;
}

/** Nothing, or a text, list or record without contents. Numbers, flags and dates count as empty too. */
export function isEmpty(value: unknown): boolean {
  if (typeof value === 'string' || Array.isArray(value)) return value.length === 0;
  if (isRecord(value)) return Object.values(value).every((member) => member === undefined);
  return typeof value !== 'object' || value === null || value instanceof Date;
}

/**
 * Merges into a new tree: objects key by key, arrays by index. Absent values keep the base value; all others
 * replace it.
 */
export function deepMerge(base: Json, over: Json, isAbsent = (value: Json) => value === undefined): Json {
  if (isAbsent(over)) return base;
  if (Array.isArray(over)) {
    const list = Array.isArray(base) ? [...base] : [];
    over.forEach((value, index) => {
      list[index] = deepMerge(list[index], value, isAbsent);
    });
    return list;
  }
  if (!isRecord(over)) return over;
  const merged: Record<string, Json> = isRecord(base) ? { ...base } : {};
  for (const [key, value] of Object.entries(over)) {
    if (!REFUSED.includes(key) && !isAbsent(value)) merged[key] = deepMerge(merged[key], value, isAbsent);
  }
  return merged;
}

/** Whether two values hold the same, in whatever order a record names its members. */
export function isDeepEqual(one: Json, other: Json): boolean {
  if (typeof one !== 'object' || typeof other !== 'object' || !one || !other)
    return (one ?? null) === (other ?? null);
  return Object.keys({ ...one, ...other }).every((name) => isDeepEqual(one[name], other[name]));
}
