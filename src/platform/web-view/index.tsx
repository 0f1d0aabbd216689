import { useImperativeHandle, useRef } from 'react';
import { Platform, useWindowDimensions, View } from 'react-native';
import { type WebViewProps as DeviceProps, WebView as DeviceWebView } from 'react-native-webview';
import { encodeMessage, isWebUrl } from './helpers';
import type { PostFormInNewTab, UseTextZoom, WatchesForeignPages, WebView as WebViewType } from './types';
import { usePageRecovery } from './use-page-recovery';
import { usePressTracking } from './use-press-tracking';

export const watchesForeignPages: WatchesForeignPages = true;

export const postFormInNewTab: PostFormInNewTab = () => {};

export const useTextZoom: UseTextZoom = () => {
  const { fontScale } = useWindowDimensions();
  // Android's web view applies the system's text size itself, up to twice the normal size. Use the same limit
  // on iOS.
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
  onPageTerminated,
  onRequest = ({ url }) => isWebUrl(url),
  renderLoading,
  ...viewProps
}) => {
  const webViewRef = useRef<DeviceWebView<object>>(null);
  const { touchHandlers, wasJustPressed } = usePressTracking();
  const [isTerminated, handleTermination] = usePageRecovery({
    onPageTerminated,
    onFail: () => onError?.({}),
  });
  useImperativeHandle(ref, () => ({
    send: (message) =>
      webViewRef.current?.injectJavaScript(
        `document.dispatchEvent(new CustomEvent('webview:message', { detail: '${encodeMessage(message)}' })); true;`,
      ),
    reload: () => webViewRef.current?.reload(),
    goBack: () => webViewRef.current?.goBack(),
    goForward: () => webViewRef.current?.goForward(),
  }));

  if (isTerminated) return <View style={[{ flex: 1 }, viewProps.containerStyle]}>{renderLoading?.()}</View>;
  return (
    <DeviceWebView<object>
      {...viewProps}
      {...touchHandlers}
      ref={webViewRef}
      source={source as DeviceProps['source']}
      injectedJavaScript={script && `${script}\n;true;`}
      onLoad={onLoad}
      onLoadEnd={onLoadEnd}
      onMessage={({ nativeEvent }) => onMessage?.(nativeEvent.data)}
      onNavigationStateChange={onNavigation}
      onError={({ nativeEvent }) => onError?.(nativeEvent)}
      onContentProcessDidTerminate={handleTermination}
      onRenderProcessGone={handleTermination}
      // Let `onRequest` decide about every URL. Without these two props, the library would open some URLs in
      // other apps, and new windows in the system's browser.
      originWhitelist={['*']}
      setSupportMultipleWindows={false}
      // Adds the full-screen button to videos on Android.
      allowsFullscreenVideo
      onShouldStartLoadWithRequest={({ url, mainDocumentURL }) =>
        onRequest({ url, mainUrl: mainDocumentURL, isUnprompted: !wasJustPressed() })
      }
      startInLoadingState={renderLoading !== undefined}
      renderLoading={renderLoading}
      renderError={renderLoading ?? (() => <View />)}
      allowsLinkPreview={false}
      automaticallyAdjustContentInsets={false}
      mediaPlaybackRequiresUserAction={false}
      // Without this prop, videos that start automatically would cover the whole screen on iPhones.
      allowsInlineMediaPlayback
      scalesPageToFit={false}
    />
  );
};
