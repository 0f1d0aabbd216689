/** Events that go to the shop's server alone, each under the name of its tracker. */
import { databin, type Fields, toServer } from './report';

/**
 * Fields outside `names` are dropped, and a listed field that was not given stays as a key with
 * the value undefined.
 */
const pick = (given: Record<string, unknown>, names: readonly string[]) =>
  Object.fromEntries(names.map((name) => [name, given[name]]));

/** An event with the fields `top`, and with the fields `data` in its data record. */
const event =
  <Top extends string = never, Data extends string = never>(name: string, top: Top[], data: Data[] = []) =>
  (given: Fields<Top | Data> = {}) =>
    toServer(name, { ...pick(given, top), eventData: pick(given, data) });

/**
 * The resulting tracker takes only the slug name and nests it as `databin.slugName` in the event
 * data.
 */
const atCheckout =
  (name: string) =>
  ({ slugName }: Fields<'slugName'> = {}) =>
    toServer(name, { eventData: databin(slugName) });

/**
 * The value is passed on unchanged, and stays undefined if the caller gives none.
 */
const withValue =
  (name: string) =>
  ({ value }: Fields<'value'> = {}) =>
    toServer(name, { eventValue: value });

/**
 * The inner function reads the clock at each call, so the value is the moment of the event in
 * milliseconds, not the time at which this module was loaded.
 */
const withTime = (name: string) => () => toServer(name, { eventValue: Date.now() });

/**
 * The explicit type keeps the two literal names. As a plain string[] it would make `event` accept
 * any field name without a compile error.
 */
const colour: ('productId' | 'colorOptionId')[] = ['productId', 'colorOptionId'];
const scan: ('scanDataType' | 'scanData' | 'scanRawData')[] = ['scanDataType', 'scanData', 'scanRawData'];

/**
 * { productId: 1, colorOptionId: 2 } becomes two top-level fields beside an empty `eventData`,
 * since no data names are listed.
 */
export const trackAddToFavourite = event('customer_add_favourite', colour);
export const trackAppStateActive = withTime('customer_app_state_active');
export const trackAppStateBackground = withTime('customer_app_state_background');
export const trackCancelCall = withValue('customer_cancel_call');
export const trackCheckoutComplimentarySample = withValue('customer_checkout_complimentary_sample');
export const trackCheckoutConfirm = atCheckout('customer_checkout_confirm');
export const trackCheckoutDeliveryAddress = atCheckout('customer_checkout_delivery_address');
export const trackCheckoutDeliveryDatetime = atCheckout('customer_checkout_delivery_datetime');
export const trackCheckoutRemoveCoupon = atCheckout('customer_checkout_remove_coupon');
export const trackCheckoutStoreDetail = atCheckout('customer_checkout_store_detail');
export const trackCheckoutStoreLocator = atCheckout('customer_checkout_store_locator');
/**
 * The empty first list leaves none of the input at the top level: all four fields go into
 * `eventData`.
 */
export const trackColorSwatchClick = event(
  'customer_click_color_swatch',
  [],
  ['hexValue', 'id', 'code', 'state'],
);
export const trackDislikeRecommendation = event('customer_dislike_recommendation', colour);
export const trackDrawerMenuItemClick = event(
  'customer_click_drawer_menu_item',
  [],
  ['item', 'position', 'section'],
);
export const trackDropdownMenuItemClick = event(
  'customer_click_dropdown_menu_item',
  [],
  ['position', 'code', 'type'],
);
export const trackLikeRecommendation = event('customer_like_recommendation', colour);
export const trackLoginFail = event('customer_login_fail', [], ['phone', 'error']);
export const trackLogout = withTime('customer_logout');
export const trackMemberQrcodeView = event('customer_view_member_qr_code', [], ['screen']);
export const trackProfileMenuItemClick = event(
  'customer_click_profile_menu_item',
  [],
  ['key', 'label', 'enabled', 'position', 'section'],
);
export const trackRemoveFromFavourite = event('customer_remove_favourite', colour);
export const trackResendEmailCodeClick = event('customer_click_resend_email_code', [], ['email']);
export const trackResendSmsCodeClick = event('customer_click_resend_sms_code', [], ['phone']);
/**
 * Splits its input: the four IDs go to the top level, and the details of the scan into
 * `eventData`.
 */
export const trackScanItem = event(
  'customer_scan_item',
  ['colorOptionId', 'itemId', 'productId', 'sizeOptionId'],
  ['scanData', 'scanDataType', 'scanHardware', 'scanRawData'],
);
/**
 * The five trackers that share `scan` differ only in event name; changing that list changes all of
 * them.
 */
export const trackScanKioskQrcode = event('customer_scan_kiosk_qr_code', [], scan);
export const trackScanMirrorQrcode = event('customer_scan_mirror_qr_code', [], scan);
export const trackScanPageQrcode = event('customer_scan_page_qr_code', [], scan);
export const trackScanProductListQrcode = event('customer_scan_productlist_qr_code', [], scan);
export const trackScanUriQrcode = event('customer_scan_uri_qr_code', [], scan);
export const trackSmsConfirmClick = event('customer_click_sms_confirm', [], ['phone']);

/**
 * Sends the order reference twice, at the top level and inside `eventData`, where the slug name
 * joins it.
 */
export const trackCheckoutCancelPayment = ({
  orderReferenceNumber,
  slugName,
}: Fields<'orderReferenceNumber' | 'slugName'> = {}) =>
  toServer('customer_checkout_cancel_payment', {
    orderReferenceNumber,
    eventData: { orderReferenceNumber, ...databin(slugName) },
  });

/**
 * Wraps the picked fields once more, so the ID ends up as `eventData.pushMessage.id`; further
 * fields of the message are not sent.
 */
export const trackReadPushMessage = (pushMessage: Fields<'id' | 'type' | 'sentAt'> = {}) =>
  toServer('customer_read_push_message', {
    eventData: { pushMessage: pick(pushMessage, ['id', 'type', 'sentAt']) },
  });
