/*
 * Looks up seeded places and countries by text or by coordinates and returns them in a geocoder's
 * format. The text route and the address form of the geocode route share named, whereas
 * coordinates select at most one nearby place. In both cases answer produces the response and
 * resultOf translates each place into the requested language. No state changes between requests.
 */
import { countries } from '../seed/countries';
import { type Place, places } from '../seed/places';
import { type Routes, UnwrappedResponse } from '../wire/edge';
import { distance } from '../wire/geo';
import { RawValue, type Text, translate } from '../wire/text';

/**
 * Must stay parallel to countries: named finds a position there and reads the same position here.
 * The blank fields vanish from the result, which leaves the country's name as the address.
 */
const centres: Place[] = countries.map(({ name, centre: [lat, long] }) => ({
  kind: 'country',
  premise: '',
  number: '',
  route: '',
  neighborhood: '',
  area: name,
  lat,
  long,
}));

/** A point farther than this from every known place has no results. */
const reach = 60;

/**
 * Holds the name in its untranslated form, since the language is applied later, in resultOf.
 */
const component = (type: string, name: Text) => ({ types: [type], long_name: name });

function resultOf({ kind, premise, number, route, neighborhood, area, lat, long }: Place, chinese: boolean) {
  // The route is translated early only when it is joined to a number, as in "5 High Street". A
  // number alone does not appear in this line.
  const parts = [
    premise,
    number && route ? `${number} ${translate(route, chinese)}` : route,
    neighborhood,
    area,
  ];
  return {
    types: [kind],
    formatted_address: parts
      .map((part) => translate(part, chinese))
      .filter(Boolean)
      .join(', '),
    geometry: { location: { lat, lng: long } },
    address_components: [
      component('premise', premise),
      component('street_number', number),
      component('route', route),
      component('neighborhood', neighborhood),
      component(kind === 'country' ? 'country' : 'administrative_area_level_1', area),
    ]
      .map(({ types, long_name }) => ({ types, long_name: translate(long_name, chinese) }))
      .filter(({ long_name }) => long_name),
  };
}

/**
 * The status follows from the list, so callers pass an empty array to report that nothing was
 * found.
 */
const answer = (found: Place[], chinese: boolean) =>
  new UnwrappedResponse(
    new RawValue({
      status: found.length ? 'OK' : 'ZERO_RESULTS',
      results: found.map((place) => resultOf(place, chinese)),
    }),
  );

/**
 * Accepts a bare zh as well as tags such as zh-HK or ZH-cn. A missing or empty language counts as
 * not Chinese.
 */
const inChinese = (language: string | undefined) => !!language?.toLowerCase().startsWith('zh');

function named(text: string | undefined, language: string | undefined) {
  const query = (text ?? '').trim().toLowerCase();
  // Searches the English and the Chinese address, whichever language the reply will use.
  const holds = (place: Place) =>
    [false, true].some((chinese) => resultOf(place, chinese).formatted_address.toLowerCase().includes(query));
  // A country's name with its code is how the form asks for the middle of the map.
  const country = countries.findIndex(({ searchableName }) => searchableName.toLowerCase() === query);
  // An index of -1 gives undefined here, which sends the query on to the substring search. A blank
  // query does not reach that search, as it would match every entry.
  const centre = centres[country];
  const found = centre ? [centre] : query ? [...places, ...centres].filter(holds) : [];
  return answer(found, inChinese(language));
}

/** Stands in for the maps services that an address form asks. */
export const placeRoutes: Routes = {
  'GET /dev/maps/geocode': (req) => {
    const address = req.getParam('address');
    // An address takes precedence over latlng; an empty one falls through to the coordinates.
    if (address) return named(address, req.getParam('language'));
    // Text that is not numeric becomes NaN, and so does a missing second half. Comparing a NaN
    // distance with reach is false, so the reply is then empty.
    const [lat = Number.NaN, long = Number.NaN] = (req.getParam('latlng') ?? '').split(',').map(Number);
    const away = (place: Place) => distance(lat, long, place.lat, place.long);
    // The spread keeps the shared seed array in its order, since sort would rearrange it. A place
    // at exactly 60 is already out of reach.
    const [nearest] = [...places].sort((one, other) => away(one) - away(other));
    return answer(nearest && away(nearest) < reach ? [nearest] : [], inChinese(req.getParam('language')));
  },
  'GET /dev/maps/places': (req) => named(req.getParam('query'), req.getParam('language')),
};
