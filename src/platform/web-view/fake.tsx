import { useEffect, useImperativeHandle } from 'react';
import { device } from '../device';
import type {
  PostFormInNewTab,
  UseTextZoom,
  WatchesForeignPages,
  WebViewProps,
  WebView as WebViewType,
} from './types';

let lastProps: WebViewProps | null = null;

export const webViewFake = {
  /**
   * The props of the last rendered web view. Tests call handlers such as `onMessage` to simulate events in
   * the page.
   */
  get page() {
    return lastProps;
  },
  /** The messages and commands that the app has sent to pages. */
  commands: [] as (object | 'reload' | 'goBack' | 'goForward')[],
  reset() {
    lastProps = null;
    webViewFake.commands = [];
  },
};

export const watchesForeignPages: WatchesForeignPages = true;

export const postFormInNewTab: PostFormInNewTab = () => {};

export const useTextZoom: UseTextZoom = () => 1;

export const WebView: WebViewType = (props) => {
  lastProps = props;
  const { source, onRequest } = props;
  const url = 'uri' in source ? source.uri : (source.baseUrl ?? 'about:blank');
  // biome-ignore lint/correctness/useExhaustiveDependencies: a page loads once
  useEffect(() => {
    // Simulate iOS, where the web view also calls `onRequest` for its own source, and stays blank if the call
    // returns false (RNCWebViewImpl.m).
    if (device.os === 'ios' && onRequest?.({ url, mainUrl: url, isUnprompted: true }) === false)
      lastProps = null;
  }, [url]);
  useImperativeHandle(props.ref, () => ({
    send: (message) => void webViewFake.commands.push(message),
    reload: () => void webViewFake.commands.push('reload'),
    goBack: () => void webViewFake.commands.push('goBack'),
    goForward: () => void webViewFake.commands.push('goForward'),
  }));
  return null;
};
