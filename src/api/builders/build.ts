import { deepMerge } from '@/core/json';
import type { SystemSetting } from '@/core/records';
import { getCurrentSettings, getPlaceholders, getSetting } from '@/core/settings';
import type { Query } from '../client';
import type { Arguments, ParamsBuilder } from '../endpoint';

/**
 * Makes a parameter builder, which merges the caller's arguments over defaults. The defaults are computed at
 * each call, since many depend on the order method or the settings. Arguments named in `used` are not merged
 * again.
 */
export const createParamsBuilder =
  (defaults: (args: Arguments) => Query, used: string[] = []): ParamsBuilder =>
  (args) => {
    const others = Object.entries(args).filter(([name]) => !used.includes(name));
    return deepMerge(defaults(args), Object.fromEntries(others));
  };

/**
 * The query that a list of settings defines for a context. A placeholder without a value becomes empty: no store's
 * code means all stores, while the placeholder itself would match none.
 */
export function getQueryFromSettings(
  settings: readonly SystemSetting[] = [],
  context: string,
  options: Query = {},
): Query {
  const name = `api.v2.${context}.mobile.query`;
  const empty = Object.fromEntries(getPlaceholders(getSetting(settings, name)).map((one) => [one, '']));
  return getSetting(settings, name, { ...empty, ...options }) ?? {};
}

/** The same from the settings in use. */
export const getConfiguredQuery = (context: string, options?: Query) =>
  getQueryFromSettings(getCurrentSettings(), context, options);

/** Joins include names with commas. */
export const joinWithCommas = (names: unknown) => [names].flat(2).filter(Boolean).join(',');
