/*
 * Turns scanned text into a typed target without navigating or fetching anything. Barcodes are
 * tried first, then the second-to-last path segment selects one of the shop's URL forms, and what
 * remains goes through the mapping for deep links.
 */
import type { RouteName } from '@/core/routes';
import { decodeUrlSafely } from '@/helpers/url';
import { isGtinValid } from '@/helpers/validation';
import { type CustomRoute, mapCustomLinkToRoute, sanitizedFilters } from '@/services/linking/custom-links';
import type { LinkParams } from '@/services/linking/deep-links';
import { getLinkParams, hasWebScheme, parseUrl } from '@/services/linking/links';

/**
 * 'upc' carries no value, because the barcode is the scanned text itself.
 */
export type ScanTarget =
  | { kind: 'upc' }
  | { kind: 'item'; ref: string }
  | { kind: 'page'; page: { slug: string } | { id: string } }
  | { kind: 'kiosk'; slugName: string }
  | { kind: 'productList'; query: string; filters: LinkParams }
  | { kind: 'link'; routeName: RouteName; params: LinkParams }
  | { kind: 'unknown' };

/**
 * Takes the slug from the path or, if there is a query, from its first parameter, whatever the
 * name: '?s=kiosk-demo&lang=en' gives 'kiosk-demo'. An empty query gives ''.
 */
function getKioskSlug(segment: string) {
  if (!segment.includes('?')) return segment;
  const [firstParam] = new URLSearchParams(segment.slice(segment.indexOf('?') + 1));
  return firstParam?.[1] ?? '';
}

function resolveDeepLink(text: string, customRoutes: readonly CustomRoute[]): ScanTarget {
  const url = parseUrl(text);
  // Web links are matched by their whole text, links with another scheme by their path alone.
  const route = mapCustomLinkToRoute({
    path: hasWebScheme(url) ? text.trim() : url.path,
    params: sanitizedFilters(url.params),
    customRoutes,
    conditions: { isInAppCamera: true },
  });
  if (!route?.routeName) return { kind: 'unknown' };
  const { routeName, params, fixedParams } = route;
  return { kind: 'link', routeName, params: getLinkParams(routeName, params, fixedParams) };
}

/**
 * Returns the target of a scanned code. Recognises barcodes and the shop's own URLs, such as `…/i/REF`, and
 * treats any other text as a deep link.
 */
export function parseScannedCode(text: string, customRoutes: readonly CustomRoute[] = []): ScanTarget {
  if (isGtinValid(text)) return { kind: 'upc' };
  // Some printed codes end with a line break.
  const segments = text.trim().split('/');
  const lastSegment = segments.at(-1) ?? '';
  // The match is case-sensitive, so '/I/REF' isn't an item. Text without a slash has no such
  // segment and reaches the default case.
  switch (segments.at(-2)) {
    case 'i':
      return { kind: 'item', ref: lastSegment };
    case 'by_id':
    case 'pages': {
      // Cuts off the query and fragment: 'about?utm_source=poster' becomes 'about'. The `s` flag
      // lets the pattern run past line breaks.
      const slugOrId = decodeUrlSafely(lastSegment.replace(/[?#].*/s, ''));
      // Digits alone are an id, so '12' gives an id and 'about' a slug.
      return { kind: 'page', page: /^\d+$/.test(slugOrId) ? { id: slugOrId } : { slug: slugOrId } };
    }
    case 'sl':
      return { kind: 'kiosk', slugName: getKioskSlug(lastSegment) };
    case 'plp': {
      // The filters may come with or without a question mark. Both '?brand_code_eq=b' and
      // 'brand_code_eq=b' are parsed as '?brand_code_eq=b', while `query` below keeps the segment
      // unchanged.
      const { params } = parseUrl(`?${lastSegment.replace(/^\?/, '')}`);
      const { filters = {} } = getLinkParams('Products', { filters: sanitizedFilters(params) });
      return { kind: 'productList', query: lastSegment, filters };
    }
    default:
      return resolveDeepLink(text, customRoutes);
  }
}
