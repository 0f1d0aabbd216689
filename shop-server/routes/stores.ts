/*
 * Serves the store list with its filters, single stores, the menus of a date, booking links and
 * the customer's reservations. A list request passes through the id filter, then one filter per
 * meta parameter, then the position step, and pagination turns the remaining stores into JSON. The
 * routes for one store share a lookup that goes through `ensureFound`.
 */
import dayjs from 'dayjs';
import { toStoreJson } from '../json/stores';
import type { Store } from '../seed/stores';
import { getDistanceInKm } from '../wire/geo';
import { paginate } from '../wire/paginate';
import type { Routes } from '../wire/routing';
import { ensureFound, type ShopRequest } from '../wire/shop-request';

const deliveryRadiusKm = 5;

/**
 * Brings a field to list form, so that the operators treat single values and lists alike: a brand
 * becomes a list of one, and null becomes an empty list.
 */
const getMetaValues = (store: Store, field: string): string[] => {
  const valuesByField: Record<string, string | string[] | null> = {
    brand: store.brand,
    cuisine: store.cuisine,
    district: store.districtCode,
    amenities: store.amenities,
  };
  return [valuesByField[field] ?? []].flat();
};

const matcherByOperator: Record<string, (storeValues: string[], queryValues: string[]) => boolean> = {
  eq: (storeValues, queryValues) => queryValues.some((value) => storeValues.includes(value)),
  // The value `false` keeps stores that have a value. Other values, such as `true`, keep stores
  // that have none.
  null: (storeValues, queryValues) => (storeValues.length === 0) === (queryValues[0] !== 'false'),
  exist_any: (storeValues, queryValues) => queryValues.some((value) => storeValues.includes(value)),
  exist_all: (storeValues, queryValues) => queryValues.every((value) => storeValues.includes(value)),
  not_exist_any: (storeValues, queryValues) => !queryValues.some((value) => storeValues.includes(value)),
  // Keeps a store that lacks at least one of the values. If the query names a and b, a store with
  // only a passes here but fails `not_exist_any`.
  not_exist_all: (storeValues, queryValues) => !queryValues.every((value) => storeValues.includes(value)),
};

/**
 * The field part is lazy, so `meta_brand_not_exist_any` gives `brand` and `not_exist_any`. A
 * greedy match would give `brand_not` and `exist_any`.
 */
const metaParamPattern = /^meta_(.+?)_(not_exist_any|not_exist_all|exist_any|exist_all|eq|null)$/;

const parsePosition = (coordinates: (string | undefined)[]) => {
  // Missing or empty text becomes NaN, because `Number('')` would give 0, a valid coordinate.
  const [lat, long] = coordinates.map((text) => (text ? Number(text) : Number.NaN));
  return lat !== undefined && long !== undefined && Number.isFinite(lat + long) ? { lat, long } : undefined;
};

function getMatchingStores(req: ShopRequest) {
  const ids = req.getListParam('id');
  let stores = req.shop.stores.filter((store) => !ids?.length || ids.includes(String(store.id)));
  // Filters add up: a store has to pass each meta parameter of the request.
  for (const key of req.getParamNames()) {
    const [, field, operator] = metaParamPattern.exec(key) ?? [];
    const queryValues = req.getParams(key);
    if (field && operator && queryValues.length) {
      stores = stores.filter((store) =>
        matcherByOperator[operator]?.(getMetaValues(store, field), queryValues),
      );
    }
  }
  const isDelivery = req.getParam('schema_type') === 'delivery';
  // The value `near_me:22.28:114.15` carries the position, latitude first.
  const [sortOrder, ...nearMeCoordinates] = (req.getParam('sort_by') ?? '').split(':');
  const customerPosition = isDelivery
    ? parsePosition([req.getParam('lat'), req.getParam('long')])
    : sortOrder === 'near_me'
      ? parsePosition(nearMeCoordinates)
      : undefined;
  // Without a position the delivery radius cannot be checked, so delivery gets no stores. Other
  // requests keep the shop's order.
  if (!customerPosition) return isDelivery ? [] : stores;
  const getDistance = (store: Store) =>
    getDistanceInKm(customerPosition.lat, customerPosition.long, store.lat, store.long);
  return stores
    .filter((store) => !isDelivery || (store.kind === 'restaurant' && getDistance(store) <= deliveryRadiusKm))
    .sort((store, other) => getDistance(store) - getDistance(other));
}

export const getMenuCodes = (date: string) => [
  'all_day',
  ...([0, 6].includes(dayjs(date).day()) ? ['weekend'] : []),
];

const getRequestedStore = (req: ShopRequest) =>
  ensureFound(req.shop.stores.find((store) => store.id === req.getId()));

/**
 * Returns the URL of the booking page. The path contains the store and the locale, because the app replaces
 * the query string of URLs on the shop's own site.
 */
const getBookingUrl = (req: ShopRequest, storeId: number) =>
  `{{origin}}/dev/web/booking/${storeId}/${req.locale}`;

export const storeRoutes: Routes = {
  'GET stores': (req) =>
    paginate(req, 'stores', getMatchingStores(req), (store) => toStoreJson(store, req.shop.clock)),
  'GET stores/:id': (req) => ({ store: toStoreJson(getRequestedStore(req), req.shop.clock) }),
  'GET stores/:id/date_time_information': (req) => {
    const date = req.getParam('date') ?? req.shop.clock.today();
    const isWarehouse = req.pathParams.id === 'warehouse';
    // Called for its check only. `warehouse` is not a store id, so it skips the lookup.
    if (!isWarehouse) getRequestedStore(req);
    return { dateTimeInformation: { [date]: { menuCodes: isWarehouse ? [] : getMenuCodes(date) } } };
  },
  'GET stores/:id/reservation_detail': (req) => ({
    reservationDetails:
      getRequestedStore(req).booking === 'page' ? [{ requestAction: getBookingUrl(req, req.getId()) }] : [],
  }),
  'GET reservations': (req) => {
    const states = req.getParams('states');
    // If the request asks for pending reservations without a start date, omit reservations that began more
    // than 15 minutes ago.
    const earliestBookingTime = new Date(
      req.getParam('booking_since') ?? (states.includes('pending') ? req.shop.clock.minutesFromNow(-15) : 0),
    );
    // The negated comparison keeps reservations when `booking_since` is not a readable date,
    // because comparing with an invalid date gives false.
    const reservations = req.shop.reservations
      .filter(
        ({ userId, bookingDatetime }) =>
          userId === req.customer?.id && !(bookingDatetime < earliestBookingTime),
      )
      .filter(({ state }) => !states.length || states.includes(state))
      .sort((reservation, other) => reservation.bookingDatetime.getTime() - other.bookingDatetime.getTime());
    return paginate(req, 'reservations', reservations, ({ userId, ...reservation }) => ({
      ...reservation,
      reservationLink: getBookingUrl(req, reservation.storeId),
    }));
  },
};
