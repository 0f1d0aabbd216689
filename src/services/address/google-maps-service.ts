import { cancelRequest } from '@/api/cancel-request';
import type { Query } from '@/api/client';
import { fetchExternalJson } from '@/api/fetch-external-json';
import { __CONF__ } from '@/core/config';
import { toCamelCase } from '@/core/key-case';
import { Locale, t } from '@/core/locale';
import { CountryService } from './country-service';

/** A place as the maps services describe it. */
export interface MapsResult {
  types?: string[];
  formattedAddress?: string;
  geometry?: { location?: { lat: number; lng: number } };
  addressComponents?: { types?: string[]; longName?: string }[];
}

export interface MapsResponse {
  /** "OK" when there are results. */
  status?: string;
  results?: MapsResult[];
}

interface Options {
  cancelKey?: string;
  useCamelCase?: boolean;
}

/** The maps services accept these regional locales; for others they take the language alone. */
const REGIONAL = ['zh-CN', 'zh-HK', 'zh-TW', 'en-AU', 'en-GB', 'fr-CA', 'pt-BR', 'pt-PT'];

function language() {
  const locale = Locale.currentLocale();
  return REGIONAL.includes(locale) ? locale : locale.split('-')[0];
}

async function ask(
  url: string,
  query: Query,
  { cancelKey, useCamelCase = true }: Options,
): Promise<MapsResponse> {
  const signal = cancelKey ? cancelRequest.cancelToken(cancelKey) : undefined;
  const reply = await fetchExternalJson(
    url,
    { ...query, language: language(), key: __CONF__.GOOGLE_MAPS_API_KEY },
    signal,
  );
  return (useCamelCase ? toCamelCase(reply) : reply) ?? {};
}

const SEARCH_KEY = 'googleMapsServiceSearch';
const SUGGESTIONS_KEY = 'googleMapsGetPlaceSuggestions';

/** The address form's area keys, with the names that the maps services use for them. */
const AREAS: Record<string, Record<string, Record<string, string[]>>> = {
  HK: {
    states: {
      香港島: ['Hong Kong Island', 'Hong Kong', '香港', '香港島'],
      九龍: ['Kowloon', '九龍'],
      新界: ['New Territories', '新界'],
    },
  },
};

function mapValueToSelectableFieldKey(group: string, name: string, countryCode?: string | null) {
  const country = countryCode || CountryService.getDefaultDeliveryCountry().alpha2 || 'HK';
  const keys = Object.entries(AREAS[country]?.[group] ?? {});
  return keys.findLast(([, aliases]) => aliases.includes(name))?.[0] ?? '';
}

const isOfType = (types: string[]) => (part: { types?: string[] }) =>
  types.some((type) => part.types?.includes(type));

const componentOf = (type: string, result?: MapsResult) =>
  result?.addressComponents?.find(isOfType([type]))?.longName ?? '';

/** Picks the result that fits an address best and gives its values for the address form. */
function getPreferredAddressFromSearch({
  results = [],
  countryCode,
}: {
  results?: MapsResult[];
  countryCode?: string | null;
}) {
  const find = (...types: string[]) => results.find(isOfType(types));
  const premise = find('subpremise', 'premise');
  const preferred = componentOf('route', premise)
    ? premise
    : find('street_address', 'store', 'point_of_interest', 'route', 'neighborhood');

  const route = componentOf('route', preferred);
  const streetNumber = componentOf('street_number', preferred);
  const streetLine1 = componentOf('premise', premise);
  const streetLine2 = streetNumber
    ? t('screens.addressEdit.map.autoComplete.streetLine2WithStreetNumber', { route, streetNumber })
    : t('screens.addressEdit.map.autoComplete.streetLine2', { route });

  const [level1, level2] = ['administrative_area_level_1', 'administrative_area_level_2'] as const;
  const district = componentOf('neighborhood', preferred) || componentOf(level2, find(level2));
  const state = componentOf(level1, preferred) || componentOf(level1, find(level1));
  const selectable = CountryService.getDefaultDeliveryCountry().selectableFields ?? [];
  const chosen = (field: string, group: string, name: string) =>
    selectable.includes(field) ? mapValueToSelectableFieldKey(group, name, countryCode) : name;

  return {
    preferredAddress: preferred,
    preferredAddressFields: [
      { name: 'streetLine1', value: streetLine1 === streetLine2 ? '' : streetLine1 },
      { name: 'streetLine2', value: streetLine2 === 'Unnamed Road' ? '' : streetLine2 },
      { name: 'district', value: chosen('district', 'districts', district) },
      { name: 'state', value: chosen('state', 'states', state) },
    ],
  };
}

export const GoogleMapsService = {
  /** Geocodes: `latlng` gives the addresses of a point. */
  search: ({ params, cancelKey = SEARCH_KEY, ...options }: Options & { params: Query }) =>
    ask(__CONF__.GEOCODING_URL, params, { cancelKey, ...options }),

  async getPlaceSuggestions({
    text,
    cancelKey = SUGGESTIONS_KEY,
    useCamelCase,
    ...query
  }: Options & Query & { text: string }) {
    const options = { cancelKey, useCamelCase };
    const reply = await ask(__CONF__.PLACE_SEARCH_URL, { query: text, ...query }, options);
    // Google has closed this search to projects made since March 2025.
    if (reply.status !== 'REQUEST_DENIED') return reply;
    return ask(__CONF__.GEOCODING_URL, { address: text, ...query }, options);
  },

  getPreferredAddressFromSearch,

  cleanup: () => cancelRequest.cancel([SEARCH_KEY, SUGGESTIONS_KEY]),
};
