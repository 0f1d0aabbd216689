import dayjs from 'dayjs';
import type { Store } from '../seed/stores';
import { storeView } from '../views/stores';
import type { Routes } from '../wire/edge';
import { distance } from '../wire/geo';
import { list } from '../wire/lists';
import { ensureFound, type ShopRequest } from '../wire/shop-request';

const deliveryRadius = 5;

const metaOf = (store: Store, field: string): string[] => {
  const values: Record<string, string | string[] | null> = {
    brand: store.brand,
    cuisine: store.cuisine,
    district: store.districtCode,
    amenities: store.amenities,
  };
  return [values[field] ?? []].flat();
};

const tests: Record<string, (own: string[], asked: string[]) => boolean> = {
  eq: (own, asked) => asked.some((value) => own.includes(value)),
  null: (own, asked) => (own.length === 0) === (asked[0] !== 'false'),
  exist_any: (own, asked) => asked.some((value) => own.includes(value)),
  exist_all: (own, asked) => asked.every((value) => own.includes(value)),
  not_exist_any: (own, asked) => !asked.some((value) => own.includes(value)),
  not_exist_all: (own, asked) => !asked.every((value) => own.includes(value)),
};

const metaKey = /^meta_(.+?)_(not_exist_any|not_exist_all|exist_any|exist_all|eq|null)$/;

const position = (texts: (string | undefined)[]) => {
  const [lat, long] = texts.map((text) => (text ? Number(text) : Number.NaN));
  return lat !== undefined && long !== undefined && Number.isFinite(lat + long) ? { lat, long } : undefined;
};

function storesFor(req: ShopRequest) {
  const ids = req.getListParam('id');
  let stores = req.shop.stores.filter((store) => !ids?.length || ids.includes(String(store.id)));
  for (const key of req.getParamNames()) {
    const [, field, suffix] = metaKey.exec(key) ?? [];
    const asked = req.getParams(key);
    if (field && suffix && asked.length) {
      stores = stores.filter((store) => tests[suffix]?.(metaOf(store, field), asked));
    }
  }
  const delivery = req.getParam('schema_type') === 'delivery';
  const [order, ...nearMe] = (req.getParam('sort_by') ?? '').split(':');
  const from = delivery
    ? position([req.getParam('lat'), req.getParam('long')])
    : order === 'near_me'
      ? position(nearMe)
      : undefined;
  if (!from) return delivery ? [] : stores;
  const away = (store: Store) => distance(from.lat, from.long, store.lat, store.long);
  return stores
    .filter((store) => !delivery || (store.kind === 'restaurant' && away(store) <= deliveryRadius))
    .sort((one, other) => away(one) - away(other));
}

/** The menus of a day; the warehouse has none. */
export const menuCodes = (day: string) => [
  'all_day',
  ...([0, 6].includes(dayjs(day).day()) ? ['weekend'] : []),
];

const storeOf = (req: ShopRequest) => ensureFound(req.shop.stores.find((store) => store.id === req.getId()));

/** Store and language stand in the path, because the application replaces the query of the site's own pages. */
const bookingPage = (req: ShopRequest, storeId: number) =>
  `{{origin}}/dev/web/booking/${storeId}/${req.locale}`;

export const storeRoutes: Routes = {
  'GET stores': (req) => list(req, 'stores', storesFor(req), (store) => storeView(store, req.shop.clock)),
  'GET stores/:id': (req) => ({ store: storeView(storeOf(req), req.shop.clock) }),
  'GET stores/:id/date_time_information': (req) => {
    const day = req.getParam('date') ?? req.shop.clock.today();
    const warehouse = req.pathParams.id === 'warehouse';
    if (!warehouse) storeOf(req);
    return { dateTimeInformation: { [day]: { menuCodes: warehouse ? [] : menuCodes(day) } } };
  },
  'GET stores/:id/reservation_detail': (req) => ({
    reservationDetails:
      storeOf(req).booking === 'page' ? [{ requestAction: bookingPage(req, req.getId()) }] : [],
  }),
  'GET reservations': (req) => {
    const states = req.getParams('states');
    // Without a start date, pending bookings are the future ones.
    const since = new Date(
      req.getParam('booking_since') ?? (states.includes('pending') ? req.shop.clock.in(-15) : 0),
    );
    const reservations = req.shop.reservations
      .filter(({ userId, bookingDatetime }) => userId === req.customer?.id && !(bookingDatetime < since))
      .filter(({ state }) => !states.length || states.includes(state))
      .sort((one, other) => one.bookingDatetime.getTime() - other.bookingDatetime.getTime());
    return list(req, 'reservations', reservations, ({ userId, ...reservation }) => ({
      ...reservation,
      reservationLink: bookingPage(req, reservation.storeId),
    }));
  },
};
