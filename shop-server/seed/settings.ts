/*
 * Produces the list of named settings that the app receives. A fixed table of sample values is
 * overlaid with the settings of a brand, and every value is copied on the way out, so callers can
 * change their result without touching the table. `getValueType` sorts a value into one of four
 * type names. Placeholders such as `{{origin}}` and `:locale` are plain text at this point;
 * nothing here fills them in.
 */
import { themeConfiguration } from './theme';
import { translationOverrides } from './translations';

export interface Setting {
  name: string;
  /** Sent to the app unchanged, without converting its keys to snake case. */
  value: unknown;
}

/** Creates a setting value with a text for each locale. */
const createLocalisedText = (en: string, zhHk: string, zhCn: string) => ({
  'en-HK': en,
  'zh-HK': zhHk,
  'zh-CN': zhCn,
  'zh-TW': zhHk,
  default: en,
});

/**
 * Ends in the same "lanvoy" that `vendor_specific_system_setting_key` holds, so a rename has to
 * change both to keep them equal.
 */
const vendorSettingPrefix = 'vendor_specific_settings.lanvoy';
/**
 * Serves both the general and the registration query. The delivery query below is narrower: it
 * leaves out TW and JP, while the preferred countries are the same.
 */
const allCountriesQuery = { iso_3166_eq: ['HK', 'MO', 'TW', 'JP'], preferred_iso_3166: ['HK', 'MO'] };
const deliveryCountriesQuery = { iso_3166_eq: ['HK', 'MO'], preferred_iso_3166: ['HK', 'MO'] };
/**
 * The double braces are part of the text, not a template of this language. Both coupon settings
 * share this object until `buildSettings` copies it.
 */
const storeQuery = { store_code_eq: '{{store_code}}' };

/**
 * The periods join without a gap or overlap from 07:00 to 23:00, each starting when the previous
 * one ends; the night belongs to none. The keys are already in snake case because setting values
 * are sent without converting them.
 */
export const orderingPeriods = [
  { slot_code: 'breakfast', from_time: '07:00', to_time: '11:00' },
  { slot_code: 'lunch', from_time: '11:00', to_time: '17:00' },
  { slot_code: 'dinner', from_time: '17:00', to_time: '23:00' },
];

/**
 * Maps each setting name to its value. Some values repeat facts kept elsewhere and must change
 * with them: the rank code "base" comes from the rank table, and the 14 days for returns appear
 * both as a number and in the texts for each locale. Exactly one sorting option is marked as the
 * default.
 */
