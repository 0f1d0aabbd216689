import { isRecord } from '@/core/json';
import { convertKeysToCamelCase } from '@/core/key-case';
import { getLocaleParam } from '@/core/locale';
import type { AppVersionCheck, Json, MaintenanceState, SystemSetting } from '@/core/records';
import { device } from '@/platform/device';
import { getApiAbsoluteUrl } from '../client';
import { createFetchAll } from '../create-fetch-all';
import { type Arguments, createEndpoint, type Id, removeNulls } from '../endpoint';
import { fetchExternalJson } from '../fetch-external-json';

/**
 * Removes nulls from lists, including nested ones. The code that reads tabs and sections from the settings
 * can't handle nulls.
 */
function removeNestedNulls(value: Json): Json {
  if (Array.isArray(value)) return removeNulls(value).map(removeNestedNulls);
  if (!isRecord(value)) return value;
  return Object.fromEntries(
    Object.entries(value).map(([key, property]) => [key, removeNestedNulls(property)]),
  );
}

export const fetchSystemSettings = createEndpoint('fetchSystemSettings', {
  listKey: 'systemSettings',
  request: ({ page = 1, pageSize, type }: Arguments) => ({
    path: ['system_settings'],
    query: { page, pageSize },
    type,
  }),
  convertResponse: ({ data: { system_settings: settings = [], ...data } = {}, ...response }: Json) => {
    const convertedResponse = convertKeysToCamelCase({ ...response, data });
    const systemSettings = removeNulls(settings).map((setting: SystemSetting) =>
      TRANSLATION_OVERRIDE_NAME_PATTERN.test(setting.name ?? '')
        ? setting
        : removeNestedNulls(convertKeysToCamelCase(setting)),
    );
    return { ...convertedResponse, data: { ...convertedResponse.data, systemSettings } };
  },
});

/**
 * Matches the names of settings that contain translation overrides. The keys in these settings must match the
 * translation tables, so they are not converted to camel case. The pattern accepts any vendor, because the
 * setting that names the vendor can be on another page of the settings.
 */
const TRANSLATION_OVERRIDE_NAME_PATTERN = /^vendor_specific_settings\..+\.translation\.override\.mobile$/;

export const fetchCurrencies = createEndpoint('fetchCurrencies', {
  listKey: 'currencies',
  request: ({ page = 1 }: Arguments) => ({ path: ['currencies'], query: { page } }),
});

export const fetchCurrenciesAll = createFetchAll('currencies', fetchCurrencies);

export const fetchCommerceChannel = createEndpoint('fetchCommerceChannel', {
  recordKey: 'commerceChannel',
  cancelKey: ({ code }) => `fetchCommerceChannel.${code}`,
  request: ({ code }: { code: Id }) => ({
    path: ['commerce_channels/by_code', { code }],
    query: { includes: 'commerce_channels' },
  }),
});

/** Fetches the file that determines whether the app is in maintenance mode. */
export async function fetchMaintenanceState(url: string): Promise<MaintenanceState> {
  const state: MaintenanceState | null = await fetchExternalJson(url, {
    locale: getLocaleParam(),
    nonce: Date.now(),
  });
  const { maintenance, maintenanceHtml, maintenancePageUrl, maintenanceThemeConfig } = state ?? {};
  return { maintenance, maintenanceHtml, maintenancePageUrl, maintenanceThemeConfig };
}

/**
 * Checks whether this app version is still supported. If `apiEndpoint` is set, sends the request to that
 * server instead, to test its URL.
 */
export const fetchMobileVersion = createEndpoint('fetchMobileVersion', {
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
      // Send no credentials to a server whose URL was entered by hand.
      ...(apiEndpoint && { 'X-Auth-Token': null, 'X-DEVICE-UDID': null }),
    },
  }),
  parseResponse: (response): { appVersionCheck: AppVersionCheck } => ({
    appVersionCheck: response as AppVersionCheck,
  }),
});
