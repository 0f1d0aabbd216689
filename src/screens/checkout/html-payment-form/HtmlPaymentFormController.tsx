import { useRef, useState } from 'react';
import { useRequestScope } from '@/api/scope';
import {
  alertOrderClosed,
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
import { links } from '@/platform/links';
import type { Source } from '@/platform/web-view/types';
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
  fetchPaymentPage,
  htmlPaymentFormHtml,
  isWebUrl,
  judgeUrl,
  readAppUrl,
  withoutQuery,
} from './payment-page';

export type HtmlPaymentFormProps = Partial<ParamsOf<'HtmlPaymentForm'>>;

const headers = { 'X-TARVEX-WEBVIEW': '1' };
const IN_PAGE = /^(https?|about|data|blob):/i;

/** A gateway's payment page. Whatever the page shows, only the order's poll decides how the payment ended. */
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
  const exit = usePaymentExit();
  const scope = useRequestScope();
  const [isCovered, setCovered] = useState(false);
  /** Replaces the gateway's page when a wallet is missing. */
  const [furtherPage, setFurtherPage] = useState<Source>();
  const [isGone, setGone] = useState(false);
  const memory = useRef({ hasLeft: false, hasLoaded: false, isTelling: false, url: paymentUrl }).current;

  const page = useRequest(async (): Promise<Source> => {
    if (!isWebUrl(paymentUrl)) throw t('ui.alert.defaultError');
    if (paymentUrlMethod === 'get') return { uri: paymentUrl };
    if (htmlHeaders) return { html: await fetchPaymentPage(paymentUrl, htmlHeaders), headers };
    const fields = Object.fromEntries(
      Object.entries(paymentParams ?? {}).map(([name, value]) => [name, String(value ?? '')]),
    );
    return { html: htmlPaymentFormHtml(paymentUrl, fields), headers, form: { action: paymentUrl, fields } };
  });

  function leaveOnce(leave: () => void) {
    if (memory.hasLeft || scope.isClosed()) return;
    memory.hasLeft = true;
    leave();
  }
  const backOnce = () => leaveOnce(navigator.back);

  function onOutcome(status: Order) {
    if (order && isOrderPlaced(status))
      return leaveOnce(() => completePayment(navigator, order, status, checkoutType));
    if (isOrderClosed(status))
      return leaveOnce(() => {
        exit();
        alertOrderClosed(status);
      });
    const message = getPaymentError(status);
    if (message) alertErrorMessage(message, backOnce);
    else backOnce();
  }

  useOrderPoll({ order, checkoutType, isRunning: true, onStatus: onOutcome });

  /** The customer may have paid since the last poll, and must not be offered to pay again. */
  async function goBack() {
    setCovered(true);
    const status = order && (await findPlacedOrder(order, checkoutType));
    if (status) onOutcome(status);
    else backOnce();
  }
  useCustomBack(goBack, page.status === 'loading' || isCovered);

  /** Hands over to a wallet, or to the page that the gateway names for phones without it. */
  async function openApp(url: string) {
    const { app, page: alternative } = readAppUrl(url);
    const kind = classifyUrl(app);
    if (kind === 'refused') logger.warn('A payment page asks for an unknown application', app.split(':')[0]);
    if ((kind === 'outside' && (await links.open(app))) || scope.isClosed()) return;
    const uri = kind === 'web' ? app : alternative;
    if (uri) setFurtherPage({ uri });
    else if (kind === 'outside' && !memory.isTelling) {
      // Pages ask several times in a row.
      memory.isTelling = true;
      alertErrorMessage(t('screens.checkoutPayment.walletMissing'), () => {
        memory.isTelling = false;
      });
    }
  }

  function onRequest({ url, mainUrl }: { url: string; mainUrl?: string }) {
    if (!IN_PAGE.test(url)) {
      // The page now waits for the customer, who may come back without having paid.
      setCovered(false);
      void openApp(url);
      return false;
    }
    // An empty window that the page opens, to fill it later, would take the place of the page.
    if (memory.hasLoaded && url === 'about:blank' && (mainUrl ?? url) === url) return false;
    if (props.shouldStartLoadWithRequest?.({ url, mainDocumentURL: mainUrl }) === false) return false;
    memory.url = mainUrl || url;
    const { isPassing, isCancel, isRefused } = judgeUrl(memory.url, paymentUrl);
    setCovered(isPassing || memory.url.includes('about:blank'));
    if (isCancel) backOnce();
    return !isRefused;
  }

  function onError(nativeEvent: WebViewErrorEvent['nativeEvent']) {
    // On a slow phone the page may load the URL of a wallet before `onRequest` has handed it over.
    if (nativeEvent.url && !IN_PAGE.test(nativeEvent.url)) return;
    if (props.shouldShowWebviewError?.({ nativeEvent }) === false) return;
    const message = nativeEvent.description || t('ui.alert.defaultError');
    logTracker.error({ message, error: { message: `${message} at ${withoutQuery(nativeEvent.url)}` } });
    alertErrorMessage(message, goBack);
  }

  if (page.status === 'loading') return <HtmlPaymentFormView status="loading" />;
  if (page.status === 'failed')
    return <HtmlPaymentFormView status="failed" failure={page.failure} onRetry={page.reload} />;
  const source = furtherPage ?? page.data;
  function onGone() {
    memory.url = paymentUrl;
    memory.hasLoaded = false;
    setCovered(false);
    // Loaded again, a posted page would be paid again. The customer waits for the outcome without it.
    setGone(!('uri' in source));
  }
  return (
    <HtmlPaymentFormView
      status="ready"
      source={source}
      paymentUrl={paymentUrl}
      isCovered={isCovered}
      isGone={isGone}
      onGone={onGone}
      onRequest={onRequest}
      onNavigation={({ url }) => {
        memory.url = url;
      }}
      onLoadEnd={() => {
        memory.hasLoaded = true;
        if (!judgeUrl(memory.url, paymentUrl).isPassing) setCovered(false);
      }}
      onError={onError}
      onViewOrder={() => order && leaveOnce(() => openPendingOrder(navigator, order, checkoutType))}
    />
  );
}
