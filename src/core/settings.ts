import { getObjectForCurrentBuild } from './config';
import { camelCase } from './key-case';
import { Locale } from './locale';
import type { Json, SystemSetting } from './records';
import { stateStore } from './store';

type Variables = Record<string, unknown>;

/** Reads a setting as the type of its default. Pass a type argument for a union or a list of records. */
interface SettingReader<Key = string> {
  (key: Key, defaultValue?: null): Json;
  (key: Key, defaultValue: boolean): boolean;
  (key: Key, defaultValue: number): number;
  (key: Key, defaultValue: string): string;
  (key: Key, defaultValue: never[]): Json[];
  <T>(key: Key, defaultValue: T): T;
}

const shapeOf = (value: unknown) => (Array.isArray(value) ? 'list' : typeof value);

/**
 * The default also stands in for a value that cannot be read as a list or a record, such as the empty text that a
 * cleared field leaves behind.
 */
const isOfShape = (value: unknown, defaultValue: unknown) =>
  typeof defaultValue !== 'object' || defaultValue === null || shapeOf(value) === shapeOf(defaultValue);

type SettingKey = string | { path: string; options?: Variables };

const asText = (value: unknown) => String(value ?? '');
const asJsonText = (value: unknown) => JSON.stringify(asText(value)).slice(1, -1);

/** "{{name}}" or "%{name}". */
export const PLACEHOLDER = /\{\{([^{}]+)\}\}|%\{([^{}]+)\}/g;

/** The names of all placeholders in a setting. */
export const getPlaceholders = (value: Json): string[] =>
  [...(JSON.stringify(value) ?? '').matchAll(PLACEHOLDER)].map(([, first, second]) => first ?? second ?? '');

function fill(text: string, variables: Variables, write: (value: unknown) => string) {
  return text.replace(PLACEHOLDER, (placeholder, first?: string, second?: string) => {
    const name = first ?? second ?? '';
    return Object.hasOwn(variables, name) ? write(variables[name]) : placeholder;
  });
}

/** Fills "{{name}}" and "%{name}"; names that are not among the variables stay as they are. */
export const sprintf2 = (text = '', variables: Variables = {}) => fill(text, variables, asText);

/**
 * The value of a setting in a list. Placeholders are filled inside each string of a JSON value, so a variable
 * cannot change its structure.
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
    return JSON.parse(fill(JSON.stringify(value), variables, asJsonText));
  }
  return value;
}

function valueAt(tree: Json, path: string): Json {
  let node = tree;
  for (const name of path.split('.')) {
    if (typeof node !== 'object' || node === null || !Object.hasOwn(node, name)) return undefined;
    node = node[name];
  }
  return node;
}

let registered: readonly SystemSetting[] = [];

/** The list in use; its identity changes with its contents. */
export const getCurrentSettings = () =>
  registered.length ? registered : stateStore.getState().systemSetting.systemSettings;

const currentOrderMethod = () => stateStore.getState().orderMethod.orderMethod;

/** Caches theme configuration lookups, since one product card alone makes twenty. */
let remembered:
  | { config: Json; method: string; storeCode: string; tree: Json; found: Map<string, Json> }
  | undefined;

function currentThemeConfig() {
  const { code, store } = currentOrderMethod();
  const method = camelCase(code);
  const storeCode = camelCase((store?.id !== 'warehouse' && store?.code) || 'default');
  const config = SystemSettingService.get('theme.mobile.config');
  if (remembered?.config !== config || remembered?.method !== method || remembered.storeCode !== storeCode) {
    const tree = { ...config, ...getObjectForCurrentBuild(config) };
    remembered = { config, method, storeCode, tree, found: new Map() };
  }
  return remembered!;
}

const get: SettingReader<SettingKey> = (key: SettingKey, defaultValue: unknown = null) => {
  const { path, options } = typeof key === 'string' ? { path: key, options: {} } : key;
  const value = getSetting(getCurrentSettings(), path, options) ?? defaultValue;
  return isOfShape(value, defaultValue) ? value : defaultValue;
};

const getThemeConfig: SettingReader = (path: string, defaultValue: unknown = null) => {
  const { method, storeCode, tree, found } = currentThemeConfig();
  if (!found.has(path)) {
    const places = [
      `${path}.${method}.${storeCode}`,
      `${path}.default.${storeCode}`,
      ...(storeCode === 'default' ? [] : [`${path}.${storeCode}`]),
      `${path}.${method}.default`,
      `${path}.${method}`,
      `${path}.default`,
    ];
    const values = places.map((place) => valueAt(tree, place));
    const value = values.find((one) => one !== undefined && one !== null);
    found.set(path, value ?? valueAt(tree, path));
  }
  const value = found.get(path);
  return value === undefined || !isOfShape(value, defaultValue) ? defaultValue : value;
};

/** Reads the theme configuration below one path, such as `screens.products`. */
export const createThemeConfigReader =
  (prefix: string): SettingReader =>
  (path: string, defaultValue: Json = null) =>
    getThemeConfig(`${prefix}.${path}`, defaultValue);

function getContentGroupCode(
  path: string,
  defaultValue: Json = null,
): { contentGroup: Json; template: string } {
  const locale = camelCase(Locale.currentLocale());
  const method = camelCase(currentOrderMethod().code);
  const levels = [`${path}.${method}`, `${path}.default`, path];

  const firstText = (places: string[]) =>
    places
      .map((place) => getThemeConfig(place))
      .find((value) => typeof value === 'number' || (value && typeof value === 'string'));
  return {
    contentGroup:
      firstText(
        levels.flatMap((level) => [
          `${level}.contentGroup.${locale}`,
          `${level}.contentGroup.default`,
          `${level}.contentGroup`,
        ]),
      ) ?? defaultValue,
    template:
      firstText([
        `${path}.${method}.contentGroup.template`,
        `${path}.default.contentGroup.template`,
        ...levels.map((level) => `${level}.template`),
      ]) ?? 'ContentGroup',
  };
}

/** The settings that the server sends, read anew at each call: language, order method and store may change. */
export const SystemSettingService = {
  register({ systemSettings }: { systemSettings: readonly SystemSetting[] }) {
    registered = systemSettings;
  },

  /** The default applies to null and missing settings, not to false, 0 or empty values. */
  get,

  /** A value of the theme configuration, varied by order method, store and build. */
  getThemeConfig,

  /** The content group that a screen shows in the current language, and the name of its renderer. */
  getContentGroupCode,

  getVendorSpecificSettings(path: string, defaultValue: Json = null): Json {
    const vendor = SystemSettingService.get('vendor_specific_system_setting_key');
    return SystemSettingService.get(`vendor_specific_settings.${vendor}.${path}`, defaultValue);
  },
};
