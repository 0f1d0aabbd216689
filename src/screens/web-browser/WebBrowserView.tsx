import { type Ref, useState } from 'react';
import CustomWebView, {
  type CustomWebViewHandle,
  type CustomWebViewProps,
} from '@/components/custom-web-view';
import { FailureView } from '@/components/failure-view';
import { t } from '@/core/locale';
import { decoded } from '@/services/deep-links';

export interface WebBrowserViewProps extends Omit<CustomWebViewProps, 'source'> {
  ref?: Ref<CustomWebViewHandle>;
  /** Where the browser starts. */
  pageUrl?: string;
  /** Decides whether the page may lead to another address. */
  onNavigate?: (url: string) => boolean;
}

/** A web view tells an address in its own spelling. */
const plain = (url = '') => decoded(url).replace(/\/$/, '');

export function WebBrowserView({ pageUrl, onNavigate, ...props }: WebBrowserViewProps) {
  const [hasFailed, setFailed] = useState(false);
  if (hasFailed) {
    return <FailureView failure={t('helpers.handleError.networkFailed')} onRetry={() => setFailed(false)} />;
  }

  function handleURLFiltered(url: string, mainUrl = url) {
    // What a page shows within itself leads nowhere.
    if (url !== mainUrl) return /^(https?|about):/i.test(url);
    return plain(url) === plain(pageUrl) || !onNavigate || onNavigate(url);
  }
  return (
    <CustomWebView
      bounces
      scrollEnabled
      {...props}
      source={pageUrl}
      onError={() => setFailed(true)}
      onShouldStartLoadWithRequest={({ url, mainDocumentURL }) => handleURLFiltered(url, mainDocumentURL)}
    />
  );
}
