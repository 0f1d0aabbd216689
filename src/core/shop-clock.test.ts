/*
 * Checks how the server's clock is estimated from response headers, and how times are shown in the
 * shop's UTC offset whatever the device's zone. The clock estimate is a module variable and the
 * shop's offset is read from the shared store, so both outlast a single test. The first suite
 * therefore resets the estimate around its tests, and tests that depend on server data dispatch it
 * before they convert a time.
 */
import { CACHE_CHECKSUM_CHANGED } from './action-types';
import { fetchStoresAction } from './actions';
import { serverNow, shopNow, toShopTime, updateServerClock } from './shop-clock';
import { stateStore } from './store';
import { setDeviceTimeZone } from './time-zone-testing';

afterEach(() => jest.useRealTimers());

describe('server clock', () => {
  const formatDateHeader = (time: string) => `Wed, 10 Jun 2026 ${time} GMT`;
  const setDeviceTime = (time: string) => jest.setSystemTime(new Date(`2026-06-10T${time}Z`));
  const getClockOffset = () => serverNow() - Date.now();

  function resetClocks() {
    // Install the fake timers first, because `setSystemTime` needs them and the `afterEach` above
    // removes them after each test.
    jest.useFakeTimers();
    setDeviceTime('04:00:00');
    // With `sentAt` one second ahead, the lower and upper bounds are both 0, so the offset becomes
    // 0 whatever it was before.
    updateServerClock(formatDateHeader('04:00:00'), Date.now() + 1000);
  }
  beforeEach(resetClocks);
  afterAll(resetClocks);

  // A header allows a range of offsets, and the old offset moves only to the nearest end. For
  // 03:57:00 the range is -180,000 to -179,000, so 0 becomes -179,000. For the slow response it is
  // -20,000 to 11,000, which contains 0.
  test.each([
    ['does not correct an accurate device clock', '04:00:00', 0, 0],
    ['corrects a device clock that is three minutes slow', '04:03:00', 0, 180_000],
    ['corrects a device clock that is three minutes fast', '03:57:00', 0, -179_000],
    ['does not correct an accurate device clock after a slow response', '03:59:40', 30_000, 0],
  ])('%s', (_title, time, elapsed, expected) => {
    updateServerClock(formatDateHeader(time), Date.now() - elapsed);
    expect(getClockOffset()).toBe(expected);
  });

  test('corrects the clock more precisely after a faster response', () => {
    updateServerClock(formatDateHeader('04:03:00'), Date.now() - 10_000);
    setDeviceTime('04:01:00');
    // The first header allowed 180,000 to 191,000 and set 180,000. This one allows 185,000 to
    // 186,100, which raises the offset to 185,000.
    updateServerClock(formatDateHeader('04:04:05'), Date.now() - 100);
    // A missing header parses to NaN and must leave the offset alone.
    updateServerClock(null, Date.now());
    expect(getClockOffset()).toBe(185_000);
  });
});

describe.each(['Asia/Hong_Kong', 'Asia/Tokyo', 'Europe/London', 'America/Los_Angeles'])(
  'on a device in %s',
  (zone) => {
    beforeAll(() => setDeviceTimeZone(zone));

    test.each([
      ['the last minute of June', '2026-06-30T23:59:59.000+08:00', '30/06/2026 11:59 PM'],
      ['an hour that London skips in spring', '2026-03-29T01:30:00+08:00', '29/03/2026 1:30 AM'],
      ["an hour that the shop's clocks repeat in autumn", '2026-11-01T01:30:00-05:00', '01/11/2026 1:30 AM'],
      ['a birthday', '1990-03-05', '05/03/1990 12:00 AM'],
      ['a time without a UTC offset', '2026-06-10T09:30', '10/06/2026 9:30 AM'],
      ['a missing time', undefined, 'Invalid Date'],
    ])("formats %s independently of the device's time zone", (_, time, text) => {
      expect(toShopTime(time).format('L LT')).toBe(text);
    });

    test("derives the shop's time zone from its opening hours", () => {
      const todayOpenTimeSlots = [{ start: '2026-06-11T00:00:00+08:00', end: '2026-06-12T00:00:00+08:00' }];
      // The first store has no opening hours, so the search has to go on to the second.
      const stores = [
        { id: 1, code: 'K01' },
        { id: 2, code: 'K02', todayOpenTimeSlots },
      ];
      stateStore.dispatch(fetchStoresAction({ stores }));
      jest.useFakeTimers({ now: new Date('2026-06-10T16:05:00Z') });
      expect(shopNow().format('dddd LT')).toBe('Thursday 12:05 AM');
      expect(shopNow().isSame(toShopTime('2026-06-11T23:00:00+08:00'), 'day')).toBe(true);
      expect(toShopTime(new Date().toISOString()).format('LT')).toBe('12:05 AM');
      // The reference's +08:00 takes precedence over the value's own +01:00: 17:50+01:00 is 16:50
      // UTC, which is 12:50 AM in the shop.
      expect(toShopTime('2026-06-10T17:50:00.000+01:00', '2026-06-10T20:00:00+08:00').format('LT')).toBe(
        '12:50 AM',
      );
    });
  },
);

describe('for a winter time with a UTC offset of zero', () => {
  const noon = '2026-12-10T12:00:00+00:00';

  // Noon has a zero offset, so the result depends on the other two. A Tokyo device would show 9:00
  // PM if its own offset were used, which tells a fallback to the device apart from the shop's
  // +08:00.
  test.each([
    [
      "uses the device's UTC offset if all server times are in UTC",
      'Asia/Hong_Kong',
      '+00:00',
      '+00:00',
      '8:00 PM',
    ],
    ['uses the non-zero offset of the last catalogue change', 'Asia/Tokyo', '+00:00', '+08:00', '8:00 PM'],
    ['uses the non-zero offset of the opening hours', 'Asia/Tokyo', '+08:00', '+00:00', '8:00 PM'],
    ['keeps the zero offset for a device in London', 'Europe/London', '+00:00', '+00:00', '12:00 PM'],
    [
      'keeps the zero offset if the last catalogue change was in British summer time',
      'Asia/Tokyo',
      '+00:00',
      '+01:00',
      '12:00 PM',
    ],
    [
      'keeps the zero offset if the opening hours are already in British summer time',
      'Europe/London',
      '+01:00',
      '+01:00',
      '12:00 PM',
    ],
  ])('%s', (_title, zone, openingOffset, catalogOffset, text) => {
    setDeviceTimeZone(zone);
    const todayOpenTimeSlots = [
      { start: `2026-12-10T01:00:00${openingOffset}`, end: `2026-12-10T15:00:00${openingOffset}` },
    ];
    stateStore.dispatch(fetchStoresAction({ stores: [{ id: 1, code: 'K01', todayOpenTimeSlots }] }));
    const cacheChecksum = { catalogUpdatedAt: `2026-10-01T12:00:00${catalogOffset}` };
    // Checksums are merged into the stored ones, so each row has to overwrite the previous row's
    // `catalogUpdatedAt`.
    stateStore.dispatch({ type: CACHE_CHECKSUM_CHANGED, cacheChecksum });
    expect(toShopTime(noon).format('LT')).toBe(text);
  });
});
