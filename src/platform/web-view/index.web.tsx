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
import { uuid } from '../random';
import { bridgeInto, isBridgeMessage, withBridge } from './bridge.web';
import { encodeMessage, isWebAddress } from './page-script';
import { postForm } from './post-form.web';
import type { PostFormInNewTab, UseTextZoom, WatchesForeignPages, WebView as WebViewType } from './types';

export const watchesForeignPages: WatchesForeignPages = false;

export const postFormInNewTab: PostFormInNewTab = (form) => postForm(form, '_blank');

export const useTextZoom: UseTextZoom = () => 1;

// Scripts run, but without an origin the document reaches neither the application nor its storage.
const DOCUMENT_RIGHTS = 'allow-scripts allow-forms';
// What payment pages need. No page may navigate the application's own tab.
const PAGE_RIGHTS = `${DOCUMENT_RIGHTS} allow-same-origin allow-popups allow-modals`;

export const WebView: WebViewType = ({
  ref,
  source,
  title,
  script = '',
  onLoad,
  onLoadEnd,
  onMessage,
  onNavigation,
  onRequest = ({ url }) => isWebAddress(url),
  renderLoading,
  scrollEnabled = true,
  style,
  containerStyle,
}) => {
  const html = 'html' in source ? source.html : undefined;
  const form = 'form' in source ? source.form : undefined;
  const start = 'uri' in source ? source.uri : undefined;
  const frame = useRef<HTMLIFrameElement>(null);
  const name = useId();
  const [followed, setFollowed] = useState<{ from?: string; url?: string }>({});
  const [reloads, setReloads] = useState(0);
  const [isLoading, setLoading] = useState(renderLoading !== undefined);

  // A link in the document leads out of it, until the caller shows something else.
  const url = followed.url && followed.from === (start ?? html) ? followed.url : start;
  const isDocument = url === undefined && form === undefined;

  // biome-ignore lint/correctness/useExhaustiveDependencies: each document that is loaded has its own
  const secret = useMemo(uuid, [isDocument && html + script, url, reloads]);
  // A document that has redirected by itself is shown again without its scripts.
  const [runaway, setRunaway] = useState<string>();
  const isStill = runaway === secret;

  const hear = useRef<(event: MessageEvent) => void>(undefined);
  hear.current = ({ source: sender, origin, data }) => {
    // The sender of a document's last message may be gone by now.
    if (isDocument && data?.webView === 'left' && data.secret === secret) setRunaway(secret);
    if (!sender || sender !== frame.current?.contentWindow) return;
    // A frame can navigate to another site, whose messages must be ignored.
    if (url && origin && origin !== new URL(url, location.href).origin) return;
    // Pages made for a frame post their text as it is.
    if (typeof data === 'string') onMessage?.(data);
    else if (!isBridgeMessage(data)) return;
    else if (data.webView === 'message') onMessage?.(data.value);
    else if (data.webView !== 'request' || data.secret !== secret) return;
    else if (onRequest({ url: data.value, mainUrl: data.value }) && isWebAddress(data.value)) {
      setFollowed({ from: start ?? html, url: data.value });
    }
  };
  // By the time of a passive effect a document in Safari may already have reported its height.
  useLayoutEffect(() => {
    const listen = (event: MessageEvent) => hear.current?.(event);
    window.addEventListener('message', listen);
    return () => window.removeEventListener('message', listen);
  }, []);

  const post = form && JSON.stringify([form, reloads]);
  const posted = useRef<string>(undefined);
  useEffect(() => {
    if (!form || posted.current === post) return;
    posted.current = post;
    postForm(form, name);
  });

  useImperativeHandle(ref, () => ({
    send(message) {
      const detail = encodeMessage(message);
      if (isDocument) frame.current?.contentWindow?.postMessage({ webViewDetail: detail }, '*');
      // Pages of our own host are reached directly, those of others not at all.
      else frame.current?.contentDocument?.dispatchEvent(new CustomEvent('webview:message', { detail }));
    },
    reload: () => setReloads((count) => count + 1),
    goBack: () => {},
    goForward: () => {},
  }));

  const finish = () => {
    // The empty page that the form is posted into.
    if (posted.current !== post) return;
    if (url) bridgeInto(frame.current?.contentWindow, script, secret);
    setLoading(false);
    onNavigation?.({ url: url ?? form?.action ?? 'about:blank', canGoBack: false, canGoForward: false });
    onLoad?.();
    onLoadEnd?.();
  };

  return (
    <View style={[styles.fill, containerStyle]}>
      <View style={[styles.fill, style]}>
        <iframe
          key={`${secret} ${isStill}`}
          ref={frame}
          name={name}
          title={title || (url ?? form?.action ?? /<title>([^<]*)/i.exec(html ?? '')?.[1])}
          src={url && isWebAddress(url) ? url : undefined}
          srcDoc={isDocument ? withBridge(html ?? '', script, secret, isStill) : undefined}
          sandbox={isDocument ? DOCUMENT_RIGHTS : PAGE_RIGHTS}
          allow="payment"
          allowFullScreen
          scrolling={scrollEnabled ? undefined : 'no'}
          onLoad={finish}
          style={frameStyle}
        />
      </View>
      {isLoading ? <View style={StyleSheet.absoluteFill}>{renderLoading?.()}</View> : null}
    </View>
  );
};

const frameStyle: CSSProperties = { position: 'absolute', width: '100%', height: '100%', border: 0 };
const styles = StyleSheet.create({ fill: { flex: 1 } });
