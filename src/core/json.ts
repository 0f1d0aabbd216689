import type { Json } from './records';

// Merging these keys from untrusted input would pollute `Object.prototype`.
const UNSAFE_KEYS = ['__proto__', 'constructor', 'prototype'];

/** Returns whether `value` is a plain object, and not an array, a date or a file. */
export function isRecord(value: unknown): value is Record<string, Json> {
  if (typeof value !== 'object' || value === null) return false;
  const prototype = Object.getPrototypeOf(value);
  return prototype === Object.prototype || prototype === null;
}

/**
 * Returns whether `value` is missing, or an empty string, array or object. Numbers, booleans and dates also
 * count as empty.
 */
export function isEmpty(value: unknown): boolean {
  if (typeof value === 'string' || Array.isArray(value)) return value.length === 0;
  if (isRecord(value)) return Object.values(value).every((item) => item === undefined);
  return typeof value !== 'object' || value === null || value instanceof Date;
}

/**
 * Returns a copy of `base` with `overrides` merged into it: objects by key, arrays by index. Missing values
 * in `overrides` do not replace anything.
 */
export function deepMerge(
  base: Json,
  overrides: Json,
  isMissing = (value: Json) => value === undefined,
): Json {
  if (isMissing(overrides)) return base;
  if (Array.isArray(overrides)) {
    const mergedList = Array.isArray(base) ? [...base] : [];
    overrides.forEach((value, index) => {
      mergedList[index] = deepMerge(mergedList[index], value, isMissing);
    });
    return mergedList;
  }
  if (!isRecord(overrides)) return overrides;
  const mergedObject: Record<string, Json> = isRecord(base) ? { ...base } : {};
  for (const [key, value] of Object.entries(overrides)) {
    if (!UNSAFE_KEYS.includes(key) && !isMissing(value))
      mergedObject[key] = deepMerge(mergedObject[key], value, isMissing);
  }
  return mergedObject;
}

/** Returns whether two values are deeply equal. Null, undefined and missing values count as equal. */
export function isDeepEqual(first: Json, second: Json): boolean {
  if (typeof first !== 'object' || typeof second !== 'object' || !first || !second)
    return (first ?? null) === (second ?? null);
  return Object.keys({ ...first, ...second }).every((key) => isDeepEqual(first[key], second[key]));
}
