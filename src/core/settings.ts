import { getObjectForCurrentBuild } from './config';
import { camelCase } from './key-case';
import { Locale } from './locale';
import type { Json, SystemSetting } from './records';
import { stateStore } from './store';

type Variables = Record<string, unknown>;

/**
 * Returns a setting with the type of its default value. Pass a type argument if that type is a union or an
 * array of objects.
 */
interface SettingReader<Key = string> {
  (key: Key, defaultValue?: null): Json;
  (key: Key, defaultValue: boolean): boolean;
  (key: Key, defaultValue: number): number;
  (key: Key, defaultValue: string): string;
  (key: Key, defaultValue: never[]): Json[];
  <T>(key: Key, defaultValue: T): T;
}

const getType = (value: unknown) => (Array.isArray(value) ? 'list' : typeof value);

/**
 * Returns whether `value` can replace the default value. If the default value is an array or object, `value`
 * must have the same type, because a setting that was cleared on the server contains an empty string.
 */
const matchesDefaultType = (value: unknown, defaultValue: unknown) =>
  typeof defaultValue !== 'object' || defaultValue === null || getType(value) === getType(defaultValue);

type SettingKey = string | { path: string; options?: Variables };

const toText = (value: unknown) => String(value ?? '');
const toEscapedText = (value: unknown) => JSON.stringify(toText(value)).slice(1, -1);

/** Matches "{{name}}" and "%{name}". */
export const PLACEHOLDER_PATTERN = /\{\{([^{}]+)\}\}|%\{([^{}]+)\}/g;

/** Returns the names of all placeholders in a setting's value. */
export const getPlaceholders = (value: Json): string[] =>
  [...(JSON.stringify(value) ?? '').matchAll(PLACEHOLDER_PATTERN)].map(
    ([, first, second]) => first ?? second ?? '',
  );

function fillPlaceholders(text: string, variables: Variables, format: (value: unknown) => string) {
  return text.replace(PLACEHOLDER_PATTERN, (placeholder, first?: string, second?: string) => {
    const name = first ?? second ?? '';
    return Object.hasOwn(variables, name) ? format(variables[name]) : placeholder;
  });
}

/** Fills the placeholders "{{name}}" and "%{name}" in a string. Unknown placeholders stay unchanged. */
export const sprintf2 = (text = '', variables: Variables = {}) => fillPlaceholders(text, variables, toText);

/**
 * Returns the value of a setting with its placeholders filled. Escapes the variables in JSON values, so that
 * they cannot change the structure of the JSON.
 */
export function getSetting(
  settings: readonly SystemSetting[],
  name: string,
  variables: Variables = {},
): Json {
  const setting = settings.find((entry) => entry.name === name);
  const value = setting?.value;
  if (Object.keys(variables).length === 0) return value;
  if (setting?.valueType === 'string' && typeof value === 'string') return sprintf2(value, variables);
  if (setting?.valueType === 'json' && value) {
    return JSON.parse(fillPlaceholders(JSON.stringify(value), variables, toEscapedText));
  }
  return value;
}

function getValueAt(tree: Json, path: string): Json {
  let node = tree;
  for (const name of path.split('.')) {
    if (typeof node !== 'object' || node === null || !Object.hasOwn(node, name)) return undefined;
    node = node[name];
  }
  return node;
}

let registeredSettings: readonly SystemSetting[] = [];

/**
 * Returns the registered settings, and falls back to the stored settings if none are registered. Returns the
 * same array until the settings change.
 */
export const getCurrentSettings = () =>
  registeredSettings.length ? registeredSettings : stateStore.getState().systemSetting.systemSettings;

const getStoredOrderMethod = () => stateStore.getState().orderMethod.orderMethod;

/** Caches values of the theme configuration, since a single product card reads twenty of them. */
let cachedThemeConfig:
  | {
      config: Json;
      orderMethodKey: string;
      storeCode: string;
      currentBuildConfig: Json;
      cachedValues: Map<string, Json>;
    }
  | undefined;

