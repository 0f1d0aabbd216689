import { deepMerge } from '@/core/json';
import type { SystemSetting } from '@/core/records';
import { getCurrentSettings, getPlaceholders, getSetting } from '@/core/settings';
import type { Query } from '../client';
import type { Arguments, ParamsBuilder } from '../endpoint';

/**
 * Creates a params builder that merges the caller's arguments into the default arguments. Calls `getDefaults`
 * for every request, because many defaults depend on the order method or the settings. The arguments named in
 * `consumedArguments` are passed to `getDefaults`, but not merged.
 */
export const createParamsBuilder =
  (getDefaults: (args: Arguments) => Query, consumedArguments: string[] = []): ParamsBuilder =>
  (args) => {
    const otherArguments = Object.entries(args).filter(([name]) => !consumedArguments.includes(name));
    return deepMerge(getDefaults(args), Object.fromEntries(otherArguments));
  };

/**
 * Returns the query with this name from the system settings. Placeholders without a value become empty
 * strings. For example, an empty store code matches all stores, while an unfilled placeholder would match
 * none.
 */
export function getQueryFromSettings(
  settings: readonly SystemSetting[] = [],
  queryName: string,
  placeholderValues: Query = {},
): Query {
  const name = `api.v2.${queryName}.mobile.query`;
  const emptyValues = Object.fromEntries(
    getPlaceholders(getSetting(settings, name)).map((placeholder) => [placeholder, '']),
  );
  return getSetting(settings, name, { ...emptyValues, ...placeholderValues }) ?? {};
}

/** Returns the query with this name from the current system settings. */
export const getConfiguredQuery = (queryName: string, placeholderValues?: Query) =>
  getQueryFromSettings(getCurrentSettings(), queryName, placeholderValues);

/** Joins all non-empty values with commas. Accepts a single value or nested arrays. */
export const joinWithCommas = (values: unknown) => [values].flat(2).filter(Boolean).join(',');
