import { defineText, type Text } from '../wire/text';

type Field = 'country' | 'state' | 'city' | 'district' | 'street_line_1' | 'street_line_2' | 'zip';

export interface Country {
  alpha2: string;
  name: Text;
  searchableName: string;
  callingCode: string;
  labels: Partial<Record<Field, Text>>;
  hidden: Field[];
  required: Field[];
  selectable: Field[];
  /** Where its centre lies, for the places service. */
  centre: [number, number];
}

const fields: Field[] = ['country', 'state', 'city', 'district', 'street_line_1', 'street_line_2', 'zip'];

const labels: Record<Field, Text> = {
  country: defineText('Country or region', '國家或地區'),
  state: defineText('State', '省份'),
  city: defineText('City', '城市'),
  district: defineText('District', '地區'),
  street_line_1: defineText('Flat, floor and building', '單位、樓層及大廈'),
  street_line_2: defineText('Street', '街道'),
  zip: defineText('Postal code', '郵政編號'),
};

function country(
  alpha2: string,
  name: [string, string],
  callingCode: string,
  centre: [number, number],
  rules: { labels?: Country['labels']; hidden?: Field[]; required?: Field[]; selectable?: Field[] },
): Country {
  return {
    alpha2,
    name: defineText(...name),
    searchableName: `${name.join(' ')} ${callingCode}`,
    callingCode,
    labels: { ...labels, ...rules.labels },
    hidden: rules.hidden ?? [],
    required: ['country', 'street_line_1', ...(rules.required ?? [])],
    selectable: rules.selectable ?? [],
    centre,
  };
}

export const countries: Country[] = [
  country('HK', ['Hong Kong', '香港'], '+852', [22.3193, 114.1694], {
    labels: { state: defineText('Area', '區域') },
    hidden: ['city', 'zip'],
    required: ['state', 'district'],
    selectable: ['state', 'district'],
  }),
  country('MO', ['Macao', '澳門'], '+853', [22.1987, 113.5439], {
    hidden: ['state', 'city', 'zip'],
    required: ['district'],
  }),
  country('TW', ['Taiwan', '台灣'], '+886', [25.0375, 121.5637], {
    labels: { state: defineText('City or county', '縣市'), city: defineText('District', '鄉鎮市區') },
    hidden: ['district'],
    required: ['state', 'city', 'zip'],
    selectable: ['state', 'city'],
  }),
  country('JP', ['Japan', '日本'], '+81', [35.6812, 139.7671], {
    labels: { state: defineText('Prefecture', '都道府縣') },
    hidden: ['district'],
    required: ['state', 'city', 'zip'],
  }),
];

export const countryView = (country: Country) => ({
  alpha2: country.alpha2,
  name: country.name,
  searchableName: country.searchableName,
  callingCode: country.callingCode,
  labels: country.labels,
  selectableFields: country.selectable,
  ...Object.fromEntries(
    fields.flatMap((field) => [
      [`${field}_hide`, country.hidden.includes(field)],
      [`${field}_required`, country.required.includes(field)],
    ]),
  ),
});
