/** Trackers whose events go only to the shop's own server. */
import { type EventFields, sendToServer, toDatabinField } from './send-event';

/**
 * Copies exactly the listed names. Other input is lost, and a listed name that is absent yields a
 * key with the value undefined rather than no key.
 */
const pick = (fields: Record<string, unknown>, names: readonly string[]) =>
  Object.fromEntries(names.map((name) => [name, fields[name]]));

/**
 * Creates a tracker that sends `topLevelFields` directly in the event and nests `dataFields` in `eventData`.
 */
const createTracker =
  <Top extends string = never, Data extends string = never>(
    name: string,
    topLevelFields: Top[],
    dataFields: Data[] = [],
  ) =>
  (fields: EventFields<Top | Data> = {}) =>
    sendToServer(name, { ...pick(fields, topLevelFields), eventData: pick(fields, dataFields) });

/**
 * Trackers made here differ just in event name; each accepts an optional slug name and sends it as
 * `eventData.databin.slugName`.
 */
const createCheckoutTracker =
  (name: string) =>
  ({ slugName }: EventFields<'slugName'> = {}) =>
    sendToServer(name, { eventData: toDatabinField(slugName) });

/**
 * Uses the caller's `value` as `eventValue`, with no default and no conversion.
 */
const createValueTracker =
  (name: string) =>
  ({ value }: EventFields<'value'> = {}) =>
    sendToServer(name, { eventValue: value });

/**
 * Date.now() must stay inside the returned function, so that each call sends its own time in
 * milliseconds. Evaluated outside it, the time would be frozen at module load.
 */
const createTimestampTracker = (name: string) => () => sendToServer(name, { eventValue: Date.now() });

/**
 * The annotation matters: with an inferred string[], createTracker would lose the field names from
 * its type and accept misspelt ones. The array cannot be readonly, because createTracker expects
 * mutable arrays.
 */
const productColourFields: ('productId' | 'colorOptionId')[] = ['productId', 'colorOptionId'];
/**
 * Shared by the five QR code scan trackers below; adding a name here adds the field to all of
 * their events.
 */
const scanFields: ('scanDataType' | 'scanData' | 'scanRawData')[] = [
  'scanDataType',
  'scanData',
  'scanRawData',
];

/**
 * No data fields are listed, so both IDs sit beside an empty object: { productId: 1,
 * colorOptionId: 2, eventData: {} }.
 */
export const trackAddToFavourite = createTracker('customer_add_favourite', productColourFields);
export const trackAppStateActive = createTimestampTracker('customer_app_state_active');
export const trackAppStateBackground = createTimestampTracker('customer_app_state_background');
export const trackCancelCall = createValueTracker('customer_cancel_call');
export const trackCheckoutComplimentarySample = createValueTracker('customer_checkout_complimentary_sample');
export const trackCheckoutConfirm = createCheckoutTracker('customer_checkout_confirm');
export const trackCheckoutDeliveryAddress = createCheckoutTracker('customer_checkout_delivery_address');
export const trackCheckoutDeliveryDatetime = createCheckoutTracker('customer_checkout_delivery_datetime');
export const trackCheckoutRemoveCoupon = createCheckoutTracker('customer_checkout_remove_coupon');
export const trackCheckoutStoreDetail = createCheckoutTracker('customer_checkout_store_detail');
export const trackCheckoutStoreLocator = createCheckoutTracker('customer_checkout_store_locator');
/**
 * With no top-level names, a call with { id: 4, code: 'red' } sends both inside `eventData`, where
 * hexValue and state are undefined.
 */
export const trackColorSwatchClick = createTracker(
  'customer_click_color_swatch',
  [],
  ['hexValue', 'id', 'code', 'state'],
);
export const trackDislikeRecommendation = createTracker(
  'customer_dislike_recommendation',
  productColourFields,
);
export const trackDrawerMenuItemClick = createTracker(
  'customer_click_drawer_menu_item',
  [],
  ['item', 'position', 'section'],
);
export const trackDropdownMenuItemClick = createTracker(
  'customer_click_dropdown_menu_item',
  [],
  ['position', 'code', 'type'],
);
export const trackLikeRecommendation = createTracker('customer_like_recommendation', productColourFields);
/**
 * `error` is passed on as given, nested with the phone number in `eventData`.
 */
export const trackLoginFail = createTracker('customer_login_fail', [], ['phone', 'error']);
export const trackLogout = createTimestampTracker('customer_logout');
export const trackMemberQrcodeView = createTracker('customer_view_member_qr_code', [], ['screen']);
export const trackProfileMenuItemClick = createTracker(
  'customer_click_profile_menu_item',
  [],
  ['key', 'label', 'enabled', 'position', 'section'],
);
export const trackRemoveFromFavourite = createTracker('customer_remove_favourite', productColourFields);
export const trackResendEmailCodeClick = createTracker('customer_click_resend_email_code', [], ['email']);
export const trackResendSmsCodeClick = createTracker('customer_click_resend_sms_code', [], ['phone']);
/**
 * The one tracker here with both lists filled: IDs stay at the top level, while scan details are
 * nested, including scanHardware, which scanFields lacks.
 */
export const trackScanItem = createTracker(
  'customer_scan_item',
  ['colorOptionId', 'itemId', 'productId', 'sizeOptionId'],
  ['scanData', 'scanDataType', 'scanHardware', 'scanRawData'],
);
export const trackScanKioskQrcode = createTracker('customer_scan_kiosk_qr_code', [], scanFields);
export const trackScanMirrorQrcode = createTracker('customer_scan_mirror_qr_code', [], scanFields);
export const trackScanPageQrcode = createTracker('customer_scan_page_qr_code', [], scanFields);
export const trackScanProductListQrcode = createTracker('customer_scan_productlist_qr_code', [], scanFields);
export const trackScanUriQrcode = createTracker('customer_scan_uri_qr_code', [], scanFields);
export const trackSmsConfirmClick = createTracker('customer_click_sms_confirm', [], ['phone']);

/**
 * The order reference is repeated at the top level and in `eventData`. A call without arguments
 * still sends the event, with these values undefined.
 */
export const trackCheckoutCancelPayment = ({
  orderReferenceNumber,
  slugName,
}: EventFields<'orderReferenceNumber' | 'slugName'> = {}) =>
  sendToServer('customer_checkout_cancel_payment', {
    orderReferenceNumber,
    eventData: { orderReferenceNumber, ...toDatabinField(slugName) },
  });

/**
 * For { id: 5, type: 'order', sentAt: 'now' } the three fields arrive under
 * `eventData.pushMessage`; pick keeps the rest of a message out.
 */
export const trackReadPushMessage = (pushMessage: EventFields<'id' | 'type' | 'sentAt'> = {}) =>
  sendToServer('customer_read_push_message', {
    eventData: { pushMessage: pick(pushMessage, ['id', 'type', 'sentAt']) },
  });
