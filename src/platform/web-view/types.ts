import type { ComponentType, ReactElement, Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

type RequestHeaders = Record<string, string>;

export type WebViewSource =
  | { uri: string; headers?: RequestHeaders }
  | {
      html: string;
      /** The document's base URL on phones. Browsers ignore it. */
      baseUrl?: string;
      headers?: RequestHeaders;
      /** The form that the document submits automatically. In browsers, the app submits it instead. */
      form?: { action: string; fields: Record<string, string> };
    };

export interface WebViewHandle {
  /** Dispatches the event "webview:message" in the page. Its `detail` is the message as JSON in Base64. */
  send(message: object): void;
  reload(): void;
  goBack(): void;
  goForward(): void;
}

export interface NavigationState {
  url: string;
  title?: string;
  canGoBack: boolean;
  canGoForward: boolean;
}

export interface WebViewProps {
  ref?: Ref<WebViewHandle>;
  source: WebViewSource;
  /** The frame's label for screen readers. Only browsers use it. */
  title?: string;
  /**
   * Runs in the page once its document has loaded. The page can post strings with
   * `ReactNativeWebView.postMessage`.
   */
  script?: string;
  onLoad?: () => void;
  onLoadEnd?: () => void;
  onMessage?: (text: string) => void;
  onNavigation?: (navigation: NavigationState) => void;
  onError?: (event: { url?: string; title?: string; description?: string }) => void;
  /**
   * Called when the system has terminated the page to save memory. The page reloads unless the caller
   * unmounts the view.
   */
  onPageTerminated?: () => void;
  /**
   * Returns whether the page may open a URL. By default, only web URLs are allowed. `isUnprompted` is true if
   * a script or a redirect opens the URL, rather than a press by the customer.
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

/** Returns the factor by which a document must enlarge its text to match the system's text size. */
export type UseTextZoom = () => number;

/**
 * Whether the app can control pages of other hosts: run scripts in them, send headers, intercept links and go
 * back.
 */
export type WatchesForeignPages = boolean;

/** Posts a form into a new browser tab. Does nothing on phones, which have no tabs. */
export type PostFormInNewTab = (form: { action: string; fields: Record<string, string> }) => void;
