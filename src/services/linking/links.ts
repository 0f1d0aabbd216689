import { getWalletSchemes } from '@/core/build-settings';
import { __CONF__ } from '@/core/config';
import { deepMerge } from '@/core/json';
import type { Json } from '@/core/records';
import { canLinkSetParameter, findRoutesByName, linkLists } from '@/core/routes';
import { SystemSettingService } from '@/core/settings';
import { device } from '@/platform/device';
import { links } from '@/platform/links';
import { type CustomRoute, MAX_LINK_LENGTH } from './custom-links';
import { convertNestedParamsToPipe, convertPipeToNestedParams, type LinkParams } from './deep-links';

/** A parsed URL; an application path has neither scheme nor host. */
export interface ParsedUrl {
  scheme: string;
  host: string;
  /** As written, without slashes at its ends. */
  path: string;
  params: LinkParams;
}

/** Campaign tracking parameters, which do not affect the destination. */
const isCampaignMark = (key: string) =>
  /^(utm_.*|mtm_.*|gclid|gbraid|wbraid|dclid|fbclid|igshid|msclkid|ttclid|twclid|mc_cid|mc_eid)$/i.test(key);

/** Parameters that no link's query may set, even on a route that accepts any other. */
export const protectedParams = ['cartId', 'orderMethodCode', 'inAppCameraScanData', 'onContinue', 'onCancel'];

const MAX_PARAMETERS = 100;

function readQuery(query: string): LinkParams {
  const params = new Map<string, string | string[]>();
  for (const [key, value] of [...new URLSearchParams(query)].slice(0, MAX_PARAMETERS)) {
    if (isCampaignMark(key)) continue;
    const present = params.get(key);
    params.set(key, present === undefined ? value : [present, value].flat());
  }
  return Object.fromEntries(params);
}

export function parseUrl(address: string): ParsedUrl {
  const [, scheme = '', rest = ''] =
    /^(?:([a-z][a-z0-9+.-]*):)?(.*)$/is.exec(address.trim().slice(0, MAX_LINK_LENGTH)) ?? [];
  const [, authority, path = '', query = ''] =
    /^(?:\/\/([^/\\?#]*))?([^?#]*)(?:\?([^#]*))?/s.exec(rest) ?? [];
  const isOwnScheme = scheme.toLowerCase() === __CONF__.LAUNCH_SCHEME;
  // In the application's own scheme the first segment is part of the path, not a host.
  const full = isOwnScheme ? `${authority ?? ''}${path}` : path;
  return {
    scheme: scheme.toLowerCase(),
    host: isOwnScheme ? '' : (authority ?? '').replace(/^.*@|:\d+$/g, '').toLowerCase(),
    path: full.replace(/^\/+|\/+$/g, ''),
    params: readQuery(query),
  };
}

/** Flattens nested parameters to "filters|brandCode"; arrays stay whole. */
const flatten = (params?: LinkParams | null) =>
  Object.entries(params ?? {}).flatMap(([key, value]): [string, Json][] =>
    Array.isArray(value) ? [[key, value]] : Object.entries(convertNestedParamsToPipe({ [key]: value })),
  );

/** A path with its parameters as a query; a web URL loses its scheme. */
export function toLink(path: string, params?: LinkParams | null) {
  const [first = '', second = first] = path.split('://');
  const entries = flatten(params)
    .flatMap(([key, value]) => [value].flat().map((one): [string, Json] => [key, one]))
    .filter(([, value]) => value !== undefined && value !== null);
  if (!entries.length) return second;
  const query = entries
    .map(([key, value]) => `${encodeURIComponent(key)}=${encodeURIComponent(String(value))}`)
    .join('&');
  return `${second}${second.includes('?') ? '&' : '?'}${query}`;
}

export const hasWebScheme = ({ scheme }: Pick<ParsedUrl, 'scheme'>) =>
  scheme === 'http' || scheme === 'https';

const siteHost = () => parseUrl(String(SystemSettingService.get('frontend.site_url', ''))).host;

/** The hosts of the brand's own pages. */
export function isOwnHost(host: string) {
  const application = parseUrl(String(SystemSettingService.get('frontend.app_url', ''))).host;
  const linked = parseUrl(`https://${__CONF__.APPLINK.replace(/^https?:\/\//, '')}`).host;
  return host !== '' && [siteHost(), application, linked].includes(host);
}

export const isSiteHost = (host: string) => host !== '' && host === siteHost();

const outside = ['tel', 'mailto', 'sms', 'geo', ...getWalletSchemes(__CONF__)];

/**
 * Classifies a URL: `inside` is a screen, `web` a web page, `outside` another application. Nothing else may
 * be opened.
 */
export function classifyUrl(address: string): 'inside' | 'web' | 'outside' | 'refused' {
  const { scheme, path } = parseUrl(address);
  if (scheme === __CONF__.LAUNCH_SCHEME) return 'inside';
  // Android's web view only downloads such a file, and its page stays empty.
  if (device.os === 'android' && hasWebScheme({ scheme }) && /\.pdf$/i.test(path)) return 'outside';
  if (hasWebScheme({ scheme })) return 'web';
  return outside.includes(scheme) ? 'outside' : 'refused';
}

/** Opens an allowed URL outside the application, and returns whether something opened. */
export async function openOutside(address: string): Promise<boolean> {
  return ['web', 'outside'].includes(classifyUrl(address)) && links.open(address);
}

/** The rules of the theme for links. */
export const customRoutes = (): CustomRoute[] => {
  const setting = SystemSettingService.getThemeConfig('customRoutes', []);
  return Array.isArray(setting) ? setting : [];
};

/** The parameters that links can set on a route, at the values that it starts with. */
function initialLinkParams(routeName: string): LinkParams {
  const entries = findRoutesByName(routeName).flatMap(({ link = [], params }) =>
    (link === 'anything' ? [] : link).map((key) => key.split('|')[0]!).map((name) => [name, params?.[name]]),
  );
  return Object.fromEntries(entries);
}

/**
 * The parameters with which a link opens a route: what a link may set, in the declared types, and the theme's fixed
 * ones. What it does not give is cleared, since the route may be open already with those of another link.
 */
export function getLinkParams(routeName: string, params: LinkParams, fixed: LinkParams = {}): LinkParams {
  // Only here do the names have their final form: "cart_id" and "cartId[]" have become "cartId".
  const allowed = flatten(params)
    .filter(([key]) => canLinkSetParameter(routeName, key) && !protectedParams.includes(key.split('|')[0]!))
    .map(([key, value]) => [key, Array.isArray(value) && !linkLists.includes(key) ? value[0] : value]);
  return {
    ...initialLinkParams(routeName),
    ...deepMerge(convertPipeToNestedParams(Object.fromEntries(allowed)), convertPipeToNestedParams(fixed)),
  };
}
