import type { Order } from '@/core/records';
import { getOrderStatus, toOrderSections } from './order-rows';

const timestamp = '2026-06-01T10:00:00';

test.each<[string, Partial<Order>, string | undefined, string | undefined]>([
  [
    'returns "declined" for a declined order, even if it is also completed',
    { declinedAt: timestamp, completedAt: timestamp },
    'declined',
    'danger',
  ],
  [
    'returns "paymentPending" for an unpaid order on hold',
    { holdAt: timestamp, reservedAt: timestamp, paymentState: 'payment_pending' },
    'paymentPending',
    'warning',
  ],
  [
    'returns "paymentPending" for an open order after a failed payment',
    { state: 'pending', paymentState: 'payment_failed' },
    'paymentPending',
    'warning',
  ],
  [
    'returns "pending" for an unpaid reserved order',
    { reservedAt: timestamp, paymentState: 'payment_pending' },
    'pending',
    'warning',
  ],
  [
    'returns "waitingForApproval" for an order that awaits approval, even if it is paid',
    { state: 'waiting_for_approval', confirmedAt: timestamp, paymentState: 'payment_paid' },
    'waitingForApproval',
    'warning',
  ],
  [
    'returns "paid" for a confirmed order even if it was on hold',
    { holdAt: timestamp, confirmedAt: timestamp, paymentState: 'payment_paid' },
    'paid',
    'success',
  ],
  ['returns no status for a confirmed order without a payment', { state: 'confirmed' }, undefined, undefined],
])('%s', (_title, order, code, type) => {
  const status = getOrderStatus({ id: 1, ...order });
  expect([status?.code, status?.orderStateType]).toEqual([code, type]);
});

test('creates a section for today and one for each month, even if the orders are not sorted', () => {
  jest.useFakeTimers({ now: new Date(2026, 5, 10, 12) });
  const times = ['2026-06-10T00:00:00', '2026-06-09T23:59:00', '2026-05-01T10:00:00', timestamp];
  const sections = toOrderSections(times.map((createdAt, id) => ({ id, createdAt })));
  expect(sections.map(({ title, isPresent, data }) => [title, isPresent, data.map(({ id }) => id)])).toEqual([
    ['Upcoming', true, [0]],
    ['2026 June', false, [1, 3]],
    ['2026 May', false, [2]],
  ]);
  expect(toOrderSections([{ id: 5 }])).toMatchObject([{ title: '', isPresent: false }]);
  jest.useRealTimers();
});
