import { atob, b64ToBlob, btoa, getCharacterCounts, isNotNullOrUndefined, postMessage } from './utils';

test('treats only null and undefined as missing', () => {
  expect([0, false, '', [], null, undefined].filter(isNotNullOrUndefined)).toEqual([0, false, '', []]);
});

test('encodes Latin-1 characters as Base64, and rejects all other characters', () => {
  expect(['', 'a', 'ab', 'é'].map(btoa)).toEqual(['', 'YQ==', 'YWI=', '6Q==']);
  expect(atob(btoa('\x00\xff'))).toBe('\x00\xff');
  expect(() => btoa('券')).toThrow(
    expect.objectContaining({
      name: 'InvalidCharacterError',
      message: "'btoa' failed: The string to be encoded contains characters outside of the Latin1 range.",
    }),
  );
});

test('converts a long Base64 string to a blob without losing bytes', async () => {
  const text = 'é'.repeat(1300);
  const blob = b64ToBlob(btoa(text), 'image/png');
  expect([blob.size, blob.type]).toEqual([1300, 'image/png']);
  expect(String.fromCharCode(...new Uint8Array(await blob.arrayBuffer()))).toBe(text);
});

test('sends a message only if there is a web view', () => {
  const send = jest.fn();
  postMessage(null, { a: 1 });
  postMessage({ send }, { a: 1 });
  expect(send).toHaveBeenCalledWith({ a: 1 });
});

test('counts the lines and characters of a text, with a custom weight for non-ASCII characters', () => {
  expect(getCharacterCounts('no ice\n少冰', { asciiCharLength: 1, nonAsciiCharLength: 3 })).toEqual({
    numberOfLines: 2,
    numberOfChars: 13,
    numberOfNonAsciiChars: 2,
  });
  expect(getCharacterCounts('少').numberOfChars).toBe(2);
});
