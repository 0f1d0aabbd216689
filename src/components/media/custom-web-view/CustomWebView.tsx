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
import type { Navigation, WebViewHandle } from '@/platform/web-view/types';
import { color } from '@/theme';
import { OpenExternallyButton } from './OpenExternallyButton';
import { countImages, pageOf, type WebSource } from './page';
import styles from './styles';

export type { WebSource } from './page';

export interface WebMessageEvent {
  nativeEvent: { data: string };
}

export interface LoadRequest {
  url: string;
  mainDocumentURL?: string;
  /** The page navigates without a press by the customer. */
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
  /** The name of the page for screen readers. */
  title?: string;
  injectedJavaScript?: string;
  /** How many milliseconds an HTML source may take to load before the view is recreated. */
  webViewHtmlRerenderIntervalDelay?: number | string;
  /** Makes the iframes of an HTML source fill the width. */
  enableYoutubeVideoOptimization?: boolean;
  renderLoading?: () => ReactElement;
  onLoad?: () => void;
  onLoadEnd?: () => void;
  onError?: () => void;
  /** The system has ended the page to save memory. Its source is loaded again. */
  onGone?: () => void;
  /** Called with the JSON messages that the page sends with `window.postMessage`. */
  onMessage?: (event: WebMessageEvent) => void;
  onNavigationStateChange?: (navigation: Navigation) => void;
  /** Decides whether the page may open a URL; without it only http(s) URLs open. */
  onShouldStartLoadWithRequest?: (request: LoadRequest) => boolean;
  bounces?: boolean;
  scrollEnabled?: boolean;
  startInLoadingState?: boolean;
  showsVerticalScrollIndicator?: boolean;
  showsHorizontalScrollIndicator?: boolean;
  style?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
}

/** Pages also send messages to themselves, some of them to go on after a pause. */
const bridge = `if (!window.postMessage.isBridge) {
  const send = window.postMessage;
  window.postMessage = (data, ...to) => {
    // Android takes only texts.
    window.ReactNativeWebView.postMessage(String(data));
    send.call(window, data, ...(to.length ? to : ['*']));
  };
  // Android runs this again whenever it takes the page for loaded.
  window.postMessage.isBridge = true;
}`;

const renderDefaultLoading = () => <LoadingView backgroundColor={color('background')} />;

const AGAIN = 3;

/** Some HTML sources never finish loading on a phone, so the view is recreated a few times at most. */
function useFreshStart(html: string | undefined, delay?: number | string) {
  const [starts, setStarts] = useState(0);
  const timer = useRef<ReturnType<typeof setInterval>>(undefined);
  const stop = () => clearInterval(timer.current);
  // biome-ignore lint/correctness/useExhaustiveDependencies: only the source given on mount is watched
  useEffect(() => {
    if (!html || device.os === 'web') return;
    let count = 0;
    const period = Number(delay) || (countImages(html) > 10 ? 10_000 : 4_000);
    timer.current = setInterval(() => {
      count += 1;
      setStarts(count);
      if (count === AGAIN) stop();
    }, period);
    return stop;
  }, []);
  return [starts, stop] as const;
}

/** Shows a web page or a whole HTML document. */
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
  ...look
}: CustomWebViewProps) {
  const view = useRef<WebViewHandle>(null);
  useImperativeHandle(ref, () => ({
    postMessage: (data) => postMessage(view.current, data),
    goBack: () => view.current?.goBack(),
    goForward: () => view.current?.goForward(),
    reload: () => view.current?.reload(),
  }));
  const page = source && !isEmpty(source) ? pageOf(source, enableYoutubeVideoOptimization) : undefined;
  const html = page && 'html' in page.source ? page.source.html : undefined;
  const [starts, stopStarting] = useFreshStart(html, webViewHtmlRerenderIntervalDelay);

  const isRefused = page === null;
  // biome-ignore lint/correctness/useExhaustiveDependencies: reported once
  useEffect(() => {
    if (!isRefused) return;
    logger.warn('A page that is not on the web was not opened');
    onError?.();
  }, [isRefused]);
  if (!page) return isRefused ? <View /> : renderLoading();

  const uri = 'uri' in page.source ? page.source.uri : undefined;
  const finish = () => {
    stopStarting();
    if (page.isBundled) view.current?.send({ log_tracker_key: __CONF__.ROLLBAR_CLIENT_ACCESS_TOKEN });
    onLoad?.();
  };
  const webView = (
    <WebView
      {...look}
      key={uri ?? starts}
      ref={view}
      source={page.source}
      title={title || t('ui.webView.title')}
      script={[page.script, bridge, injectedJavaScript].join('\n')}
      renderLoading={startInLoadingState ? renderLoading : undefined}
      onLoad={finish}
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

/** Drops empty style values, which must not override the page's fixed style. */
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
    logger.error('A message of a web page could not be handled', error);
  }
}
