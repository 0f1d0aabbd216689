/*
 * Holds the fixed reference data of the shop: sales channels, currencies, and the definitions of
 * extra fields on SKUs, stores, users and carts. Small factory functions fill in defaults, so each
 * table entry states just what differs. The tables are built when the module loads, and the
 * choices for brands and districts are derived from the store brands and the area data at that
 * moment. `toChannelJson` and `formatPrice` turn entries into output for the API and for readable
 * messages.
 */
import { defineText, type Text } from '../wire/text';
import { statesByCountry } from './areas';
import { storeBrands } from './store-brands';

export interface CommerceChannel {
  id: number;
  code: string;
  name: Text;
  menuNotFilters: string[];
  useMenuCodeFilter: boolean;
  /** Codes of the departments whose products the channel sells. */
  departments: string[];
}

/**
 * Without options, a channel gets an empty `menuNotFilters` and no menu code filter, as the online
 * shop does.
 */
const createChannel = (
  id: number,
  code: string,
  name: Text,
  departments: string[],
  { menuNotFilters = [] as string[], useMenuCodeFilter = false } = {},
): CommerceChannel => ({ id, code, name, departments, menuNotFilters, useMenuCodeFilter });

/**
 * The three kitchen channels share this one array, because neither the spread nor `createChannel`
 * copies it. Changing it in place through one channel would change all three.
 */
const kitchenChannelOptions = { menuNotFilters: ['commerce_channel'] };

/**
 * This channel has no departments, so it sells no products and stays out of `kitchenChannelCodes`.
 */
export const membershipChannelCode = 'membership_upgrade';

export const channels: CommerceChannel[] = [
  createChannel(1, 'ecom', defineText('Online shop', '網上商店'), ['wear', 'home', 'gifts']),
  createChannel(2, 'delivery', defineText('Delivery', '外送'), ['kitchen'], kitchenChannelOptions),
  createChannel(3, 'take_away', defineText('Take-Away', '外賣自取'), ['kitchen'], kitchenChannelOptions),
  createChannel(4, 'dine_in', defineText('Dine-in', '堂食'), ['kitchen'], {
    ...kitchenChannelOptions,
    useMenuCodeFilter: true,
  }),
  createChannel(5, membershipChannelCode, defineText('Membership', '會籍'), []),
];

/** Codes of the channels that sell food. */
export const kitchenChannelCodes = channels
  .filter(({ departments }) => departments.includes('kitchen'))
  .map(({ code }) => code);

/**
 * Leaves out `departments`, which therefore stays internal to the server, and sends `menuFilters`
 * as an empty list for every channel.
 */
export const toChannelJson = ({ id, code, name, menuNotFilters, useMenuCodeFilter }: CommerceChannel) => ({
  id,
  code,
  name,
  publicConfig: { 20221219: { menuFilters: [], menuNotFilters, useMenuCodeFilter } },
});

/**
 * `symbol` may be ambiguous, as "$" is for HKD, so `disambiguateSymbol` holds the form that tells
 * currencies apart. `formatPrice` uses the latter.
 */
const createCurrency = (code: string, symbol: string, disambiguateSymbol: string, decimalPlaces: number) => ({
  code,
  formatData: {
    symbol,
    disambiguateSymbol,
    symbolFirst: true,
    thousandsSeparator: ',',
    decimalMark: '.',
    decimalPlaces,
  },
});

export const currencies = [createCurrency('HKD', '$', 'HK$', 2), createCurrency('TWD', 'NT$', 'NT$', 0)];

/** Formats an amount for the messages and web pages of the shop server. */
export function formatPrice(currencyCode: string, amount: number) {
  // An unknown currency does not fail: it gets no symbol and two decimals, so 1234.5 becomes
  // "1,234.50".
  const { disambiguateSymbol = '', decimalPlaces = 2 } =
    currencies.find(({ code }) => code === currencyCode)?.formatData ?? {};
  // Equal limits pad and round to exactly that many digits: 1234.5 in HKD gives "HK$1,234.50", and
  // 1234 in TWD gives "NT$1,234".
  const formatOptions = { minimumFractionDigits: decimalPlaces, maximumFractionDigits: decimalPlaces };
  // The symbol goes before the finished number, so a minus sign ends up after it, as in
  // "HK$-5.00".
  return disambiguateSymbol + amount.toLocaleString('en', formatOptions);
}

interface Choice {
  name: Text;
  value: string;
}

export interface MetaDefinition {
  id: number;
  metaModelName: 'sku' | 'store' | 'user' | 'cart';
  fieldKey: string;
  fieldName: Text;
  fieldType: 'string' | 'boolean' | 'enum';
  editable: boolean;
  validatePresence: boolean;
  validateFormat: string;
  validateFormatErrorMessage: Text;
  metaDefinitionValueListItems: (Choice & { enabled: boolean })[];
}

/**
 * Every rule is optional. A definition without any becomes an editable, optional string field with
 * no format.
 */
interface FieldRules {
  type?: MetaDefinition['fieldType'];
  required?: boolean;
  format?: string;
  formatMessage?: Text;
  choices?: Choice[];
}

