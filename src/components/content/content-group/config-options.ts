import { deepMerge } from '@/core/json';
import type { Json } from '@/core/records';

/** The parsed display options of a content group or one of its lines. */
export type ConfigOptions = Record<string, Json>;

const NUMBER_PATTERN = /^[0-9-]?[0-9]*(\.[0-9]*)?$/;

function parseOptionValue(value: unknown) {
  if (value === 'true' || value === 'false') return value === 'true';
  return typeof value === 'string' && NUMBER_PATTERN.test(value) ? Number(value) : value;
}

/** Parses display options, which the server sends as strings. Converts dotted keys into nested objects. */
export const resolveConfigOptions = (options?: Record<string, unknown> | null): ConfigOptions =>
  Object.entries(options ?? {}).reduce(
    (mergedOptions, [name, value]) =>
      deepMerge(
        mergedOptions,
        name.split('.').reduceRight((nestedValue, key) => ({ [key]: nestedValue }), parseOptionValue(value)),
      ),
    {},
  );

/** Parses a size option. Returns 0 if the value isn't a number. */
export const parseSize = (value: unknown, defaultValue: number) => Number(value ?? defaultValue) || 0;

export const getMargins = (options: ConfigOptions, defaultTop = 0) => ({
  marginTop: parseSize(options.marginTop, defaultTop),
  marginBottom: parseSize(options.marginBottom, 16),
  marginHorizontal: parseSize(options.marginHorizontal, 16),
});
