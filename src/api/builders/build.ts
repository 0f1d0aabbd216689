import type { SystemSetting } from '@/core/records';
import { getSetting, SystemSettingService } from '@/core/settings';
import { deepMerge } from '@/core/trees';
import type { Query } from '../client';
import type { Arguments, Builder } from '../endpoint';

/**
 * Makes a builder. It merges the caller's arguments over defaults that are worked out at each call, since
 * many follow the order method or the server's settings. Arguments named in `used` have gone into the
 * defaults already.
 */
export const builder =
  (defaults: (args: Arguments) => Query, used: string[] = []): Builder =>
  (args) => {
    const others = Object.entries(args).filter(([name]) => !used.includes(name));
    return deepMerge(defaults(args), Object.fromEntries(others));
  };

/** The server's own query for a context, with the given values in its placeholders. */
export const querySetting = (context: string, options: Query = {}): Query =>
  SystemSettingService.get({ path: `api.v2.${context}.mobile.query`, options }) ?? {};

/** The same from a list of settings that the caller holds. */
export const queryIn = (settings: SystemSetting[] = [], context: string): Query =>
  getSetting(settings, `api.v2.${context}.mobile.query`) ?? {};

/** Names of what the server is to embed, as one text. */
export const joined = (names: unknown) => [names].flat(2).filter(Boolean).join(',');
