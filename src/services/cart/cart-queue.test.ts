import type { Cart } from '@/core/records';
import { writeCart } from './cart-queue';

test('a write starts only when the one before it has ended', async () => {
  const reply = { cart: { id: 'cart' } as Cart };
  const log: string[] = [];
  const write = (name: string, duration: number) =>
    writeCart('cart', {}, async () => {
      log.push(`${name} starts`);
      await new Promise((resolve) => setTimeout(resolve, duration));
      log.push(`${name} ends`);
      return reply;
    });

  await Promise.all([write('slow', 50), write('quick', 0)]);
  expect(log).toEqual(['slow starts', 'slow ends', 'quick starts', 'quick ends']);
});
