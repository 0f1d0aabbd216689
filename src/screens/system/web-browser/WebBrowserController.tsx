import { useEffect, useRef } from 'react';
import type { CustomWebViewHandle } from '@/components/media/custom-web-view';
import { useNavigator, useRouteParams } from '@/core/navigator';
import { openOutside } from '@/services/linking/links';
import { useLinks } from './use-links';
import { WebBrowserView } from './WebBrowserView';

/** Shows a web page and keeps the customer in the application where that has a screen for a link. */
export function WebBrowserController(given: { pageUrl?: string }) {
  const params = useRouteParams<'BrowserHome'>();
  const { setParams } = useNavigator<'BrowserHome'>();
  const start = params.pageUrl || given.pageUrl || '';
  const view = useRef<CustomWebViewHandle>(null);
  const current = useRef({ start, url: start });
  if (current.current.start !== start) current.current = { start, url: start };

  // Published before the page loads: "Open" is most wanted when it loads slowly or not at all.
  useEffect(() => {
    setParams({
      goBack: () => view.current?.goBack(),
      goForward: () => view.current?.goForward(),
      reload: () => view.current?.reload(),
      openUrl: () => void openOutside(current.current.url),
    });
  }, [setParams]);

  return (
    <WebBrowserView
      key={start}
      ref={view}
      pageUrl={start}
      onLoadEnd={() => view.current?.postMessage({ eventName: 'onLoad', payload: {} })}
      onNavigate={useLinks()}
      onNavigationStateChange={({ url, canGoBack, canGoForward }) => {
        current.current.url = url;
        setParams({ canGoBack, canGoForward });
      }}
    />
  );
}