const sampleSettings: Record<string, unknown> = {
  vendor_specific_system_setting_key: 'lanvoy',
  [`${vendorSettingPrefix}.translation.override.mobile`]: translationOverrides,
  [`${vendorSettingPrefix}.frontend.customer_rank_settings`]: { default: 'base', free: 'base' },
  [`${vendorSettingPrefix}.ordering_periods`]: orderingPeriods,
  'frontend.app_url': '{{origin}}',
  'frontend.site_url': '{{origin}}',
  'frontend.site_name': 'Lanvoy',
  'page.mobile_shop_home_page_url':
    '{{origin}}/dev/web/shop-menu?locale=:locale&shop=:shop&department=:department',

  'account.login.mobile.supported_codes': [
    'phone_udid_v2',
    'phone_and_sms_token',
    'email',
    'email_and_email_token',
  ],
  'account.register.mobile.supported_codes': ['phone_and_sms_token', 'email'],
  'account.sms_token.resend_interval': 30,
  'account.email_token.resend_interval': 60,
  'account.sms_token.required_for_registration': true,
  'account.email_token.required_for_registration': false,
  'account.email_token.required_for_email_update': true,
  'account.user_registration_fields': {
    email: {},
    password: { required: true, type: 'password' },
    first_name: { required: true },
    last_name: { required: true },
    phone: {},
  },
  'account.user_edit_profile_fields': {
    salutation: {},
    first_name: { required: true },
    last_name: { required: true },
    gender: {},
    date_of_birth: {},
    email: {},
    phone: {},
    locale: {},
  },
  'account.salutation_selection': ['mr', 'ms', 'mrs'],
  'account.gender_selection': ['male', 'female', 'unspecified'],
  'account.enable_birthday_edit': false,
  'user.locale.available_locales.mobile': ['en-HK', 'zh-HK', 'zh-CN'],
  'phone.country_calling_code.default': '852',

  address_format: 'state city district street_line_1 street_line_2 zip country',
  'address.delivery_address.lat_long_are_mandatory': false,
  // Hide the billing address, because customers are billed at their delivery address.
  'account.billing_address.enable.mobile': false,
  'order.checkout.billing_address.enable.mobile': false,
  'api.v2.addresses.countries.general.mobile.query': allCountriesQuery,
  'api.v2.addresses.countries.registration.mobile.query': allCountriesQuery,
  'api.v2.addresses.countries.delivery_address.mobile.query': deliveryCountriesQuery,
  'api.v2.coupons.index.market_places.mobile.query': storeQuery,
  'api.v2.coupon_tokens.index.my_coupons.mobile.query': storeQuery,

  'product.available_sorting.mobile': [
    {
      name: createLocalisedText('Recommended', '推介', '推荐'),
      query: { sort_by: 'recommended' },
      default: true,
    },
    { name: createLocalisedText('Newest', '最新', '最新'), query: { sort_by: 'newest' }, default: false },
    {
      name: createLocalisedText('Price: low to high', '價錢由低至高', '价格由低至高'),
      query: { sort_by: 'price_asc' },
      default: false,
    },
    {
      name: createLocalisedText('Price: high to low', '價錢由高至低', '价格由高至低'),
      query: { sort_by: 'price_desc' },
      default: false,
    },
  ],
  'search.wildcard.min_character': 1,
  'search.quick_search.page_size': 10,
  'product_groups.page_size': 6,
  'custom_label.max_no_of_custom_label': 2,
  'custom_label.sold_out_label_override_all_existing_labels': false,
  hide_favourites: false,
  'order.allow_customer_cancel': true,
  'taiwan_invoice.enable': false,
  'omni_auth.facebook.enable': true,
  'omni_auth.apple.enable': true,

  'frontend.shipping_and_return_info.mobile': createLocalisedText(
    'Parcels within Hong Kong are free from HK$500. Clothes and things for the home can go back within 14 days, unused; food and drinks cannot.',
    '香港區內包裹滿 HK$500 免運費。服飾及家品如未經使用，可於 14 天內退回；食品及飲品除外。',
    '香港区内包裹满 HK$500 免运费。服饰及家居用品如未经使用，可于 14 天内退回；食品及饮料除外。',
  ),
  'return_request.instruction.note': createLocalisedText(
    'Please pack the items in their original boxes and keep the tags on.',
    '請以原裝包裝盒包好貨品，並保留吊牌。',
    '请以原装包装盒包好商品，并保留吊牌。',
  ),
  'return_request.instruction.return_to_warehouse': createLocalisedText(
    'Our courier picks the parcel up within three working days.',
    '速遞員會於三個工作天內上門收件。',
    '快递员会于三个工作日内上门取件。',
  ),
  'return_request.instruction.return_to_store': createLocalisedText(
    'Bring the items and your order number to any Lanvoy shop.',
    '請帶同貨品及訂單編號到任何一間 Lanvoy 分店。',
    '请携带商品及订单编号到任何一间 Lanvoy 门店。',
  ),
  'order_item.allow_return_within_days_shipped_for_frontend_logic_only': 14,
  'theme.mobile.config': themeConfiguration,
};

/**
 * Brand settings win over the samples, but replace a value as a whole instead of merging into it:
 * passing `account.user_registration_fields` with only an email drops the other four fields. An
 * overridden name keeps its place in the list, and new names go to the end. `structuredClone`
 * throws on functions, so values must be plain data.
 */
export const buildSettings = (brandSettings: Record<string, unknown> = {}): Setting[] =>
  Object.entries({ ...sampleSettings, ...brandSettings }).map(([name, value]) => ({
    name,
    value: structuredClone(value),
  }));

export const getValueType = (value: unknown) => {
  if (typeof value === 'boolean') return 'boolean';
  // Does not look at the fraction, so 1.5 would be reported as "integer" as well.
  if (typeof value === 'number') return 'integer';
  // Everything left over counts as JSON: `orderingPeriods` and other arrays, objects, and also
  // null.
  return typeof value === 'string' ? 'string' : 'json';
};
