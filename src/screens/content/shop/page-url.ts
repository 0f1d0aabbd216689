import { type LinkParams, sprintf } from '@/services/linking/deep-links';
import { hasWebScheme, isOwnHost, parseUrl } from '@/services/linking/links';

/**
 * Returns the URL of the page to show. Falls back to the home page if the host of `pageUrl` is unknown,
 * because any link can set `pageUrl`.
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
