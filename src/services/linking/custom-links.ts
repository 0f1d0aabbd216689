import { camelCase, toCamelCase } from '@/core/key-case';
import { logger } from '@/core/logger';
import type { Brand, Department, Json } from '@/core/records';
import { getCategoryById } from '@/helpers/catalogue';
import { decodeUrlSafely } from '@/helpers/url';
import {
  convertDeeplinkToPathAndParams,
  convertPipeToNestedParams,
  type DeepLinkKey,
  type LinkParams,
  type PathAndParams,
} from './deep-links';

/** A rule of the theme: URLs that match `from` lead to `to`. */
export interface CustomRoute {
  from?: string | null;
  to?: string | null;
  params?: LinkParams | null;
  /** Matches the whole URL instead of its path. */
  matchUrl?: boolean | null;
}

interface Link {
  path?: string | null;
  params?: LinkParams | null;
  customRoutes?: readonly CustomRoute[];
  conditions?: {
    /** The link was scanned with the application's own camera. */
    isInAppCamera?: boolean;
    /** The URL belongs to another site, so only `matchUrl` rules apply. */
    isForeign?: boolean;
  };
}

/** Without a `routeName` the path is left to the route table. */
export type MappedLink = (
  | PathAndParams
  | { path: string | null; params: LinkParams; routeName?: undefined }
) & {
  /** Those of `params` that the rule has set and not the link's query, which is not trusted. */
  fixedParams?: LinkParams;
};

/** No real link is longer, and patterns take too long on one that is. */
export const MAX_LINK_LENGTH = 4096;

type Destination = { key: string; params: LinkParams; fixedParams?: LinkParams | null } | null;

interface Candidate {
  pattern: string;
  matchUrl?: boolean | null;
  applies?: boolean;
  lead: (groups: LinkParams) => Destination;
}

const WEB = '[a-z]{2}-[A-Z]{2}';
const APP = '(^|/)[a-z]{2}';

/** URL patterns and their destinations; a theme rule with the same pattern replaces the row. */
const webAddresses: readonly [from: string, key: DeepLinkKey, pattern?: string][] = [
  [`${WEB}/product/(?<title>[^/]+)/(?<productId>\\d+)`, 'SHOP_PRODUCT_DETAIL'],
  [`${WEB}/product/(?<productId>\\d+)`, 'SHOP_PRODUCT_DETAIL'],
  [`(^|${WEB}/)pages/(?<slug>(?=.*[a-zA-Z-_])[a-zA-Z0-9-_]+)$`, 'PAGE'],
  [`${WEB}/pages/(?<id>[\\d]+)$`, 'PAGE_BY_ID'],
  [`${WEB}/articles$`, 'ARTICLES_HOME'],
  [`${WEB}/articles/(?<title>[^/]+)/(?<articleId>[\\w-]+)`, 'ARTICLE_DETAIL'],
  [`${WEB}/articles/(?<articleId>[\\w-]+)`, 'ARTICLE_DETAIL'],
  [`${WEB}/brands$`, 'SHOP_BRANDS'],
  [`${WEB}/store-locations$`, 'HOME_STORE_LOCATOR'],
  [`${WEB}/account/my-coupons$`, 'USER_COUPONS'],
  [`${WEB}/account/profile$`, 'USER_PROFILE'],
  [`${WEB}/account/referral$`, 'USER_REFERRAL'],
  [`${WEB}/account/reservations$`, 'USER_RESERVATIONS'],
  [`${WEB}/shop$`, 'SHOP_HOME'],
  // These three would also match inside the application's own paths, such as "user/stores/5".
  [
    '[a-z]{2}/shop/products/(?<productId>\\d+)',
    'SHOP_PRODUCT_DETAIL',
    `${APP}/shop/products/(?<productId>\\d+)`,
  ],
  ['[a-z]{2}/stores', 'HOME_STORE_LOCATOR', `${APP}/stores`],
  ['[a-z]{2}/pages/(?<slug>\\w+)', 'PAGE', `${APP}/pages/(?<slug>\\w+)`],
];

const ownPaths: typeof webAddresses = [
  ['order_method/(?<code>\\w+)', 'ORDER_METHOD'],
  ['(^|/)or/(?<referenceNumber>[\\w\\:-]+)', 'ASSIGN_ORDER'],
  ['user/reservations$', 'USER_RESERVATIONS'],
  ['user/my-coupons$', 'USER_COUPON_TOKENS'],
  ['user/current-customer-rank$', 'USER_CURRENT_CUSTOMER_RANK'],
  ['user/coupons$', 'USER_COUPONS'],
  // Without the slash a search for "camera" would open it.
  ['camera$', 'CAMERA', '(^|/)camera$'],
];

