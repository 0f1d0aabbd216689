import { cancelRequest } from '@/api/cancel-request';
import type { Query } from '@/api/client';
import { fetchExternalJson } from '@/api/fetch-external-json';
import { __CONF__ } from '@/core/config';
import { toCamelCase } from '@/core/key-case';
import { Locale, t } from '@/core/locale';
import { CountryService } from './country-service';

/** A place in a response of the maps services. */
export interface MapsResult {
  types?: string[];
  formattedAddress?: string;
  geometry?: { location?: { lat: number; lng: number } };
  addressComponents?: { types?: string[]; longName?: string }[];
}

export interface MapsResponse {
  /** "OK" if there are results. */
  status?: string;
  results?: MapsResult[];
}

interface Options {
  cancelKey?: string;
  useCamelCase?: boolean;
}

/** Regional locales that the maps services accept. For any other locale, only the language is sent. */
const REGIONAL_LOCALES = ['zh-CN', 'zh-HK', 'zh-TW', 'en-AU', 'en-GB', 'fr-CA', 'pt-BR', 'pt-PT'];

function getLanguage() {
  const locale = Locale.currentLocale();
  return REGIONAL_LOCALES.includes(locale) ? locale : locale.split('-')[0];
}

async function fetchFromMaps(
  url: string,
  query: Query,
  { cancelKey, useCamelCase = true }: Options,
): Promise<MapsResponse> {
  const signal = cancelKey ? cancelRequest.cancelToken(cancelKey) : undefined;
  const response = await fetchExternalJson(
    url,
    { ...query, language: getLanguage(), key: __CONF__.GOOGLE_MAPS_API_KEY },
    signal,
  );
  return (useCamelCase ? toCamelCase(response) : response) ?? {};
}

const SEARCH_KEY = 'googleMapsServiceSearch';
const SUGGESTIONS_KEY = 'googleMapsGetPlaceSuggestions';

/** The area keys of the address form, with the names that the maps services use for them. */
const AREA_NAMES: Record<string, Record<string, Record<string, string[]>>> = {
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
  const keys = Object.entries(AREA_NAMES[country]?.[group] ?? {});
  return keys.findLast(([, aliases]) => aliases.includes(name))?.[0] ?? '';
}

const isOfType = (types: string[]) => (part: { types?: string[] }) =>
  types.some((type) => part.types?.includes(type));

const componentOf = (type: string, result?: MapsResult) =>
  result?.addressComponents?.find(isOfType([type]))?.longName ?? '';

/** Selects the result that fits an address best, and returns its values for the address form. */
function getPreferredAddressFromSearch({
  results = [],
  countryCode,
}: {
  results?: MapsResult[];
  countryCode?: string | null;
}) {
  const find = (...types: string[]) => results.find(isOfType(types));
  const premise = find('subpremise', 'premise');
  const preferredResult = componentOf('route', premise)
    ? premise
    : find('street_address', 'store', 'point_of_interest', 'route', 'neighborhood');

  const route = componentOf('route', preferredResult);
  const streetNumber = componentOf('street_number', preferredResult);
  const streetLine1 = componentOf('premise', premise);
  const streetLine2 = streetNumber
    ? t('screens.addressEdit.map.autoComplete.streetLine2WithStreetNumber', { route, streetNumber })
    : t('screens.addressEdit.map.autoComplete.streetLine2', { route });

  const [level1, level2] = ['administrative_area_level_1', 'administrative_area_level_2'] as const;
  const district = componentOf('neighborhood', preferredResult) || componentOf(level2, find(level2));
  const state = componentOf(level1, preferredResult) || componentOf(level1, find(level1));
  const selectableFields = CountryService.getDefaultDeliveryCountry().selectableFields ?? [];
  const toFieldValue = (field: string, group: string, name: string) =>
    selectableFields.includes(field) ? mapValueToSelectableFieldKey(group, name, countryCode) : name;

  return {
    preferredAddress: preferredResult,
    preferredAddressFields: [
      { name: 'streetLine1', value: streetLine1 === streetLine2 ? '' : streetLine1 },
      { name: 'streetLine2', value: streetLine2 === 'Unnamed Road' ? '' : streetLine2 },
      { name: 'district', value: toFieldValue('district', 'districts', district) },
      { name: 'state', value: toFieldValue('state', 'states', state) },
    ],
  };
}

export const GoogleMapsService = {
  /** Finds the coordinates of an address, or the addresses at the coordinates in `latlng`. */
  search: ({ params, cancelKey = SEARCH_KEY, ...options }: Options & { params: Query }) =>
    fetchFromMaps(__CONF__.GEOCODING_URL, params, { cancelKey, ...options }),

  async getPlaceSuggestions({
    text,
    cancelKey = SUGGESTIONS_KEY,
    useCamelCase,
    ...query
  }: Options & Query & { text: string }) {
    const options = { cancelKey, useCamelCase };
    const response = await fetchFromMaps(__CONF__.PLACE_SEARCH_URL, { query: text, ...query }, options);
    // Google rejects place searches from projects created since March 2025. Use geocoding instead.
    if (response.status !== 'REQUEST_DENIED') return response;
    return fetchFromMaps(__CONF__.GEOCODING_URL, { address: text, ...query }, options);
  },

  getPreferredAddressFromSearch,

  cleanup: () => cancelRequest.cancel([SEARCH_KEY, SUGGESTIONS_KEY]),
};
