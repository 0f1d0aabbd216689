/*
 * Builds the app's settings once, when the module is first imported, and shares them as `__CONF__`
 * and as global variables. The environment goes through `readBuildSettings`, trial settings are
 * laid over the result, and the whole tree is frozen. An invalid variable therefore makes the
 * import itself throw. `getObjectForCurrentBuild` does not depend on these settings: it picks the
 * part of a given configuration that applies to the installed build, and reads the build number on
 * each call.
 */
import { device } from '@/platform/device';
import { trialServerUrl } from '@/platform/trial';
import { type BuildEnvironment, type BuildSettings, readBuildSettings } from './build-settings';
import type { Json } from './records';

/**
 * The compile-time counterpart of `deepFreeze`. Arrays become readonly arrays, and primitive
 * values keep their type.
 */
type DeepReadonly<T> = T extends object ? { readonly [Key in keyof T]: DeepReadonly<T[Key]> } : T;

// Write out every variable, since the bundler replaces only literal `process.env.NAME` expressions.
const environment: BuildEnvironment = {
  EXPO_PUBLIC_ACCOUNT_MENU: process.env.EXPO_PUBLIC_ACCOUNT_MENU,
  EXPO_PUBLIC_ALIPAY_APP_SCHEMES: process.env.EXPO_PUBLIC_ALIPAY_APP_SCHEMES,
  EXPO_PUBLIC_API_ENDPOINTS: process.env.EXPO_PUBLIC_API_ENDPOINTS,
  EXPO_PUBLIC_APPLINK: process.env.EXPO_PUBLIC_APPLINK,
  EXPO_PUBLIC_APP_NAME: process.env.EXPO_PUBLIC_APP_NAME,
  EXPO_PUBLIC_AVAILABLE_LOCALES: process.env.EXPO_PUBLIC_AVAILABLE_LOCALES,
  EXPO_PUBLIC_AVAILABLE_PRICE_TEMPLATES: process.env.EXPO_PUBLIC_AVAILABLE_PRICE_TEMPLATES,
  EXPO_PUBLIC_COMMERCE_CHANNEL_CODE: process.env.EXPO_PUBLIC_COMMERCE_CHANNEL_CODE,
  EXPO_PUBLIC_COUPONS_HOME_TABS_ORDER: process.env.EXPO_PUBLIC_COUPONS_HOME_TABS_ORDER,
  EXPO_PUBLIC_DATE_OF_BIRTH_FORMAT: process.env.EXPO_PUBLIC_DATE_OF_BIRTH_FORMAT,
  EXPO_PUBLIC_DEFAULT_COLOR_BACKGROUND: process.env.EXPO_PUBLIC_DEFAULT_COLOR_BACKGROUND,
  EXPO_PUBLIC_DEFAULT_COLOR_BUTTON_BG: process.env.EXPO_PUBLIC_DEFAULT_COLOR_BUTTON_BG,
  EXPO_PUBLIC_DEFAULT_COLOR_BUTTON_BORDER: process.env.EXPO_PUBLIC_DEFAULT_COLOR_BUTTON_BORDER,
  EXPO_PUBLIC_DEFAULT_COLOR_BUTTON_TEXT: process.env.EXPO_PUBLIC_DEFAULT_COLOR_BUTTON_TEXT,
  EXPO_PUBLIC_DEFAULT_COLOR_PRIMARY: process.env.EXPO_PUBLIC_DEFAULT_COLOR_PRIMARY,
  EXPO_PUBLIC_DEFAULT_COLOR_TEXT: process.env.EXPO_PUBLIC_DEFAULT_COLOR_TEXT,
  EXPO_PUBLIC_DEFAULT_LOCALE: process.env.EXPO_PUBLIC_DEFAULT_LOCALE,
  EXPO_PUBLIC_FILTERS: process.env.EXPO_PUBLIC_FILTERS,
  EXPO_PUBLIC_GEOCODING_URL: process.env.EXPO_PUBLIC_GEOCODING_URL,
  EXPO_PUBLIC_GIT_REPO_HASH: process.env.EXPO_PUBLIC_GIT_REPO_HASH,
  EXPO_PUBLIC_GOOGLE_MAPS_API_KEY: process.env.EXPO_PUBLIC_GOOGLE_MAPS_API_KEY,
  EXPO_PUBLIC_GUEST_HOME_SHOW_LOGIN: process.env.EXPO_PUBLIC_GUEST_HOME_SHOW_LOGIN,
  EXPO_PUBLIC_GUEST_HOME_SHOW_SKIP: process.env.EXPO_PUBLIC_GUEST_HOME_SHOW_SKIP,
  EXPO_PUBLIC_HIDE_TAX: process.env.EXPO_PUBLIC_HIDE_TAX,
  EXPO_PUBLIC_LAST_NAME_FIRST: process.env.EXPO_PUBLIC_LAST_NAME_FIRST,
  EXPO_PUBLIC_LAUNCH_SCHEME: process.env.EXPO_PUBLIC_LAUNCH_SCHEME,
  EXPO_PUBLIC_MAIN_MENU_DISPLAY: process.env.EXPO_PUBLIC_MAIN_MENU_DISPLAY,
  EXPO_PUBLIC_MAIN_MENU_DISPLAY_INITIAL_ROUTE_ID: process.env.EXPO_PUBLIC_MAIN_MENU_DISPLAY_INITIAL_ROUTE_ID,
  EXPO_PUBLIC_MAIN_MENU_SHOW_LABEL: process.env.EXPO_PUBLIC_MAIN_MENU_SHOW_LABEL,
  EXPO_PUBLIC_MAINTENANCE_URL: process.env.EXPO_PUBLIC_MAINTENANCE_URL,
  EXPO_PUBLIC_PAYMENT_METHODS: process.env.EXPO_PUBLIC_PAYMENT_METHODS,
  EXPO_PUBLIC_PAYME_APP_SCHEME: process.env.EXPO_PUBLIC_PAYME_APP_SCHEME,
  EXPO_PUBLIC_PAYME_WEB_ADDRESS: process.env.EXPO_PUBLIC_PAYME_WEB_ADDRESS,
  EXPO_PUBLIC_PLACE_SEARCH_URL: process.env.EXPO_PUBLIC_PLACE_SEARCH_URL,
  EXPO_PUBLIC_PUBLIC_IP_URL: process.env.EXPO_PUBLIC_PUBLIC_IP_URL,
  EXPO_PUBLIC_ROLLBAR_CLIENT_ACCESS_TOKEN: process.env.EXPO_PUBLIC_ROLLBAR_CLIENT_ACCESS_TOKEN,
  EXPO_PUBLIC_SHOW_API_OPTION: process.env.EXPO_PUBLIC_SHOW_API_OPTION,
  EXPO_PUBLIC_SIGN_IN_TABS_ORDER: process.env.EXPO_PUBLIC_SIGN_IN_TABS_ORDER,
  EXPO_PUBLIC_SPLASH_BACKGROUND_COLOR: process.env.EXPO_PUBLIC_SPLASH_BACKGROUND_COLOR,
  EXPO_PUBLIC_SPLASH_LOGO_RESIZE_MODE: process.env.EXPO_PUBLIC_SPLASH_LOGO_RESIZE_MODE,
  EXPO_PUBLIC_TRIAL_SERVER: process.env.EXPO_PUBLIC_TRIAL_SERVER,
  EXPO_PUBLIC_UI_STATUS_BAR_STYLE: process.env.EXPO_PUBLIC_UI_STATUS_BAR_STYLE,
  EXPO_PUBLIC_USED_COUPONS_HOME_TABS_ORDER: process.env.EXPO_PUBLIC_USED_COUPONS_HOME_TABS_ORDER,
  EXPO_PUBLIC_WEB_ASSET_VERSION: process.env.EXPO_PUBLIC_WEB_ASSET_VERSION,
  EXPO_PUBLIC_WECHAT_APP_SCHEME: process.env.EXPO_PUBLIC_WECHAT_APP_SCHEME,
  EXPO_PUBLIC_ACCOUNT_SMS_TOKEN_RESEND_INTERVAL: process.env.EXPO_PUBLIC_ACCOUNT_SMS_TOKEN_RESEND_INTERVAL,
  EXPO_PUBLIC_ANALYTICS_FACEBOOK_ENABLE: process.env.EXPO_PUBLIC_ANALYTICS_FACEBOOK_ENABLE,
  EXPO_PUBLIC_ANALYTICS_TARVEX_ENABLE: process.env.EXPO_PUBLIC_ANALYTICS_TARVEX_ENABLE,
  EXPO_PUBLIC_API_V2_RECOMMENDATIONS_PRODUCT_PRODUCT_DETAIL_PAGE_SIZE_MOBILE:
    process.env.EXPO_PUBLIC_API_V2_RECOMMENDATIONS_PRODUCT_PRODUCT_DETAIL_PAGE_SIZE_MOBILE,
  EXPO_PUBLIC_COUPON_MULTIPLE_COUPON_ENABLE: process.env.EXPO_PUBLIC_COUPON_MULTIPLE_COUPON_ENABLE,
  EXPO_PUBLIC_DEBUG_MODE: process.env.EXPO_PUBLIC_DEBUG_MODE,
  EXPO_PUBLIC_ACCOUNT_REQUIRED_USERNAME_FIELD: process.env.EXPO_PUBLIC_ACCOUNT_REQUIRED_USERNAME_FIELD,
  EXPO_PUBLIC_BEACON_UUID: process.env.EXPO_PUBLIC_BEACON_UUID,
  EXPO_PUBLIC_CONSUMER: process.env.EXPO_PUBLIC_CONSUMER,
  EXPO_PUBLIC_MOBILE_ENABLE_ASSISTANCE_REQUEST: process.env.EXPO_PUBLIC_MOBILE_ENABLE_ASSISTANCE_REQUEST,
  EXPO_PUBLIC_MOBILE_ENABLE_INSTORE_TAB: process.env.EXPO_PUBLIC_MOBILE_ENABLE_INSTORE_TAB,
  EXPO_PUBLIC_PREFERRED_COUNTRY_CODES: process.env.EXPO_PUBLIC_PREFERRED_COUNTRY_CODES,
  EXPO_PUBLIC_QQ_MOBILE_APP_ID: process.env.EXPO_PUBLIC_QQ_MOBILE_APP_ID,
  EXPO_PUBLIC_SOCIAL_LOGIN_ENABLE_FACEBOOK: process.env.EXPO_PUBLIC_SOCIAL_LOGIN_ENABLE_FACEBOOK,
  EXPO_PUBLIC_SOCIAL_LOGIN_ENABLE_TWITTER: process.env.EXPO_PUBLIC_SOCIAL_LOGIN_ENABLE_TWITTER,
  EXPO_PUBLIC_SOCIAL_LOGIN_ENABLE_WECHAT: process.env.EXPO_PUBLIC_SOCIAL_LOGIN_ENABLE_WECHAT,
  EXPO_PUBLIC_SOCIAL_SHARER_HASHTAGS: process.env.EXPO_PUBLIC_SOCIAL_SHARER_HASHTAGS,
  EXPO_PUBLIC_STORE_NEARBY_DISTANCE_IN_METERS: process.env.EXPO_PUBLIC_STORE_NEARBY_DISTANCE_IN_METERS,
  EXPO_PUBLIC_WEB_ASSET_URL: process.env.EXPO_PUBLIC_WEB_ASSET_URL,
  EXPO_PUBLIC_DATETIME_FORMATS: process.env.EXPO_PUBLIC_DATETIME_FORMATS,
};

