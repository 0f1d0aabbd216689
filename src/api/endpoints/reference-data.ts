import { isRecord } from '@/core/json';
import { toCamelCase } from '@/core/key-case';
import { getLocaleParam } from '@/core/locale';
import type { AppVersionCheck, Json, MaintenanceState, SystemSetting } from '@/core/records';
import { device } from '@/platform/device';
import { getApiAbsoluteUrl } from '../client';
import { createFetchAll } from '../create-fetch-all';
import { type Arguments, endpoint, type Id, removeNulls } from '../endpoint';
import { fetchExternalJson } from '../fetch-external-json';

/** Leaves nulls out of lists at any depth. Whoever reads a list of tabs or sections expects entries. */
function withoutGaps(value: Json): Json {
  if (Array.isArray(value)) return removeNulls(value).map(withoutGaps);
  if (!isRecord(value)) return value;
  return Object.fromEntries(Object.entries(value).map(([key, member]) => [key, withoutGaps(member)]));
}

export const fetchSystemSettings = endpoint('fetchSystemSettings', {
  listKey: 'systemSettings',
  request: ({ page = 1, pageSize, type }: Arguments) => ({
    path: ['system_settings'],
    query: { page, pageSize },
    type,
  }),
  convertResponse: ({ data: { system_settings: settings = [], ...data } = {}, ...reply }: Json) => {
    const rest = toCamelCase({ ...reply, data });
    const systemSettings = removeNulls(settings).map((setting: SystemSetting) =>
      TEXT_OVERRIDE.test(setting.name ?? '') ? setting : withoutGaps(toCamelCase(setting)),
    );
    return { ...rest, data: { ...rest.data, systemSettings } };
  },
});

/**
 * Its keys mirror the translation tables and must not be converted. The setting that names the vendor may be
 * on another page, so any vendor matches.
 */
const TEXT_OVERRIDE = /^vendor_specific_settings\..+\.translation\.override\.mobile$/;

export const fetchCurrencies = endpoint('fetchCurrencies', {
  listKey: 'currencies',
  request: ({ page = 1 }: Arguments) => ({ path: ['currencies'], query: { page } }),
});

export const fetchCurrenciesAll = createFetchAll('currencies', fetchCurrencies);

export const fetchCommerceChannel = endpoint('fetchCommerceChannel', {
  recordKey: 'commerceChannel',
  cancelKey: ({ code }) => `fetchCommerceChannel.${code}`,
  request: ({ code }: { code: Id }) => ({
    path: ['commerce_channels/by_code', { code }],
    query: { includes: 'commerce_channels' },
  }),
});

/** Reads the file that says whether the shop is closed. */
export async function fetchMaintenanceState(url: string): Promise<MaintenanceState> {
  const state: MaintenanceState | null = await fetchExternalJson(url, {
    locale: getLocaleParam(),
    nonce: Date.now(),
  });
  const { maintenance, maintenanceHtml, maintenancePageUrl, maintenanceThemeConfig } = state ?? {};
  return { maintenance, maintenanceHtml, maintenancePageUrl, maintenanceThemeConfig };
}

/** Checks whether this version may still be used; with `apiEndpoint`, whether a server answers at that URL. */
export const fetchMobileVersion = endpoint('fetchMobileVersion', {
  request: ({ apiEndpoint }: { apiEndpoint?: string | null }) => ({
    url: getApiAbsoluteUrl('/helper/check_mobile_version', apiEndpoint ? () => apiEndpoint : undefined),
    query: {
      channel: 'mobile',
      platform: device.os === 'ios' ? 'ios' : 'android',
      version: device.app.version,
      locale: getLocaleParam(),
    },
    headers: {
      'X-REQUEST-SOURCE': 'mobile',
      // A typed-in URL is not trusted with the customer's credentials.
      ...(apiEndpoint && { 'X-Auth-Token': null, 'X-DEVICE-UDID': null }),
    },
  }),
  parseResponse: (reply): { appVersionCheck: AppVersionCheck } => ({
    appVersionCheck: reply as AppVersionCheck,
  }),
});
