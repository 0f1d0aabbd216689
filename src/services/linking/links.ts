import { getWalletSchemes } from '@/core/build-settings';
import { __CONF__ } from '@/core/config';
import { deepMerge } from '@/core/json';
import type { Json } from '@/core/records';
import { arrayLinkParams, canLinkSetParameter, findRoutesByName } from '@/core/routes';
import { SystemSettingService } from '@/core/settings';
import { device } from '@/platform/device';
import { links } from '@/platform/links';
import { type CustomRoute, MAX_LINK_LENGTH } from './custom-links';
import { convertNestedParamsToPipe, convertPipeToNestedParams, type LinkParams } from './deep-links';

/** A parsed URL or app path. `scheme` and `host` are empty for an app path. */
export interface ParsedUrl {
  scheme: string;
  host: string;
  /** The URL-encoded path, without leading and trailing slashes. */
  path: string;
  params: LinkParams;
}

/** Returns whether a parameter only tracks a campaign and doesn't affect the destination. */
const isTrackingParameter = (key: string) =>
  /^(utm|mtm|gad)_/i.test(key) ||
  /^(gclid|gclsrc|gbraid|wbraid|dclid|srsltid|fbclid|igshid|msclkid|ttclid|twclid)$/i.test(key) ||
  /^(mc_cid|mc_eid|_kx|_hsenc|_hsmi|mkt_tok)$/i.test(key);

/** Parameters that a link's query must never set, even on routes that accept all other parameters. */
export const protectedParams = ['cartId', 'orderMethodCode', 'inAppCameraScanData', 'onContinue', 'onCancel'];

const MAX_PARAMETERS = 100;

function parseQuery(query: string): LinkParams {
  const params = new Map<string, string | string[]>();
  for (const [key, value] of [...new URLSearchParams(query)].slice(0, MAX_PARAMETERS)) {
    if (isTrackingParameter(key)) continue;
    const previousValue = params.get(key);
    params.set(key, previousValue === undefined ? value : [previousValue, value].flat());
  }
  return Object.fromEntries(params);
}

export function parseUrl(url: string): ParsedUrl {
  const [, scheme = '', rest = ''] =
    /^(?:([a-z][a-z0-9+.-]*):)?(.*)$/is.exec(url.trim().slice(0, MAX_LINK_LENGTH)) ?? [];
  const [, authority, path = '', query = ''] =
    /^(?:\/\/([^/\\?#]*))?([^?#]*)(?:\?([^#]*))?/s.exec(rest) ?? [];
  const isAppScheme = scheme.toLowerCase() === __CONF__.LAUNCH_SCHEME;
  // In links with the app's own scheme, the first segment is part of the path and not a host.
  const fullPath = isAppScheme ? `${authority ?? ''}${path}` : path;
  return {
    scheme: scheme.toLowerCase(),
    host: isAppScheme ? '' : (authority ?? '').replace(/^.*@|:\d+$/g, '').toLowerCase(),
    path: fullPath.replace(/^\/+|\/+$/g, ''),
    params: parseQuery(query),
  };
}

/** Flattens nested parameters to keys such as "filters|brandCode". Keeps arrays as they are. */
const flattenParams = (params?: LinkParams | null) =>
  Object.entries(params ?? {}).flatMap(([key, value]): [string, Json][] =>
    Array.isArray(value) ? [[key, value]] : Object.entries(convertNestedParamsToPipe({ [key]: value })),
  );

/** Appends the parameters to a path or URL as a query string. */
export function toLink(path: string, params?: LinkParams | null) {
  const entries = flattenParams(params)
    .flatMap(([key, value]) => [value].flat().map((item): [string, Json] => [key, item]))
    .filter(([, value]) => value !== undefined && value !== null);
  if (!entries.length) return path;
  const query = entries
    .map(([key, value]) => `${encodeURIComponent(key)}=${encodeURIComponent(String(value))}`)
    .join('&');
  return `${path}${path.includes('?') ? '&' : '?'}${query}`;
}

export const hasWebScheme = ({ scheme }: Pick<ParsedUrl, 'scheme'>) =>
  scheme === 'http' || scheme === 'https';

const getSiteHost = () => parseUrl(String(SystemSettingService.get('frontend.site_url', ''))).host;

/** Returns whether a host belongs to the shop. */
export function isOwnHost(host: string) {
  const appHost = parseUrl(String(SystemSettingService.get('frontend.app_url', ''))).host;
  const appLinkHost = parseUrl(`https://${__CONF__.APPLINK.replace(/^https?:\/\//, '')}`).host;
  return host !== '' && [getSiteHost(), appHost, appLinkHost].includes(host);
}

export const isSiteHost = (host: string) => host !== '' && host === getSiteHost();

const externalSchemes = ['tel', 'mailto', 'sms', 'geo', ...getWalletSchemes(__CONF__)];

/**
 * Returns how a URL opens: on one of the app's screens (`inside`), as a web page (`web`) or in another app
 * (`outside`). URLs that are `refused` must not be opened.
 */
export function classifyUrl(url: string): 'inside' | 'web' | 'outside' | 'refused' {
  const { scheme, path } = parseUrl(url);
  if (scheme === __CONF__.LAUNCH_SCHEME) return 'inside';
  // Open PDFs in another app on Android, where the web view stays empty and only downloads the file.
  if (device.os === 'android' && hasWebScheme({ scheme }) && /\.pdf$/i.test(path)) return 'outside';
  if (hasWebScheme({ scheme })) return 'web';
  return externalSchemes.includes(scheme) ? 'outside' : 'refused';
}

/** Opens a URL outside the app if its scheme is allowed. Returns whether the URL was opened. */
export async function openOutside(url: string): Promise<boolean> {
  return ['web', 'outside'].includes(classifyUrl(url)) && links.open(url);
}

/** Returns the theme's link rules. */
export const getCustomRoutes = (): CustomRoute[] => {
  const customRoutes = SystemSettingService.getThemeConfig('customRoutes', []);
  return Array.isArray(customRoutes) ? customRoutes : [];
};

/** Returns the parameters that links can set on a route, with their initial values. */
function getInitialLinkParams(routeName: string): LinkParams {
  const entries = findRoutesByName(routeName).flatMap(({ linkParams = [], params }) =>
    (linkParams === 'anything' ? [] : linkParams)
      .map((key) => key.split('|')[0]!)
      .map((name) => [name, params?.[name]]),
  );
  return Object.fromEntries(entries);
}

/**
 * Returns the parameters for opening a route from a link: those that the link is allowed to set, and the
 * theme's fixed parameters. Resets all others, because a previous link may have set them on the same route.
 */
export function getLinkParams(
  routeName: string,
  params: LinkParams,
  fixedParams: LinkParams = {},
): LinkParams {
  // Check the names only after they have been normalised. Otherwise, "cart_id" or "cartId[]" could bypass the
  // check for "cartId".
  const allowedParams = flattenParams(params)
    .filter(([key]) => canLinkSetParameter(routeName, key) && !protectedParams.includes(key.split('|')[0]!))
    .map(([key, value]) => [key, Array.isArray(value) && !arrayLinkParams.includes(key) ? value[0] : value]);
  return {
    ...getInitialLinkParams(routeName),
    ...deepMerge(
      convertPipeToNestedParams(Object.fromEntries(allowedParams)),
      convertPipeToNestedParams(fixedParams),
    ),
  };
}
