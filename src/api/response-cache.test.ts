import { storage } from '@/platform/storage';
import { storageFake } from '@/platform/storage/fake';
import { ResponseCacheStore } from './response-cache';

test('the newest hundred replies are kept, and a new one writes no other', async () => {
  const written = jest.spyOn(storage.documents, 'set');
  const keep = (number: number) => ResponseCacheStore.setItem(`products/${number}`, `reply ${number}`, 'now');
  const read = (number: number) => ResponseCacheStore.getItem(`products/${number}`, 'now');
  for (let number = 1; number <= 101; number += 1) await keep(number);
  await keep(2);
  await keep(102);
  expect(await Promise.all([1, 2, 3, 4, 102].map(read))).toEqual([
    null,
    'reply 2',
    null,
    'reply 4',
    'reply 102',
  ]);
  expect(storageFake.documents.size).toBe(100);

  written.mockClear();
  await keep(5);
  expect(written.mock.calls.map(([, text]) => text)).toEqual(['products/5\nreply 5']);
  expect(await ResponseCacheStore.getItem('products/5', 'later')).toBeNull();
});
