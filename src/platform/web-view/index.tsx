import { useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import { type WebViewProps as DeviceProps, WebView as DeviceWebView } from 'react-native-webview';
import { encodeMessage, isWebAddress } from './page-script';
import type { PostOutside, WatchesForeignPages, WebView as WebViewType } from './types';
import { usePress } from './use-press';
import { useRevival } from './use-revival';

export const watchesForeignPages: WatchesForeignPages = true;

export const postOutside: PostOutside = () => {};

export const WebView: WebViewType = ({
  ref,
  source,
  title: _,
  script,
  onLoad,
  onLoadEnd,
  onMessage,
  onNavigation,
  onError,
  onGone,
  onRequest = ({ url }) => isWebAddress(url),
  renderLoading,
  ...look
}) => {
  const view = useRef<DeviceWebView>(null);
  const { touchHandlers, isPressed } = usePress();
  const [isGone, end] = useRevival({ onGone, onFail: () => onError?.({}) });
  useImperativeHandle(ref, () => ({
    send: (message) =>
      view.current?.injectJavaScript(
        `document.dispatchEvent(new CustomEvent('webview:message', { detail: '${encodeMessage(message)}' })); true;`,
      ),
    reload: () => view.current?.reload(),
    goBack: () => view.current?.goBack(),
    goForward: () => view.current?.goForward(),
  }));

  if (isGone) return <View style={[{ flex: 1 }, look.containerStyle]}>{renderLoading?.()}</View>;
  return (
    <DeviceWebView
      {...look}
      {...touchHandlers}
      ref={view}
      source={source as DeviceProps['source']}
      injectedJavaScript={script && `${script}\n;true;`}
      onLoad={onLoad}
      onLoadEnd={onLoadEnd}
      onMessage={({ nativeEvent }) => onMessage?.(nativeEvent.data)}
      onNavigationStateChange={onNavigation}
      onError={({ nativeEvent }) => onError?.(nativeEvent)}
      onContentProcessDidTerminate={end}
      onRenderProcessGone={end}
      // The library would hand URLs outside this list to the system, and new windows to the browser.
      originWhitelist={['*']}
      setSupportMultipleWindows={false}
      onShouldStartLoadWithRequest={({ url, mainDocumentURL }) =>
        onRequest({ url, mainUrl: mainDocumentURL, isUnprompted: !isPressed() })
      }
      startInLoadingState={renderLoading !== undefined}
      renderLoading={renderLoading}
      renderError={renderLoading ?? (() => <View />)}
      allowsLinkPreview={false}
      automaticallyAdjustContentInsets={false}
      mediaPlaybackRequiresUserAction={false}
      scalesPageToFit={false}
    />
  );
};
