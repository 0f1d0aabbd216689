import { useRef, useState } from 'react';
import { useRequestScope } from '@/api/scope';
import {
  alertOrderCancelled,
  completePayment,
  openPendingOrder,
  usePaymentExit,
} from '@/components/checkout/payment-steps/complete-order';
import { useCustomBack } from '@/components/checkout/payment-steps/use-custom-back';
import { useOrderPoll } from '@/components/checkout/payment-steps/use-order-poll';
import { useRequest } from '@/components/hooks/request';
import { t } from '@/core/locale';
import { logger } from '@/core/logger';
import { useNavigator } from '@/core/navigator';
import type { Order } from '@/core/records';
import type { ParamsOf } from '@/core/routes';
import { alertErrorMessage } from '@/helpers/errors';
import { device } from '@/platform/device';
import { links } from '@/platform/links';
import type { WebViewSource } from '@/platform/web-view/types';
import { classifyUrl } from '@/services/linking/links';
import {
  findPlacedOrder,
  getPaymentError,
  isOrderClosed,
  isOrderPlaced,
} from '@/services/payment/order-status';
import type { WebViewErrorEvent } from '@/services/payment/provider-module';
import { logTracker } from '@/services/system/log-tracker';
import { HtmlPaymentFormView } from './HtmlPaymentFormView';
import {
  classifyPageUrl,
  fetchPaymentPage,
  htmlPaymentFormHtml,
  isWebUrl,
  parseAppUrl,
  removeQuery,
} from './payment-page';

export type HtmlPaymentFormProps = Partial<ParamsOf<'HtmlPaymentForm'>>;

const webViewHeaders = { 'X-TARVEX-WEBVIEW': '1' };
const WEB_VIEW_URL_PATTERN = /^(https?|about|data|blob):/i;

