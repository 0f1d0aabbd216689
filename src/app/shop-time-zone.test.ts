import { fetchUser } from '@/api/endpoints/users';
import { describeToken } from '@/components/coupons/coupon-token-item/describe-token';
import { formatBookingTime } from '@/components/orders/format-reservation';
import { fetchStoresAction } from '@/core/actions';
import { dayjs } from '@/core/dates';
import type { Order } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { stateStore } from '@/core/store';
import { setDeviceTimeZone } from '@/core/time-zone-testing';
import { isStoreOpen } from '@/helpers/opening-hours';
import { getTakeAwayOptions } from '@/screens/checkout/checkout/take-away-times';
import { getShipmentContent } from '@/screens/orders/order-detail/shipment-panel/shipment-content';
import { toOrderSections } from '@/screens/orders/orders/order-rows';
import { formatReturnDeadline } from '@/screens/orders/return-request/return-lines';
import { getShipmentDescription } from '@/services/orders/shipment-description';

const store = {
  id: 1,
  code: 'K01',
  todayOpenTimeSlots: [{ start: '2026-06-30T10:00:00.000+08:00', end: '2026-06-30T23:30:00.000+08:00' }],
};
const shipment = { id: 1, pickupStore: { id: 1, name: 'Central' } };
/** An order from a device in another time zone. Its pickup time therefore has a different UTC offset. */
const order: Order = {
  id: 1,
  createdAt: '2026-06-30T23:20:00.000+08:00',
  cartMeta: { takeAwayTime: '2026-06-30T16:50:00.000+01:00' },
};

beforeAll(() => {
  stateStore.dispatch(fetchStoresAction({ stores: [store] }));
  jest.useFakeTimers({ now: new Date('2026-06-30T23:20:00+08:00') });
});
afterAll(() => jest.useRealTimers());

test.each(['Asia/Hong_Kong', 'Asia/Tokyo', 'Europe/London', 'Pacific/Honolulu'])(
  "shows dates and times in the shop's time zone when the device is in %s",
  (zone) => {
    setDeviceTimeZone(zone);
    const coupon = { computedStartAt: '2026-06-01T00:00:00+08:00', expiresAt: '2026-06-30T23:59:59+08:00' };
    expect(describeToken({ status: 'usable', ...coupon }).period?.value).toBe('01/06/2026 - 30/06/2026');
    expect(formatBookingTime({ id: 1, bookingDatetime: '2026-06-30T19:30:00+08:00' })).toBe(
      '30 June 2026 7:30 PM',
    );
    expect(formatReturnDeadline([{ id: 1, shippedAt: '2026-06-16T00:30:00+08:00' }], 14)).toBe('30/06/2026');
    expect(getShipmentContent(order, shipment, []).takeAwayTime).toBe('30/06/2026 11:50 PM');
    expect(getShipmentDescription(shipment, { order, stores: [] })).toContain('30 June 2026, 11:50 PM');
    expect(
      toOrderSections([order, { ...order, id: 2, createdAt: '2026-06-29T23:59:00+08:00' }]),
    ).toHaveLength(2);

    expect(isStoreOpen(store)).toBe(true);
    const [option] = getTakeAwayOptions(store, undefined, dayjs());
    expect(option?.name).toBe('11:50 PM');
    // The value that is sent to the server has the device's UTC offset.
    expect(option?.value).toBe(dayjs('2026-06-30T23:50:00+08:00').format('YYYY-MM-DDTHH:mm:ss.SSSZ'));
  },
);

test("includes today's purchases in the total spending in every time zone", async () => {
  SystemSettingService.register({
    systemSettings: [{ name: 'theme.mobile.config', value: { showTotalSpending: true } }],
  });
  const fetchSpy = jest.spyOn(globalThis, 'fetch').mockRejectedValue(new Error('Offline'));
  for (const zone of ['Asia/Tokyo', 'Pacific/Honolulu']) {
    setDeviceTimeZone(zone);
    await fetchUser({ id: 1 }).catch(() => {});
    const { searchParams } = new URL(String(fetchSpy.mock.lastCall?.[0]));
    expect(searchParams.get('order_confirmed_at_gteq')).toBe('2025-06-30');
    expect(searchParams.get('order_confirmed_at_lteq')).toBe('2026-06-30');
  }
  fetchSpy.mockRestore();
});

test('uses the correct UTC offset for pickup times in the hour that repeats when summer time ends', () => {
  setDeviceTimeZone('America/New_York');
  const now = dayjs('2026-11-01T06:10:20Z');
  const todayOpenTimeSlots = [{ start: '2026-11-01T00:00:00-04:00', end: '2026-11-01T12:00:00-05:00' }];
  const [option] = getTakeAwayOptions({ ...store, todayOpenTimeSlots }, undefined, now);
  expect(option).toEqual({ name: '1:40 AM', value: '2026-11-01T01:40:00.000-05:00' });
});
