import { device } from '@/platform/device';

/** The URL by which pages and video players know the application: they ask where they are shown. */
export const getAppUrl = (scheme = 'https') => `${scheme}://${device.app.bundleId.toLowerCase()}/`;

/** Hosts without a dot, IPv6 addresses, and what is reserved for private networks. */
const ON_OWN_NETWORK =
  /^http:\/\/([^./:]+|\[.*|[^/:]+\.local|(10|127)(\.\d+){3}|192\.168(\.\d+){2}|172\.(1[6-9]|2\d|3[01])(\.\d+){2})([:/]|$)/i;

/** The URL of a picture or frame as a phone can load it: with a scheme, and by http only from the own network. */
export const toSecureUrl = (url: string) =>
  ON_OWN_NETWORK.test(url) ? url : url.replace(/^(http:)?\/\//i, 'https://');

/** Malformed percent-encoding is returned unchanged. */
export function decodeUrlSafely(text: string) {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}
