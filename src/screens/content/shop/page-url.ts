import { type LinkParams, sprintf } from '@/services/linking/deep-links';
import { hasWebScheme, isOwnHost, parseUrl } from '@/services/linking/links';

/** Returns the shop page's URL. Ignores `pageUrl` on unknown hosts, because any link can set it. */
export function getShopPageUrl(pageUrl: unknown, homeUrlTemplate: string, values: LinkParams): string {
  const homeUrl = sprintf(homeUrlTemplate, values);
  if (typeof pageUrl !== 'string') return homeUrl;
  // Check the URL after filling in the placeholders, because the host may contain one.
  const requestedUrl = sprintf(pageUrl.trim(), values);
  const parsedUrl = parseUrl(requestedUrl);
  const isTrusted =
    isOwnHost(parsedUrl.host) || (parsedUrl.host !== '' && parsedUrl.host === parseUrl(homeUrl).host);
  return hasWebScheme(parsedUrl) && isTrusted ? requestedUrl : homeUrl;
}
