import type { RouteDefinition } from './definition';

/**
 * The parameters that a link to a product list may set. Category links on the shop page use the keys that end
 * in "Eq".
 */
export const productListLinkParams = [
  'title',
  'filters|activeCustomLabelCode',
  'filters|activeCustomLabelIds',
  'filters|brandCode',
  'filters|categoryCode',
  'filters|categoryCodeEq',
  'filters|colorMasterCode',
  'filters|departmentCode',
  'filters|departmentCodeEq',
  'filters|keywords',
  'filters|labelMasterCode',
  'filters|productGroupCode',
  'filters|productGroupId',
  'filters|productGroupIds',
  'filters|sizeMasterCode',
  'filters|sortBy',
] as const;

/** The link parameters that can be arrays. All others are single strings. */
export const arrayLinkParams: readonly string[] = productListLinkParams.filter(
  (key) => !['title', 'filters|keywords', 'filters|sortBy'].includes(key),
);

export const productDetailRoute = {
  screen: 'ProductDetailScreen',
  path: 'product/:productId',
  linkParams: ['colorOptionId'],
  header: { title: 'navigation.productDetail.title', right: 'shareProduct' },
} as const satisfies RouteDefinition;

/** The route that opens when the customer presses the search button of a product list. */
export const productSearchRoute = {
  screen: 'ProductsScreen',
  path: 'productSearch',
  linkParams: productListLinkParams,
  params: { searchMode: true },
  header: { title: 'navigation.shopHome.title', titleParam: 'title' },
} as const satisfies RouteDefinition;

/** Lists all coupon tokens that the customer has for one coupon. */
export const couponTokensGroupRoute = {
  screen: 'CouponTokensScreen',
  path: 'coupon_tokens/by_coupon/:filters|couponId',
  params: { schemaType: 'couponTokensGroupByCoupon' },
  requireLogin: true,
  header: { title: 'navigation.CouponTokensGroup.title', titleParam: 'title' },
} as const satisfies RouteDefinition;

/**
 * Options for the screens that follow a completed checkout. A reload opens the order page instead, so that
 * the checkout is not completed twice.
 */
export const completedCheckoutOptions = {
  reloadPath: '/user/orders/:orderId',
  isAvailableOffline: true,
} as const;

/** The payment screens, which every stack with a checkout includes. */
export const paymentRoutes = {
  CheckoutPayment: {
    screen: 'CheckoutPaymentScreen',
    header: { titleParam: 'title', left: 'published' },
    canSwipeBack: false,
  },
  HtmlPaymentForm: {
    screen: 'HtmlPaymentFormScreen',
    header: { title: 'navigation.htmlPaymentForm.title', titleParam: 'title', left: 'published' },
    canSwipeBack: false,
  },
  CheckoutComplete: {
    ...completedCheckoutOptions,
    screen: 'OrderDetailScreen',
    header: { title: 'navigation.checkoutComplete.title', left: 'nothing' },
    canSwipeBack: false,
  },
} as const satisfies Record<string, RouteDefinition>;

export const orderConfirmationRoute = {
  screen: 'CheckoutOrderConfirmationScreen',
  header: { title: 'navigation.checkout.title', left: 'nothing' },
  look: 'clear',
  canSwipeBack: false,
} as const satisfies RouteDefinition;
