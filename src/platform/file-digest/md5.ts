/**
 * Calculates an MD5 digest, because browsers have no function for this. The digest identifies and verifies
 * uploads, and is not used for security.
 */
export function md5(bytes: Uint8Array): string {
  const state = [0x67452301, 0xefcdab89, 0x98badcfe, 0x10325476];
  for (const block of splitIntoBlocks(bytes)) {
    let [a, b, c, d] = state as [number, number, number, number];
    for (let step = 0; step < 64; step++) {
      const [mixed, wordIndex] = mix(step, b, c, d);
      const sum = (a + mixed + SINE_CONSTANTS[step]! + block.getInt32(wordIndex * 4, true)) | 0;
      const shift = SHIFT_AMOUNTS[step >> 4]![step % 4]!;
      [a, d, c, b] = [d, c, b, (b + ((sum << shift) | (sum >>> (32 - shift)))) | 0];
    }
    for (const [index, value] of [a, b, c, d].entries()) state[index] = (state[index]! + value) | 0;
  }
  const digest = new DataView(new ArrayBuffer(16));
  for (const [index, value] of state.entries()) digest.setInt32(index * 4, value, true);
  return Array.from(new Uint8Array(digest.buffer), (byte) => byte.toString(16).padStart(2, '0')).join('');
}

const SINE_CONSTANTS = Array.from(
  { length: 64 },
  (_, step) => Math.floor(Math.abs(Math.sin(step + 1)) * 2 ** 32) | 0,
);
const SHIFT_AMOUNTS = [
  [7, 12, 17, 22],
  [5, 9, 14, 20],
  [4, 11, 16, 23],
  [6, 10, 15, 21],
];

/** Returns the output of MD5's auxiliary function for a step, and the index of the message word to add. */
function mix(step: number, b: number, c: number, d: number): [number, number] {
  if (step < 16) return [(b & c) | (~b & d), step];
  if (step < 32) return [(d & b) | (~d & c), (5 * step + 1) % 16];
  if (step < 48) return [b ^ c ^ d, (3 * step + 5) % 16];
  return [c ^ (b | ~d), (7 * step) % 16];
}

/** Splits the bytes into blocks of 64 bytes, after padding them with a 1 bit, zeros and their length. */
function* splitIntoBlocks(bytes: Uint8Array) {
  const paddedBytes = new Uint8Array(Math.ceil((bytes.length + 9) / 64) * 64);
  paddedBytes.set(bytes);
  paddedBytes[bytes.length] = 0x80;
  const view = new DataView(paddedBytes.buffer);
  view.setUint32(paddedBytes.length - 8, (bytes.length * 8) >>> 0, true);
  view.setUint32(paddedBytes.length - 4, Math.floor(bytes.length / 2 ** 29), true);
  for (let start = 0; start < paddedBytes.length; start += 64)
    yield new DataView(paddedBytes.buffer, start, 64);
}
