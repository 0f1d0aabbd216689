import { useImperativeHandle, useRef } from 'react';
import { Platform, useWindowDimensions, View } from 'react-native';
import { type WebViewProps as DeviceProps, WebView as DeviceWebView } from 'react-native-webview';
import { encodeMessage, isWebAddress } from './page-script';
import type { PostFormInNewTab, UseTextZoom, WatchesForeignPages, WebView as WebViewType } from './types';
import { usePress } from './use-press';
import { useRevival } from './use-revival';

export const watchesForeignPages: WatchesForeignPages = true;

export const postFormInNewTab: PostFormInNewTab = () => {};

export const useTextZoom: UseTextZoom = () => {
  const { fontScale } = useWindowDimensions();
  // Android's web view enlarges the texts by itself, at most to twice their size.
  return Platform.OS === 'ios' ? Math.min(fontScale, 2) : 1;
};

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
  const view = useRef<DeviceWebView<object>>(null);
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
    <DeviceWebView<object>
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
      // Without it Android shows no button for it in a video.
      allowsFullscreenVideo
      onShouldStartLoadWithRequest={({ url, mainDocumentURL }) =>
        onRequest({ url, mainUrl: mainDocumentURL, isUnprompted: !isPressed() })
      }
      startInLoadingState={renderLoading !== undefined}
      renderLoading={renderLoading}
      renderError={renderLoading ?? (() => <View />)}
      allowsLinkPreview={false}
      automaticallyAdjustContentInsets={false}
      mediaPlaybackRequiresUserAction={false}
      // A video that plays by itself would cover an iPhone's whole screen.
      allowsInlineMediaPlayback
      scalesPageToFit={false}
    />
  );
};