/**
 * The path joins model and field key with a dot, and its type accepts just the four known models
 * before the dot.
 */
const createMetaDefinition = (
  id: number,
  path: `${MetaDefinition['metaModelName']}.${string}`,
  fieldName: Text,
  { type, required = false, format = '', formatMessage = '', choices = [] }: FieldRules = {},
): MetaDefinition => {
  // Splits "store.brand" into "store" and "brand". Only the first two parts are kept, so a field
  // key must not contain a dot itself.
  const [metaModelName, fieldKey = ''] = path.split('.') as [MetaDefinition['metaModelName'], string];
  // An explicit `type` wins; otherwise a field with choices is an enum and one without is a
  // string. An empty list of choices therefore silently turns a field such as the district into
  // free text.
  return {
    id,
    metaModelName,
    fieldKey,
    fieldName,
    fieldType: type ?? (choices.length ? 'enum' : 'string'),
    editable: true,
    validatePresence: required,
    validateFormat: format,
    validateFormatErrorMessage: formatMessage,
    metaDefinitionValueListItems: choices.map((choice) => ({ ...choice, enabled: true })),
  };
};

const createChoice = (value: string, en: string, zh: string): Choice => ({ value, name: defineText(en, zh) });

/**
 * Flattens states, cities and districts into one list in the order of the area data. If there is
 * no entry for HK, the list is empty. The store's district and the user's preferred district both
 * use it.
 */
export const districtChoices: Choice[] = (statesByCountry.HK ?? []).flatMap((state) =>
  state.cities.flatMap((city) => city.districts.map(({ code, name }) => ({ name, value: code }))),
);

/**
 * Ids are written by hand and must stay unique. Formats are regular expressions kept as text, so
 * backslashes are doubled: the company number accepts "12345678" but not "1234567". The terms
 * field combines `required` with the format "true", so that a false value does not match.
 */
export const metaDefinitions: MetaDefinition[] = [
  createMetaDefinition(1, 'sku.menu_not_filter', defineText('Not sold in', '不適用於')),
  createMetaDefinition(2, 'sku.menu_code_filter', defineText('Menus', '餐單')),
  createMetaDefinition(3, 'store.brand', defineText('Brand', '品牌'), {
    choices: storeBrands.map(({ code, name }) => ({ name, value: code })),
  }),
  createMetaDefinition(4, 'store.cuisine', defineText('Cuisine', '菜式'), {
    choices: [
      createChoice('cantonese', 'Cantonese', '粵菜'),
      createChoice('noodles', 'Noodles', '粉麵'),
      createChoice('cafe', 'Café', '咖啡店'),
      createChoice('bakery', 'Bakery', '麵包店'),
    ],
  }),
  createMetaDefinition(5, 'store.district', defineText('District', '地區'), { choices: districtChoices }),
  createMetaDefinition(6, 'store.amenities', defineText('Facilities', '設施'), {
    choices: [
      createChoice('wifi', 'Free Wi-Fi', '免費 Wi-Fi'),
      createChoice('parking', 'Parking', '泊車'),
      createChoice('wheelchair', 'Step-free access', '無障礙通道'),
      createChoice('pets', 'Pets welcome', '歡迎寵物'),
      createChoice('terrace', 'Terrace', '露天座位'),
    ],
  }),
  createMetaDefinition(7, 'user.user_prefer_district', defineText('Preferred district', '常用地區'), {
    choices: districtChoices,
  }),
  createMetaDefinition(8, 'user.user_agreement_terms', defineText('Terms and conditions', '條款及細則'), {
    type: 'boolean',
    required: true,
    format: 'true',
    formatMessage: defineText('Please accept the terms and conditions.', '請同意服務條款。'),
  }),
  createMetaDefinition(9, 'user.user_agreement_pics', defineText('News and offers', '最新消息及優惠'), {
    type: 'boolean',
  }),
  createMetaDefinition(10, 'cart.tw_invoice_type', defineText('Invoice', '發票'), {
    choices: [
      createChoice('duplicate', 'Personal invoice', '二聯式發票'),
      createChoice('triplicate', 'Company invoice', '三聯式發票'),
      createChoice('electronic_mobile_barcode', 'Mobile barcode', '手機條碼載具'),
      createChoice('donate', 'Donate the invoice', '捐贈發票'),
    ],
  }),
  createMetaDefinition(11, 'cart.tw_invoice_uniform_sn', defineText('Company number', '統一編號'), {
    format: '^\\d{8}$',
    formatMessage: defineText('A company number has eight digits.', '統一編號為八位數字。'),
  }),
  createMetaDefinition(12, 'cart.tw_invoice_title', defineText('Company name', '公司抬頭')),
  createMetaDefinition(13, 'cart.tw_invoice_electronic_mobile_barcode', defineText('Barcode', '手機條碼')),
  createMetaDefinition(14, 'cart.tw_invoice_donate', defineText('Donate to', '捐贈對象'), {
    choices: [
      createChoice('001', 'Harbour Animal Home', '港灣動物之家'),
      createChoice('002', 'Reading for All', '全民閱讀基金'),
    ],
  }),
];
