/*
 * Answers geocoding and place searches from the seeded places and countries, in a geocoder's
 * response shape. An address or query string goes through searchPlaces, while a coordinate pair is
 * compared with the seeded places by distance. Both paths end in createMapResponse, which turns
 * the chosen places into a status and translated results. The handlers change no state; the list
 * of countries as places is built once, when the module loads.
 */
import { countries } from '../seed/countries';
import { type Place, places } from '../seed/places';
import { getDistanceInKm } from '../wire/geo';
import { type Routes, UnwrappedResponse } from '../wire/routing';
import { isChineseLocale, RawValue, type Text, translate } from '../wire/text';

/**
 * Keeps the order of countries, because searchPlaces uses an index found in countries to read this
 * array. Filtering or sorting only one of the two would return the wrong country.
 */
const countryPlaces: Place[] = countries.map(({ name, centre: [lat, long] }) => ({
  kind: 'country',
  premise: '',
  number: '',
  route: '',
  neighborhood: '',
  area: name,
  lat,
  long,
}));

/** Maximum distance in kilometres at which a place matches a point on the map. */
const maxDistanceInKm = 60;

/**
 * The name stays untranslated here; toMapResult translates the components together and then drops
 * the empty ones.
 */
const createAddressComponent = (type: string, name: Text) => ({ types: [type], long_name: name });

function toMapResult(
  { kind, premise, number, route, neighborhood, area, lat, long }: Place,
  isChinese: boolean,
) {
  // Number 12 with the route Main Street gives "12 Main Street", and a route without a number
  // stands alone. A number without a route is left out of the formatted address but still becomes
  // a street_number component.
  const addressParts = [
    premise,
    number && route ? `${number} ${translate(route, isChinese)}` : route,
    neighborhood,
    area,
  ];
  return {
    types: [kind],
    formatted_address: addressParts
      .map((part) => translate(part, isChinese))
      .filter(Boolean)
      .join(', '),
    geometry: { location: { lat, lng: long } },
    address_components: [
      createAddressComponent('premise', premise),
      createAddressComponent('street_number', number),
      createAddressComponent('route', route),
      createAddressComponent('neighborhood', neighborhood),
      createAddressComponent(kind === 'country' ? 'country' : 'administrative_area_level_1', area),
    ]
      .map(({ types, long_name }) => ({ types, long_name: translate(long_name, isChinese) }))
      .filter(({ long_name }) => long_name),
  };
}

/**
 * An empty list is a normal outcome that gives ZERO_RESULTS with an empty results array.
 */
const createMapResponse = (matchingPlaces: Place[], isChinese: boolean) =>
  new UnwrappedResponse(
    new RawValue({
      status: matchingPlaces.length ? 'OK' : 'ZERO_RESULTS',
      results: matchingPlaces.map((place) => toMapResult(place, isChinese)),
    }),
  );

function searchPlaces(text: string | undefined, language: string | undefined) {
  const query = (text ?? '').trim().toLowerCase();
  // Tries the address in both languages, so a Chinese query finds a place even if the answer is
  // wanted in English. The language parameter affects only the output.
  const matchesQuery = (place: Place) =>
    [false, true].some((isChinese) =>
      toMapResult(place, isChinese).formatted_address.toLowerCase().includes(query),
    );
  // To centre the map, the address form searches for a country's name and calling code. Return only that
  // country.
  const countryIndex = countries.findIndex(({ searchableName }) => searchableName.toLowerCase() === query);
  // If no country matches, findIndex gives -1, this lookup gives undefined and the general search
  // below runs. That search skips an empty query, because each address includes the empty string
  // and would match.
  const countryPlace = countryPlaces[countryIndex];
  const matchingPlaces = countryPlace
    ? [countryPlace]
    : query
      ? [...places, ...countryPlaces].filter(matchesQuery)
      : [];
  return createMapResponse(matchingPlaces, isChineseLocale(language));
}

/** Fakes the geocoding and place search services that the address form uses. */
export const mapRoutes: Routes = {
  'GET /dev/maps/geocode': (req) => {
    const address = req.getParam('address');
    if (address) return searchPlaces(address, req.getParam('language'));
    // A missing latlng splits into one empty string, so lat becomes 0 and long falls back to NaN.
    // A NaN distance fails the comparison below, which leads to no results.
    const [lat = Number.NaN, long = Number.NaN] = (req.getParam('latlng') ?? '').split(',').map(Number);
    const getDistance = (place: Place) => getDistanceInKm(lat, long, place.lat, place.long);
    // Sorts a copy, because sort works in place and places is shared with other modules. Countries
    // are not candidates here.
    const [nearest] = [...places].sort((place, otherPlace) => getDistance(place) - getDistance(otherPlace));
    return createMapResponse(
      nearest && getDistance(nearest) < maxDistanceInKm ? [nearest] : [],
      isChineseLocale(req.getParam('language')),
    );
  },
  'GET /dev/maps/places': (req) => searchPlaces(req.getParam('query'), req.getParam('language')),
};
