import { deepMerge } from '@/core/json';
import type { Json } from '@/core/records';

/** The display options of a line or a group, after `resolveConfigOptions`. */
export type ConfigOptions = Record<string, Json>;

const NUMBER = /^[0-9-]?[0-9]*(\.[0-9]*)?$/;

function coerce(value: unknown) {
  if (value === 'true' || value === 'false') return value === 'true';
  return typeof value === 'string' && NUMBER.test(value) ? Number(value) : value;
}

/** The server sends options as text: this restores flags and numbers, and nests names with dots. */
export const resolveConfigOptions = (options?: Record<string, unknown> | null): ConfigOptions =>
  Object.entries(options ?? {}).reduce(
    (all, [name, value]) =>
      deepMerge(
        all,
        name.split('.').reduceRight((inner, key) => ({ [key]: inner }), coerce(value)),
      ),
    {},
  );

/** A size option; what is not a number counts as 0. */
export const sizeOption = (value: unknown, defaultValue: number) => Number(value ?? defaultValue) || 0;

export const getMargins = (options: ConfigOptions, defaultTop = 0) => ({
  marginTop: sizeOption(options.marginTop, defaultTop),
  marginBottom: sizeOption(options.marginBottom, 16),
  marginHorizontal: sizeOption(options.marginHorizontal, 16),
});
