/*
 * Turns the text of a scanned code into a tagged value that tells the caller what to open.
 * `readCode` tries the barcode check first, then looks at the second-to-last path segment, and
 * passes everything else to `linkOf`, which matches it against the custom routes. The `kind` tag
 * decides which other fields are present.
 */
import type { RouteName } from '@/core/routes';
import { decodeUrlSafely } from '@/helpers/url';
import { isGtinValid } from '@/helpers/validation';
import { type CustomRoute, mapCustomLinkToRoute, sanitizedFilters } from '@/services/linking/custom-links';
import type { LinkParams } from '@/services/linking/deep-links';
import { getLinkParams, hasWebScheme, parseUrl } from '@/services/linking/links';

export type Meaning =
  | { kind: 'upc' }
  | { kind: 'item'; ref: string }
  | { kind: 'page'; page: { slug: string } | { id: string } }
  | { kind: 'kiosk'; slugName: string }
  | { kind: 'productList'; query: string; filters: LinkParams }
  | { kind: 'link'; routeName: RouteName; params: LinkParams }
  | { kind: 'unknown' };

/**
 * A segment with a query yields the value of its first parameter, whatever that parameter is
 * called: `cart?slug=abc&x=1` gives `abc`. Without a `?` the whole segment is the slug.
 */
function kioskSlug(segment: string) {
  if (!segment.includes('?')) return segment;
  const [first] = new URLSearchParams(segment.slice(segment.indexOf('?') + 1));
  return first?.[1] ?? '';
}

function linkOf(text: string, customRoutes: readonly CustomRoute[]): Meaning {
  const address = parseUrl(text);
  const route = mapCustomLinkToRoute({
    path: hasWebScheme(address) ? text.trim() : address.path,
    params: sanitizedFilters(address.params),
    customRoutes,
    conditions: { isInAppCamera: true },
  });
  if (!route?.routeName) return { kind: 'unknown' };
  const { routeName, params, fixedParams } = route;
  return { kind: 'link', routeName, params: getLinkParams(routeName, params, fixedParams) };
}

/** Classifies a scanned text: as a barcode, else by its second-to-last path segment, else by the link table. */
export function readCode(text: string, customRoutes: readonly CustomRoute[] = []): Meaning {
  if (isGtinValid(text)) return { kind: 'upc' };
  const segments = text.split('/');
  const last = segments.at(-1) ?? '';
  switch (segments.at(-2)) {
    case 'i':
      return { kind: 'item', ref: last };
    case 'by_id':
    case 'pages': {
      // The query and fragment are cut before decoding, so an encoded `?` or `#` stays part of the
      // name. `42?x=1` becomes the ID `42`, while `summer#top` becomes the slug `summer`.
      const name = decodeUrlSafely(last.replace(/[?#].*/s, ''));
      return { kind: 'page', page: /^\d+$/.test(name) ? { id: name } : { slug: name } };
    }
    case 'sl':
      return { kind: 'kiosk', slugName: kioskSlug(last) };
    case 'plp': {
      // The segment may start with `?`, as in `plp/?a=1`, or not, as in `plp/a=1`; both are parsed
      // as `?a=1`.
      const { params } = parseUrl(`?${last.replace(/^\?/, '')}`);
      const { filters = {} } = getLinkParams('Products', { filters: sanitizedFilters(params) });
      return { kind: 'productList', query: last, filters };
    }
    default:
      return linkOf(text, customRoutes);
  }
}
