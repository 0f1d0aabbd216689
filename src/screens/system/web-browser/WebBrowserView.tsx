import { type Ref, useRef, useState } from 'react';
import { FailureView } from '@/components/feedback/failure-view';
import CustomWebView, {
  type CustomWebViewHandle,
  type CustomWebViewProps,
  type LoadRequest,
} from '@/components/media/custom-web-view';
import { WebPageSafeArea } from '@/components/media/custom-web-view/WebPageSafeArea';
import { t } from '@/core/locale';
import { decodeUrlSafely, toSecureUrl } from '@/helpers/url';

export interface WebBrowserViewProps extends Omit<CustomWebViewProps, 'source'> {
  ref?: Ref<CustomWebViewHandle>;
  /** The URL of the first page. */
  pageUrl?: string;
  /** Returns whether the web view should load the URL. */
  onNavigate?: (url: string) => boolean;
}

/** Normalises a URL for comparison, because web views may change its encoding or add a trailing slash. */
const normaliseUrl = (url = '') => decodeUrlSafely(url).replace(/\/$/, '');

export function WebBrowserView({
  pageUrl = '',
  onNavigate,
  onNavigationStateChange,
  ...props
}: WebBrowserViewProps) {
  const [{ source, visit }, setPage] = useState({ source: toSecureUrl(pageUrl), visit: 0 });
  const [hasFailed, setFailed] = useState(false);
  const currentUrlRef = useRef(source);
  const restoreCurrentPage = () => setPage({ source: currentUrlRef.current || toSecureUrl(pageUrl), visit });
  if (hasFailed) {
    const retry = () => {
      restoreCurrentPage();
      setFailed(false);
    };
    return <FailureView failure={t('helpers.handleError.networkFailed')} onRetry={retry} />;
  }

  function handleURLFiltered({ url, mainDocumentURL = url, isUnprompted }: LoadRequest) {
    // Let iframes load web pages, but never open app screens for them.
    if (url !== mainDocumentURL) return /^(https?|about):/i.test(url);
    if (normaliseUrl(url) === normaliseUrl(source)) return true;
    if (onNavigate && !onNavigate(url)) return false;
    const secureUrl = toSecureUrl(url);
    // If the site redirects the https URL back to http, load it over http to prevent an endless loop.
    if (secureUrl === url || (isUnprompted && secureUrl === source)) return true;
    setPage({ source: secureUrl, visit: visit + 1 });
    return false;
  }
  return (
    <WebPageSafeArea>
      <CustomWebView
        key={visit}
        bounces
        scrollEnabled
        {...props}
        source={source}
        onError={() => setFailed(true)}
        onPageTerminated={restoreCurrentPage}
        onNavigationStateChange={(navigation) => {
          currentUrlRef.current = navigation.url;
          onNavigationStateChange?.(navigation);
        }}
        onShouldStartLoadWithRequest={handleURLFiltered}
      />
    </WebPageSafeArea>
  );
}
