import { deepMerge } from '@/core/json';
import type { Json } from '@/core/records';

/** The display options of a line or a group, as returned by `resolveConfigOptions`. */
export type ConfigOptions = Record<string, Json>;

const NUMBER_PATTERN = /^[0-9-]?[0-9]*(\.[0-9]*)?$/;

function parseValue(value: unknown) {
  if (value === 'true' || value === 'false') return value === 'true';
  return typeof value === 'string' && NUMBER_PATTERN.test(value) ? Number(value) : value;
}

/** Parses the server's options, which are strings. Converts booleans and numbers, and nests dotted keys. */
export const resolveConfigOptions = (options?: Record<string, unknown> | null): ConfigOptions =>
  Object.entries(options ?? {}).reduce(
    (all, [name, value]) =>
      deepMerge(
        all,
        name.split('.').reduceRight((inner, key) => ({ [key]: inner }), parseValue(value)),
      ),
    {},
  );

/** Parses a size option. Returns 0 if it isn't a number. */
export const parseSize = (value: unknown, defaultValue: number) => Number(value ?? defaultValue) || 0;

export const getMargins = (options: ConfigOptions, defaultTop = 0) => ({
  marginTop: parseSize(options.marginTop, defaultTop),
  marginBottom: parseSize(options.marginBottom, 16),
  marginHorizontal: parseSize(options.marginHorizontal, 16),
});
