import { deepMerge, isRecord } from '@/core/json';
import { camelCase, toCamelCase } from '@/core/key-case';
import type { Json } from '@/core/records';
import { findRoutesByName, type RouteName } from '@/core/routes';
import { decodeUrlSafely } from '@/helpers/url';

export type LinkParams = Record<string, Json>;

export interface DeepLinkEntry {
  /** A path of the application; ":name" stands for a parameter, "a|b" for the parameter b inside a. */
  path: string;
  routeName: RouteName;
  /** Needs a signed-in customer. */
  authenticate?: true;
}

/** A link's destination. */
export interface PathAndParams {
  path: string;
  routeName: RouteName;
  params: LinkParams;
}

const group =
  'title=:title&filters|productGroupCode=:productGroupCode&filters|productGroupId=:productGroupId&filters|productGroupIds=:productGroupIds';

const search = [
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

const open = (path: string, routeName: RouteName): DeepLinkEntry => ({ path, routeName });
const own = (path: string, routeName: RouteName): DeepLinkEntry => ({ path, routeName, authenticate: true });

/** The destinations that links can name. Where several fit, the first one counts. */
export const deeplinks = {
  HOME: open('home', 'Home'),
  CAMERA: open('camera', 'CameraModal'),
  HOME_PRODUCT_GROUP: open(`home/group?${group}`, 'Products'),
  NOTIFICATIONS: own('notifications', 'Notifications'),
  NOTIFICATION_DETAIL: own('notifications/:pushMessageId', 'Notifications'),
  PAGE: open('pages/:slug', 'PageModal'),
  PAGE_BY_ID: open('pages/by_id/:id', 'PageModal'),
  SHOP_HOME: open('shop', 'ShopHome'),
  SHOP_BRAND: open('shop/brand?title=:title&filters|brandCode=:brandCode', 'Products'),
  SHOP_BRANDS: open('shop/brands', 'Brands'),
  SHOP_CATEGORY: open('shop/category?title=:title&filters|categoryCode=:categoryCode', 'Products'),
  SHOP_CUSTOM_LABEL: open(
    'shop/label?title=:title&filters|activeCustomLabelCode=:activeCustomLabelCode&filters|activeCustomLabelIds=:activeCustomLabelIds',
    'Products',
  ),
  SHOP_DEPARTMENT: open('shop/department?title=:title&filters|departmentCode=:departmentCode', 'Products'),
  SHOP_LABEL_MASTER: open('shop/label?title=:title&filters|labelMasterCode=:labelMasterCode', 'Products'),
  SHOP_PRODUCT_DETAIL: open('shop/product/:productId?colorOptionId=:colorOptionId', 'ProductDetail'),
  SHOP_PRODUCT_GROUP: open(`shop/group?${group}`, 'Products'),
  SEARCH_HOME: open('shop', 'ShopHome'),
  SEARCH_RESULTS: open(`shop/products?${search.join('&')}&title=:title`, 'Products'),
  USER_HOME: open('user', 'AccountHome'),
  USER_ADDRESSES: own('user/addresses', 'Addresses'),
  USER_COUPONS: own('user/coupons', 'Coupons'),
  USER_COUPON_DETAIL: own('user/coupons/:couponId', 'CouponDetail'),
  USER_COUPON_TOKENS: own('user/my-coupons', 'MyCoupons'),
  USER_COUPON_TOKEN_DETAIL: own('user/my-coupons/:couponTokenId', 'CouponTokenDetail'),
  USER_CURRENT_CUSTOMER_RANK: own('user/current-customer-rank', 'CurrentCustomerRank'),
  USER_FAVOURITES: own('user/favourites', 'Favourites'),
  USER_HELP: open('user/help', 'Help'),
  USER_ORDERS: own('user/orders', 'Orders'),
  USER_ORDER_DETAIL: own('user/orders/:orderId', 'OrderDetail'),
  USER_NOTIFICATIONS: own('user/notifications', 'UserNotifications'),
  USER_NOTIF_DETAIL: own('user/notifications/:pushMessageId', 'UserNotifications'),
  USER_PROFILE: own('user/profile', 'Profile'),
  USER_PROFILE_EDIT: own('user/profile/edit', 'EditProfile'),
  USER_REFERRAL: open('user/referral', 'Referral'),
  USER_RESERVATIONS: open('user/reservations', 'Reservations'),
  HOME_STORE_LOCATOR: open('user/stores', 'StoreLocator'),
  HOME_STORE_DETAIL: open('user/stores/:storeId', 'StoreDetail'),
  ARTICLES_HOME: open('news', 'ArticlesHome'),
  ARTICLE_DETAIL: open('news/:articleId', 'ArticleDetail'),
  CART_HOME: open('cart', 'CartHome'),
  SHOP_MENU: open('shop/menu?pageUrl=:pageUrl', 'ShopNextLevel'),
  COUPON_TRANSFER_IN: own(
    'user/coupons/tokens/:token?transfer=:transfer&couponId=:couponId',
    'CouponTokenDetailByToken',
  ),
  OPEN_TABLE: open('open_table?t=:t&u=:u&v=:v&d=:d&p=:p&e=:e&s=:s', 'OpenTableModal'),
  REQUIRE_IN_APP_SCANNER_MODAL: open('require_in_app_scanner', 'RequireInAppScannerModal'),
  ORDER_METHOD: open('order_method/:code', 'OrderMethodModal'),
  ASSIGN_ORDER: open('assign_order/:referenceNumber', 'AssignOrderModal'),
  ASSISTANCE_REQUESTS_ATTENDED: open('assistance-requests-attended', 'AssistanceRequestAttendedModalDialog'),
} as const satisfies Record<string, DeepLinkEntry>;

export type DeepLinkKey = keyof typeof deeplinks;

const isDeepLinkKey = (key: string): key is DeepLinkKey => Object.hasOwn(deeplinks, key);

const asText = (value: Json) => String(value ?? '');

/** Fills ":name" by the value of that name; other names stay as they are. */
export const sprintf = (template = '', params: LinkParams = {}) =>
  template.replace(/:(\w+)/g, (placeholder, name: string) =>
    Object.hasOwn(params, name) ? asText(params[name]) : placeholder,
  );

/** { 'filters|brandCode': 'a' } becomes { filters: { brandCode: 'a' } }. */
export function convertPipeToNestedParams(params?: LinkParams | null): LinkParams {
  return Object.entries(params ?? {}).reduce((nested, [key, value]) => {
    const [first = '', second] = key.split('|');
    return deepMerge(nested, Object.fromEntries([[first, first && second ? { [second]: value } : value]]));
  }, {});
}

/** The inverse, one level deep. */
export function convertNestedParamsToPipe(params?: LinkParams | null): LinkParams {
  return Object.fromEntries(
    Object.entries(params ?? {}).flatMap(([key, value]) =>
      isRecord(value) || Array.isArray(value)
        ? Object.entries(value).map(([member, inner]) => [`${key}|${member}`, inner])
        : [[key, value]],
    ),
  );
}

/** The path and the parameters with which a link reaches a destination. */
export function convertDeeplinkToPathAndParams(key: string, params: LinkParams = {}): PathAndParams | null {
  if (!isDeepLinkKey(key)) return null;
  const { path, routeName } = deeplinks[key];
  const [place = '', query = ''] = path.split('?');
  const named = [...query.matchAll(/([^&=]+)=:(\w+)/g)].flatMap(([, name = '', param = '']) => {
    const value = Object.hasOwn(params, param) ? asText(params[param]) : '';
    return value ? [[name, value]] : [];
  });
  return {
    path: place.replace(/:(\w+)/g, (_, name: string) => encodeURIComponent(asText(params[name]))),
    routeName,
    params: convertPipeToNestedParams({ ...params, ...Object.fromEntries(named) }),
  };
}

const segments = (path: string) => path.split('/').filter(Boolean);

/** The destination of an application path, with the values of its placeholders. */
export function findDeeplink(path: string): { entry: DeepLinkEntry; params: LinkParams } | undefined {
  const given = segments(path);
  for (const entry of Object.values<DeepLinkEntry>(deeplinks)) {
    const template = segments(entry.path.split('?')[0]!);
    const fits =
      template.length === given.length &&
      template.every((part, index) => part.startsWith(':') || part === given[index]);
    if (fits) {
      const bound = template.flatMap((part, index) =>
        part.startsWith(':') ? [[part.slice(1), decodeUrlSafely(given[index]!)]] : [],
      );
      return { entry, params: Object.fromEntries(bound) };
    }
  }
}

/** Whether a destination, named by its route or by its path, needs a signed-in customer. */
export function isDeeplinkAuthenticationRequired(target?: { path?: string; routeName?: string } | null) {
  const routeName = target?.routeName || findDeeplink(target?.path ?? '')?.entry.routeName;
  const entry = Object.values<DeepLinkEntry>(deeplinks).find((one) => one.routeName === routeName);
  return entry?.authenticate ?? findRoutesByName(routeName ?? '').some(({ requireLogin }) => requireLogin);
}

type Destination = [key: DeepLinkKey, params?: LinkParams] | null;

function productsDestination(query: LinkParams, title: Json): Destination {
  if (query.brandCodes) return ['SHOP_BRAND', { brandCode: query.brandCodes, title }];
  if (query.categoryCode) return ['SHOP_CATEGORY', { categoryCode: query.categoryCode, title }];
  if (query.deptCode) return ['SHOP_DEPARTMENT', { departmentCode: query.deptCode, title }];
  if (query.productGroupCode) {
    return ['SHOP_PRODUCT_GROUP', { productGroupCode: query.productGroupCode, title }];
  }
  return ['SHOP_HOME'];
}

/** Where a tap on a push notification leads; null when it leads nowhere. */
export function mapPushNotificationPayloadToRoute(
  payload: LinkParams = {},
  furtherTypes: Record<string, Destination> = {},
): PathAndParams | null {
  const { type, id, title, body, query, slug = '', productId = null, orderId = null } = toCamelCase(payload);
  const destinations: Record<string, Destination> = {
    colorOption: ['SHOP_PRODUCT_DETAIL', { productId, colorOptionId: id }],
    order: ['USER_ORDER_DETAIL', { orderId: id }],
    product: ['SHOP_PRODUCT_DETAIL', { productId: id, colorOptionId: null }],
    products: productsDestination(query ?? {}, title),
    returnRequest: ['USER_ORDER_DETAIL', { orderId }],
    store: ['HOME_STORE_DETAIL', { storeId: id }],
    page: ['PAGE', { slug, title }],
    article: ['ARTICLE_DETAIL', { articleId: id }],
    couponToken: ['USER_COUPON_TOKEN_DETAIL', { couponTokenId: id }],
    assistanceRequest: ['ASSISTANCE_REQUESTS_ATTENDED', { title, body }],
    ...furtherTypes,
    beautyAssistantSessions: null,
    contentGroup: null,
    dynamicTemplate: null,
  };
  const name = camelCase(asText(type));
  const destination = Object.hasOwn(destinations, name) ? destinations[name] : null;
  return destination ? convertDeeplinkToPathAndParams(...destination) : null;
}
