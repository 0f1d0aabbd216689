import { useImperativeHandle } from 'react';
import type { PostOutside, WatchesForeignPages, WebViewProps, WebView as WebViewType } from './types';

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

export const postOutside: PostOutside = () => {};

export const WebView: WebViewType = (props) => {
  rendered = props;
  useImperativeHandle(props.ref, () => ({
    send: (message) => void webViewFake.sent.push(message),
    reload: () => void webViewFake.sent.push('reload'),
    goBack: () => void webViewFake.sent.push('goBack'),
    goForward: () => void webViewFake.sent.push('goForward'),
  }));
  return null;
};