const productFilters: Record<string, DeepLinkKey> = {
  activeCustomLabelCode: 'SHOP_CUSTOM_LABEL',
  brandCode: 'SHOP_BRAND',
  categoryCode: 'SHOP_CATEGORY',
  departmentCode: 'SHOP_DEPARTMENT',
  keywords: 'SEARCH_RESULTS',
  labelMasterCode: 'SHOP_LABEL_MASTER',
  productGroupCode: 'SHOP_PRODUCT_GROUP',
};

/** A list of products is named by the first filter that the link holds. */
function productsDestination(params: LinkParams): Destination {
  const first = Object.keys(params).find((name) => params[name]) ?? '';
  return Object.hasOwn(productFilters, first) ? { key: productFilters[first]!, params } : null;
}

const searchFilters = [
  'activeCustomLabelCodeEq',
  'departmentCodeEq',
  'categoryCodeEq',
  'brandCodeEq',
  'colorMasterCodeEq',
  'sizeMasterCodeEq',
  'labelMasterCodeEq',
  'productGroupCode',
  'productGroupIds',
  'productGroupId',
  'sortBy',
  'keywords',
];

const getSupportedFilters = (params: LinkParams) =>
  Object.fromEntries(
    Object.entries(params)
      .filter(([name]) => searchFilters.includes(name))
      .map(([name, value]) => [name.replace(/Eq$/, ''), value]),
  );

/** "t[]" becomes "t". */
const removeBracketFromObjectKeys = (params: LinkParams) =>
  Object.fromEntries(Object.entries(params).map(([key, value]) => [key.replace(/[[\]]+/, ''), value]));

/**
 * A table's code that must be scanned at the table. Opened in any other way it leads to the screen that asks
 * for the application's camera.
 */
function tableCandidates(params: LinkParams, isInAppCamera: boolean): [from: string, candidate: Candidate][] {
  const mustBeScanned = [params.t].flat().includes('stc');
  const lead =
    (key: DeepLinkKey) =>
    (groups: LinkParams): Destination => ({ key, params: { ...params, ...groups } });
  return ['open_table', 'ot'].flatMap((word): [string, Candidate][] => {
    const pattern = `(?:^|\\/)${word}\\b`;
    return [
      [
        `(?=.*\\bt=stc\\b)${pattern}`,
        {
          pattern,
          applies: mustBeScanned,
          lead: lead(isInAppCamera ? 'OPEN_TABLE' : 'REQUIRE_IN_APP_SCANNER_MODAL'),
        },
      ],
      [`(?!.*\\bt=stc\\b)${pattern}`, { pattern, applies: !mustBeScanned, lead: lead('OPEN_TABLE') }],
    ];
  });
}

function getCandidates(params: LinkParams, customRoutes: readonly CustomRoute[], isInAppCamera: boolean) {
  const row = ([from, key, pattern = from]: (typeof webAddresses)[number]): [string, Candidate] => [
    from,
    { pattern, lead: (groups) => ({ key, params: { ...params, ...groups } }) },
  ];
  // A map keeps the place of a key that is set again.
  const candidates = new Map<string, Candidate>([
    [
      '[a-z]{2}(-[A-Z]{2})/products$',
      {
        pattern: '[a-z]{2}(-[A-Z]{2})/products$',
        lead: () => ({ key: 'SEARCH_RESULTS', params: getSupportedFilters(params) }),
      },
    ],
    ...webAddresses.map(row),
    ...tableCandidates(params, isInAppCamera),
    ...ownPaths.map(row),
    [
      'cart/[\\w-]+',
      {
        // "cart/product/…" is a product page, not a cart id.
        pattern: 'cart/(?!product/)(?<cartId>[\\w-]+)',
        lead: ({ cartId }) => ({ key: 'OPEN_TABLE', params: { cartId }, fixedParams: { cartId } }),
      },
    ],
    ['products', { pattern: 'products', lead: () => productsDestination(params) }],
  ]);
  for (const { from, to, params: fixed, matchUrl } of customRoutes) {
    if (!from || !to) continue;
    candidates.set(from, {
      pattern: from,
      matchUrl,
      lead: (groups) => ({ key: to, params: { ...params, ...groups, ...fixed }, fixedParams: fixed }),
    });
  }
  return [...candidates.values()];
}

function match(pattern: string, text: string) {
  try {
    return new RegExp(pattern).exec(text);
  } catch {
    logger.warn(`A custom route of the theme is no valid pattern: ${pattern}`);
    return null;
  }
}

const trimSlashes = (path: string) => path.replace(/^\/+|\/+$/g, '');

function getQuery(params: LinkParams) {
  const entries = Object.entries(params).flatMap(([key, value]) =>
    [value].flat().map((one) => [key, String(one ?? '')]),
  );
  return entries.length ? `?${new URLSearchParams(entries)}` : '';
}

