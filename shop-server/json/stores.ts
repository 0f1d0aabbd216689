/*
 * Converts a store into JSON with its contact details, today's opening hours and an HTML
 * description in the customer's language. The opening hours are computed once from the shop clock
 * and then used twice, as time slots and as text in the description. The phone number is derived
 * from the store id and appears both plain and formatted.
 */
import dayjs from 'dayjs';
import { orderingPeriods } from '../seed/settings';
import { storeBrands } from '../seed/store-brands';
import type { Store } from '../seed/stores';
import type { Clock } from '../state/clock';
import { toPictureJson } from '../wire/pictures';
import { buildText, defineText, escapeHtml, translate } from '../wire/text';

/**
 * Pads on the right to eight digits, which the 4 + 4 split in toStoreJson relies on: id 12 becomes
 * 01200000 and is shown as 0120 0000.
 */
const createPhoneNumber = (store: Store) => `0${store.id}`.padEnd(8, '0');

/**
 * Returns today's opening hours. Stores with regular hours are always open at the current time, so developers
 * can place orders even at night.
 */
function getOpeningHours(store: Store, clock: Clock): { start: Date; end: Date }[] {
  const now = dayjs(clock.now());
  const midnight = now.startOf('day');
  // An hour of 24 rolls over to midnight of the next day, so a range can end exactly when the day
  // does.
  const createOpeningHours = (from: number, to: number) => [
    { start: midnight.hour(from).toDate(), end: midnight.hour(to).toDate() },
  ];
  if (store.hours === 'none') return [];
  if (store.hours === 'always') return createOpeningHours(0, 24);
  // Picks a range that can't include the current time: before noon the store opens at 20:00, and
  // from noon on it has already closed at 10:00.
  if (store.hours === 'closed now')
    return now.hour() < 12 ? createOpeningHours(20, 21) : createOpeningHours(9, 10);
  // Stretches 10:00–22:00 to cover the current hour. At 03:15 the range is 3 to 22, at 15:00 it
  // stays 10 to 22, and at 23:30 it is 10 to 24.
  return createOpeningHours(Math.min(10, now.hour()), Math.max(22, now.hour() + 1));
}

export function toStoreJson(store: Store, clock: Clock) {
  const { id, code, name, building, street, district, lat, long } = store;
  const phone = createPhoneNumber(store);
  const formattedPhone = `+852 ${phone.slice(0, 4)} ${phone.slice(4)}`;
  const openingHours = getOpeningHours(store, clock);
  const isRestaurant = store.kind === 'restaurant';
  // A closing time at midnight is formatted as 00:00 and rewritten to 24:00, so a store that is
  // always open shows 00:00 – 24:00. No hours give an empty string, which the description replaces
  // with the closed text.
  const hoursText = openingHours
    .map(
      ({ start, end }) =>
        `${dayjs(start).format('HH:mm')} – ${dayjs(end).format('HH:mm').replace('00:00', '24:00')}`,
    )
    .join(', ');
  // Also sent as formattedAddressLines, so its order must survive. reverse() works in place, but
  // only on the new array made by map().
  const addressParts = [building, street, district];
  // Reverse the order in Chinese, because Chinese addresses start with the district.
  const address = defineText(
    addressParts.map((part) => translate(part, false)).join(', '),
    addressParts
      .map((part) => translate(part, true))
      .reverse()
      .join(''),
  );
  const brandLogo = storeBrands.find((brand) => brand.code === store.brand)?.logo;
  // The address and the about text are escaped after being localised, so the escaping covers the
  // text in the chosen language.
  return {
    id,
    code,
    name,
    description: buildText(
      (localise) =>
        `<address>${escapeHtml(localise(address))}</address>` +
        `<time>${hoursText || localise(defineText('Closed today', '今天休息'))}</time>` +
        `<article><p>${escapeHtml(localise(store.about))}</p><p><a href="tel:+852${phone}">${formattedPhone}</a></p><p>` +
        `<a href="mailto:${code.toLowerCase()}@example.com">${code.toLowerCase()}@example.com</a></p></article>`,
    ),
    address: { name, formattedAddressLines: addressParts, country: 'HK' },
    phone: `+852${phone}`,
    phoneData: { formatted: formattedPhone, countryCallingCode: '852' },
    lat,
    long,
    todayOpenTimeSlots: openingHours,
    orderingPeriods: isRestaurant ? orderingPeriods : [],
    bannerImages: [toPictureJson(`store-${store.brand}`), toPictureJson(`street-${store.brand}`)],
    iconDataUri: null,
    meta: {
      brand: store.brand,
      brandLogo,
      cuisine: store.cuisine,
      district: store.districtCode,
      amenities: store.amenities,
      bookingUrl: store.booking ? `{{origin}}/dev/web/booking/${store.id}` : '',
      orderMethodShortcuts: store.orderMethodShortcuts,
      disableTakeAwayOrdering: store.disableTakeAwayOrdering,
      takeAwayBufferTime: '15m',
      takeAwayTimePeriod: '15m',
      takeAwayTimeEnableImmediateOption: store.takeAwayTimeEnableImmediateOption,
      takeAwayTimeOptionsMaxLength: 24,
    },
  };
}
