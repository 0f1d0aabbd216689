import { StyleSheet, View } from 'react-native';
import { PendingPaymentView } from '@/components/checkout/payment-steps/PendingPaymentView';
import { LoadingView } from '@/components/feedback/loading-views';
import { type LoadingOrFailedProps, StatusView } from '@/components/feedback/status-view';
import { OpenExternallyButton } from '@/components/media/custom-web-view/OpenExternallyButton';
import { WebPageSafeArea } from '@/components/media/custom-web-view/WebPageSafeArea';
import { t } from '@/core/locale';
import { links } from '@/platform/links';
import { postFormInNewTab, WebView, watchesForeignPages } from '@/platform/web-view';
import type { WebViewProps } from '@/platform/web-view/types';
import styles from './styles';

type PageProps = Pick<
  WebViewProps,
  'source' | 'onRequest' | 'onNavigation' | 'onLoadEnd' | 'onError' | 'onPageTerminated'
>;

export type HtmlPaymentFormViewProps =
  | LoadingOrFailedProps
  | ({
      status: 'ready';
      paymentUrl: string;
      isSpinnerVisible: boolean;
      /** Whether the payment page was removed to prevent a reload, which could charge the customer twice. */
      isPageRemoved: boolean;
      onViewOrder: () => void;
    } & PageProps);

const renderLoading = () => (
  <View style={styles().loadingOverlay}>
    <LoadingView spinnerColor="black" />
  </View>
);

export function HtmlPaymentFormView(props: HtmlPaymentFormViewProps) {
  if (props.status !== 'ready') return <StatusView {...props} />;

  const {
    status: _status,
    paymentUrl,
    isSpinnerVisible,
    isPageRemoved,
    onViewOrder,
    ...webViewProps
  } = props;
  const form = 'form' in webViewProps.source ? webViewProps.source.form : undefined;
  return (
    <View style={styles().screen}>
      <WebPageSafeArea>
        {!isPageRemoved && (
          <WebView
            {...webViewProps}
            title={t('navigation.htmlPaymentForm.title')}
            renderLoading={renderLoading}
          />
        )}
        {!watchesForeignPages && (
          <OpenExternallyButton onPress={() => (form ? postFormInNewTab(form) : links.open(paymentUrl))} />
        )}
      </WebPageSafeArea>
      {(isSpinnerVisible || isPageRemoved) && (
        <View style={StyleSheet.absoluteFill}>
          <PendingPaymentView
            message={isPageRemoved ? t('screens.checkoutPayment.loadingView.paymentProcessing') : undefined}
            onViewOrder={onViewOrder}
          />
        </View>
      )}
    </View>
  );
}