/** Older links to an owned coupon use the path of the coupons on offer. */
function currentPath(path: string, { couponTokenId }: LinkParams) {
  const isOwned = couponTokenId && /^user\/coupons\/[^/]+$/.test(path);
  return isOwned ? `user/my-coupons/${encodeURIComponent(couponTokenId)}` : path;
}

/**
 * Resolves a web-shop URL, a short link or an application path. Null when a theme rule names a destination
 * that does not exist.
 */
export function mapCustomLinkToRoute({
  path: given,
  params,
  customRoutes = [],
  conditions,
}: Link): MappedLink | null {
  const path = given?.slice(0, MAX_LINK_LENGTH);
  const webAddress = /^https?:\/\/[^/?#]*([^?#]*)/i.exec(path ?? '');
  const place = trimSlashes(webAddress ? decodeUrlSafely(webAddress[1]!) : (path ?? ''));
  const text = place + getQuery(params ?? {});

  const clean = removeBracketFromObjectKeys(params ?? {});
  if (clean.q) clean.keywords = clean.q;

  for (const candidate of getCandidates(clean, customRoutes, conditions?.isInAppCamera === true)) {
    const { pattern, matchUrl, applies = true, lead } = candidate;
    if (!applies || (conditions?.isForeign && !matchUrl)) continue;
    const found = match(pattern, matchUrl && webAddress ? path! : text);
    if (!found) continue;
    const destination = lead(found.groups ?? {});
    if (!destination) break;
    const { key, params, fixedParams } = destination;
    const target = convertDeeplinkToPathAndParams(key, params);
    return target && fixedParams ? { ...target, fixedParams } : target;
  }
  return { path: currentPath(place, clean) || null, params: convertPipeToNestedParams(clean) };
}

const webFilters = {
  active_custom_label_code_eq: 'activeCustomLabelCode',
  brand_code_eq: 'brandCode',
  category_code_eq: 'categoryCode',
  color_master_code_eq: 'colorMasterCode',
  department_code_eq: 'departmentCode',
  q: 'keywords',
  label_master_code_eq: 'labelMasterCode',
  meta_is_main_shop_eq: 'shopCode',
  meta_is_second_shop_eq: 'shopCode',
  product_group_code_eq: 'productGroupCode',
  size_master_code_eq: 'sizeMasterCode',
} as const;

const shopCodes: Record<string, string> = {
  meta_is_main_shop_eq: 'main_shop',
  meta_is_second_shop_eq: 'second_shop',
};

const isTrue = (value: Json) => value === true || value === 'true';

/** Converts the query of a web-shop product list to the application's filters. */
export function sanitizedFilters(query: LinkParams): LinkParams {
  const known: LinkParams = {};
  for (const [key, name] of Object.entries(webFilters)) {
    const value = shopCodes[key] ? isTrue(query[key]) && shopCodes[key] : query[key];
    if (value) known[name] ??= value;
  }
  const others = Object.entries(query)
    .filter(([key, value]) => !Object.hasOwn(webFilters, key) && value !== null && value !== undefined)
    .map(([key, value]) => [camelCase(key), value]);
  return { ...known, ...Object.fromEntries(others) };
}

/** Where a line of a content group leads, by the kind of record that it names. */
export function mapContentGroupPayloadToRoute(
  line: LinkParams = {},
  departments?: Department[],
  brands?: Brand[],
): PathAndParams | null {
  const { type, linkTargetId: id, title } = toCamelCase(line);
  const convert = (key: DeepLinkKey, params: LinkParams) => convertDeeplinkToPathAndParams(key, params);
  switch (type) {
    case 'Brand':
      return convert('SHOP_BRAND', { brandCode: brands?.find((brand) => brand.id === id)?.code, title });
    case 'Department': {
      const code = departments?.find((department) => department.id === id)?.code;
      return convert('SHOP_DEPARTMENT', { departmentCodeEq: code, departmentCode: code, title });
    }
    case 'Category': {
      const { code, name } = getCategoryById({ departments, categoryId: id }) ?? {};
      return convert('SHOP_CATEGORY', { categoryCodeEq: code, categoryCode: code, title: title || name });
    }
    case 'ProductGroup':
      return convert('SHOP_PRODUCT_GROUP', { productGroupId: id, title });
    case 'Product':
      return convert('SHOP_PRODUCT_DETAIL', { productId: id, colorOptionId: null });
    case 'LabelMaster':
      return convert('SHOP_CUSTOM_LABEL', { activeCustomLabelIds: id, title });
    case 'Article':
      return convert('ARTICLE_DETAIL', { articleId: id });
    case 'Store':
      return convert('HOME_STORE_DETAIL', { storeId: id });
    case 'Page':
      return convert('PAGE_BY_ID', { id });
    default:
      return null;
  }
}
