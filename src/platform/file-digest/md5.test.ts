import { createHash } from 'node:crypto';
import { md5 } from './md5';

test.each([0, 1, 55, 56, 64, 1000])('returns the MD5 digest of %i bytes', (length) => {
  const bytes = Uint8Array.from({ length }, (_, index) => (index * 37) % 256);
  expect(md5(bytes)).toBe(createHash('md5').update(bytes).digest('hex'));
});
