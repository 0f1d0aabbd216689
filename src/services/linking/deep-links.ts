/*
 * Holds the table of destinations that links can open and converts between deep link keys, app
 * paths and routes with parameters. A key goes through `convertDeeplinkToPathAndParams`, which
 * fills in the entry's template; push notifications first pick a key by their type and then take
 * the same way. `findDeeplink` works in the opposite direction, from a path to an entry, and the
 * sign-in check builds on it. Both directions read the same templates, so editing one changes the
 * paths that are built and the paths that are recognised.
 */
import { deepMerge, isRecord } from '@/core/json';
import { camelCase, convertKeysToCamelCase } from '@/core/key-case';
import type { Json } from '@/core/records';
import { findRoutesByName, type RouteName } from '@/core/routes';
import { decodeUrlSafely } from '@/helpers/url';

export type LinkParams = Record<string, Json>;

/**
 * The part of `path` after "?" doesn't take part in matching. It maps parameters to the names that
 * the route expects: "filters|brandCode=:brandCode" copies `brandCode` to `filters.brandCode`.
 */
export interface DeepLinkEntry {
  /**
   * An app path. ":name" is a placeholder for a parameter, and "a|b" means the property `b` of the parameter
   * `a`.
   */
  path: string;
  /**
   * Not unique: several entries open "Products", for example, so a route name alone doesn't
   * identify an entry.
   */
  routeName: RouteName;
  /** Whether the customer has to be signed in. */
  authenticate?: true;
}

/** The destination of a link. */
export interface PathAndParams {
  /**
   * Only the part before "?", with encoded parameter values. The query ends up in `params`.
   */
  path: string;
  routeName: RouteName;
  params: LinkParams;
}

const productGroupQuery =
  'title=:title&filters|productGroupCode=:productGroupCode&filters|productGroupId=:productGroupId&filters|productGroupIds=:productGroupIds';

/**
 * Yields entries such as "filters|keywords=:keywords". A filter that isn't listed still reaches
 * the route, but at the top level of the parameters instead of under `filters`.
 */
const searchQueryParams = [
  'keywords',
  'activeCustomLabelCode',
  'departmentCode',
  'categoryCode',
  'brandCode',
  'colorMasterCode',
  'sizeMasterCode',
  'labelMasterCode',
  'productGroupCode',
  'productGroupId',
  'productGroupIds',
  'sortBy',
].map((name) => `filters|${name}=:${name}`);

/**
 * Leaves `authenticate` unset instead of false, so the route table's `requireLogin` can still
 * demand a sign-in.
 */
const createPublicLink = (path: string, routeName: RouteName): DeepLinkEntry => ({ path, routeName });
const createMemberLink = (path: string, routeName: RouteName): DeepLinkEntry => ({
  path,
  routeName,
  authenticate: true,
});

