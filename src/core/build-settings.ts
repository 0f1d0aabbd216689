/*
 * Turns `EXPO_PUBLIC_` environment variables into typed, validated build settings. Each entry of
 * `schema` pairs a default text with a parser, mostly through the small setting factories defined
 * before it. `readBuildSettings` walks the schema and sends the variable's text, or the default if
 * there is none, through the same parser, so the default of a required setting must pass its own
 * validation. The result type and the list of variable names are derived from the schema, so a new
 * entry changes both. Date formats arrive in one JSON variable outside the schema and are spread
 * into separate keys.
 */
import { defaultAccountMenu } from './account-menu';
import { LOCALE_FILES } from './locale-codes';

/** Parses the value of an environment variable. Throws an error that describes the expected format. */
type Parser<T> = (text: string) => T;
interface Setting<T> {
  /**
   * Unparsed text, since the default goes through `parse` just like a value from the environment.
   */
  defaultValue: string;
  parse: Parser<T>;
}

export interface AccountMenuItem {
  name: string;
  /**
   * The route that the item opens. Missing for `moreMenu`, which the app replaces with the lines of a content
   * group.
   */
  routeName?: string;
  badges?: string[];
  requireLogin: boolean;
  requireCompleteUserProfile?: boolean;
  available: boolean;
  section: 'account' | 'more';
}

export interface AccountMenu {
  items: AccountMenuItem[];
  /** Changes to individual items. Each entry overrides the fields of the item with the same name. */
  itemsOverride: Partial<AccountMenuItem>[];
}

export interface PriceTemplate {
  code: string;
  type: string;
  version: string | number;
}

export interface DateTimeFormat {
  date: string;
  separator: string;
  time: string;
}

/**
 * The `asserts` return type lets TypeScript narrow the checked value after the call. The message
 * holds only the expectation, and `parseSetting` adds the variable name in front of it.
 */
function assertValid(condition: boolean, expected: string): asserts condition {
  if (!condition) throw new Error(`expected ${expected}`);
}

/**
 * `typeof` also yields "object" for null and for arrays, so both need their own check.
 */
const isRecord = (value: unknown) => typeof value === 'object' && value !== null && !Array.isArray(value);
/**
 * Tests only the beginning, so a path or a query may follow the host. The scheme must be in lower
 * case.
 */
const isWebUrl = (text: string) => /^https?:\/\/[^\s/]+/.test(text);

/**
 * The default pattern `/^/` matches every string, even an empty one, so a setting without its own
 * pattern accepts any text.
 */
const stringSetting = (defaultValue: string, pattern = /^/, expected = 'a string'): Setting<string> => ({
  defaultValue,
  parse: (value) => {
    assertValid(pattern.test(value), expected);
    return value;
  },
});

/**
 * The empty string is accepted in addition to the listed values, so code that reads such a setting
 * must handle `''` too.
 */
const enumSetting = <T extends string>(defaultValue: T, ...otherValues: T[]): Setting<T | ''> => ({
  defaultValue,
  parse: (value) => {
    const allowedValues = [defaultValue, ...otherValues, ''] as const;
    // Returns the element of the typed list rather than the input, so the result has the type `T |
    // ''` without a cast.
    const matchingValue = allowedValues.find((allowedValue) => allowedValue === value);
    // Compare with undefined instead of testing for truthiness, because the empty string is a
    // valid match.
    assertValid(
      matchingValue !== undefined,
      `one of ${[defaultValue, ...otherValues].join(', ')}, or an empty string`,
    );
    return matchingValue;
  },
});

/**
 * Accepts three or six digits in either case. Four or eight digits, as used for colours with
 * transparency, are rejected, and so is an empty string.
 */
const colourSetting = (defaultValue: string) =>
  stringSetting(
    defaultValue,
    /^#([0-9a-f]{3}|[0-9a-f]{6})$/i,
    'a colour such as "#2a292b" (in an .env file, quote it, since # starts a comment)',
  );

const urlSetting = (defaultValue: string): Setting<string> => ({
  defaultValue,
  parse: (value) => {
    assertValid(isWebUrl(value), 'a URL');
    return value;
  },
});

const booleanSetting = (defaultValue: boolean): Setting<boolean> => ({
  defaultValue: String(defaultValue),
  parse: (value) => {
    // Anything else throws, including an empty string and "TRUE", so that a typing error cannot
    // silently count as false.
    assertValid(value === 'true' || value === 'false', '"true" or "false"');
    return value === 'true';
  },
});