function getCachedThemeConfig() {
  const { code, store } = getStoredOrderMethod();
  const orderMethodKey = camelCase(code);
  const storeCode = camelCase((store?.id !== 'warehouse' && store?.code) || 'default');
  const config = SystemSettingService.get('theme.mobile.config');
  if (
    cachedThemeConfig?.config !== config ||
    cachedThemeConfig?.orderMethodKey !== orderMethodKey ||
    cachedThemeConfig.storeCode !== storeCode
  ) {
    const currentBuildConfig = { ...config, ...getObjectForCurrentBuild(config) };
    cachedThemeConfig = { config, orderMethodKey, storeCode, currentBuildConfig, cachedValues: new Map() };
  }
  return cachedThemeConfig!;
}

const get: SettingReader<SettingKey> = (key: SettingKey, defaultValue: unknown = null) => {
  const { path, options } = typeof key === 'string' ? { path: key, options: {} } : key;
  const value = getSetting(getCurrentSettings(), path, options) ?? defaultValue;
  return matchesDefaultType(value, defaultValue) ? value : defaultValue;
};

const getThemeConfig: SettingReader = (path: string, defaultValue: unknown = null) => {
  const { orderMethodKey, storeCode, currentBuildConfig, cachedValues } = getCachedThemeConfig();
  if (!cachedValues.has(path)) {
    const candidatePaths = [
      `${path}.${orderMethodKey}.${storeCode}`,
      `${path}.default.${storeCode}`,
      ...(storeCode === 'default' ? [] : [`${path}.${storeCode}`]),
      `${path}.${orderMethodKey}.default`,
      `${path}.${orderMethodKey}`,
      `${path}.default`,
    ];
    const values = candidatePaths.map((candidatePath) => getValueAt(currentBuildConfig, candidatePath));
    const value = values.find((candidate) => candidate !== undefined && candidate !== null);
    cachedValues.set(path, value ?? getValueAt(currentBuildConfig, path));
  }
  const value = cachedValues.get(path);
  return value === undefined || !matchesDefaultType(value, defaultValue) ? defaultValue : value;
};

/** Returns a function that reads the theme configuration below `prefix`, such as `screens.products`. */
export const createThemeConfigReader =
  (prefix: string): SettingReader =>
  (path: string, defaultValue: Json = null) =>
    getThemeConfig(`${prefix}.${path}`, defaultValue);

function getContentGroupCode(
  path: string,
  defaultValue: Json = null,
): { contentGroup: Json; template: string } {
  const locale = camelCase(Locale.currentLocale());
  const orderMethodKey = camelCase(getStoredOrderMethod().code);
  const basePaths = [`${path}.${orderMethodKey}`, `${path}.default`, path];

  const findFirstValue = (candidatePaths: string[]) =>
    candidatePaths
      .map((candidatePath) => getThemeConfig(candidatePath))
      .find((value) => typeof value === 'number' || (value && typeof value === 'string'));
  return {
    contentGroup:
      findFirstValue(
        basePaths.flatMap((basePath) => [
          `${basePath}.contentGroup.${locale}`,
          `${basePath}.contentGroup.default`,
          `${basePath}.contentGroup`,
        ]),
      ) ?? defaultValue,
    template:
      findFirstValue([
        `${path}.${orderMethodKey}.contentGroup.template`,
        `${path}.default.contentGroup.template`,
        ...basePaths.map((basePath) => `${basePath}.template`),
      ]) ?? 'ContentGroup',
  };
}

/**
 * Provides the server's settings. Read them on every use, because their values depend on the current
 * language, order method and store.
 */
export const SystemSettingService = {
  register({ systemSettings }: { systemSettings: readonly SystemSetting[] }) {
    registeredSettings = systemSettings;
  },

  /**
   * Returns a setting, or the default if the setting is null or missing. False, 0 and empty values don't
   * count as missing.
   */
  get,

  /** Returns a value of the theme configuration for the current order method, store and build. */
  getThemeConfig,

  /** Returns the content group that a screen shows in the current language, and the name of its template. */
  getContentGroupCode,

  getVendorSpecificSettings(path: string, defaultValue: Json = null): Json {
    const vendor = SystemSettingService.get('vendor_specific_system_setting_key');
    return SystemSettingService.get(`vendor_specific_settings.${vendor}.${path}`, defaultValue);
  },
};
