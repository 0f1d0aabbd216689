import { useEffect, useImperativeHandle } from 'react';
import { device } from '../device';
import type {
  PostFormInNewTab,
  UseTextZoom,
  WatchesForeignPages,
  WebViewProps,
  WebView as WebViewType,
} from './types';

let rendered: WebViewProps | null = null;

export const webViewFake = {
  /** The properties of the page that was rendered last: a test calls its handlers as the page would. */
  get page() {
    return rendered;
  },
  /** What the application sent to pages and asked of them. */
  sent: [] as (object | 'reload' | 'goBack' | 'goForward')[],
  reset() {
    rendered = null;
    webViewFake.sent = [];
  },
};

export const watchesForeignPages: WatchesForeignPages = true;

export const postFormInNewTab: PostFormInNewTab = () => {};

export const useTextZoom: UseTextZoom = () => 1;

export const WebView: WebViewType = (props) => {
  rendered = props;
  const { source, onRequest } = props;
  const url = 'uri' in source ? source.uri : (source.baseUrl ?? 'about:blank');
  // biome-ignore lint/correctness/useExhaustiveDependencies: a page loads once
  useEffect(() => {
    // An iPhone's web view asks for its own source too (RNCWebViewImpl.m), and shows nothing when that is refused.
    if (device.os === 'ios' && onRequest?.({ url, mainUrl: url, isUnprompted: true }) === false)
      rendered = null;
  }, [url]);
  useImperativeHandle(props.ref, () => ({
    send: (message) => void webViewFake.sent.push(message),
    reload: () => void webViewFake.sent.push('reload'),
    goBack: () => void webViewFake.sent.push('goBack'),
    goForward: () => void webViewFake.sent.push('goForward'),
  }));
  return null;
};