const listSetting = (defaultValue: string): Setting<string[]> => ({
  defaultValue,
  // Splitting an empty string yields `['']`, a list with one empty entry, not an empty list. Order
  // and duplicates are kept.
  parse: (value) => value.split(',').map((entry) => entry.trim()),
});

/** Makes a setting optional. `BuildSettings` omits it if its environment variable is not set. */
const optionalSetting = <T>(setting: Setting<T>) => ({ ...setting, optional: true as const });

/**
 * `isValid` checks only the parts of the structure that it names. The cast to `T` vouches for the
 * remaining fields, which are not checked at run time.
 */
const jsonSetting = <T>(defaultValue: T, isValid: (value: T) => boolean, expected: string): Setting<T> => ({
  defaultValue: JSON.stringify(defaultValue),
  parse: (value) => {
    // Stays undefined if the text is not valid JSON. `isRecord` then rejects it, so a syntax error
    // and a wrong structure lead to the same message.
    let parsed: T | undefined;
    try {
      parsed = JSON.parse(value);
    } catch {}
    // `isRecord` must come first, since the `isValid` callbacks destructure their argument or list
    // its values, which would throw an unrelated TypeError for null.
    assertValid(isRecord(parsed) && isValid(parsed as T), `JSON with ${expected}`);
    return parsed as T;
  },
});

const supportedLocales = Object.keys(LOCALE_FILES);
/**
 * The parentheses keep the alternatives together when the patterns below add `^`, `$` or a
 * repetition. Without them, `^a|b$` would accept any text that merely starts with "a" or ends with
 * "b".
 */
const localePattern = `(${supportedLocales.join('|')})`;

const schemeSetting = (defaultValue: string) =>
  stringSetting(defaultValue, /^[a-z][a-z0-9+.-]*$/, 'a URL scheme in lower case, without "://"');

const schemeListSetting = (defaultValue: string): Setting<string[]> => ({
  defaultValue,
  // Only the parser of `schemeSetting` is used here, so its default does not matter. An entry that
  // is empty after trimming, as after a trailing comma, fails the pattern and throws.
  parse: (value) => value.split(',').map((entry) => schemeSetting('').parse(entry.trim())),
});

/**
 * The keys are the names by which the app reads the settings. Dots in a key become underscores in
 * the variable name. Entries wrapped in `optionalSetting` can be missing from the result, while
 * the others are always present. The order of the entries decides which variable is reported if
 * several are invalid.
 */
