import type { Order } from '@/core/records';
import { orderSections, orderStatus } from './order-rows';

const at = '2026-06-01T10:00:00';

test.each<[Partial<Order>, string | undefined, string | undefined]>([
  [{ declinedAt: at, completedAt: at }, 'declined', 'danger'],
  [{ holdAt: at, reservedAt: at, paymentState: 'payment_pending' }, 'paymentPending', 'warning'],
  [{ reservedAt: at, paymentState: 'payment_pending' }, 'pending', 'warning'],
  [
    { state: 'waiting_for_approval', confirmedAt: at, paymentState: 'payment_paid' },
    'waitingForApproval',
    'warning',
  ],
  [{ holdAt: at, confirmedAt: at, paymentState: 'payment_paid' }, 'paid', 'success'],
  [{ state: 'confirmed' }, undefined, undefined],
])('the status of %j', (order, code, type) => {
  const status = orderStatus({ id: 1, ...order });
  expect([status?.code, status?.orderStateType]).toEqual([code, type]);
});

test('orders stand under today or their month, wherever they are in the list', () => {
  jest.useFakeTimers({ now: new Date(2026, 5, 10, 12) });
  const times = ['2026-06-10T00:00:00', '2026-06-09T23:59:00', '2026-05-01T10:00:00', at];
  const sections = orderSections(times.map((createdAt, id) => ({ id, createdAt })));
  expect(sections.map(({ title, isPresent, data }) => [title, isPresent, data.map(({ id }) => id)])).toEqual([
    ['Upcoming', true, [0]],
    ['2026 June', false, [1, 3]],
    ['2026 May', false, [2]],
  ]);
  expect(orderSections([{ id: 5 }])).toMatchObject([{ title: '', isPresent: false }]);
  jest.useRealTimers();
});
