import { createElement, useEffect } from 'react';
import { Platform } from 'react-native';
import type { WebViewProps } from 'react-native-webview';
import { getNativeState } from './native-state';

interface Source {
  uri?: string;
  html?: string;
  baseUrl?: string;
}

/**
 * A web view whose page loads at once and does nothing. An iPhone's asks for each load, also for that of its own source,
 * which it names by `baseUrl` (`visitSource` and `decidePolicyForNavigationAction` in RNCWebViewImpl.m). Android's asks
 * only for what the page itself opens, and without `mainDocumentURL` (RNCWebViewClient.java).
 */
export function WebView(props: WebViewProps) {
  const { uri, baseUrl = 'about:blank' } = props.source as Source;
  const { href: url } = new URL(uri ?? baseUrl);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a page loads once
  useEffect(() => {
    const ask = props.onShouldStartLoadWithRequest;
    const request = { url, mainDocumentURL: url, isTopFrame: true };
    if (Platform.OS === 'ios' && ask?.(request as never) === false) {
      getNativeState().errors.push(`A web view refuses its own page ${url}`);
      return;
    }
    props.onLoad?.({} as never);
    props.onLoadEnd?.({} as never);
  }, [url]);
  return createElement('WebView', props as object);
}

/** The request of a link that is pressed in the page. A relative one leads nowhere in a page without an address. */
export function requestOf(href: string, { baseUrl = 'about:blank' }: Source) {
  if (!URL.canParse(href, baseUrl)) return null;
  const { href: url } = new URL(href, baseUrl);
  return Platform.OS === 'ios' ? { url, mainDocumentURL: url, isTopFrame: true } : { url };
}