const schema = {
  ACCOUNT_MENU: jsonSetting<AccountMenu>(
    defaultAccountMenu,
    ({ items, itemsOverride }) =>
      [items, itemsOverride].every(
        (entries) => Array.isArray(entries) && entries.every((entry) => typeof entry?.name === 'string'),
      ),
    'the arrays "items" and "itemsOverride", whose entries have a name',
  ),
  API_ENDPOINTS: {
    defaultValue: 'https://api.lanvoy.example',
    parse: (value) => {
      // Splits at every single space, so two spaces in a row produce an empty entry, which fails
      // the URL check. The order matters, since the first URL becomes `API_ENDPOINT`.
      const urls = value.split(' ');
      assertValid(urls.every(isWebUrl), 'URLs separated by a space');
      return urls;
    },
  } as Setting<string[]>,
  ALIPAY_APP_SCHEMES: schemeListSetting('alipayhk,alipays,alipay'),
  APPLINK: stringSetting('shop.lanvoy.example', /^\S+$/, 'a host name'),
  APP_NAME: stringSetting('Lanvoy', /./, 'a name'),
  AVAILABLE_LOCALES: stringSetting(
    'en-HK zh-HK zh-CN',
    new RegExp(`^${localePattern}( ${localePattern})*$`),
    `supported locales, separated by a space: ${supportedLocales.join(' ')}`,
  ),
  AVAILABLE_PRICE_TEMPLATES: jsonSetting<{ prepend: PriceTemplate[]; override: PriceTemplate[] }>(
    { prepend: [], override: [] },
    ({ prepend, override }) => Array.isArray(prepend) && Array.isArray(override),
    'the arrays "prepend" and "override"',
  ),
  COMMERCE_CHANNEL_CODE: stringSetting('ecom', /^\S+$/, 'a code'),
  COUPONS_HOME_TABS_ORDER: listSetting('MyCoupons,Coupons'),
  DATE_OF_BIRTH_FORMAT: {
    defaultValue: '',
    // Dropping empty entries makes extra spaces harmless and turns the empty default into `[]`
    // instead of `['']`. For example, " DD/MM  MM/DD" becomes `['DD/MM', 'MM/DD']`.
    parse: (value) => value.split(' ').filter(Boolean),
  } as Setting<string[]>,
  DEFAULT_COLOR_BACKGROUND: colourSetting('#ffffff'),
  DEFAULT_COLOR_BUTTON_BG: colourSetting('#2a292b'),
  DEFAULT_COLOR_BUTTON_BORDER: colourSetting('#2a292b'),
  DEFAULT_COLOR_BUTTON_TEXT: colourSetting('#fecf0a'),
  DEFAULT_COLOR_PRIMARY: colourSetting('#fecf0a'),
  DEFAULT_COLOR_TEXT: colourSetting('#282828'),
  DEFAULT_LOCALE: stringSetting(
    'en-HK',
    new RegExp(`^${localePattern}$`),
    `a supported locale: ${supportedLocales.join(', ')}`,
  ),
  FILTERS: listSetting('departments,categories,color_masters,size_options,brands,sort_by'),
  GEOCODING_URL: urlSetting('https://maps.googleapis.com/maps/api/geocode/json'),
  GIT_REPO_HASH: stringSetting('', /^([0-9a-f]{40})?$/, '40 hexadecimal digits, or an empty string'),
  GOOGLE_MAPS_API_KEY: stringSetting(''),
  GUEST_HOME_SHOW_LOGIN: booleanSetting(true),
  GUEST_HOME_SHOW_SKIP: booleanSetting(true),
  HIDE_TAX: stringSetting(''),
  LAST_NAME_FIRST: stringSetting('true'),
  LAUNCH_SCHEME: schemeSetting('zorvik'),
  MAIN_MENU_DISPLAY: listSetting('home,news,shop,stores,cart,account'),
  MAIN_MENU_DISPLAY_INITIAL_ROUTE_ID: stringSetting('home'),
  MAIN_MENU_SHOW_LABEL: booleanSetting(false),
  MAINTENANCE_URL: urlSetting('https://files.lanvoy.example/maintenance.json'),
  PAYMENT_METHODS: listSetting(
    [
      'paypal',
      'gmo_card',
      'cod___cod',
      'wechat',
      'alipay',
      'braintree_paypal',
      'newebpay___newebpay',
      'newebpay___newebpay_cvsb2c',
      'pay2go___pay2go',
      'cybersource___cybs_vm',
      'cybersource___cybs_vm_ta',
      'cybersource___cybs_vm_token',
      'cybersource_applepay___cybs_applepay',
      'cybersource_applepay___cybs_applepay_ta',
      'qfpay_overseas___alipay_h5_wap_mainland_hk_alipayhk',
      'qfpay_overseas___qr_pay_payme_wap',
      'qfpay_overseas___wechat_h5_web_mainland_hk',
      'qfpay_overseas___online_checkout',
      'payme___payment_request',
      'customer_manual___bank_transfer',
      'card_demo___demo_card',
      'stripe___stripe',
    ].join(','),
  ),
  PAYME_APP_SCHEME: schemeSetting('hsbcpaymepay'),
  PAYME_WEB_ADDRESS: urlSetting('https://qr.payme.hsbc.com.hk/'),
  PLACE_SEARCH_URL: urlSetting('https://maps.googleapis.com/maps/api/place/textsearch/json'),
  PUBLIC_IP_URL: urlSetting('https://api.ipify.org'),
  // Tokens that Rollbar created before 2025 have 32 hexadecimal digits. Newer tokens have 96 characters.
  ROLLBAR_CLIENT_ACCESS_TOKEN: stringSetting(
    '',
    /^([0-9a-f]{32}|\S{96})?$/,
    'a token with 32 hexadecimal digits or 96 characters, or an empty string',
  ),
  SHOW_API_OPTION: booleanSetting(false),
  SIGN_IN_TABS_ORDER: listSetting('SignInMobile,SignInEmail'),
  SPLASH_BACKGROUND_COLOR: colourSetting('#ffffff'),
  SPLASH_LOGO_RESIZE_MODE: enumSetting('cover', 'contain', 'stretch', 'center'),
  TRIAL_SERVER: stringSetting(
    '',
    /^(same-origin|https?:\/\/[^\s/]+\/*)?$/,
    '"same-origin", a URL, or an empty string',
  ),
  UI_STATUS_BAR_STYLE: enumSetting('light-content', 'dark-content', 'default'),
  USED_COUPONS_HOME_TABS_ORDER: listSetting('UsedCoupons,ExpiredCoupons'),
  WEB_ASSET_VERSION: stringSetting('0.29.9'),
  WECHAT_APP_SCHEME: schemeSetting('weixin'),

  'ACCOUNT.SMS_TOKEN.RESEND_INTERVAL': optionalSetting<number>({
    defaultValue: '',
    parse: (value) => {
      // Zero is allowed, but signs, decimals and the empty string are not. `Number('')` would
      // otherwise return 0.
      assertValid(/^\d+$/.test(value), 'a number of seconds');
      return Number(value);
    },
  }),
  'ANALYTICS.FACEBOOK.ENABLE': optionalSetting(stringSetting('')),
  'ANALYTICS.TARVEX.ENABLE': optionalSetting(stringSetting('')),
  'API.V2.RECOMMENDATIONS.PRODUCT.PRODUCT_DETAIL.PAGE_SIZE.MOBILE': optionalSetting<number>({
    defaultValue: '',
    parse: (value) => {
      // The first digit must be 1 to 9, which rules out 0 as well as leading zeros such as "05".
      assertValid(/^[1-9]\d*$/.test(value), 'a number above 0');
      return Number(value);
    },
  }),
  'COUPON.MULTIPLE_COUPON.ENABLE': optionalSetting(stringSetting('')),
  DEBUG_MODE: optionalSetting(stringSetting('')),

  // The app does not read the settings below. They exist for the brand's other systems.
  'ACCOUNT.REQUIRED_USERNAME_FIELD': stringSetting('{{ACCOUNT.REQUIRED_USERNAME_FIELD}}'),
  BEACON_UUID: stringSetting(''),
  CONSUMER: stringSetting('lnv'),
  'MOBILE.ENABLE_ASSISTANCE_REQUEST': stringSetting(''),
  'MOBILE.ENABLE_INSTORE_TAB': stringSetting(''),
  PREFERRED_COUNTRY_CODES: stringSetting('HK'),
  QQ_MOBILE_APP_ID: stringSetting(''),
  'SOCIAL_LOGIN.ENABLE_FACEBOOK': stringSetting(''),
  'SOCIAL_LOGIN.ENABLE_TWITTER': stringSetting(''),
  'SOCIAL_LOGIN.ENABLE_WECHAT': stringSetting(''),
  'SOCIAL_SHARER.HASHTAGS': stringSetting(''),
  'STORE.NEARBY_DISTANCE_IN_METERS': stringSetting(''),
  WEB_ASSET_URL: stringSetting(''),
};

/** Returns the URL schemes of the wallet apps that payment pages open. */
export const getWalletSchemes = (settings: {
  /**
   * The fields are readonly so that both a plain `BuildSettings` object and a deeply frozen one
   * can be passed.
   */
  readonly ALIPAY_APP_SCHEMES: readonly string[];
  readonly PAYME_APP_SCHEME: string;
  readonly WECHAT_APP_SCHEME: string;
}) => [settings.PAYME_APP_SCHEME, settings.WECHAT_APP_SCHEME, ...settings.ALIPAY_APP_SCHEMES];

type Schema = typeof schema;
/**
 * Infers the value type from the parser's return type. Only settings with the literal type
 * `optional: true` get `undefined` added, which is why `optionalSetting` needs `as const`.
 */
type SettingValue<S> = S extends { parse: Parser<infer T> }
  ? S extends { optional: true }
    ? T | undefined
    : T
  : never;

/**
 * `API_ENDPOINT` and the `DATETIME_FORMAT.` keys are added by hand, since `readBuildSettings`
 * computes them outside the schema. A date format may be undefined because its key exists only if
 * the environment supplies it.
 */
export type BuildSettings = { [Key in keyof Schema]: SettingValue<Schema[Key]> } & {
  API_ENDPOINT: string;
  [format: `DATETIME_FORMAT.${string}`]: DateTimeFormat | undefined;
};

/**
 * Replaces the first dot and recurses on the rest, so `ACCOUNT.SMS_TOKEN.RESEND_INTERVAL` becomes
 * `ACCOUNT_SMS_TOKEN_RESEND_INTERVAL`.
 */
type ReplaceDots<Key extends string> = Key extends `${infer Head}.${infer Tail}`
  ? `${Head}_${ReplaceDots<Tail>}`
  : Key;
type VariableName<Key extends string> = `EXPO_PUBLIC_${ReplaceDots<Key>}`;

/** The environment variables of all build settings. If a variable is missing, the default value applies. */
export type BuildEnvironment = Record<
  VariableName<keyof Schema> | 'EXPO_PUBLIC_DATETIME_FORMATS',
  string | undefined
>;

function parseSetting<T>(variableName: string, value: string, parse: Parser<T>): T {
  try {
    return parse(value);
  } catch (error) {
    throw new Error(`Build setting ${variableName}: ${(error as Error).message}`);
  }
}

/**
 * The run-time counterpart of the type `VariableName`. Change both together, or the compiler will
 * demand names that are never looked up.
 */
const getVariableName = (key: string) => `EXPO_PUBLIC_${key.replaceAll('.', '_')}`;

/**
 * Kept out of `schema` because its entries become separate settings. The optional chaining makes
 * an entry such as `{"ORDER": null}` fail validation with the usual message instead of a
 * TypeError.
 */
const dateTimeFormatsSetting = jsonSetting<Record<string, DateTimeFormat>>(
  {},
  (formats) =>
    Object.values(formats).every((format) =>
      [format?.date, format?.separator, format?.time].every((pattern) => typeof pattern === 'string'),
    ),
  'objects with "date", "separator" and "time", by format key and locale such as "ORDER.EN-HK"',
);

/** Parses all build settings. Throws an error that names the first variable with an invalid value. */
export function readBuildSettings(environment: Partial<Record<string, string>>): BuildSettings {
  const settings: Record<string, unknown> = {};
  for (const [key, setting] of Object.entries<Setting<unknown>>(schema)) {
    const variableName = getVariableName(key);
    const value = environment[variableName];
    // The key is left out altogether, so `in` checks return false too. A variable that is set to
    // an empty string is not missing and still goes to the parser, which may reject it.
    if (value === undefined && 'optional' in setting) continue;
    // `??` keeps an empty string instead of replacing it with the default. An empty
    // `EXPO_PUBLIC_SIGN_IN_TABS_ORDER` therefore gives `['']`, not the two default tabs.
    settings[key] = parseSetting(variableName, value ?? setting.defaultValue, setting.parse);
  }
  const formatsJson = environment.EXPO_PUBLIC_DATETIME_FORMATS;
  if (formatsJson !== undefined) {
    const formatsByKey = parseSetting(
      'EXPO_PUBLIC_DATETIME_FORMATS',
      formatsJson,
      dateTimeFormatsSetting.parse,
    );
    // Only the prefix is added, and the rest of the key stays as written: "ORDER.EN-HK" is stored
    // as `DATETIME_FORMAT.ORDER.EN-HK`.
    for (const [key, format] of Object.entries(formatsByKey)) settings[`DATETIME_FORMAT.${key}`] = format;
  }
  // Must run after the loop has parsed `API_ENDPOINTS`. The first element always exists, since
  // `split` with a separator returns at least one entry and each entry has passed the URL check.
  settings.API_ENDPOINT = (settings.API_ENDPOINTS as string[])[0];
  return settings as BuildSettings;
}

/** Returns the names of all `EXPO_PUBLIC_` variables that neither the app nor Expo reads. */
export function findUnknownVariables(environment: Partial<Record<string, string>>): string[] {
  // Uses the same name conversion as `readBuildSettings`, so a variable that is read there is
  // never reported here.
  const knownVariables = [
    ...Object.keys(schema).map(getVariableName),
    'EXPO_PUBLIC_DATETIME_FORMATS',
    // Expo reads these variables itself.
    'EXPO_PUBLIC_FOLDER',
    'EXPO_PUBLIC_PROJECT_ROOT',
    'EXPO_PUBLIC_USE_RN_FETCH',
  ];
  return Object.keys(environment).filter(
    (name) => name.startsWith('EXPO_PUBLIC_') && !knownVariables.includes(name),
  );
}
