import { accountMenu } from './account-menu';
import { LOCALE_FILES } from './locale-codes';

/** Parses a setting from its environment variable; throws an error that names the expected form. */
type Form<T> = (text: string) => T;
interface Setting<T> {
  initial: string;
  form: Form<T>;
}

export interface AccountMenuItem {
  name: string;
  /** Absent for an item whose entries come from a content group. */
  routeName?: string;
  badges?: string[];
  requireLogin: boolean;
  requireCompleteUserProfile?: boolean;
  available: boolean;
  section: 'account' | 'more';
}

export interface AccountMenu {
  items: AccountMenuItem[];
  /** Merged by name over the items. */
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

function expect(condition: boolean, expected: string): asserts condition {
  if (!condition) throw new Error(`expected ${expected}`);
}

const isRecord = (value: unknown) => typeof value === 'object' && value !== null && !Array.isArray(value);
const isWebAddress = (text: string) => /^https?:\/\/[^\s/]+/.test(text);

const text = (initial: string, pattern = /^/, expected = 'a text'): Setting<string> => ({
  initial,
  form: (value) => {
    expect(pattern.test(value), expected);
    return value;
  },
});

const oneOf = <T extends string>(initial: T, ...others: T[]): Setting<T | ''> => ({
  initial,
  form: (value) => {
    const known = [initial, ...others, ''] as const;
    const found = known.find((one) => one === value);
    expect(found !== undefined, `one of ${[initial, ...others].join(', ')}, or nothing`);
    return found;
  },
});

const colour = (initial: string) =>
  text(
    initial,
    /^#([0-9a-f]{3}|[0-9a-f]{6})$/i,
    'a colour such as "#2a292b" (in an .env file it needs the quotes, since a bare # begins a comment)',
  );

const address = (initial: string): Setting<string> => ({
  initial,
  form: (value) => {
    expect(isWebAddress(value), 'a web address');
    return value;
  },
});

const flag = (initial: boolean): Setting<boolean> => ({
  initial: String(initial),
  form: (value) => {
    expect(value === 'true' || value === 'false', '"true" or "false"');
    return value === 'true';
  },
});

const list = (initial: string): Setting<string[]> => ({ initial, form: (value) => value.split(',') });

/** Left out of the table unless the build environment names it. */
const optional = <T>(setting: Setting<T>) => ({ ...setting, optional: true as const });

const tree = <T>(initial: T, isValid: (value: T) => boolean, expected: string): Setting<T> => ({
  initial: JSON.stringify(initial),
  form: (value) => {
    let parsed: T | undefined;
    try {
      parsed = JSON.parse(value);
    } catch {}
    expect(isRecord(parsed) && isValid(parsed as T), `JSON text of ${expected}`);
    return parsed as T;
  },
});

const locales = Object.keys(LOCALE_FILES);
const locale = `(${locales.join('|')})`;

const scheme = (initial: string) =>
  text(initial, /^[a-z][a-z0-9+.-]*$/, 'an address scheme in small letters, without "://"');

const schemes = (initial: string): Setting<string[]> => ({
  initial,
  form: (value) => value.split(',').map(scheme('').form),
});

const schema = {
  ACCOUNT_MENU: tree<AccountMenu>(
    accountMenu,
    ({ items, itemsOverride }) =>
      [items, itemsOverride].every(
        (entries) => Array.isArray(entries) && entries.every((entry) => typeof entry?.name === 'string'),
      ),
    'lists "items" and "itemsOverride" of records with a name',
  ),
  API_ENDPOINTS: {
    initial: 'https://api.lanvoy.example',
    form: (value) => {
      const addresses = value.split(' ');
      expect(addresses.every(isWebAddress), 'web addresses parted by a blank');
      return addresses;
    },
  } as Setting<string[]>,
  ALIPAY_APP_SCHEMES: schemes('alipayhk,alipays,alipay'),
  APPLINK: text('shop.lanvoy.example', /^\S+$/, 'a host name'),
  APP_NAME: text('Lanvoy', /./, 'a name'),
  AVAILABLE_LOCALES: text(
    'en-HK zh-HK zh-CN',
    new RegExp(`^${locale}( ${locale})*$`),
    `languages that have texts, parted by a blank: ${locales.join(' ')}`,
  ),
  AVAILABLE_PRICE_TEMPLATES: tree<{ prepend: PriceTemplate[]; override: PriceTemplate[] }>(
    { prepend: [], override: [] },
    ({ prepend, override }) => Array.isArray(prepend) && Array.isArray(override),
    'lists "prepend" and "override"',
  ),
  COMMERCE_CHANNEL_CODE: text('ecom', /^\S+$/, 'a code'),
  COUPONS_HOME_TABS_ORDER: list('MyCoupons,Coupons'),
  DATE_OF_BIRTH_FORMAT: {
    initial: '',
    form: (value) => value.split(' ').filter(Boolean),
  } as Setting<string[]>,
  DEFAULT_COLOR_BACKGROUND: colour('#ffffff'),
  DEFAULT_COLOR_BUTTON_BG: colour('#2a292b'),
  DEFAULT_COLOR_BUTTON_BORDER: colour('#2a292b'),
  DEFAULT_COLOR_BUTTON_TEXT: colour('#fecf0a'),
  DEFAULT_COLOR_PRIMARY: colour('#fecf0a'),
  DEFAULT_COLOR_TEXT: colour('#282828'),
  DEFAULT_LOCALE: text(
    'en-HK',
    new RegExp(`^${locale}$`),
    `a language that has texts: ${locales.join(', ')}`,
  ),
  FILTERS: list('departments,categories,color_masters,size_options,brands,sort_by'),
  GEOCODING_URL: address('https://maps.googleapis.com/maps/api/geocode/json'),
  GIT_REPO_HASH: text('', /^([0-9a-f]{40})?$/, '40 hexadecimal digits, or nothing'),
  GOOGLE_MAPS_API_KEY: text(''),
  GUEST_HOME_SHOW_LOGIN: flag(true),
  GUEST_HOME_SHOW_SKIP: flag(true),
  HIDE_TAX: text(''),
  LAST_NAME_FIRST: text('true'),
  LAUNCH_SCHEME: scheme('zorvik'),
  MAIN_MENU_DISPLAY: list('home,news,shop,stores,cart,account'),
  MAIN_MENU_DISPLAY_INITIAL_ROUTE_ID: text('home'),
  MAIN_MENU_SHOW_LABEL: flag(false),
  MAINTENANCE_URL: address('https://files.lanvoy.example/maintenance.json'),
  PAYMENT_METHODS: list(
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
  PAYME_APP_SCHEME: scheme('hsbcpaymepay'),
  PAYME_WEB_ADDRESS: address('https://qr.payme.hsbc.com.hk/'),
  PLACE_SEARCH_URL: address('https://maps.googleapis.com/maps/api/place/textsearch/json'),
  PUBLIC_IP_URL: address('https://api.ipify.org'),
  ROLLBAR_CLIENT_ACCESS_TOKEN: text('', /^([0-9a-f]{32})?$/, '32 hexadecimal digits, or nothing'),
  SHOW_API_OPTION: flag(false),
  SIGN_IN_TABS_ORDER: list('SignInMobile,SignInEmail'),
  SPLASH_BACKGROUND_COLOR: colour('#ffffff'),
  SPLASH_LOGO_RESIZE_MODE: oneOf('cover', 'contain', 'stretch', 'center'),
  TRIAL_SERVER: text(
    '',
    /^(same-origin|https?:\/\/[^\s/]+\/*)?$/,
    '"same-origin", a web address, or nothing',
  ),
  UI_STATUS_BAR_STYLE: oneOf('light-content', 'dark-content', 'default'),
  USED_COUPONS_HOME_TABS_ORDER: list('UsedCoupons,ExpiredCoupons'),
  WEB_ASSET_VERSION: text('0.29.9'),
  WECHAT_APP_SCHEME: scheme('weixin'),

  'ACCOUNT.SMS_TOKEN.RESEND_INTERVAL': optional<number>({
    initial: '',
    form: (value) => {
      expect(/^\d+$/.test(value), 'a number of seconds');
      return Number(value);
    },
  }),
  'ANALYTICS.FACEBOOK.ENABLE': optional(text('')),
  'ANALYTICS.TARVEX.ENABLE': optional(text('')),
  'API.V2.RECOMMENDATIONS.PRODUCT.PRODUCT_DETAIL.PAGE_SIZE.MOBILE': optional<number>({
    initial: '',
    form: (value) => {
      expect(/^[1-9]\d*$/.test(value), 'a number above 0');
      return Number(value);
    },
  }),
  'COUPON.MULTIPLE_COUPON.ENABLE': optional(text('')),
  DEBUG_MODE: optional(text('')),

  // Agreed with the brand's other systems; the application itself reads none of these.
  'ACCOUNT.REQUIRED_USERNAME_FIELD': text('{{ACCOUNT.REQUIRED_USERNAME_FIELD}}'),
  BEACON_UUID: text(''),
  CONSUMER: text('lnv'),
  'MOBILE.ENABLE_ASSISTANCE_REQUEST': text(''),
  'MOBILE.ENABLE_INSTORE_TAB': text(''),
  PREFERRED_COUNTRY_CODES: text('HK'),
  QQ_MOBILE_APP_ID: text(''),
  'SOCIAL_LOGIN.ENABLE_FACEBOOK': text(''),
  'SOCIAL_LOGIN.ENABLE_TWITTER': text(''),
  'SOCIAL_LOGIN.ENABLE_WECHAT': text(''),
  'SOCIAL_SHARER.HASHTAGS': text(''),
  'STORE.NEARBY_DISTANCE_IN_METERS': text(''),
  WEB_ASSET_URL: text(''),
};

/** The wallets that payment pages hand over to. */
export const getWalletSchemes = (settings: {
  readonly ALIPAY_APP_SCHEMES: readonly string[];
  readonly PAYME_APP_SCHEME: string;
  readonly WECHAT_APP_SCHEME: string;
}) => [settings.PAYME_APP_SCHEME, settings.WECHAT_APP_SCHEME, ...settings.ALIPAY_APP_SCHEMES];

type Schema = typeof schema;
type ValueOf<S> = S extends { form: Form<infer T> }
  ? S extends { optional: true }
    ? T | undefined
    : T
  : never;

export type BuildSettings = { [Key in keyof Schema]: ValueOf<Schema[Key]> } & {
  API_ENDPOINT: string;
  [format: `DATETIME_FORMAT.${string}`]: DateTimeFormat | undefined;
};

type Flat<Key extends string> = Key extends `${infer Head}.${infer Tail}` ? `${Head}_${Flat<Tail>}` : Key;
type VariableOf<Key extends string> = `EXPO_PUBLIC_${Flat<Key>}`;

/** The variables of the build environment that settings are read from; an absent one keeps the initial value. */
export type BuildEnvironment = Record<
  VariableOf<keyof Schema> | 'EXPO_PUBLIC_DATETIME_FORMATS',
  string | undefined
>;

function read<T>(variable: string, value: string, form: Form<T>): T {
  try {
    return form(value);
  } catch (error) {
    throw new Error(`Build setting ${variable}: ${(error as Error).message}`);
  }
}

const dateTimeFormats = tree<Record<string, DateTimeFormat>>(
  {},
  (formats) =>
    Object.values(formats).every((format) =>
      [format?.date, format?.separator, format?.time].every((pattern) => typeof pattern === 'string'),
    ),
  'records with "date", "separator" and "time", by format key and locale such as "ORDER.EN-HK"',
);

/** Fails with the name of the first variable whose value has the wrong form. */
export function readBuildSettings(environment: Partial<Record<string, string>>): BuildSettings {
  const settings: Record<string, unknown> = {};
  for (const [key, setting] of Object.entries<Setting<unknown>>(schema)) {
    const variable = `EXPO_PUBLIC_${key.replaceAll('.', '_')}`;
    const value = environment[variable];
    if (value === undefined && 'optional' in setting) continue;
    settings[key] = read(variable, value ?? setting.initial, setting.form);
  }
  const formats = environment.EXPO_PUBLIC_DATETIME_FORMATS;
  if (formats !== undefined) {
    const byKey = read('EXPO_PUBLIC_DATETIME_FORMATS', formats, dateTimeFormats.form);
    for (const [key, format] of Object.entries(byKey)) settings[`DATETIME_FORMAT.${key}`] = format;
  }
  settings.API_ENDPOINT = (settings.API_ENDPOINTS as string[])[0];
  return settings as BuildSettings;
}
