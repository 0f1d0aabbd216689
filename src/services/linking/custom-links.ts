import { camelCase, convertKeysToCamelCase } from '@/core/key-case';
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

/** A theme rule for links. URLs that match the regex `from` open the deep link `to`. */
export interface CustomRoute {
  from?: string | null;
  to?: string | null;
  params?: LinkParams | null;
  /** Whether to match the whole URL instead of just its path. */
  matchUrl?: boolean | null;
}

interface LinkOptions {
  path?: string | null;
  params?: LinkParams | null;
  customRoutes?: readonly CustomRoute[];
  conditions?: {
    /** Whether the link was scanned with the in-app camera. */
    isInAppCamera?: boolean;
    /** Whether the URL belongs to another site. Only rules with `matchUrl` apply to such URLs. */
    isForeign?: boolean;
  };
}

/** A resolved link. If `routeName` is missing, the route table resolves the path. */
export type MappedLink = (
  | PathAndParams
  | { path: string | null; params: LinkParams; routeName?: undefined }
) & {
  /**
   * The parameters that the matching link rule has set. Unlike the parameters in the link's query, they are
   * trusted.
   */
  fixedParams?: LinkParams;
};

/**
 * The maximum length of a link. Longer links are truncated, because matching regexes against them would take
 * too long. Real links are shorter.
 */
export const MAX_LINK_LENGTH = 4096;

type Destination = { key: string; params: LinkParams; fixedParams?: LinkParams | null } | null;

interface LinkRule {
  pattern: string;
  matchUrl?: boolean | null;
  getDestination: (groups: LinkParams) => Destination;
}

const WEB_LOCALE_PATTERN = '[a-z]{2}-[A-Z]{2}';
const APP_LOCALE_PATTERN = '(^|/)[a-z]{2}';

/**
 * Maps regexes for web URLs to deep links. A theme rule with the same `from` replaces the entry. `pattern` is
 * only set if the URL has to match a stricter regex than `from`.
 */
const webUrlPatterns: readonly [from: string, key: DeepLinkKey, pattern?: string][] = [
  [`${WEB_LOCALE_PATTERN}/product/(?<title>[^/]+)/(?<productId>\\d+)`, 'SHOP_PRODUCT_DETAIL'],
  [`${WEB_LOCALE_PATTERN}/product/(?<productId>\\d+)`, 'SHOP_PRODUCT_DETAIL'],
  [`(^|${WEB_LOCALE_PATTERN}/)pages/(?<slug>(?=.*[a-zA-Z-_])[a-zA-Z0-9-_]+)$`, 'PAGE'],
  [`${WEB_LOCALE_PATTERN}/pages/(?<id>[\\d]+)$`, 'PAGE_BY_ID'],
  [`${WEB_LOCALE_PATTERN}/articles$`, 'ARTICLES_HOME'],
  [`${WEB_LOCALE_PATTERN}/articles/(?<title>[^/]+)/(?<articleId>[\\w-]+)`, 'ARTICLE_DETAIL'],
  [`${WEB_LOCALE_PATTERN}/articles/(?<articleId>[\\w-]+)`, 'ARTICLE_DETAIL'],
  [`${WEB_LOCALE_PATTERN}/brands$`, 'SHOP_BRANDS'],
  [`${WEB_LOCALE_PATTERN}/store-locations$`, 'HOME_STORE_LOCATOR'],
  [`${WEB_LOCALE_PATTERN}/account/my-coupons$`, 'USER_COUPONS'],
  [`${WEB_LOCALE_PATTERN}/account/profile$`, 'USER_PROFILE'],
  [`${WEB_LOCALE_PATTERN}/account/referral$`, 'USER_REFERRAL'],
  [`${WEB_LOCALE_PATTERN}/account/reservations$`, 'USER_RESERVATIONS'],
  [`${WEB_LOCALE_PATTERN}/shop$`, 'SHOP_HOME'],
  // The next three rows need a stricter regex. Otherwise, they would also match app paths such as
  // "user/stores/5".
  [
    '[a-z]{2}/shop/products/(?<productId>\\d+)',
    'SHOP_PRODUCT_DETAIL',
    `${APP_LOCALE_PATTERN}/shop/products/(?<productId>\\d+)`,
  ],
  ['[a-z]{2}/stores', 'HOME_STORE_LOCATOR', `${APP_LOCALE_PATTERN}/stores`],
  ['[a-z]{2}/pages/(?<slug>\\w+)', 'PAGE', `${APP_LOCALE_PATTERN}/pages/(?<slug>\\w+)`],
];

