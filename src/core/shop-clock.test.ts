import { CACHE_CHECKSUM_CHANGED } from './action-types';
import { fetchStoresAction } from './actions';
import { serverNow, shopNow, toShopTime, updateServerClock } from './shop-clock';
import { stateStore } from './store';
import { setDeviceTimeZone } from './time-zone-testing';

afterEach(() => jest.useRealTimers());

describe("the server's clock", () => {
  const header = (time: string) => `Wed, 10 Jun 2026 ${time} GMT`;
  const setDevice = (time: string) => jest.setSystemTime(new Date(`2026-06-10T${time}Z`));
  const lead = () => serverNow() - Date.now();

  function agree() {
    jest.useFakeTimers();
    setDevice('04:00:00');
    updateServerClock(header('04:00:00'), Date.now() + 1000);
  }
  beforeEach(agree);
  afterAll(agree);

  test.each([
    ['that is right', '04:00:00', 0, 0],
    ['that is three minutes slow', '04:03:00', 0, 180_000],
    ['that is three minutes fast', '03:57:00', 0, -179_000],
    ['that is right, after a slow reply', '03:59:40', 30_000, 0],
  ])('is known on a device with a clock %s', (_, time, waited, expected) => {
    updateServerClock(header(time), Date.now() - waited);
    expect(lead()).toBe(expected);
  });

  test('is known better after a quick reply, and stays when a reply does not name it', () => {
    updateServerClock(header('04:03:00'), Date.now() - 10_000);
    setDevice('04:01:00');
    updateServerClock(header('04:04:05'), Date.now() - 100);
    updateServerClock(null, Date.now());
    expect(lead()).toBe(185_000);
  });
});

describe.each(['Asia/Hong_Kong', 'Asia/Tokyo', 'Europe/London', 'America/Los_Angeles'])('in %s', (zone) => {
  beforeAll(() => setDeviceTimeZone(zone));

  test.each([
    ['the last minute of June', '2026-06-30T23:59:59.000+08:00', '30/06/2026 11:59 PM'],
    ['an hour that London skips', '2026-03-29T01:30:00+08:00', '29/03/2026 1:30 AM'],
    ['an hour that the shop repeats', '2026-11-01T01:30:00-05:00', '01/11/2026 1:30 AM'],
    ['a birthday', '1990-03-05', '05/03/1990 12:00 AM'],
    ['a time without a place', '2026-06-10T09:30', '10/06/2026 9:30 AM'],
    ['nothing', undefined, 'Invalid Date'],
  ])('%s reads as in the shop', (_, time, text) => {
    expect(toShopTime(time).format('L LT')).toBe(text);
  });

  test("opening hours tell the shop's day, and the hours of what the application wrote", () => {
    const todayOpenTimeSlots = [{ start: '2026-06-11T00:00:00+08:00', end: '2026-06-12T00:00:00+08:00' }];
    const stores = [
      { id: 1, code: 'K01' },
      { id: 2, code: 'K02', todayOpenTimeSlots },
    ];
    stateStore.dispatch(fetchStoresAction({ stores }));
    jest.useFakeTimers({ now: new Date('2026-06-10T16:05:00Z') });
    expect(shopNow().format('dddd LT')).toBe('Thursday 12:05 AM');
    expect(shopNow().isSame(toShopTime('2026-06-11T23:00:00+08:00'), 'day')).toBe(true);
    expect(toShopTime(new Date().toISOString()).format('LT')).toBe('12:05 AM');
    expect(toShopTime('2026-06-10T17:50:00.000+01:00', '2026-06-10T20:00:00+08:00').format('LT')).toBe(
      '12:50 AM',
    );
  });
});

describe('an offset of zero', () => {
  const noon = '2026-12-10T12:00:00+00:00';

  test.each([
    ['is no place where all times are in UTC', 'Asia/Hong_Kong', '+00:00', '+00:00', '8:00 PM'],
    ['nor where one tells that the shop is elsewhere', 'Asia/Tokyo', '+00:00', '+08:00', '8:00 PM'],
    ['nor where the opening hours tell it', 'Asia/Tokyo', '+08:00', '+00:00', '8:00 PM'],
    ['is winter for who is in London, too', 'Europe/London', '+00:00', '+00:00', '12:00 PM'],
    ['and for others once a time of the summer tells', 'Asia/Tokyo', '+00:00', '+01:00', '12:00 PM'],
    ['also in the summer after', 'Europe/London', '+01:00', '+01:00', '12:00 PM'],
  ])('%s', (_, zone, today, changed, text) => {
    setDeviceTimeZone(zone);
    const todayOpenTimeSlots = [{ start: `2026-12-10T01:00:00${today}`, end: `2026-12-10T15:00:00${today}` }];
    stateStore.dispatch(fetchStoresAction({ stores: [{ id: 1, code: 'K01', todayOpenTimeSlots }] }));
    const cacheChecksum = { catalogUpdatedAt: `2026-10-01T12:00:00${changed}` };
    stateStore.dispatch({ type: CACHE_CHECKSUM_CHANGED, cacheChecksum });
    expect(toShopTime(noon).format('LT')).toBe(text);
  });
});
