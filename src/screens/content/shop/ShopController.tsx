import { useEffect, useRef, useState } from 'react';
import { usePageLinks } from '@/components/content/measured-page/use-page-links';
import type { CustomWebViewHandle, WebMessageEvent } from '@/components/media/custom-web-view';
import { useNavigator } from '@/core/navigator';
import { mapCustomLinkToRoute, sanitizedFilters } from '@/services/linking/custom-links';
import { isDeeplinkAuthenticationRequired } from '@/services/linking/deep-links';
import { getLinkParams, parseUrl } from '@/services/linking/links';
import { ShopView } from './ShopView';

interface ShopControllerProps {
  /**
   * Later changes to this URL are ignored. Selecting a department on the page changes the URL, and would
   * otherwise reload the page.
   */
  pageUrl: string;
  isLoggedIn: boolean;
  selectDepartmentAction: (code: string) => void;
}

const isNonEmptyString = (value: unknown): value is string => typeof value === 'string' && value !== '';

export function ShopController({
  pageUrl: initialPageUrl,
  isLoggedIn,
  selectDepartmentAction,
}: ShopControllerProps) {
  const navigator = useNavigator();
  const [pageUrl] = useState(initialPageUrl);
  const webViewRef = useRef<CustomWebViewHandle>(null);
  useEffect(() => {
    if (!pageUrl) navigator.navigate('ShopHome');
  }, [navigator, pageUrl]);

  function openLink(url: string) {
    if (url.startsWith('about:blank')) return;
    const { path, params: query } = parseUrl(url);
    const route = mapCustomLinkToRoute({ path, params: sanitizedFilters(query) });
    if (!route?.routeName) return;
    const { routeName, params, fixedParams } = route;
    const destination = { routeName, params: getLinkParams(routeName, params, fixedParams) };
    if (!isLoggedIn && isDeeplinkAuthenticationRequired(destination))
      navigator.navigate('LoginRegisterModal', { attemptedPathAndParams: destination });
    else navigator.push(destination.routeName, destination.params as never);
  }
  const onNavigate = usePageLinks(openLink, pageUrl);

  // `data` is always valid JSON, because `CustomWebView` drops all other messages.
  function onMessage({ nativeEvent }: WebMessageEvent) {
    const { type, payload } = JSON.parse(nativeEvent.data);
    if (type === 'select_department' && isNonEmptyString(payload?.departmentCode))
      selectDepartmentAction(payload.departmentCode);
    if (type === 'navigate' && isNonEmptyString(payload?.url)) onNavigate({ url: payload.url });
  }

  return (
    <ShopView
      ref={webViewRef}
      pageUrl={pageUrl}
      onLoadEnd={() => webViewRef.current?.postMessage({ eventName: 'onLoad', payload: {} })}
      onMessage={onMessage}
      onNavigate={onNavigate}
    />
  );
}
