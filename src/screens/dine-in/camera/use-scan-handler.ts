/*
 * Opens the screen that a scanned code points to. `handleScannedResult` gets a target from
 * `parseScannedCode` and switches on its `kind`; each handler then tracks the scan and navigates.
 * The handlers for barcodes, items and kiosk lists first wait for `lookUp`, which reports a
 * failure itself and returns `undefined`, so they need only stop on a missing response. All error
 * alerts go through `showScanError`, and dismissing one with its button ends the loading state.
 */
import { useState } from 'react';
import { fetchDatabinsBySlugName } from '@/api/endpoints/content';
import { fetchProductByUpcCode } from '@/api/endpoints/products';
import { fetchItemByRef } from '@/api/endpoints/support';
import { useRequestScope } from '@/api/scope';
import type { ApiError } from '@/core/api-error';
import { isEmpty } from '@/core/json';
import { camelCase } from '@/core/key-case';
import { type TranslationKey, t } from '@/core/locale';
import { navigator as appNavigator, useNavigator } from '@/core/navigator';
import type { Item } from '@/core/records';
import { showAlert } from '@/platform/alert';
import { track } from '@/services/analytics/track';
import { isDeeplinkAuthenticationRequired } from '@/services/linking/deep-links';
import { getCustomRoutes } from '@/services/linking/links';
import { logTracker } from '@/services/system/log-tracker';
import { parseScannedCode, type ScanTarget } from './parse-scanned-code';

export interface ScanOptions {
  /** What to do with an unrecognised code. "assignOrder" assigns the order with this code to the customer. */
  scanNotRecognizedAction?: string;
  isLoggedIn: boolean;
}

/**
 * Picks the union member with the given `kind`, so each handler can read just the fields of its
 * own target.
 */
type ScanTargetOf<Kind> = Extract<ScanTarget, { kind: Kind }>;