/** The destinations that links can open. If a path matches several destinations, the first one applies. */
export const deeplinks = {
  HOME: createPublicLink('home', 'Home'),
  CAMERA: createPublicLink('camera', 'CameraModal'),
  HOME_PRODUCT_GROUP: createPublicLink(`home/group?${productGroupQuery}`, 'Products'),
  NOTIFICATIONS: createMemberLink('notifications', 'Notifications'),
  NOTIFICATION_DETAIL: createMemberLink('notifications/:pushMessageId', 'Notifications'),
  PAGE: createPublicLink('pages/:slug', 'PageModal'),
  PAGE_BY_ID: createPublicLink('pages/by_id/:id', 'PageModal'),
  SHOP_HOME: createPublicLink('shop', 'ShopHome'),
  SHOP_BRAND: createPublicLink('shop/brand?title=:title&filters|brandCode=:brandCode', 'Products'),
  SHOP_BRANDS: createPublicLink('shop/brands', 'Brands'),
  SHOP_CATEGORY: createPublicLink(
    'shop/category?title=:title&filters|categoryCode=:categoryCode',
    'Products',
  ),
  SHOP_CUSTOM_LABEL: createPublicLink(
    'shop/label?title=:title&filters|activeCustomLabelCode=:activeCustomLabelCode&filters|activeCustomLabelIds=:activeCustomLabelIds',
    'Products',
  ),
  SHOP_DEPARTMENT: createPublicLink(
    'shop/department?title=:title&filters|departmentCode=:departmentCode',
    'Products',
  ),
  SHOP_LABEL_MASTER: createPublicLink(
    'shop/label?title=:title&filters|labelMasterCode=:labelMasterCode',
    'Products',
  ),
  SHOP_PRODUCT_DETAIL: createPublicLink(
    'shop/product/:productId?colorOptionId=:colorOptionId',
    'ProductDetail',
  ),
  SHOP_PRODUCT_GROUP: createPublicLink(`shop/group?${productGroupQuery}`, 'Products'),
  SEARCH_HOME: createPublicLink('shop', 'ShopHome'),
  SEARCH_RESULTS: createPublicLink(`shop/products?${searchQueryParams.join('&')}&title=:title`, 'Products'),
  USER_HOME: createPublicLink('user', 'AccountHome'),
  USER_ADDRESSES: createMemberLink('user/addresses', 'Addresses'),
  USER_COUPONS: createMemberLink('user/coupons', 'Coupons'),
  USER_COUPON_DETAIL: createMemberLink('user/coupons/:couponId', 'CouponDetail'),
  USER_COUPON_TOKENS: createMemberLink('user/my-coupons', 'MyCoupons'),
  USER_COUPON_TOKEN_DETAIL: createMemberLink('user/my-coupons/:couponTokenId', 'CouponTokenDetail'),
  USER_CURRENT_CUSTOMER_RANK: createMemberLink('user/current-customer-rank', 'CurrentCustomerRank'),
  USER_FAVOURITES: createMemberLink('user/favourites', 'Favourites'),
  USER_HELP: createPublicLink('user/help', 'Help'),
  USER_ORDERS: createMemberLink('user/orders', 'Orders'),
  USER_ORDER_DETAIL: createMemberLink('user/orders/:orderId', 'OrderDetail'),
  USER_NOTIFICATIONS: createMemberLink('user/notifications', 'UserNotifications'),
  USER_NOTIF_DETAIL: createMemberLink('user/notifications/:pushMessageId', 'UserNotifications'),
  USER_PROFILE: createMemberLink('user/profile', 'Profile'),
  USER_PROFILE_EDIT: createMemberLink('user/profile/edit', 'EditProfile'),
  USER_REFERRAL: createPublicLink('user/referral', 'Referral'),
  USER_RESERVATIONS: createPublicLink('user/reservations', 'Reservations'),
  HOME_STORE_LOCATOR: createPublicLink('user/stores', 'StoreLocator'),
  HOME_STORE_DETAIL: createPublicLink('user/stores/:storeId', 'StoreDetail'),
  ARTICLES_HOME: createPublicLink('news', 'ArticlesHome'),
  ARTICLE_DETAIL: createPublicLink('news/:articleId', 'ArticleDetail'),
  CART_HOME: createPublicLink('cart', 'CartHome'),
  SHOP_MENU: createPublicLink('shop/menu?pageUrl=:pageUrl', 'ShopNextLevel'),
  COUPON_TRANSFER_IN: createMemberLink(
    'user/coupons/tokens/:token?transfer=:transfer&couponId=:couponId',
    'CouponTokenDetailByToken',
  ),
  OPEN_TABLE: createPublicLink('open_table?t=:t&u=:u&v=:v&d=:d&p=:p&e=:e&s=:s', 'OpenTableModal'),
  REQUIRE_IN_APP_SCANNER_MODAL: createPublicLink('require_in_app_scanner', 'RequireInAppScannerModal'),
  ORDER_METHOD: createPublicLink('order_method/:code', 'OrderMethodModal'),
  ASSIGN_ORDER: createPublicLink('assign_order/:referenceNumber', 'AssignOrderModal'),
  ASSISTANCE_REQUESTS_ATTENDED: createPublicLink(
    'assistance-requests-attended',
    'AssistanceRequestAttendedModalDialog',
  ),
} as const satisfies Record<string, DeepLinkEntry>;

export type DeepLinkKey = keyof typeof deeplinks;

/**
 * Checks own properties only, so inherited names such as "constructor" don't count as deep links.
 */