const appPathPatterns: typeof webUrlPatterns = [
  ['order_method/(?<code>\\w+)', 'ORDER_METHOD'],
  ['(^|/)or/(?<referenceNumber>[\\w\\:-]+)', 'ASSIGN_ORDER'],
  ['user/reservations$', 'USER_RESERVATIONS'],
  ['user/my-coupons$', 'USER_COUPON_TOKENS'],
  ['user/current-customer-rank$', 'USER_CURRENT_CUSTOMER_RANK'],
  ['user/coupons$', 'USER_COUPONS'],
  // Require a slash or the start of the path before "camera". Otherwise, a search for "camera" would open the
  // camera.
  ['camera$', 'CAMERA', '(^|/)camera$'],
];

const deepLinksByFilter: Record<string, DeepLinkKey> = {
  activeCustomLabelCode: 'SHOP_CUSTOM_LABEL',
  brandCode: 'SHOP_BRAND',
  categoryCode: 'SHOP_CATEGORY',
  departmentCode: 'SHOP_DEPARTMENT',
  keywords: 'SEARCH_RESULTS',
  labelMasterCode: 'SHOP_LABEL_MASTER',
  productGroupCode: 'SHOP_PRODUCT_GROUP',
};

/** Returns the destination of a product list link, based on the first filter in the link. */
function getProductsDestination(params: LinkParams): Destination {
  const filterName = Object.keys(params).find((name) => params[name]) ?? '';
  return Object.hasOwn(deepLinksByFilter, filterName)
    ? { key: deepLinksByFilter[filterName]!, params }
    : null;
}

const searchFilterNames = [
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
      .filter(([name]) => searchFilterNames.includes(name))
      .map(([name, value]) => [name.replace(/Eq$/, ''), value]),
  );

/** Renames keys such as "t[]" to "t". */
const removeBracketFromObjectKeys = (params: LinkParams) =>
  Object.fromEntries(Object.entries(params).map(([key, value]) => [key.replace(/[[\]]+/, ''), value]));

/**
 * Returns the patterns for links that open a restaurant table. Links with `t=stc` only work if the customer
 * scans them with the in-app camera. Otherwise, a screen asks the customer to do so.
 */
function getTablePatterns({ t }: LinkParams, isInAppCamera: boolean): typeof webUrlPatterns {
  const mustBeScanned = [t].flat().includes('stc');
  const key = mustBeScanned && !isInAppCamera ? 'REQUIRE_IN_APP_SCANNER_MODAL' : 'OPEN_TABLE';
  // Themes can replace the patterns for links with and without `t=stc` separately.
  const queryCondition = mustBeScanned ? '(?=.*\\bt=stc\\b)' : '(?!.*\\bt=stc\\b)';
  return ['open_table', 'ot'].map((tablePath) => {
    const pattern = `(?:^|\\/)${tablePath}\\b`;
    return [queryCondition + pattern, key, pattern];
  });
}

function getLinkRules(params: LinkParams, customRoutes: readonly CustomRoute[], isInAppCamera: boolean) {
  const toRuleEntry = ([from, key, pattern = from]: (typeof webUrlPatterns)[number]): [string, LinkRule] => [
    from,
    { pattern, getDestination: (groups) => ({ key, params: { ...params, ...groups } }) },
  ];
  // A `Map` keeps the position of an existing key, so a theme rule takes the position of the rule that it
  // replaces.
  const rules = new Map<string, LinkRule>([
    [
      '[a-z]{2}(-[A-Z]{2})/products$',
      {
        pattern: '[a-z]{2}(-[A-Z]{2})/products$',
        getDestination: () => ({ key: 'SEARCH_RESULTS', params: getSupportedFilters(params) }),
      },
    ],
    ...webUrlPatterns.map(toRuleEntry),
    ...getTablePatterns(params, isInAppCamera).map(toRuleEntry),
    ...appPathPatterns.map(toRuleEntry),
    [
      'cart/[\\w-]+',
      {
        // Exclude "cart/product/…", which is the path of a product page.
        pattern: 'cart/(?!product/)(?<cartId>[\\w-]+)',
        getDestination: ({ cartId }) => ({ key: 'OPEN_TABLE', params: { cartId }, fixedParams: { cartId } }),
      },
    ],
    ['products', { pattern: 'products', getDestination: () => getProductsDestination(params) }],
  ]);
  for (const { from, to, params: ruleParams, matchUrl } of customRoutes) {
    if (!from || !to) continue;
    rules.set(from, {
      pattern: from,
      matchUrl,
      getDestination: (groups) => ({
        key: to,
        params: { ...params, ...groups, ...ruleParams },
        fixedParams: ruleParams,
      }),
    });
  }
  return [...rules.values()];
}

function matchPattern(pattern: string, text: string) {
  try {
    return new RegExp(pattern).exec(text);
  } catch {
    logger.warn(`Invalid regex in a custom theme route: ${pattern}`);
    return null;
  }
}

const trimSlashes = (path: string) => path.replace(/^\/+|\/+$/g, '');

function toQueryString(params: LinkParams) {
  const entries = Object.entries(params).flatMap(([key, value]) =>
    [value].flat().map((item) => [key, String(item ?? '')]),
  );
  return entries.length ? `?${new URLSearchParams(entries)}` : '';
}