/** Shows the gateway's payment page, and polls the order until the payment has an outcome. */
export function HtmlPaymentFormController(props: HtmlPaymentFormProps) {
  const {
    order,
    checkoutType,
    htmlHeaders,
    paymentUrl = '',
    paymentUrlMethod = 'post',
    paymentParams,
  } = props;
  const navigator = useNavigator();
  const exitPayment = usePaymentExit();
  const scope = useRequestScope();
  const [isSpinnerVisible, setSpinnerVisible] = useState(false);
  /**
   * Replaces the payment page, for example with the gateway's fallback page if the wallet app is not
   * installed.
   */
  const [replacementPage, setReplacementPage] = useState<WebViewSource>();
  const [isPageRemoved, setPageRemoved] = useState(false);
  const pageState = useRef({ hasLoaded: false, isAlertVisible: false, url: paymentUrl }).current;

  const pageRequest = useRequest(async (): Promise<WebViewSource> => {
    if (!isWebUrl(paymentUrl)) throw t('ui.alert.defaultError');
    // Browsers don't allow the app to fetch pages from other websites, so load the page in the frame.
    if (paymentUrlMethod === 'get' || (htmlHeaders && device.os === 'web')) return { uri: paymentUrl };
    if (htmlHeaders)
      return { html: await fetchPaymentPage(paymentUrl, htmlHeaders), headers: webViewHeaders };
    const fields = Object.fromEntries(
      Object.entries(paymentParams ?? {}).map(([name, value]) => [name, String(value ?? '')]),
    );
    return {
      html: htmlPaymentFormHtml(paymentUrl, fields),
      headers: webViewHeaders,
      form: { action: paymentUrl, fields },
    };
  });

  function leaveOnce(leave: () => void) {
    if (scope.isClosed()) return;
    scope.close();
    leave();
  }
  const goBackOnce = () => leaveOnce(navigator.back);

  function onPaymentOutcome(latestOrder: Order) {
    if (order && isOrderPlaced(latestOrder))
      return leaveOnce(() => completePayment(navigator, order, latestOrder, checkoutType));
    if (isOrderClosed(latestOrder))
      return leaveOnce(() => {
        exitPayment();
        alertOrderCancelled(latestOrder);
      });
    const message = getPaymentError(latestOrder);
    if (message) alertErrorMessage(message, goBackOnce);
    else goBackOnce();
  }

  useOrderPoll({ order, checkoutType, isRunning: true, onStatus: onPaymentOutcome });

  /** Checks the order before going back, so that a customer who has just paid isn't asked to pay again. */
  async function goBackUnlessPaid() {
    setSpinnerVisible(true);
    const placedOrder = order && (await findPlacedOrder(order, checkoutType));
    if (placedOrder) onPaymentOutcome(placedOrder);
    else goBackOnce();
  }
  useCustomBack(goBackUnlessPaid, pageRequest.status === 'loading' || isSpinnerVisible);

  /** Opens the wallet app, or the gateway's fallback page if the app is not installed. */
  async function openWalletApp(url: string) {
    const { appUrl, fallbackUrl } = parseAppUrl(url);
    const urlKind = classifyUrl(appUrl);
    if (urlKind === 'refused')
      logger.warn('A payment page tried to open an unknown app', appUrl.split(':')[0]);
    if ((urlKind === 'outside' && (await links.open(appUrl))) || scope.isClosed()) return;
    const uri = urlKind === 'web' ? appUrl : fallbackUrl;
    if (uri) setReplacementPage({ uri });
    else if (urlKind === 'outside' && !pageState.isAlertVisible) {
      // Show only one alert, because some pages try to open the wallet app several times in a row.
      pageState.isAlertVisible = true;
      alertErrorMessage(t('screens.checkoutPayment.walletMissing'), () => {
        pageState.isAlertVisible = false;
      });
    }
  }

  function onRequest({ url, mainUrl }: { url: string; mainUrl?: string }) {
    if (!WEB_VIEW_URL_PATTERN.test(url)) {
      // Hide the spinner, because the customer may return from the wallet app without having paid.
      setSpinnerVisible(false);
      void openWalletApp(url);
      return false;
    }
    // Block empty pop-ups. The web view can't open a second window, so they would replace the payment page.
    if (pageState.hasLoaded && url === 'about:blank' && (mainUrl ?? url) === url) return false;
    if (props.shouldStartLoadWithRequest?.({ url, mainDocumentURL: mainUrl }) === false) return false;
    pageState.url = mainUrl || url;
    const { needsSpinner, isCancel, isBlocked } = classifyPageUrl(pageState.url, paymentUrl);
    setSpinnerVisible(needsSpinner || pageState.url.includes('about:blank'));
    if (isCancel) goBackOnce();
    return !isBlocked;
  }

  function onError(nativeEvent: WebViewErrorEvent['nativeEvent']) {
    // Ignore failed wallet URLs. On slow phones, the web view tries to load them before `onRequest` returns.
    if (nativeEvent.url && !WEB_VIEW_URL_PATTERN.test(nativeEvent.url)) return;
    if (props.shouldShowWebviewError?.({ nativeEvent }) === false) return;
    const message = nativeEvent.description || t('ui.alert.defaultError');
    logTracker.error({ message, error: { message: `${message} at ${removeQuery(nativeEvent.url)}` } });
    alertErrorMessage(message, goBackUnlessPaid);
  }

  if (pageRequest.status === 'loading') return <HtmlPaymentFormView status="loading" />;
  if (pageRequest.status === 'failed')
    return <HtmlPaymentFormView status="failed" failure={pageRequest.failure} onRetry={pageRequest.reload} />;
  const source = replacementPage ?? pageRequest.data;
  function onPageTerminated() {
    pageState.url = paymentUrl;
    pageState.hasLoaded = false;
    setSpinnerVisible(false);
    // If the page was opened with a POST request, remove it, because reloading it could charge the customer
    // twice. The controller continues to poll the order.
    setPageRemoved(!('uri' in source));
  }
  return (
    <HtmlPaymentFormView
      status="ready"
      source={source}
      paymentUrl={paymentUrl}
      isSpinnerVisible={isSpinnerVisible}
      isPageRemoved={isPageRemoved}
      onPageTerminated={onPageTerminated}
      onRequest={onRequest}
      onNavigation={({ url }) => {
        pageState.url = url;
      }}
      onLoadEnd={() => {
        pageState.hasLoaded = true;
        if (!classifyPageUrl(pageState.url, paymentUrl).needsSpinner) setSpinnerVisible(false);
      }}
      onError={onError}
      onViewOrder={() => order && leaveOnce(() => openPendingOrder(navigator, order, checkoutType))}
    />
  );
}
