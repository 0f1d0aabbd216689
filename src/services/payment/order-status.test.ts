/*
 * Checks when an unpaid order counts as too late to pay, using a fixed clock and one table row per
 * rule. Rows override only the fields that matter to them. A separate test covers a device whose
 * time zone differs from that of the order's timestamps.
 */
import type { Order, Shipment } from '@/core/records';
import { setDeviceTimeZone } from '@/core/time-zone-testing';
import { isTooLateToPay } from './order-status';

/**
 * Months count from zero, so 5 is June, the month in the delivery dates below.
 */
const atHour = (hour: number) => new Date(2026, 5, 10, hour).toISOString();

// It is 15:00 in each row. Orders are created at 12:00 by default, so their hour of grace ended at
// 13:00. The row created at 14:30 has until 15:30 and is accepted although its take-away time was
// 14:00.
beforeEach(() => jest.useFakeTimers({ now: new Date(2026, 5, 10, 15) }));
afterEach(() => jest.useRealTimers());

test.each<[title: string, order: Partial<Order>, shipment: Partial<Shipment>, expected: boolean]>([
  ['rejects a take-away time that has passed', { cartMeta: { takeAwayTime: atHour(13) } }, {}, true],
  ['accepts a later take-away time', { cartMeta: { takeAwayTime: atHour(18) } }, {}, false],
  [
    'accepts a take-away time that has just passed',
    { createdAt: new Date(2026, 5, 10, 14, 30).toISOString(), cartMeta: { takeAwayTime: atHour(14) } },
    {},
    false,
  ],
  [
    'rejects a time slot that has ended',
    {},
    { proposedDeliveryDate: '2026-06-10', proposedDeliveryTime: { fromTime: '09:00', toTime: '13:00' } },
    true,
  ],
  ['accepts a delivery today without a time slot', {}, { proposedDeliveryDate: '2026-06-10' }, false],
  [
    'rejects an old order for immediate delivery by a restaurant',
    {},
    { pickupStore: { id: 203 }, deliveryAddress: { id: 1 } },
    true,
  ],
  ['accepts a delivery from the warehouse', {}, { deliveryAddress: { id: 1 } }, false],
  ['accepts a pickup at a store', {}, { pickupStore: { id: 101 } }, false],
])('%s', (_title, order, shipment, expected) => {
  // `order` is spread last so that a row can replace the default creation time.
  const shipments = [{ id: 1, ...shipment }];
  expect(isTooLateToPay({ id: 1, createdAt: atHour(12), shipments, ...order })).toBe(expected);
});

test('accepts a new order from a customer in another time zone', () => {
  setDeviceTimeZone('Asia/Tokyo');
  // Five minutes after the order was made, though the device's own clock shows 23:05.
  jest.setSystemTime(new Date('2026-06-10T15:05:00+01:00'));
  const order = { id: 1, createdAt: '2026-06-10T15:00:00+01:00' };
  expect(isTooLateToPay({ ...order, cartMeta: { takeAwayTime: '2026-06-10T16:00:00+01:00' } })).toBe(false);
});