/**
 * Returns the settings that connect a trial build to the shop server instead of the real services. Returns an
 * empty object for other builds.
 */
function getTrialSettings(): Partial<BuildSettings> {
  // Spreading the empty object changes nothing, so other builds keep the settings from their
  // environment.
  if (!trialServerUrl) return {};
  // These entries replace the parsed ones without going through the parsers. `API_ENDPOINT` must
  // be set along with `API_ENDPOINTS`, because `readBuildSettings` has already derived it from the
  // configured list.
  return {
    API_ENDPOINTS: [trialServerUrl],
    API_ENDPOINT: trialServerUrl,
    GEOCODING_URL: `${trialServerUrl}/dev/maps/geocode`,
    MAINTENANCE_URL: `${trialServerUrl}/maintenance.json`,
    PLACE_SEARCH_URL: `${trialServerUrl}/dev/maps/places`,
    PUBLIC_IP_URL: `${trialServerUrl}/dev/ip`,
    ROLLBAR_CLIENT_ACCESS_TOKEN: '',
    TRIAL_SERVER: trialServerUrl,
  };
}

/**
 * Freezes the given tree in place and returns the same object, not a copy. It keeps no record of
 * visited objects, so a tree with a cycle would recurse without end. Settings parsed from JSON are
 * new objects, so freezing them does not affect `defaultAccountMenu`.
 */
