/*
 * Holds the address rules of four countries and turns them into JSON. Each call to createCountry
 * merges the few rules that set a country apart into shared defaults, once, when the module loads.
 * toCountryJson then flattens the hidden and required lists into a pair of flags for each address
 * field.
 */
import { defineText, type Text } from '../wire/text';

type AddressField = 'country' | 'state' | 'city' | 'district' | 'street_line_1' | 'street_line_2' | 'zip';

export interface Country {
  alpha2: string;
  name: Text;
  searchableName: string;
  callingCode: string;
  labels: Partial<Record<AddressField, Text>>;
  hiddenFields: AddressField[];
  requiredFields: AddressField[];
  selectableFields: AddressField[];
  /** Latitude and longitude of the country's centre, for the fake maps service. */
  centre: [number, number];
}

/**
 * toCountryJson loops over this list to build its flags. The type doesn't force the list to be
 * complete, so a new address field must be added here as well, or its flags are missing from the
 * JSON.
 */
const addressFields: AddressField[] = [
  'country',
  'state',
  'city',
  'district',
  'street_line_1',
  'street_line_2',
  'zip',
];

const defaultFieldLabels: Record<AddressField, Text> = {
  country: defineText('Country or region', '國家或地區'),
  state: defineText('State', '省份'),
  city: defineText('City', '城市'),
  district: defineText('District', '地區'),
  street_line_1: defineText('Flat, floor and building', '單位、樓層及大廈'),
  street_line_2: defineText('Street', '街道'),
  zip: defineText('Postal code', '郵政編號'),
};

function createCountry(
  alpha2: string,
  name: [string, string],
  callingCode: string,
  centre: [number, number],
  addressRules: {
    labels?: Country['labels'];
    hiddenFields?: AddressField[];
    requiredFields?: AddressField[];
    selectableFields?: AddressField[];
  },
): Country {
  // Labels are merged field by field: Hong Kong replaces only the label of `state` and keeps the
  // other six defaults. Its searchable name becomes "Hong Kong 香港 +852", which matches either
  // language or the calling code. The country and the first street line are required everywhere,
  // so the rules list only further fields.
  return {
    alpha2,
    name: defineText(...name),
    searchableName: `${name.join(' ')} ${callingCode}`,
    callingCode,
    labels: { ...defaultFieldLabels, ...addressRules.labels },
    hiddenFields: addressRules.hiddenFields ?? [],
    requiredFields: ['country', 'street_line_1', ...(addressRules.requiredFields ?? [])],
    selectableFields: addressRules.selectableFields ?? [],
    centre,
  };
}

export const countries: Country[] = [
  createCountry('HK', ['Hong Kong', '香港'], '+852', [22.3193, 114.1694], {
    labels: { state: defineText('Area', '區域') },
    hiddenFields: ['city', 'zip'],
    requiredFields: ['state', 'district'],
    selectableFields: ['state', 'district'],
  }),
  createCountry('MO', ['Macao', '澳門'], '+853', [22.1987, 113.5439], {
    hiddenFields: ['state', 'city', 'zip'],
    requiredFields: ['district'],
  }),
  createCountry('TW', ['Taiwan', '台灣'], '+886', [25.0375, 121.5637], {
    labels: { state: defineText('City or county', '縣市'), city: defineText('District', '鄉鎮市區') },
    hiddenFields: ['district'],
    requiredFields: ['state', 'city', 'zip'],
    selectableFields: ['state', 'city'],
  }),
  createCountry('JP', ['Japan', '日本'], '+81', [35.6812, 139.7671], {
    labels: { state: defineText('Prefecture', '都道府縣') },
    hiddenFields: ['district'],
    requiredFields: ['state', 'city', 'zip'],
  }),
];

/**
 * For Hong Kong, `zip` becomes `zip_hide: true` and `zip_required: false`. The selectable fields
 * stay a list, and the centre is left out.
 */
export const toCountryJson = (country: Country) => ({
  alpha2: country.alpha2,
  name: country.name,
  searchableName: country.searchableName,
  callingCode: country.callingCode,
  labels: country.labels,
  selectableFields: country.selectableFields,
  ...Object.fromEntries(
    addressFields.flatMap((field) => [
      [`${field}_hide`, country.hiddenFields.includes(field)],
      [`${field}_required`, country.requiredFields.includes(field)],
    ]),
  ),
});
