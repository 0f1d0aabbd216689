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
  /** Returns whether the web view may follow the URL itself. */
  onNavigate: (request: { url: string; mainDocumentURL?: string }) => boolean;
}

export function ShopView({ pageUrl, onNavigate, ...props }: ShopViewProps) {
  // The setting may also name a page of the web bundle among the application's own files.
  const source = /^https?:\/\//i.test(pageUrl) ? { uri: pageUrl } : { path: pageUrl };
  return (
    <CustomWebView
      {...props}
      source={source}
      title={t('navigation.shopHome.title')}
      bounces
      scrollEnabled
      onShouldStartLoadWithRequest={
        'uri' in source ? onNavigate : (request) => isBundled(request.url) || onNavigate(request)
      }
    />
  );
}

const isBundled = (url: string) => /^file:.*\/Web\.bundle\//.test(url);
