/*
 * Queries Google's geocoding and place search, and turns the results into values for the address
 * form. Both kinds of request go through one function that adds the language and the API key and
 * ties the request to a cancel key. The conversion to form values makes no request: it picks the
 * most useful result, fills gaps from the others, and translates area names into the form's own
 * options where a field is selectable.
 */
import { cancelRequest } from '@/api/cancel-request';
import type { Query } from '@/api/client';
import { fetchExternalJson } from '@/api/fetch-external-json';
import { __CONF__ } from '@/core/config';
import { convertKeysToCamelCase } from '@/core/key-case';
import { Locale, t } from '@/core/locale';
import { CountryService } from './country-service';

/** A place in a Google Maps response. */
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

/**
 * Without a `cancelKey`, the request gets no abort signal. With `useCamelCase` set to false, the
 * response keeps Google's own key names, so fields such as `formattedAddress` aren't filled.
 */
interface MapsRequestOptions {
  cancelKey?: string;
  useCamelCase?: boolean;
}

/** Regional locales that Google Maps accepts. For any other locale, only the language is sent. */
const REGIONAL_LOCALES = ['zh-CN', 'zh-HK', 'zh-TW', 'en-AU', 'en-GB', 'fr-CA', 'pt-BR', 'pt-PT'];

/**
 * For example, "zh-HK" is sent as it is, while "en-US" becomes "en".
 */
function getLanguage() {
  const locale = Locale.currentLocale();
  return REGIONAL_LOCALES.includes(locale) ? locale : locale.split('-')[0];
}

/**
 * The language and the key are spread in after the query, so a caller can't override them.
 */
async function fetchFromMaps(
  url: string,
  query: Query,
  { cancelKey, useCamelCase = true }: MapsRequestOptions,
): Promise<MapsResponse> {
  const signal = cancelKey ? cancelRequest.cancelToken(cancelKey) : undefined;
  const response = await fetchExternalJson(
    url,
    { ...query, language: getLanguage(), key: __CONF__.GOOGLE_MAPS_API_KEY },
    signal,
  );
  // A missing response becomes an empty object, so callers can read `status` without a check.
  return (useCamelCase ? convertKeysToCamelCase(response) : response) ?? {};
}

/**
 * Separate keys let a search and a suggestion request be cancelled independently. A caller that
 * passes its own key must cancel it itself, because `cleanup` covers just these two.
 */
const SEARCH_CANCEL_KEY = 'googleMapsServiceSearch';
const SUGGESTIONS_CANCEL_KEY = 'googleMapsGetPlaceSuggestions';

/** Maps the areas in the address form to the names that Google Maps uses for them. */
const AREA_NAMES: Record<string, Record<string, Record<string, string[]>>> = {
  HK: {
    states: {
      香港島: ['Hong Kong Island', 'Hong Kong', '香港', '香港島'],
      九龍: ['Kowloon', '九龍'],
      新界: ['New Territories', '新界'],
    },
  },
};

/**
 * Returns the form's option for a Google name, such as "九龍" for "Kowloon" in the group "states".
 * The name must match an alias exactly. A country, group or name that isn't in the table gives an
 * empty string.
 */
function mapValueToSelectableFieldKey(group: string, name: string, countryCode?: string | null) {
  const resolvedCountryCode = countryCode || CountryService.getDefaultDeliveryCountry().alpha2 || 'HK';
  const areaEntries = Object.entries(AREA_NAMES[resolvedCountryCode]?.[group] ?? {});
  return areaEntries.findLast(([, aliases]) => aliases.includes(name))?.[0] ?? '';
}

const isOfType = (types: string[]) => (part: { types?: string[] }) =>
  types.some((type) => part.types?.includes(type));

const getAddressComponent = (type: string, result?: MapsResult) =>
  result?.addressComponents?.find(isOfType([type]))?.longName ?? '';

/**
 * Finds the search result that describes an address best, and converts the result to values for the address
 * form.
 */
function getPreferredAddressFromSearch({
  results = [],
  countryCode,
}: {
  results?: MapsResult[];
  countryCode?: string | null;
}) {
  // Takes the first match in the order of the results. The order of the types passed in sets no
  // priority.
  const findResult = (...types: string[]) => results.find(isOfType(types));
  const premise = findResult('subpremise', 'premise');
  // A building result is enough on its own if it also names the street. Otherwise the street comes
  // from another result, while the building name is still read from `premise`.
  const preferredResult = getAddressComponent('route', premise)
    ? premise
    : findResult('street_address', 'store', 'point_of_interest', 'route', 'neighborhood');

  const route = getAddressComponent('route', preferredResult);
  const streetNumber = getAddressComponent('street_number', preferredResult);
  const streetLine1 = getAddressComponent('premise', premise);
  const streetLine2 = streetNumber
    ? t('screens.addressEdit.map.autoComplete.streetLine2WithStreetNumber', { route, streetNumber })
    : t('screens.addressEdit.map.autoComplete.streetLine2', { route });

  const [level1, level2] = ['administrative_area_level_1', 'administrative_area_level_2'] as const;
  // The preferred result may lack the area, so the name then comes from a result that describes
  // the area itself. The state below works the same way.
  const district =
    getAddressComponent('neighborhood', preferredResult) || getAddressComponent(level2, findResult(level2));
  const state =
    getAddressComponent(level1, preferredResult) || getAddressComponent(level1, findResult(level1));
  const selectableFields = CountryService.getDefaultDeliveryCountry().selectableFields ?? [];
  // A selectable field can hold only one of its options, so a name without a match becomes empty.
  // A text field keeps Google's name.
  const toFieldValue = (field: string, group: string, name: string) =>
    selectableFields.includes(field) ? mapValueToSelectableFieldKey(group, name, countryCode) : name;

  // The building is dropped if it merely repeats the street line. "Unnamed Road" is Google's
  // placeholder for a street without a name, so it is no use in an address.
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
  search: ({ params, cancelKey = SEARCH_CANCEL_KEY, ...options }: MapsRequestOptions & { params: Query }) =>
    fetchFromMaps(__CONF__.GEOCODING_URL, params, { cancelKey, ...options }),

  // The remaining properties, such as `region`, are sent as query parameters with both requests.
  async getPlaceSuggestions({
    text,
    cancelKey = SUGGESTIONS_CANCEL_KEY,
    useCamelCase,
    ...query
  }: MapsRequestOptions & Query & { text: string }) {
    const options = { cancelKey, useCamelCase };
    const response = await fetchFromMaps(__CONF__.PLACE_SEARCH_URL, { query: text, ...query }, options);
    // Google rejects place searches from projects created since March 2025. Use geocoding instead.
    if (response.status !== 'REQUEST_DENIED') return response;
    // Geocoding expects the text as `address` instead of `query`. The cancel key stays the same,
    // so cancelling works during either request.
    return fetchFromMaps(__CONF__.GEOCODING_URL, { address: text, ...query }, options);
  },

  getPreferredAddressFromSearch,

  cleanup: () => cancelRequest.cancel([SEARCH_CANCEL_KEY, SUGGESTIONS_CANCEL_KEY]),
};