const isDeepLinkKey = (key: string): key is DeepLinkKey => Object.hasOwn(deeplinks, key);

/**
 * Turns null and undefined into an empty string, so that "null" doesn't appear in paths. 0 and
 * false stay "0" and "false".
 */
const stringify = (value: Json) => String(value ?? '');

/**
 * Replaces placeholders such as ":name" with the parameters. Placeholders without a parameter stay unchanged.
 */
export const sprintf = (template = '', params: LinkParams = {}) =>
  template.replace(/:(\w+)/g, (placeholder, name: string) =>
    Object.hasOwn(params, name) ? stringify(params[name]) : placeholder,
  );

/** Converts { 'filters|brandCode': 'a' } to { filters: { brandCode: 'a' } }. */
export function convertPipeToNestedParams(params?: LinkParams | null): LinkParams {
  // Merging one entry at a time collects keys with the same prefix: "filters|a" and "filters|b"
  // end up in one `filters` object instead of the second replacing the first.
  return Object.entries(params ?? {}).reduce((nested, [key, value]) => {
    // Only the first two parts count: "a|b|c" sets the property `b` of `a`, and "c" is dropped.
    const [first = '', second] = key.split('|');
    return deepMerge(nested, Object.fromEntries([[first, first && second ? { [second]: value } : value]]));
  }, {});
}

/** Converts { filters: { brandCode: 'a' } } to { 'filters|brandCode': 'a' }. Flattens only one level. */
export function convertNestedParamsToPipe(params?: LinkParams | null): LinkParams {
  // Arrays are flattened by index, so { ids: ['x'] } becomes { 'ids|0': 'x' }. Callers that need
  // whole arrays have to keep them out. Empty objects and arrays disappear.
  return Object.fromEntries(
    Object.entries(params ?? {}).flatMap(([key, value]) =>
      isRecord(value) || Array.isArray(value)
        ? Object.entries(value).map(([property, propertyValue]) => [`${key}|${property}`, propertyValue])
        : [[key, value]],
    ),
  );
}

/** Returns the route of a deep link with its path and parameters, or null if there is no such deep link. */
export function convertDeeplinkToPathAndParams(key: string, params: LinkParams = {}): PathAndParams | null {
  // Theme rules supply keys as free text, so an unknown key has to be expected at runtime despite
  // the types.
  if (!isDeepLinkKey(key)) return null;
  const { path, routeName } = deeplinks[key];
  const [pathTemplate = '', queryTemplate = ''] = path.split('?');
  // In each match, `name` is the key that the route receives and `param` is the parameter that
  // supplies the value.
  const queryParams = [...queryTemplate.matchAll(/([^&=]+)=:(\w+)/g)].flatMap(([, name = '', param = '']) => {
    // Values become strings here. Missing, null and empty ones are left out, so the route gets no
    // empty filters, while 0 is kept as "0".
    const value = Object.hasOwn(params, param) ? stringify(params[param]) : '';
    return value ? [[name, value]] : [];
  });
  // Encoding keeps a slash in a value from adding a path segment. The original parameters stay
  // next to the mapped ones: `SHOP_BRAND` with brandCode "a" gives { brandCode: 'a', filters: {
  // brandCode: 'a' } }. For equal keys, the mapped string wins.
  return {
    path: pathTemplate.replace(/:(\w+)/g, (_, name: string) => encodeURIComponent(stringify(params[name]))),
    routeName,
    params: convertPipeToNestedParams({ ...params, ...Object.fromEntries(queryParams) }),
  };
}

/**
 * Dropping empty segments makes leading, trailing and double slashes irrelevant. An empty path has
 * no segments and matches no entry.
 */
const splitPath = (path: string) => path.split('/').filter(Boolean);

