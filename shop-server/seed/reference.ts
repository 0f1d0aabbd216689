import { defineText, type Text } from '../wire/text';
import { areas } from './areas';
import { storeBrands } from './store-brands';

export interface CommerceChannel {
  id: number;
  code: string;
  name: Text;
  menuNotFilters: string[];
  useMenuCodeFilter: boolean;
  /** The departments that it sells. */
  departments: string[];
}

const channel = (
  id: number,
  code: string,
  name: Text,
  departments: string[],
  { menuNotFilters = [] as string[], useMenuCodeFilter = false } = {},
): CommerceChannel => ({ id, code, name, departments, menuNotFilters, useMenuCodeFilter });

const kitchen = { menuNotFilters: ['commerce_channel'] };

export const membershipChannel = 'membership_upgrade';

export const channels: CommerceChannel[] = [
  channel(1, 'ecom', defineText('Online shop', '網上商店'), ['wear', 'home', 'gifts']),
  channel(2, 'delivery', defineText('Delivery', '外送'), ['kitchen'], kitchen),
  channel(3, 'take_away', defineText('Take-Away', '外賣自取'), ['kitchen'], kitchen),
  channel(4, 'dine_in', defineText('Dine-in', '堂食'), ['kitchen'], { ...kitchen, useMenuCodeFilter: true }),
  channel(5, membershipChannel, defineText('Membership', '會籍'), []),
];

/** Where food is sold. */
export const kitchenChannels = channels
  .filter(({ departments }) => departments.includes('kitchen'))
  .map(({ code }) => code);

export const channelView = ({ id, code, name, menuNotFilters, useMenuCodeFilter }: CommerceChannel) => ({
  id,
  code,
  name,
  publicConfig: { 20221219: { menuFilters: [], menuNotFilters, useMenuCodeFilter } },
});

const currency = (code: string, symbol: string, disambiguateSymbol: string, decimalPlaces: number) => ({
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

export const currencies = [currency('HKD', '$', 'HK$', 2), currency('TWD', 'NT$', 'NT$', 0)];

/** An amount as the shop writes it in its own messages and pages. */
export function formatPrice(currencyCode: string, amount: number) {
  const { disambiguateSymbol = '', decimalPlaces = 2 } =
    currencies.find(({ code }) => code === currencyCode)?.formatData ?? {};
  const digits = { minimumFractionDigits: decimalPlaces, maximumFractionDigits: decimalPlaces };
  return disambiguateSymbol + amount.toLocaleString('en', digits);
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

interface Rules {
  type?: MetaDefinition['fieldType'];
  required?: boolean;
  format?: string;
  formatMessage?: Text;
  choices?: Choice[];
}

const definition = (
  id: number,
  path: `${MetaDefinition['metaModelName']}.${string}`,
  fieldName: Text,
  { type, required = false, format = '', formatMessage = '', choices = [] }: Rules = {},
): MetaDefinition => {
  const [metaModelName, fieldKey = ''] = path.split('.') as [MetaDefinition['metaModelName'], string];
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

const choice = (value: string, en: string, zh: string): Choice => ({ value, name: defineText(en, zh) });

export const districts: Choice[] = (areas.HK ?? []).flatMap((state) =>
  state.cities.flatMap((city) => city.districts.map(({ code, name }) => ({ name, value: code }))),
);

export const metaDefinitions: MetaDefinition[] = [
  definition(1, 'sku.menu_not_filter', defineText('Not sold in', '不適用於')),
  definition(2, 'sku.menu_code_filter', defineText('Menus', '餐單')),
  definition(3, 'store.brand', defineText('Brand', '品牌'), {
    choices: storeBrands.map(({ code, name }) => ({ name, value: code })),
  }),
  definition(4, 'store.cuisine', defineText('Cuisine', '菜式'), {
    choices: [
      choice('cantonese', 'Cantonese', '粵菜'),
      choice('noodles', 'Noodles', '粉麵'),
      choice('cafe', 'Café', '咖啡店'),
      choice('bakery', 'Bakery', '麵包店'),
    ],
  }),
  definition(5, 'store.district', defineText('District', '地區'), { choices: districts }),
  definition(6, 'store.amenities', defineText('Facilities', '設施'), {
    choices: [
      choice('wifi', 'Free Wi-Fi', '免費 Wi-Fi'),
      choice('parking', 'Parking', '泊車'),
      choice('wheelchair', 'Step-free access', '無障礙通道'),
      choice('pets', 'Pets welcome', '歡迎寵物'),
      choice('terrace', 'Terrace', '露天座位'),
    ],
  }),
  definition(7, 'user.user_prefer_district', defineText('Preferred district', '常用地區'), {
    choices: districts,
  }),
  definition(8, 'user.user_agreement_terms', defineText('Terms and conditions', '條款及細則'), {
    type: 'boolean',
    required: true,
    format: 'true',
    formatMessage: defineText('Please accept the terms and conditions.', '請同意條款及細則。'),
  }),
  definition(9, 'user.user_agreement_pics', defineText('News and offers', '最新消息及優惠'), {
    type: 'boolean',
  }),
  definition(10, 'cart.tw_invoice_type', defineText('Invoice', '發票'), {
    choices: [
      choice('duplicate', 'Personal invoice', '二聯式發票'),
      choice('triplicate', 'Company invoice', '三聯式發票'),
      choice('electronic_mobile_barcode', 'Mobile barcode', '手機條碼載具'),
      choice('donate', 'Donate the invoice', '捐贈發票'),
    ],
  }),
  definition(11, 'cart.tw_invoice_uniform_sn', defineText('Company number', '統一編號'), {
    format: '^\\d{8}$',
    formatMessage: defineText('A company number has eight digits.', '統一編號為八位數字。'),
  }),
  definition(12, 'cart.tw_invoice_title', defineText('Company name', '公司抬頭')),
  definition(13, 'cart.tw_invoice_electronic_mobile_barcode', defineText('Barcode', '手機條碼')),
  definition(14, 'cart.tw_invoice_donate', defineText('Donate to', '捐贈對象'), {
    choices: [
      choice('001', 'Harbour Animal Home', '港灣動物之家'),
      choice('002', 'Reading for All', '全民閱讀基金'),
    ],
  }),
];
