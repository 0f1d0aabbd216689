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
  /** Where the browser starts. */
  pageUrl?: string;
  /** Decides whether the page may navigate to another URL. */
  onNavigate?: (url: string) => boolean;
}

/** A web view may report a URL with different encoding or a trailing slash. */
const plain = (url = '') => decodeUrlSafely(url).replace(/\/$/, '');

export function WebBrowserView({
  pageUrl = '',
  onNavigate,
  onNavigationStateChange,
  ...props
}: WebBrowserViewProps) {
  const [{ source, visit }, setPage] = useState({ source: toSecureUrl(pageUrl), visit: 0 });
  const [hasFailed, setFailed] = useState(false);
  const current = useRef(source);
  const stayHere = () => setPage({ source: current.current || toSecureUrl(pageUrl), visit });
  if (hasFailed) {
    const tryAgain = () => {
      stayHere();
      setFailed(false);
    };
    return <FailureView failure={t('helpers.handleError.networkFailed')} onRetry={tryAgain} />;
  }

  function handleURLFiltered({ url, mainDocumentURL = url, isUnprompted }: LoadRequest) {
    // Embedded frames may load but never navigate the application.
    if (url !== mainDocumentURL) return /^(https?|about):/i.test(url);
    if (plain(url) === plain(source)) return true;
    if (onNavigate && !onNavigate(url)) return false;
    const secured = toSecureUrl(url);
    // A site that leads back from https to http would do so for ever. One that only adds a slash does not.
    if (secured === url || (isUnprompted && secured === source)) return true;
    setPage({ source: secured, visit: visit + 1 });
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
        onGone={stayHere}
        onNavigationStateChange={(navigation) => {
          current.current = navigation.url;
          onNavigationStateChange?.(navigation);
        }}
        onShouldStartLoadWithRequest={handleURLFiltered}
      />
    </WebPageSafeArea>
  );
}
