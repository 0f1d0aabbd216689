import { storage } from '@/platform/storage';
import { storageFake } from '@/platform/storage/fake';
import { ResponseCacheStore } from './response-cache';

test('caches the latest 100 responses, and stores a new response without rewriting the others', async () => {
  const setDocumentMock = jest.spyOn(storage.documents, 'set');
  const cacheResponse = (number: number) =>
    ResponseCacheStore.setItem(`products/${number}`, `reply ${number}`, 'now');
  const readResponse = (number: number) => ResponseCacheStore.getItem(`products/${number}`, 'now');
  for (let number = 1; number <= 101; number += 1) await cacheResponse(number);
  await cacheResponse(2);
  await cacheResponse(102);
  expect(await Promise.all([1, 2, 3, 4, 102].map(readResponse))).toEqual([
    null,
    'reply 2',
    null,
    'reply 4',
    'reply 102',
  ]);
  expect(storageFake.documents.size).toBe(100);

  setDocumentMock.mockClear();
  await cacheResponse(5);
  expect(setDocumentMock.mock.calls.map(([, text]) => text)).toEqual(['products/5\nreply 5']);
  expect(await ResponseCacheStore.getItem('products/5', 'later')).toBeNull();
});
