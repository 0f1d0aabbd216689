/*
 * Checks that writes to the same cart don't overlap, by logging when each one starts and ends.
 */
import type { Cart } from '@/core/records';
import { writeCart } from './cart-queue';

test('starts a cart write only after the previous one has finished', async () => {
  const response = { cart: { id: 'cart' } as Cart };
  const log: string[] = [];
  const write = (name: string, duration: number) =>
    writeCart('cart', {}, async () => {
      log.push(`${name} starts`);
      await new Promise((resolve) => setTimeout(resolve, duration));
      log.push(`${name} ends`);
      return response;
    });

  // Both writes are requested at once. If they overlapped, `quick` would end before the 50 ms of
  // `slow` were over.
  await Promise.all([write('slow', 50), write('quick', 0)]);
  expect(log).toEqual(['slow starts', 'slow ends', 'quick starts', 'quick ends']);
});
