import { type Ref, useRef, useState } from 'react';
import { FailureView } from '@/components/feedback/failure-view';
import CustomWebView, {
  type CustomWebViewHandle,
  type CustomWebViewProps,
} from '@/components/media/custom-web-view';
import { t } from '@/core/locale';
import { decoded } from '@/helpers/url';

export interface WebBrowserViewProps extends Omit<CustomWebViewProps, 'source'> {
  ref?: Ref<CustomWebViewHandle>;
  /** Where the browser starts. */
  pageUrl?: string;
  /** Decides whether the page may navigate to another URL. */
  onNavigate?: (url: string) => boolean;
}

/** A web view may report a URL with different encoding or a trailing slash. */
const plain = (url = '') => decoded(url).replace(/\/$/, '');

export function WebBrowserView({
  pageUrl,
  onNavigate,
  onNavigationStateChange,
  ...props
}: WebBrowserViewProps) {
  const [source, setSource] = useState(pageUrl);
  const [hasFailed, setFailed] = useState(false);
  const current = useRef(pageUrl);
  const stayHere = () => setSource(current.current || pageUrl);
  if (hasFailed) {
    const tryAgain = () => {
      stayHere();
      setFailed(false);
    };
    return <FailureView failure={t('helpers.handleError.networkFailed')} onRetry={tryAgain} />;
  }

  function handleURLFiltered(url: string, mainUrl = url) {
    // Embedded frames may load but never navigate the application.
    if (url !== mainUrl) return /^(https?|about):/i.test(url);
    return plain(url) === plain(source) || !onNavigate || onNavigate(url);
  }
  return (
    <CustomWebView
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
      onShouldStartLoadWithRequest={({ url, mainDocumentURL }) => handleURLFiltered(url, mainDocumentURL)}
    />
  );
}
