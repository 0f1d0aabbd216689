import { createBlob } from '@/platform/blob';

export function isNullOrUndefined(value: unknown): value is null | undefined {
  return value === null || value === undefined;
}

export function isNotNullOrUndefined<T>(value: T): value is NonNullable<T> {
  return !isNullOrUndefined(value);
}

/** Encodes a string as Base64. Throws if a character does not fit into one byte. */
export function btoa(value: unknown): string {
  const text = String(value);
  if ([...text].some((character) => character > '\xff')) {
    const error = new Error(
      "'btoa' failed: The string to be encoded contains characters outside of the Latin1 range.",
    );
    error.name = 'InvalidCharacterError';
    throw error;
  }
  return globalThis.btoa(text);
}

/** Decodes a Base64 string. Each character of the result represents one byte. */
export function atob(base64: string): string {
  return globalThis.atob(base64);
}

export function b64ToBlob(base64: string, contentType = '', sliceSize = 512): Blob {
  const bytes = atob(base64);
  const slices: Uint8Array<ArrayBuffer>[] = [];
  for (let start = 0; start < bytes.length; start += sliceSize) {
    slices.push(Uint8Array.from(bytes.slice(start, start + sliceSize), (byte) => byte.charCodeAt(0)));
  }
  return createBlob(slices, contentType);
}

/** Sends data to the page in a web view, which receives it as a "webview:message" event. */
export function postMessage(webView: { send(data: object): void } | null | undefined, data: object): void {
  webView?.send(data);
}

/** Counts the lines and characters of a text. By default, a non-ASCII character counts as two characters. */
export function getCharacterCounts(
  text: string,
  {
    asciiCharLength = 1,
    nonAsciiCharLength = 2,
  }: { asciiCharLength?: number; nonAsciiCharLength?: number } = {},
) {
  const characters = [...text];
  const numberOfNonAsciiChars = characters.filter((character) => character > '\x7f').length;
  return {
    numberOfLines: text.split('\n').length,
    numberOfChars:
      (characters.length - numberOfNonAsciiChars) * asciiCharLength +
      numberOfNonAsciiChars * nonAsciiCharLength,
    numberOfNonAsciiChars,
  };
}

export function getTickTime(): number {
  return Date.now();
}

/**
 * Returns whether a timestamp is less than `duration` milliseconds old. Compares the absolute difference,
 * because the timestamp is in the future if the device's clock has been set back.
 */
export const isRecent = (timestamp: number, duration: number) => Math.abs(Date.now() - timestamp) < duration;

export function wait(milliseconds: number): Promise<void> {
  return new Promise((resolve) => setTimeout(resolve, milliseconds));
}
