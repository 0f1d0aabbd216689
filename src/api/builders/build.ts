import { deepMerge } from '@/core/json';
import type { SystemSetting } from '@/core/records';
import { getCurrentSettings, getPlaceholders, getSetting } from '@/core/settings';
import type { Query } from '../client';
import type { Arguments, ParamsBuilder } from '../endpoint';

/**
 * Creates a params builder, which merges the caller's arguments over the defaults. The defaults are computed
 * on every call, because many depend on the order method or the settings. `consumedArguments` names the
 * arguments that `defaults` already handles, so they are not merged.
 */
export const createParamsBuilder =
  (defaults: (args: Arguments) => Query, consumedArguments: string[] = []): ParamsBuilder =>
  (args) => {
    const otherArguments = Object.entries(args).filter(([name]) => !consumedArguments.includes(name));
    return deepMerge(defaults(args), Object.fromEntries(otherArguments));
  };

/**
 * Returns the query that the settings define for a context. Placeholders without a value become empty
 * strings. An empty store code matches all stores, while the placeholder itself would match none.
 */
export function getQueryFromSettings(
  settings: readonly SystemSetting[] = [],
  context: string,
  options: Query = {},
): Query {
  const name = `api.v2.${context}.mobile.query`;
  const emptyValues = Object.fromEntries(
    getPlaceholders(getSetting(settings, name)).map((placeholder) => [placeholder, '']),
  );
  return getSetting(settings, name, { ...emptyValues, ...options }) ?? {};
}

/** Returns the query that the current settings define for a context. */
export const getConfiguredQuery = (context: string, options?: Query) =>
  getQueryFromSettings(getCurrentSettings(), context, options);

/** Joins all non-empty values with commas. Accepts a single value or nested arrays. */
export const joinWithCommas = (names: unknown) => [names].flat(2).filter(Boolean).join(',');