/** Finds the deep link that matches an app path, and the parameters in that path. */
export function findDeeplink(path: string): { entry: DeepLinkEntry; params: LinkParams } | undefined {
  // Expects a path without a query, because "home?x=1" would be compared as a single segment and
  // not match "home".
  const pathSegments = splitPath(path);
  for (const entry of Object.values<DeepLinkEntry>(deeplinks)) {
    const templateSegments = splitPath(entry.path.split('?')[0]!);
    // The length check is needed because `every` only looks at the template's segments. Without
    // it, "news" would match "news/5".
    const isMatch =
      templateSegments.length === pathSegments.length &&
      templateSegments.every((segment, index) => segment.startsWith(':') || segment === pathSegments[index]);
    if (isMatch) {
      // Decodes values only after the split, so an encoded slash stays inside its parameter.
      const pathParams = templateSegments.flatMap((segment, index) =>
        segment.startsWith(':') ? [[segment.slice(1), decodeUrlSafely(pathSegments[index]!)]] : [],
      );
      return { entry, params: Object.fromEntries(pathParams) };
    }
  }
}

/** Returns whether the customer has to be signed in to open a route or an app path. */
export function isDeeplinkAuthenticationRequired(target?: { path?: string; routeName?: string } | null) {
  // A route name takes precedence over the path, which is only looked up if the name is missing or
  // empty.
  const routeName = target?.routeName || findDeeplink(target?.path ?? '')?.entry.routeName;
  // Searches by route name even after a path lookup, so both kinds of target get the same answer.
  // If entries share a route, the first one decides, so they should agree on `authenticate`.
  const entry = Object.values<DeepLinkEntry>(deeplinks).find((link) => link.routeName === routeName);
  return entry?.authenticate ?? findRoutesByName(routeName ?? '').some(({ requireLogin }) => requireLogin);
}

/**
 * Has the order of the arguments of `convertDeeplinkToPathAndParams`, so it can be spread into the
 * call. Null means that nothing opens.
 */
type Destination = [key: DeepLinkKey, params?: LinkParams] | null;

/**
 * The first filter that is set decides and the others are dropped: with both `categoryCode` and
 * `deptCode`, only the category is opened.
 */
function getProductsDestination(query: LinkParams, title: Json): Destination {
  if (query.brandCodes) return ['SHOP_BRAND', { brandCode: query.brandCodes, title }];
  if (query.categoryCode) return ['SHOP_CATEGORY', { categoryCode: query.categoryCode, title }];
  if (query.deptCode) return ['SHOP_DEPARTMENT', { departmentCode: query.deptCode, title }];
  if (query.productGroupCode) {
    return ['SHOP_PRODUCT_GROUP', { productGroupCode: query.productGroupCode, title }];
  }
  return ['SHOP_HOME'];
}

/** Returns the route that a push notification opens, or null if it doesn't open one. */
export function mapPushNotificationPayloadToRoute(
  payload: LinkParams = {},
  additionalDestinations: Record<string, Destination> = {},
): PathAndParams | null {
  // The defaults replace only missing values. A null in the payload stays null.
  const {
    type,
    id,
    title,
    body,
    query,
    slug = '',
    productId = null,
    orderId = null,
  } = convertKeysToCamelCase(payload);
  // The whole table is built before the type is looked up, so `query` needs a fallback even for
  // other types. `additionalDestinations` can replace the entries above it, but not the null
  // entries below it.
  const destinations: Record<string, Destination> = {
    colorOption: ['SHOP_PRODUCT_DETAIL', { productId, colorOptionId: id }],
    order: ['USER_ORDER_DETAIL', { orderId: id }],
    product: ['SHOP_PRODUCT_DETAIL', { productId: id, colorOptionId: null }],
    products: getProductsDestination(query ?? {}, title),
    returnRequest: ['USER_ORDER_DETAIL', { orderId }],
    store: ['HOME_STORE_DETAIL', { storeId: id }],
    page: ['PAGE', { slug, title }],
    article: ['ARTICLE_DETAIL', { articleId: id }],
    couponToken: ['USER_COUPON_TOKEN_DETAIL', { couponTokenId: id }],
    assistanceRequest: ['ASSISTANCE_REQUESTS_ATTENDED', { title, body }],
    ...additionalDestinations,
    beautyAssistantSessions: null,
    contentGroup: null,
    dynamicTemplate: null,
  };
  // The table's keys are in camel case, so a type such as "color_option" has to be converted
  // before the lookup.
  const typeName = camelCase(stringify(type));
  const destination = Object.hasOwn(destinations, typeName) ? destinations[typeName] : null;
  return destination ? convertDeeplinkToPathAndParams(...destination) : null;
}
