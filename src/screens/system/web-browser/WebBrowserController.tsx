import { useEffect, useRef } from 'react';
import type { CustomWebViewHandle } from '@/components/media/custom-web-view';
import { useNavigator, useRouteParams } from '@/core/navigator';
import { openOutside } from '@/services/linking/links';
import { useLinkHandler } from './use-link-handler';
import { WebBrowserView } from './WebBrowserView';

/** Shows a web page. Its links open in the matching app screen if there is one. */
export function WebBrowserController(props: { pageUrl?: string }) {
  const params = useRouteParams<'BrowserHome'>();
  const { setParams } = useNavigator<'BrowserHome'>();
  const startUrl = params.pageUrl || props.pageUrl || '';
  const webViewRef = useRef<CustomWebViewHandle>(null);
  const pageRef = useRef({ startUrl, url: startUrl });
  if (pageRef.current.startUrl !== startUrl) pageRef.current = { startUrl, url: startUrl };

  // Set the header buttons' actions before the page loads, so that customers can open a slow or broken page
  // in the system browser.
  useEffect(() => {
    setParams({
      goBack: () => webViewRef.current?.goBack(),
      goForward: () => webViewRef.current?.goForward(),
      reload: () => webViewRef.current?.reload(),
      openUrl: () => void openOutside(pageRef.current.url),
    });
  }, [setParams]);

  return (
    <WebBrowserView
      key={startUrl}
      ref={webViewRef}
      pageUrl={startUrl}
      onLoadEnd={() => webViewRef.current?.postMessage({ eventName: 'onLoad', payload: {} })}
      onNavigate={useLinkHandler()}
      onNavigationStateChange={({ url, canGoBack, canGoForward }) => {
        pageRef.current.url = url;
        setParams({ canGoBack, canGoForward });
      }}
    />
  );
}
