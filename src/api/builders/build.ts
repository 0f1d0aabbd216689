import { deepMerge } from '@/core/json';
import type { SystemSetting } from '@/core/records';
import { getSetting, SystemSettingService } from '@/core/settings';
import type { Query } from '../client';
import type { Arguments, Builder } from '../endpoint';

/**
 * Makes a parameter builder, which merges the caller's arguments over defaults. The defaults are computed at
 * each call, since many depend on the order method or the settings. Arguments named in `used` are not merged
 * again.
 */
export const builder =
  (defaults: (args: Arguments) => Query, used: string[] = []): Builder =>
  (args) => {
    const others = Object.entries(args).filter(([name]) => !used.includes(name));
    return deepMerge(defaults(args), Object.fromEntries(others));
  };

/** The query that the server's settings define for a context, with its placeholders filled. */
export const querySetting = (context: string, options: Query = {}): Query =>
  SystemSettingService.get({ path: `api.v2.${context}.mobile.query`, options }) ?? {};

/** The same from a list of settings that the caller holds. */
export const queryIn = (settings: SystemSetting[] = [], context: string): Query =>
  getSetting(settings, `api.v2.${context}.mobile.query`) ?? {};

/** Joins include names with commas. */
export const joined = (names: unknown) => [names].flat(2).filter(Boolean).join(',');
