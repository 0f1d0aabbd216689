import { createElement, useEffect } from 'react';
import { Platform } from 'react-native';
import type { WebViewProps } from 'react-native-webview';
import { getNativeState } from './native-state';

interface WebViewSource {
  uri?: string;
  html?: string;
  baseUrl?: string;
}

/**
 * A fake web view that never loads its page, but reports it as loaded immediately.
 * On iOS, `onShouldStartLoadWithRequest` is called before every load, including the first. For an HTML
 * source, the URL of the first load is `baseUrl` (`visitSource` and `decidePolicyForNavigationAction` in
 * RNCWebViewImpl.m). On Android, the callback is called only when the page opens a link, and the request has
 * no `mainDocumentURL` (RNCWebViewClient.java).
 */
export function WebView(props: WebViewProps) {
  const { uri, baseUrl = 'about:blank' } = props.source as WebViewSource;
  const { href: url } = new URL(uri ?? baseUrl);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a page loads once
  useEffect(() => {
    const onShouldStartLoad = props.onShouldStartLoadWithRequest;
    const request = { url, mainDocumentURL: url, isTopFrame: true };
    if (Platform.OS === 'ios' && onShouldStartLoad?.(request as never) === false) {
      getNativeState().errors.push(`A web view blocks its own page ${url}`);
      return;
    }
    props.onLoad?.({} as never);
    props.onLoadEnd?.({} as never);
  }, [url]);
  return createElement('WebView', props as object);
}

/**
 * Creates the navigation request for a link that is pressed in the page. Returns null for a relative link if
 * the page has no URL.
 */
export function createLinkRequest(href: string, { baseUrl = 'about:blank' }: WebViewSource) {
  if (!URL.canParse(href, baseUrl)) return null;
  const { href: url } = new URL(href, baseUrl);
  return Platform.OS === 'ios' ? { url, mainDocumentURL: url, isTopFrame: true } : { url };
}
