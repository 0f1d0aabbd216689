import { device } from '@/platform/device';

/**
 * Returns a URL that identifies the app. Web pages and video players use it to check where they are embedded.
 */
export const getAppUrl = (scheme = 'https') => `${scheme}://${device.app.bundleId.toLowerCase()}/`;

/**
 * Matches HTTP URLs on the local network: host names without a dot, IPv6 addresses, ".local" names and
 * private IPv4 addresses.
 */
const LOCAL_NETWORK_URL =
  /^http:\/\/([^./:]+|\[.*|[^/:]+\.local|(10|127)(\.\d+){3}|192\.168(\.\d+){2}|172\.(1[6-9]|2\d|3[01])(\.\d+){2})([:/]|$)/i;

/**
 * Replaces HTTP with HTTPS in the URL of an image or web page, because phones block HTTP outside the local
 * network. Also adds the scheme if the URL starts with "//".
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