/** Returns a handler that opens the target of a scanned code. `loading` is true during a server lookup. */
export function useScanHandler({ scanNotRecognizedAction = '', isLoggedIn }: ScanOptions) {
  const navigator = useNavigator();
  const scope = useRequestScope();
  const [loading, setLoading] = useState(false);
  // The only place that resets `loading`. It is tied to the alert's button, so `loading` stays
  // true while a lookup's error alert is waiting for an answer.
  const handleScanReject = () => setLoading(false);

  const showScanError = (message: string) =>
    showAlert({ title: '', message, buttons: [{ text: t('ui.alert.ok'), onPress: handleScanReject }] });

  /** Waits for a lookup request. If it fails, shows an alert and returns `undefined`. */
  async function lookUp<LookupResult>(request: Promise<LookupResult>, errorKey: TranslationKey) {
    // The caller has already started the request when it passes the promise in, so this flag only
    // reports the wait and does not hold the request back.
    setLoading(true);
    try {
      // Awaiting inside the `try` is what brings a rejected request into the `catch`. A plain
      // `return request` would reject in the caller, which has no error handling of its own.
      return await request;
    } catch (failure) {
      // No alert is shown once the scope is closed, and `loading` is left as it is.
      if (scope.isClosed()) return;
      // The cast proves nothing at runtime, hence the `?.` and the `?? {}`: a rejection of another
      // shape gives an undefined `code` and so the text for `errorKey`. Code 0 with the message
      // "Offline" shows "Offline"; code 500 shows the text for `errorKey`.
      const { code, message } = (failure as ApiError | undefined)?.generalError ?? {};
      // Show a network error's own message, because `errorKey` would wrongly say that the code is unknown.
      showScanError(code === 0 && message ? message : t(errorKey));
    }
  }

  // The order matters: `back()` leaves the camera, then the product page is pushed on the app-wide
  // navigator. If the response has no product ID, only the step back happens.
  function openProduct({ productId, colorOptionId }: Omit<Item, 'id'>) {
    navigator.back();
    if (productId) appNavigator.push('ProductDetail', { productId, colorOptionId });
  }

  async function handleUpcCode(code: string) {
    const response = await lookUp(fetchProductByUpcCode({ code }, scope), 'ui.alert.qrCode.productNotFound');
    if (!response) return;
    const { productId, colorOptionId, sizeOptionId } = response.sku;
    openProduct(response.sku);
    // The raw and the parsed value are the same here, because a barcode is looked up exactly as
    // scanned.
    const scanDetails = { scanDataType: 'upc', scanData: code, scanRawData: code, scanHardware: 'camera' };
    track('trackScanItem', { productId, colorOptionId, sizeOptionId, ...scanDetails });
  }

  async function handleItemScanned({ ref }: ScanTargetOf<'item'>, scanRawData: string) {
    const response = await lookUp(fetchItemByRef({ ref }, scope), 'ui.alert.qrCode.scanError');
    if (!response) return;
    // `ref` is the part used for the lookup, while `scanRawData` keeps the complete scanned text
    // for analytics.
    const scanDetails = { scanDataType: 'epc', scanData: ref, scanRawData, scanHardware: 'camera' };
    track('trackScanItem', { itemId: response.item.id, ...scanDetails });
    openProduct(response.item);
  }

  function handlePageScanned({ page }: ScanTargetOf<'page'>, scanRawData: string) {
    // A page target has either an ID or a slug, and the `in` check tells the two apart. An empty
    // value counts as not found, and then the scan is not tracked.
    const scanData = 'id' in page ? page.id : page.slug;
    if (!scanData) return showScanError(t('ui.alert.qrCode.pageNotFound'));
    track('trackScanPageQrcode', { scanDataType: 'page', scanData, scanRawData });
    navigator.replace('PageModal', page);
  }

  async function handleKioskAddToCartScanned({ slugName }: ScanTargetOf<'kiosk'>, scanRawData: string) {
    const response = await lookUp(fetchDatabinsBySlugName({ slugName }, scope), 'ui.alert.qrCode.scanError');
    if (!response) return;
    const { dataBin } = response;
    track('trackScanKioskQrcode', { scanDataType: 'shopping_list', scanData: slugName, scanRawData });
    // This check comes after tracking but before `back()`: a kiosk list without SKUs is still
    // counted, and the error appears while the camera is open.
    if (isEmpty(dataBin?.data?.skus)) return showScanError(t('ui.alert.qrCode.scanError'));
    navigator.back();
    // Hands the fetched data to the cart along with the slug. Nothing reaches the cart screen
    // unless the customer answers yes, and by then this screen has been left, hence the app-wide
    // navigator.
    const moveToCart = () => appNavigator.navigate('Cart', { kiosk: { slugName, data: { dataBin } } });
    showAlert({
      title: '',
      message: t('ui.alert.confirmKioskItemMoveToCart'),
      buttons: [{ text: t('ui.alert.no') }, { text: t('ui.alert.yes'), onPress: moveToCart }],
    });
  }

  function handleProductListPageScanned(
    { query, filters }: ScanTargetOf<'productList'>,
    scanRawData: string,
  ) {
    // Switches to the shop first, so the list pushed next opens on top of it.
    appNavigator.navigate('Shop');
    // Use `push`, because `navigate` would keep the title and the other filters of an open product list.
    appNavigator.push('Products', { filters });
    // `scanDataType` and `scanData` must follow the same condition, so that the type describes the
    // value. A group code `A1` is reported as `product_group_code` with `A1`; without one, the
    // full query goes out as `filters`.
    const { productGroupCode } = filters;
    track('trackScanProductListQrcode', {
      scanDataType: productGroupCode ? 'product_group_code' : 'filters',
      scanData: productGroupCode || query,
      scanRawData,
    });
  }

  function handleLinkScanned({ routeName, params }: ScanTargetOf<'link'>, inAppCameraScanData: string) {
    // Built before the login check, because both branches need it: the check and the login screen
    // take the route with its parameters, and direct navigation uses the parameters alone.
    const destination = { routeName, params: { ...params, inAppCameraScanData } };
    if (!isLoggedIn && isDeeplinkAuthenticationRequired(destination))
      navigator.replace('LoginRegisterModal', { attemptedPathAndParams: destination });
    else navigator.navigate(routeName, destination.params as never);
  }

  function handleScannedResult(text: string) {
    // The routes are fetched on every scan and not kept in the hook, so the latest ones are used.
    const target = parseScannedCode(text, getCustomRoutes());
    // Don't log the scanned text, which may identify a member or a table.
    const routeName = target.kind === 'link' ? target.routeName : undefined;
    logTracker.verbose({
      message: 'QRCODE_SCAN: navigate scanned result',
      error: { message: { kind: target.kind, routeName } },
    });
    switch (target.kind) {
      case 'upc':
        return handleUpcCode(text);
      case 'item':
        return handleItemScanned(target, text);
      case 'page':
        return handlePageScanned(target, text);
      case 'kiosk':
        return handleKioskAddToCartScanned(target, text);
      case 'productList':
        return handleProductListPageScanned(target, text);
      case 'link':
        return handleLinkScanned(target, text);
      default:
        return camelCase(scanNotRecognizedAction) === 'assignOrder'
          ? navigator.navigate('AssignOrderModal', { data: text })
          : showScanError(t('ui.alert.qrCode.notRecognized'));
    }
  }

  return { loading, handleScannedResult };
}
