import { type LinkParams, sprintf } from '@/services/linking/deep-links';
import { hasWebScheme, isOwnHost, parseUrl } from '@/services/linking/links';

/** The URL of the page. Any link can set `pageUrl`, so it counts only on the setting's host or one of the brand's own. */
export function shopPageUrl(pageUrl: unknown, setting: string, values: LinkParams): string {
  const home = sprintf(setting, values);
  if (typeof pageUrl !== 'string') return home;
  // Checked when it is filled in, because a placeholder can stand inside the host.
  const wanted = sprintf(pageUrl.trim(), values);
  const address = parseUrl(wanted);
  const isTrusted = isOwnHost(address.host) || (address.host !== '' && address.host === parseUrl(home).host);
  return hasWebScheme(address) && isTrusted ? wanted : home;
}
