import { type ReactElement, type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { Keyboard, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { LoadingView } from '@/components/feedback/loading-views';
import { __CONF__ } from '@/core/config';
import { isEmpty } from '@/core/json';
import { t } from '@/core/locale';
import { logger } from '@/core/logger';
import { postMessage } from '@/helpers/utils';
import { device } from '@/platform/device';
import { links } from '@/platform/links';
import { WebView, watchesForeignPages } from '@/platform/web-view';
import type { NavigationState, WebViewHandle } from '@/platform/web-view/types';
import { color } from '@/theme';
import { OpenExternallyButton } from './OpenExternallyButton';
import styles from './styles';
import { countImages, toWebPage, type WebSource } from './web-page';

export type { WebSource } from './web-page';

export interface WebMessageEvent {
  nativeEvent: { data: string };
}

export interface LoadRequest {
  url: string;
  mainDocumentURL?: string;
  /** Whether a script or a redirect opened the URL, rather than the customer. */
  isUnprompted?: boolean;
}

export interface CustomWebViewHandle {
  postMessage: (data: object) => void;
  goBack: () => void;
  goForward: () => void;
  reload: () => void;
}

export interface CustomWebViewProps {
  ref?: Ref<CustomWebViewHandle>;
  source?: WebSource | null;
  /** The name that screen readers announce for the page. */
  title?: string;
  injectedJavaScript?: string;
  /** Milliseconds that an HTML source may take to load before the web view is recreated. */
  webViewHtmlRerenderIntervalDelay?: number | string;
  /** Whether to stretch the iframes of an HTML source to the full width. */
  enableYoutubeVideoOptimization?: boolean;
  renderLoading?: () => ReactElement;
  onLoad?: () => void;
  onLoadEnd?: () => void;
  onError?: () => void;
  /** Called when the system has terminated the page to save memory. The web view then reloads its source. */
  onPageTerminated?: () => void;
  /** Called with every JSON message that the page sends with `window.postMessage`. */
  onMessage?: (event: WebMessageEvent) => void;
  onNavigationStateChange?: (navigation: NavigationState) => void;
  /** Returns whether the page may open a URL. By default, only http(s) URLs may open. */
  onShouldStartLoadWithRequest?: (request: LoadRequest) => boolean;
  bounces?: boolean;
  scrollEnabled?: boolean;
  startInLoadingState?: boolean;
  showsVerticalScrollIndicator?: boolean;
  showsHorizontalScrollIndicator?: boolean;
  style?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
}

/**
 * Also sends the page's `window.postMessage` calls to the app. The page still receives the messages, because
 * some pages post messages to themselves.
 */
const bridgeScript = `if (!window.postMessage.isBridge) {
  const send = window.postMessage;
  window.postMessage = (data, ...to) => {
    // Android only accepts strings.
    window.ReactNativeWebView.postMessage(String(data));
    send.call(window, data, ...(to.length ? to : ['*']));
  };
  // Android may run this script more than once per page.
  window.postMessage.isBridge = true;
}`;

const renderDefaultLoading = () => <LoadingView backgroundColor={color('background')} />;

const MAX_LOAD_RETRIES = 3;

/**
 * Recreates the web view up to three times if an HTML source does not finish loading. This sometimes happens
 * on phones.
 */
function useLoadRetries(html: string | undefined, delay?: number | string) {
  const [retryCount, setRetryCount] = useState(0);
  const timerRef = useRef<ReturnType<typeof setInterval>>(undefined);
  const stopRetries = () => clearInterval(timerRef.current);
  // biome-ignore lint/correctness/useExhaustiveDependencies: only watches the source that was set on mount
  useEffect(() => {
    if (!html || device.os === 'web') return;
    let count = 0;
    const retryDelay = Number(delay) || (countImages(html) > 10 ? 10_000 : 4_000);
    timerRef.current = setInterval(() => {
      count += 1;
      setRetryCount(count);
      if (count === MAX_LOAD_RETRIES) stopRetries();
    }, retryDelay);
    return stopRetries;
  }, []);
  return [retryCount, stopRetries] as const;
}

/** Shows a web page or an HTML document. */
export function CustomWebView({
  ref,
  source,
  title,
  injectedJavaScript = '',
  webViewHtmlRerenderIntervalDelay,
  enableYoutubeVideoOptimization,
  renderLoading = renderDefaultLoading,
  onLoad,
  onError,
  onMessage,
  onNavigationStateChange,
  onShouldStartLoadWithRequest,
  startInLoadingState = true,
  style,
  ...viewProps
}: CustomWebViewProps) {
  const webViewRef = useRef<WebViewHandle>(null);
  useImperativeHandle(ref, () => ({
    postMessage: (data) => postMessage(webViewRef.current, data),
    goBack: () => webViewRef.current?.goBack(),
    goForward: () => webViewRef.current?.goForward(),
    reload: () => webViewRef.current?.reload(),
  }));
  const page = source && !isEmpty(source) ? toWebPage(source, enableYoutubeVideoOptimization) : undefined;
  const html = page && 'html' in page.source ? page.source.html : undefined;
  const [retryCount, stopRetries] = useLoadRetries(html, webViewHtmlRerenderIntervalDelay);

  const isBlocked = page === null;
  // biome-ignore lint/correctness/useExhaustiveDependencies: only reports when the page gets blocked
  useEffect(() => {
    if (!isBlocked) return;
    logger.warn('Blocked a web page without an http(s) URL');
    onError?.();
  }, [isBlocked]);
  if (!page) return isBlocked ? <View /> : renderLoading();

  const uri = 'uri' in page.source ? page.source.uri : undefined;
  const handleLoad = () => {
    stopRetries();
    if (page.isBundled) webViewRef.current?.send({ log_tracker_key: __CONF__.ROLLBAR_CLIENT_ACCESS_TOKEN });
    onLoad?.();
  };
  const webView = (
    <WebView
      {...viewProps}
      key={uri ?? retryCount}
      ref={webViewRef}
      source={page.source}
      title={title || t('ui.webView.title')}
      script={[page.script, bridgeScript, injectedJavaScript].join('\n')}
      renderLoading={startInLoadingState ? renderLoading : undefined}
      onLoad={handleLoad}
      onError={() => onError?.()}
      onNavigation={onNavigationStateChange}
      onMessage={(text) => handleMessage(text, onMessage)}
      onRequest={
        onShouldStartLoadWithRequest &&
        (({ mainUrl, ...request }) => onShouldStartLoadWithRequest({ ...request, mainDocumentURL: mainUrl }))
      }
      style={[style, styles().page, filled(style)]}
    />
  );
  if (!uri || watchesForeignPages) return webView;
  return (
    <View style={styles().column}>
      {webView}
      <OpenExternallyButton onPress={() => links.open(uri)} />
    </View>
  );
}

/** Removes empty style values, which would otherwise override the page's fixed style. */
function filled(style: StyleProp<ViewStyle>): ViewStyle {
  return Object.fromEntries(Object.entries(StyleSheet.flatten(style) ?? {}).filter(([, value]) => value));
}

function handleMessage(text: string, onMessage?: CustomWebViewProps['onMessage']) {
  let message: { type?: unknown } | null;
  try {
    message = JSON.parse(text);
  } catch {
    return;
  }
  if (message === null) return;
  if (message.type === 'keyboard_dismiss') {
    Keyboard.dismiss();
    return;
  }
  try {
    onMessage?.({ nativeEvent: { data: text } });
  } catch (error) {
    logger.error('Could not handle a message from a web page', error);
  }
}