/**
 * Corrects the path of legacy links to coupons that the customer owns. These links use the path for available
 * coupons.
 */
function updateLegacyPath(path: string, { couponTokenId }: LinkParams) {
  const isOwnedCoupon = couponTokenId && /^user\/coupons\/[^/]+$/.test(path);
  return isOwnedCoupon ? `user/my-coupons/${encodeURIComponent(couponTokenId)}` : path;
}

/**
 * Resolves a web shop URL, a short link or an app path. Returns null if a theme rule refers to an unknown
 * deep link.
 */
export function mapCustomLinkToRoute({
  path: originalPath,
  params,
  customRoutes = [],
  conditions,
}: LinkOptions): MappedLink | null {
  const path = originalPath?.slice(0, MAX_LINK_LENGTH);
  const webUrlMatch = /^https?:\/\/[^/?#]*([^?#]*)/i.exec(path ?? '');
  const trimmedPath = trimSlashes(webUrlMatch ? decodeUrlSafely(webUrlMatch[1]!) : (path ?? ''));
  const pathWithQuery = trimmedPath + toQueryString(params ?? {});

  const normalisedParams = removeBracketFromObjectKeys(params ?? {});
  if (normalisedParams.q) normalisedParams.keywords = normalisedParams.q;

  for (const rule of getLinkRules(normalisedParams, customRoutes, conditions?.isInAppCamera === true)) {
    const { pattern, matchUrl, getDestination } = rule;
    if (conditions?.isForeign && !matchUrl) continue;
    const patternMatch = matchPattern(pattern, matchUrl && webUrlMatch ? path! : pathWithQuery);
    if (!patternMatch) continue;
    const destination = getDestination(patternMatch.groups ?? {});
    if (!destination) break;
    const { key, params, fixedParams } = destination;
    const pathAndParams = convertDeeplinkToPathAndParams(key, params);
    return pathAndParams && fixedParams ? { ...pathAndParams, fixedParams } : pathAndParams;
  }
  return {
    path: updateLegacyPath(trimmedPath, normalisedParams) || null,
    params: convertPipeToNestedParams(normalisedParams),
  };
}

const appFilterNamesByWebParam = {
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

const shopCodesByWebParam: Record<string, string> = {
  meta_is_main_shop_eq: 'main_shop',
  meta_is_second_shop_eq: 'second_shop',
};

const isTrue = (value: Json) => value === true || value === 'true';

/** Converts the query parameters of a web shop product list to the app's filters. */
export function sanitizedFilters(query: LinkParams): LinkParams {
  const filters: LinkParams = {};
  for (const [key, name] of Object.entries(appFilterNamesByWebParam)) {
    const value = shopCodesByWebParam[key] ? isTrue(query[key]) && shopCodesByWebParam[key] : query[key];
    if (value) filters[name] ??= value;
  }
  const otherFilters = Object.entries(query)
    .filter(
      ([key, value]) =>
        !Object.hasOwn(appFilterNamesByWebParam, key) && value !== null && value !== undefined,
    )
    .map(([key, value]) => [camelCase(key), value]);
  return { ...filters, ...Object.fromEntries(otherFilters) };
}

/**
 * Returns the route for a line of a content group, depending on the type of record that the line links to.
 */
export function mapContentGroupPayloadToRoute(
  line: LinkParams = {},
  departments?: Department[],
  brands?: Brand[],
): PathAndParams | null {
  const { type, linkTargetId: id, title } = convertKeysToCamelCase(line);
  const toRoute = (key: DeepLinkKey, params: LinkParams) => convertDeeplinkToPathAndParams(key, params);
  switch (type) {
    case 'Brand':
      return toRoute('SHOP_BRAND', { brandCode: brands?.find((brand) => brand.id === id)?.code, title });
    case 'Department': {
      const code = departments?.find((department) => department.id === id)?.code;
      return toRoute('SHOP_DEPARTMENT', { departmentCodeEq: code, departmentCode: code, title });
    }
    case 'Category': {
      const { code, name } = getCategoryById({ departments, categoryId: id }) ?? {};
      return toRoute('SHOP_CATEGORY', { categoryCodeEq: code, categoryCode: code, title: title || name });
    }
    case 'ProductGroup':
      return toRoute('SHOP_PRODUCT_GROUP', { productGroupId: id, title });
    case 'Product':
      return toRoute('SHOP_PRODUCT_DETAIL', { productId: id, colorOptionId: null });
    case 'LabelMaster':
      return toRoute('SHOP_CUSTOM_LABEL', { activeCustomLabelIds: id, title });
    case 'Article':
      return toRoute('ARTICLE_DETAIL', { articleId: id });
    case 'Store':
      return toRoute('HOME_STORE_DETAIL', { storeId: id });
    case 'Page':
      return toRoute('PAGE_BY_ID', { id });
    default:
      return null;
  }
}
