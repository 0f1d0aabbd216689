import { type LinkParams, sprintf } from '@/services/linking/deep-links';
import { hasWebScheme, isOwnHost, parseUrl } from '@/services/linking/links';

/**
 * Returns the URL of the page to show. Any link can set `pageUrl`, so this falls back to the shop's home page
 * if the host is not trusted.
 */
export function getShopPageUrl(pageUrl: unknown, homeUrlTemplate: string, values: LinkParams): string {
  const homeUrl = sprintf(homeUrlTemplate, values);
  if (typeof pageUrl !== 'string') return homeUrl;
  // Check the URL after filling in the placeholders, because the host may contain a placeholder.
  const requestedUrl = sprintf(pageUrl.trim(), values);
  const parsedUrl = parseUrl(requestedUrl);
  const isTrusted =
    isOwnHost(parsedUrl.host) || (parsedUrl.host !== '' && parsedUrl.host === parseUrl(homeUrl).host);
  return hasWebScheme(parsedUrl) && isTrusted ? requestedUrl : homeUrl;
}
