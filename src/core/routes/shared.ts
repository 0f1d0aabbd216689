import type { RouteDefinition } from './definition';

/** The parameters that a link to a product list may set. Those ending in "Eq" come from the categories of the shop page. */
export const productListLink = [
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

/** The parameters that a link may give several times, as a list. Every other one is a single text. */
export const linkLists: readonly string[] = productListLink.filter(
  (key) => !['title', 'filters|keywords', 'filters|sortBy'].includes(key),
);

export const productDetail = {
  screen: 'ProductDetailScreen',
  path: 'product/:productId',
  link: ['colorOptionId'],
  header: { title: 'navigation.productDetail.title', right: 'shareProduct' },
} as const satisfies RouteDefinition;

/** The search page that the search button of every product list opens. */
export const productSearch = {
  screen: 'ProductsScreen',
  path: 'productSearch',
  link: productListLink,
  params: { searchMode: true },
  header: { title: 'navigation.shopHome.title', titleParam: 'title' },
} as const satisfies RouteDefinition;

/** The owned tokens of one coupon. */
export const couponTokensGroup = {
  screen: 'CouponTokensScreen',
  path: 'coupon_tokens/by_coupon/:filters|couponId',
  params: { schemaType: 'couponTokensGroupByCoupon' },
  requireLogin: true,
  header: { title: 'navigation.CouponTokensGroup.title', titleParam: 'title' },
} as const satisfies RouteDefinition;

/** The thank-you screens end a checkout and must not run twice, so a reload shows the order itself. */
export const placedOrder = { reloadPath: '/user/orders/:orderId', isAvailableOffline: true } as const;

/** The steps of paying, the same in every stack from which something can be bought. */
export const payment = {
  CheckoutPayment: {
    screen: 'CheckoutPaymentScreen',
    header: { titleParam: 'title', left: 'published' },
    swipeBack: false,
  },
  HtmlPaymentForm: {
    screen: 'HtmlPaymentFormScreen',
    header: { title: 'navigation.htmlPaymentForm.title', titleParam: 'title', left: 'published' },
    swipeBack: false,
  },
  CheckoutComplete: {
    ...placedOrder,
    screen: 'OrderDetailScreen',
    header: { title: 'navigation.checkoutComplete.title', left: 'nothing' },
    swipeBack: false,
  },
} as const satisfies Record<string, RouteDefinition>;

export const orderConfirmation = {
  screen: 'CheckoutOrderConfirmationScreen',
  header: { title: 'navigation.checkout.title', left: 'nothing' },
  look: 'clear',
  swipeBack: false,
} as const satisfies RouteDefinition;
