import {
  type CSSProperties,
  useEffect,
  useId,
  useImperativeHandle,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from 'react';
import { StyleSheet, View } from 'react-native';
import { useLatest } from '@/platform/use-latest';
import { uuid } from '../random';
import { addBridge, injectBridge, isBridgeMessage } from './bridge.web';
import { encodeMessage, isWebUrl } from './helpers';
import { postForm } from './post-form.web';
import type { PostFormInNewTab, UseTextZoom, WatchesForeignPages, WebView as WebViewType } from './types';

export const watchesForeignPages: WatchesForeignPages = false;

export const postFormInNewTab: PostFormInNewTab = (form) => postForm(form, '_blank');

export const useTextZoom: UseTextZoom = () => 1;

// Without `allow-same-origin`, inline HTML can run scripts but cannot access the app or its storage.
const INLINE_HTML_SANDBOX = 'allow-scripts allow-forms';
// Payment pages need all of these permissions. Don't add `allow-top-navigation`, which would let a page
// replace the app.
const PAGE_SANDBOX = `${INLINE_HTML_SANDBOX} allow-same-origin allow-popups allow-modals`;

export const WebView: WebViewType = ({
  ref,
  source,
  title,
  script = '',
  onLoad,
  onLoadEnd,
  onMessage,
  onNavigation,
  onRequest = ({ url }) => isWebUrl(url),
  renderLoading,
  scrollEnabled = true,
  style,
  containerStyle,
}) => {
  const html = 'html' in source ? source.html : undefined;
  const form = 'form' in source ? source.form : undefined;
  const sourceUri = 'uri' in source ? source.uri : undefined;
  const frameRef = useRef<HTMLIFrameElement>(null);
  const frameName = useId();
  const [openedLink, setOpenedLink] = useState<{ fromSource?: string; url?: string }>({});
  const [reloadCount, setReloadCount] = useState(0);
  const [isLoading, setLoading] = useState(renderLoading !== undefined);

  // After the customer has pressed a link, keep the linked page open until the caller passes another source.
  const url = openedLink.url && openedLink.fromSource === (sourceUri ?? html) ? openedLink.url : sourceUri;
  const isInlineHtml = url === undefined && form === undefined;

  // biome-ignore lint/correctness/useExhaustiveDependencies: every loaded document needs a new secret
  const secret = useMemo(uuid, [isInlineHtml && html + script, url, reloadCount]);
  // If a document has navigated away by itself, render it again with its scripts blocked.
  const [blockedSecret, setBlockedSecret] = useState<string>();
  const shouldBlockScripts = blockedSecret === secret;

  const handleMessageRef = useLatest<(event: MessageEvent) => void>(({ source: sender, origin, data }) => {
    // Handle "left" before checking the sender, which may no longer exist after the document has navigated
    // away.
    if (isInlineHtml && data?.webView === 'left' && data.secret === secret) setBlockedSecret(secret);
    if (!sender || sender !== frameRef.current?.contentWindow) return;
    // Ignore the message if the frame has navigated to another site.
    if (url && origin && origin !== new URL(url, location.href).origin) return;
    // Pages that are built for iframes don't use the bridge. They post plain strings.
    if (typeof data === 'string') onMessage?.(data);
    else if (!isBridgeMessage(data)) return;
    else if (data.webView === 'message') onMessage?.(data.value);
    else if (data.webView !== 'request' || data.secret !== secret) return;
    else if (onRequest({ url: data.value, mainUrl: data.value }) && isWebUrl(data.value)) {
      setOpenedLink({ fromSource: sourceUri ?? html, url: data.value });
    }
  });
  // Use a layout effect, because a document in Safari may report its height before passive effects run.
  useLayoutEffect(() => {
    const listener = (event: MessageEvent) => handleMessageRef.current?.(event);
    window.addEventListener('message', listener);
    return () => window.removeEventListener('message', listener);
  }, []);

  const formKey = form && JSON.stringify([form, reloadCount]);
  const postedFormKeyRef = useRef<string>(undefined);
  useEffect(() => {
    if (!form || postedFormKeyRef.current === formKey) return;
    postedFormKeyRef.current = formKey;
    postForm(form, frameName);
  });

  useImperativeHandle(ref, () => ({
    send(message) {
      const detail = encodeMessage(message);
      if (isInlineHtml) frameRef.current?.contentWindow?.postMessage({ webViewDetail: detail }, '*');
      // The app can access only documents from its own origin. For other pages, `contentDocument` is null.
      else frameRef.current?.contentDocument?.dispatchEvent(new CustomEvent('webview:message', { detail }));
    },
    reload: () => setReloadCount((count) => count + 1),
    goBack: () => {},
    goForward: () => {},
  }));

  const handleLoad = () => {
    // Ignore the empty page that the frame contains before the form is posted.
    if (postedFormKeyRef.current !== formKey) return;
    if (url) injectBridge(frameRef.current?.contentWindow, script, secret);
    setLoading(false);
    onNavigation?.({ url: url ?? form?.action ?? 'about:blank', canGoBack: false, canGoForward: false });
    onLoad?.();
    onLoadEnd?.();
  };

  return (
    <View style={[styles.fill, containerStyle]}>
      <View style={[styles.fill, style]}>
        <iframe
          key={`${secret} ${shouldBlockScripts}`}
          ref={frameRef}
          name={frameName}
          title={title || (url ?? form?.action ?? /<title>([^<]*)/i.exec(html ?? '')?.[1])}
          src={url && isWebUrl(url) ? url : undefined}
          srcDoc={isInlineHtml ? addBridge(html ?? '', script, secret, shouldBlockScripts) : undefined}
          sandbox={isInlineHtml ? INLINE_HTML_SANDBOX : PAGE_SANDBOX}
          allow="payment"
          allowFullScreen
          scrolling={scrollEnabled ? undefined : 'no'}
          onLoad={handleLoad}
          style={frameStyle}
        />
      </View>
      {isLoading ? <View style={StyleSheet.absoluteFill}>{renderLoading?.()}</View> : null}
    </View>
  );
};

const frameStyle: CSSProperties = { position: 'absolute', width: '100%', height: '100%', border: 0 };
const styles = StyleSheet.create({ fill: { flex: 1 } });