function deepFreeze<T>(tree: T): DeepReadonly<T> {
  if (typeof tree === 'object' && tree !== null) {
    // `Object.freeze` affects only the object itself, so nested objects and array entries need
    // their own call.
    Object.values(tree).forEach(deepFreeze);
    Object.freeze(tree);
  }
  return tree as DeepReadonly<T>;
}

/** The build settings, which differ between brands. */
export const __CONF__ = deepFreeze({ ...readBuildSettings(environment), ...getTrialSettings() });

// Must come after `__CONF__` is complete. In a trial build, the global `API_ENDPOINT` is therefore
// the trial server's URL.
Object.assign(globalThis, {
  __CONF__,
  API_ENDPOINT: __CONF__.API_ENDPOINT,
  GIT_REPO_HASH: __CONF__.GIT_REPO_HASH,
  APK_VERSION: device.app.version,
  __DEV_EMBED__: false,
});

/**
 * Returns the configuration for the current build. If a key such as "lteBuild100" (up to build 100) or
 * "gteBuild110" (from build 110) matches, its value replaces the whole configuration. Otherwise, returns the
 * configuration without these keys. "lteBuild" keys take precedence over "gteBuild" keys. Among several
 * matching keys of the same kind, the one with the closest build number wins.
 */
export function getObjectForCurrentBuild(config: Json): Json {
  // Converted so that builds compare as numbers: 9 is below 100, although "9" sorts after "100" as
  // text. If the text is not numeric, the result is NaN, every comparison is false and no variant
  // applies.
  const build = Number(device.app.build);
  const configWithoutVariants: Record<string, Json> = {};
  // The two kinds are collected separately because they are sorted in opposite directions and
  // "lteBuild" variants are tried first.
  const maxBuildVariants: { limit: number; value: Json }[] = [];
  const minBuildVariants: { limit: number; value: Json }[] = [];
  // Null and undefined count as an empty configuration, so the result is then `{}`.
  for (const [key, value] of Object.entries<Json>(config ?? {})) {
    // The match is case-sensitive and needs digits at the end, so `LteBuild200` and `gteBuild` are
    // ordinary keys. For those, `exec` returns null and the empty array leaves `kind` undefined.
    // Keys such as `build105` match and are left out of the result, but are never chosen as a
    // variant.
    const [, kind, digits] = /^(lteBuild|gteBuild|build)(\d+)$/.exec(key) ?? [];
    if (!kind) configWithoutVariants[key] = value;
    else if (kind === 'lteBuild') maxBuildVariants.push({ limit: Number(digits), value });
    // If several keys have the same build number, the last key must win, so prepend its variant.
    else if (kind === 'gteBuild') minBuildVariants.unshift({ limit: Number(digits), value });
  }
  // Upper limits are sorted upwards and lower limits downwards, so the first match is the closest.
  // With the keys `lteBuild100`, `lteBuild150`, `gteBuild110` and `gteBuild200`, build 120 skips
  // 100 and takes `lteBuild150`, although `gteBuild110` matches too. Build 151 exceeds both upper
  // limits, skips 200 and takes `gteBuild110`. The sort is stable, so variants with equal limits
  // keep the order in which they were collected.
  const variant =
    maxBuildVariants.sort((a, b) => a.limit - b.limit).find(({ limit }) => build <= limit) ??
    minBuildVariants.sort((a, b) => b.limit - a.limit).find(({ limit }) => build >= limit);
  // Tests the found entry, not its value, so a variant whose value is null, 0 or false is still
  // returned. The value is not merged with the ordinary keys, and variant keys nested inside it
  // are not resolved.
  return variant ? variant.value : configWithoutVariants;
}
