import { device } from '@/platform/device';

/**
 * Returns the URL that identifies the app to web pages and video players, which check where they are
 * embedded.
 */
export const getAppUrl = (scheme = 'https') => `${scheme}://${device.app.bundleId.toLowerCase()}/`;

/**
 * Matches HTTP URLs on the local network: hosts without a dot, IPv6 addresses, and private names and IP
 * ranges.
 */
const LOCAL_NETWORK_URL =
  /^http:\/\/([^./:]+|\[.*|[^/:]+\.local|(10|127)(\.\d+){3}|192\.168(\.\d+){2}|172\.(1[6-9]|2\d|3[01])(\.\d+){2})([:/]|$)/i;

/**
 * Adds a missing scheme to the URL of an image or iframe, and replaces HTTP with HTTPS. Phones only load HTTP
 * from the local network.
 */
export const toSecureUrl = (url: string) =>
  LOCAL_NETWORK_URL.test(url) ? url : url.replace(/^(http:)?\/\//i, 'https://');

/** Decodes a percent-encoded string. Returns it unchanged if the encoding is invalid. */
export function decodeUrlSafely(text: string) {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}
