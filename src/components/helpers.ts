// Re-exports all shared functions. Importing this file loads all of their modules, so the app itself imports
// each function from its own module.
export { cancelRequest } from '@/api/cancel-request';
export {
  getApiAbsoluteUrl,
  getApiAndCommerceCode,
  getDeviceUDID as getDeviceUdid,
  isErrorExist,
  resolveBody,
  resolveHeaders,
  resolveParams,
} from '@/api/client';
export { getAllDataInParallel } from '@/api/create-fetch-all';
export { getSchemaParams } from '@/api/endpoint';
export { convertResponseToErrorObject, getErrorMessageByCode } from '@/api/error';
export { getPriceTemplate } from '@/api/price-template';
export { getObjectForCurrentBuild } from '@/core/config';
export { pascalCase } from '@/core/key-case';
export { getLocaleParam, mapRealLocaleToKnownLocale } from '@/core/locale';
export { getSetting, sprintf2 } from '@/core/settings';
export { Address as addressHelper, formatAddress } from '@/helpers/address';
export {
  findDeep,
  getCategories,
  getCategoryById,
  getCategoryPath,
  getShoppableCategories,
} from '@/helpers/catalogue';
export { dateTime, formatPeriod } from '@/helpers/dates';
export { resolveDeliveryType } from '@/helpers/delivery-types';
export { alertErrorMessage, HandleError as handleError } from '@/helpers/errors';
export { getStoreInfoFromDescription, getTextFromHtml, stripHtml } from '@/helpers/html';
export { convertItemsToSectionList, getAllData, keyExtractor } from '@/helpers/lists';
export { formatCurrency, formatNumber, parseLoyaltyPoints, taxHelper } from '@/helpers/money';
export { nameOrderHelper } from '@/helpers/names';
export { getCustomerOrderNo } from '@/helpers/order-labels';
export { generateTimeslots, getCurrentSlotCode } from '@/helpers/ordering-periods';
export { findPaymentProviderByType, getPaymentProviderType } from '@/helpers/payment-providers';
export { getDefaultSortOption, getFilterTypeExcludeClear, getSortByList } from '@/helpers/sorting';
export {
  getCountableQuantities,
  isSkuAllowToCheckout,
  isSkuSoldOut,
  parseStockLevel,
} from '@/helpers/stock';
export {
  atob,
  b64ToBlob,
  btoa,
  getCharacterCounts,
  getTickTime,
  isNotNullOrUndefined,
  isNullOrUndefined,
  postMessage,
  wait,
} from '@/helpers/utils';
export {
  getAddressValidationSchema,
  getUserValidationSchema,
  isAscii,
  isGtinValid,
  isUserProfileComplete,
} from '@/helpers/validation';
export {
  mapContentGroupPayloadToRoute,
  mapCustomLinkToRoute,
  sanitizedFilters,
} from '@/services/linking/custom-links';
export {
  convertDeeplinkToPathAndParams,
  convertNestedParamsToPipe,
  convertPipeToNestedParams,
  deeplinks,
  isDeeplinkAuthenticationRequired,
  mapPushNotificationPayloadToRoute,
  sprintf,
} from '@/services/linking/deep-links';
export { logTracker } from '@/services/system/log-tracker';
export { convertNotificationReceivedToPayload } from '@/services/system/push-notification-manager';
export { restartIfLocaleChanged } from '@/services/system/restart-alert';
export {
  createStyleSheet,
  getColorScheme,
  getStyleProperty,
  hexToHsl,
  hexToRgba,
  hsla,
  membershipGradientColors,
  ratioToDecimal,
  rgba,
} from '@/theme';
export { getHtmlPage } from '@/theme/html-page';
export { runReanimatedTimer } from './layout/reanimated-timer';
export {
  connectHandleBackButtonView,
  withNavigationControlByCommerceTypeChange,
} from './layout/screen-wrappers';
export { connectEmailTokenEvent, connectSmsEvent } from './layout/screen-wrappers/connect-token-event';
