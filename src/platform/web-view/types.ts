import type { ComponentType, ReactElement, Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

type Headers = Record<string, string>;

export type Source =
  | { uri: string; headers?: Headers }
  | {
      html: string;
      /** The URL that a phone gives the document. In a browser it has none. */
      baseUrl?: string;
      headers?: Headers;
      /** What the document posts by itself: a browser posts it from here instead. */
      form?: { action: string; fields: Record<string, string> };
    };

export interface WebViewHandle {
  /** The page hears it as the event "webview:message", with the JSON text in Base64 as its detail. */
  send(message: object): void;
  reload(): void;
  goBack(): void;
  goForward(): void;
}

export interface Navigation {
  url: string;
  title?: string;
  canGoBack: boolean;
  canGoForward: boolean;
}

export interface WebViewProps {
  ref?: Ref<WebViewHandle>;
  source: Source;
  /** Names the frame for a browser's screen reader. */
  title?: string;
  /** Runs in the page once its document is there. The page posts texts with `ReactNativeWebView.postMessage`. */
  script?: string;
  onLoad?: () => void;
  onLoadEnd?: () => void;
  onMessage?: (text: string) => void;
  onNavigation?: (navigation: Navigation) => void;
  onError?: (event: { url?: string; title?: string; description?: string }) => void;
  /** The system has ended the page to save memory. Its source is loaded again, unless the caller unmounts the view. */
  onGone?: () => void;
  /**
   * Decides for every URL that the page wants to open; without it only web URLs open. `isUnprompted` says that
   * nobody has pressed the page, so a script or a redirect is asking.
   */
  onRequest?: (request: { url: string; mainUrl?: string; isUnprompted?: boolean }) => boolean;
  /** Rendered over the page until it has loaded for the first time. */
  renderLoading?: () => ReactElement;
  bounces?: boolean;
  scrollEnabled?: boolean;
  showsHorizontalScrollIndicator?: boolean;
  showsVerticalScrollIndicator?: boolean;
  style?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
}

export type WebView = ComponentType<WebViewProps>;

/** How many times its own size a document has to give its texts, for a customer who has enlarged those of the system. */
export type UseTextZoom = () => number;

/** Whether pages of other hosts get scripts and headers, ask for their links and have a history. */
export type WatchesForeignPages = boolean;

/** Posts a form into a new tab; a phone has none and needs none. */
export type PostFormInNewTab = (form: { action: string; fields: Record<string, string> }) => void;
