/*
 * Takes the text of a scanned code, has `readCode` classify it and runs the handler for that kind.
 * Barcodes, items and kiosk lists need a server lookup through `lookUp`, while pages, product
 * lists and links navigate straight away. Failures end in an alert from `reject`, whose button
 * also clears the loading state. Two navigators are in play: the screen's own one leaves or
 * replaces the camera, and the app-wide one opens screens after that.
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
import { customRoutes } from '@/services/linking/links';
import { logTracker } from '@/services/system/log-tracker';
import { type Meaning, readCode } from './read-code';

export interface ScanOptions {
  /** With "assignOrder", an unrecognised code is treated as an order to claim. */
  scanNotRecognizedAction?: string;
  isLoggedIn: boolean;
}

type Of<Kind> = Extract<Meaning, { kind: Kind }>;

/** Opens what a scanned text refers to. `loading` is true while it is looked up on the server. */
export function useScanDispatch({ scanNotRecognizedAction = '', isLoggedIn }: ScanOptions) {
  const navigator = useNavigator();
  const scope = useRequestScope();
  // Turns true in `lookUp` and goes back to false only through the button of a `reject` alert.
  // After a successful lookup it stays true while the handler navigates away.
  const [loading, setLoading] = useState(false);
  const handleScanReject = () => setLoading(false);

  const reject = (message: string) =>
    showAlert({ title: '', message, buttons: [{ text: t('ui.alert.ok'), onPress: handleScanReject }] });

  /** After a failure it shows an alert and resolves with undefined. */
  async function lookUp<Reply>(request: Promise<Reply>, refusal: TranslationKey) {
    setLoading(true);
    try {
      // The `await` is needed here: returning the bare promise would let a rejection bypass the
      // `catch` below.
      return await request;
    } catch (failure) {
      // Once the request scope is closed, the failure is dropped without an alert. The caller gets
      // undefined and stops, just as after a reported failure.
      if (scope.isClosed()) return;
      // A rejection without `generalError` leaves both fields undefined and ends in the refusal
      // text. Code 0 with a message shows that message; code 404, or code 0 without a message,
      // shows `t(refusal)`.
      const { code, message } = (failure as ApiError | undefined)?.generalError ?? {};
      // A network failure must not be reported as an unknown code.
      reject(code === 0 && message ? message : t(refusal));
    }
  }

  // Accepts a SKU as well as an item, because only these two IDs are needed. It goes back first,
  // so the product page is not stacked on the camera. Without a product ID the customer just
  // returns to the previous screen.
  function openProduct({ productId, colorOptionId }: Omit<Item, 'id'>) {
    navigator.back();
    if (productId) appNavigator.push('ProductDetail', { productId, colorOptionId });
  }

  async function handleUpcCode(code: string) {
    const reply = await lookUp(fetchProductByUpcCode({ code }, scope), 'ui.alert.qrCode.productNotFound');
    if (!reply) return;
    const { productId, colorOptionId, sizeOptionId } = reply.sku;
    openProduct(reply.sku);
    // For a barcode the scanned text is itself the code, so both data fields are equal. For an
    // item they differ: `scanData` is the extracted reference and `scanRawData` the full text.
    const scan = { scanDataType: 'upc', scanData: code, scanRawData: code, scanHardware: 'camera' };
    track('trackScanItem', { productId, colorOptionId, sizeOptionId, ...scan });
  }

  async function handleItemScanned({ ref }: Of<'item'>, scanRawData: string) {
    const reply = await lookUp(fetchItemByRef({ ref }, scope), 'ui.alert.qrCode.scanError');
    if (!reply) return;
    const scan = { scanDataType: 'epc', scanData: ref, scanRawData, scanHardware: 'camera' };
    track('trackScanItem', { itemId: reply.item.id, ...scan });
    openProduct(reply.item);
  }

  function handlePageScanned({ page }: Of<'page'>, scanRawData: string) {
    const scanData = 'id' in page ? page.id : page.slug;
    // A text that ends in `pages/` yields an empty slug. It is refused before anything is tracked
    // or opened.
    if (!scanData) return reject(t('ui.alert.qrCode.pageNotFound'));
    track('trackScanPageQrcode', { scanDataType: 'page', scanData, scanRawData });
    navigator.replace('PageModal', page);
  }

  async function handleKioskAddToCartScanned({ slugName }: Of<'kiosk'>, scanRawData: string) {
    const reply = await lookUp(fetchDatabinsBySlugName({ slugName }, scope), 'ui.alert.qrCode.scanError');
    if (!reply) return;
    const { dataBin } = reply;
    track('trackScanKioskQrcode', { scanDataType: 'shopping_list', scanData: slugName, scanRawData });
    // The scan has been tracked by now, so a code with an empty list is counted too. Rejecting
    // before `back()` keeps the camera open for another scan.
    if (isEmpty(dataBin?.data?.skus)) return reject(t('ui.alert.qrCode.scanError'));
    navigator.back();
    // Runs only when the customer confirms, which is after `back()`, so it goes through the
    // app-wide navigator and not the one of the screen just left.
    const moveToCart = () => appNavigator.navigate('Cart', { kiosk: { slugName, data: { dataBin } } });
    showAlert({
      title: '',
      message: t('ui.alert.confirmKioskItemMoveToCart'),
      buttons: [{ text: t('ui.alert.no') }, { text: t('ui.alert.yes'), onPress: moveToCart }],
    });
  }

  function handleProductListPageScanned({ query, filters }: Of<'productList'>, scanRawData: string) {
    appNavigator.navigate('Shop');
    // Pushed, because a list that is open already would keep its title and its other filters.
    appNavigator.push('Products', { filters });
    // With a product group code, that code is reported, even if other filters are set too.
    // Otherwise the whole query string is.
    const { productGroupCode } = filters;
    track('trackScanProductListQrcode', {
      scanDataType: productGroupCode ? 'product_group_code' : 'filters',
      scanData: productGroupCode || query,
      scanRawData,
    });
  }

  function handleLinkScanned({ routeName, params }: Of<'link'>, inAppCameraScanData: string) {
    // The scanned text is added last, so it wins over a link parameter of the same name. The same
    // object goes to the login screen, which thereby receives the route and its parameters.
    const destination = { routeName, params: { ...params, inAppCameraScanData } };
    if (!isLoggedIn && isDeeplinkAuthenticationRequired(destination))
      navigator.replace('LoginRegisterModal', { attemptedPathAndParams: destination });
    else navigator.navigate(routeName, destination.params as never);
  }

  function handleScannedResult(text: string) {
    // The custom routes are read anew for each scan, so a change to them applies without
    // remounting the screen.
    const meaning = readCode(text, customRoutes());
    // The text is not logged, because it may be a member's code or a table's key.
    const routeName = meaning.kind === 'link' ? meaning.routeName : undefined;
    logTracker.verbose({
      message: 'QRCODE_SCAN: navigate scanned result',
      error: { kind: meaning.kind, routeName },
    });
    switch (meaning.kind) {
      case 'upc':
        return handleUpcCode(text);
      case 'item':
        return handleItemScanned(meaning, text);
      case 'page':
        return handlePageScanned(meaning, text);
      case 'kiosk':
        return handleKioskAddToCartScanned(meaning, text);
      case 'productList':
        return handleProductListPageScanned(meaning, text);
      case 'link':
        return handleLinkScanned(meaning, text);
      default:
        return camelCase(scanNotRecognizedAction) === 'assignOrder'
          ? navigator.navigate('AssignOrderModal', { data: text })
          : reject(t('ui.alert.qrCode.notRecognized'));
    }
  }

  return { loading, handleScannedResult };
}
