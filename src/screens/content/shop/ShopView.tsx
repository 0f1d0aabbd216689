import type { Ref } from 'react';
import CustomWebView, {
  type CustomWebViewHandle,
  type WebMessageEvent,
} from '@/components/media/custom-web-view';
import { t } from '@/core/locale';

export interface ShopViewProps {
  ref: Ref<CustomWebViewHandle>;
  pageUrl: string;
  onLoadEnd: () => void;
  onMessage: (event: WebMessageEvent) => void;
  /**
   * Returns whether the web view should load the URL. Returns `false` for links that the customer presses,
   * and opens them on another screen.
   */
  onNavigate: (request: { url: string; mainDocumentURL?: string }) => boolean;
}

export function ShopView({ pageUrl, onNavigate, ...props }: ShopViewProps) {
  // If `pageUrl` is not a web URL, it is the path of a file in the app's web bundle.
  const source = /^https?:\/\//i.test(pageUrl) ? { uri: pageUrl } : { path: pageUrl };
  return (
    <CustomWebView
      {...props}
      source={source}
      title={t('navigation.shopHome.title')}
      bounces
      scrollEnabled
      onShouldStartLoadWithRequest={
        'uri' in source ? onNavigate : (request) => isBundledPage(request.url) || onNavigate(request)
      }
    />
  );
}

const isBundledPage = (url: string) => /^file:.*\/Web\.bundle\//.test(url);
