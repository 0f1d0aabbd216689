/*
 * Builds the public view of a store: contact data, today's opening hours, an HTML description and
 * settings for ordering. The opening hours depend on the clock and are worked out first, because
 * the same slots feed both the text in the description and the structured list. The phone number
 * is derived from the store's id.
 */
import dayjs from 'dayjs';
import { orderingPeriods } from '../seed/settings';
import { storeBrands } from '../seed/store-brands';
import type { Store } from '../seed/stores';
import type { Clock } from '../state/clock';
import { picture } from '../wire/pictures';
import { buildText, defineText, escapeHtml, translate } from '../wire/text';

/**
 * Puts a zero in front of the id and fills up with zeros to eight digits: store 12 gets 01200000.
 * The display format below cuts that into 0120 0000.
 */
const phoneOf = (store: Store) => `0${store.id}`.padEnd(8, '0');

/** Ordinary hours, stretched at night so that an open store is open whenever somebody tries it. */
function openingHours(store: Store, clock: Clock): { start: Date; end: Date }[] {
  const now = dayjs(clock.now());
  const midnight = now.startOf('day');
  const between = (from: number, to: number) => [
    { start: midnight.hour(from).toDate(), end: midnight.hour(to).toDate() },
  ];
  if (store.hours === 'none') return [];
  // Hour 24 rolls over to midnight of the next day, so the slot covers the whole of today.
  if (store.hours === 'always') return between(0, 24);
  // Picks an hour in the other half of the day, so the slot never contains the current time: at
  // 09:30 it is 20 to 21, at 15:00 it is 9 to 10.
  if (store.hours === 'closed now') return now.hour() < 12 ? between(20, 21) : between(9, 10);
  // The usual day runs from 10 to 22. At 08:30 it starts at 8 instead, and at 23:15 it ends at 24,
  // which is midnight of the next day.
  return between(Math.min(10, now.hour()), Math.max(22, now.hour() + 1));
}

export function storeView(store: Store, clock: Clock) {
  const { id, code, name, building, street, district, lat, long } = store;
  const phone = phoneOf(store);
  const formatted = `+852 ${phone.slice(0, 4)} ${phone.slice(4)}`;
  const slots = openingHours(store, clock);
  const restaurant = store.kind === 'restaurant';
  // An end at midnight formats as 00:00 and is shown as 24:00, so a store that is always open
  // reads "00:00 – 24:00". Without slots this is an empty string, and the description says that
  // the store is closed today.
  const hours = slots
    .map(
      ({ start, end }) =>
        `${dayjs(start).format('HH:mm')} – ${dayjs(end).format('HH:mm').replace('00:00', '24:00')}`,
    )
    .join(', ');
  const place = [building, street, district];
  // In Chinese the largest part of an address comes first.
  const address = defineText(
    place.map((part) => translate(part, false)).join(', '),
    place
      .map((part) => translate(part, true))
      .reverse()
      .join(''),
  );
  const brandLogo = storeBrands.find((brand) => brand.code === store.brand)?.logo;
  return {
    id,
    code,
    name,
    description: buildText(
      (say) =>
        `<address>${escapeHtml(say(address))}</address>` +
        `<time>${hours || say(defineText('Closed today', '今天休息'))}</time>` +
        `<article><p>${escapeHtml(say(store.about))}</p><p><a href="tel:+852${phone}">${formatted}</a></p><p>` +
        `<a href="mailto:${code.toLowerCase()}@example.com">${code.toLowerCase()}@example.com</a></p></article>`,
    ),
    address: { name, formattedAddressLines: place, country: 'HK' },
    phone: `+852${phone}`,
    phoneData: { formatted, countryCallingCode: '852' },
    lat,
    long,
    todayOpenTimeSlots: slots,
    orderingPeriods: restaurant ? orderingPeriods : [],
    bannerImages: [picture(`store-${store.brand}`), picture(`street-${store.brand}`)],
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
