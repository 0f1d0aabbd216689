/**
 * Stands in a browser's frame for what a phone's web view gives its page: `ReactNativeWebView`, the event
 * "webview:message", and a say of the application in every link. A text, since it runs in the page.
 */
const bridge = `(() => {
  const tell = (kind, value) => parent.postMessage({ webView: kind, value }, '*');
  window.ReactNativeWebView = { postMessage: (text) => tell('message', String(text)) };
  addEventListener('message', ({ source, data }) => {
    if (source === parent && typeof data?.webViewDetail === 'string')
      document.dispatchEvent(new CustomEvent('webview:message', { detail: data.webViewDetail }));
  });
  document.addEventListener('click', (event) => {
    const link = event.target.closest?.('a[href], area[href]');
    if (!link || event.defaultPrevented) return;
    event.preventDefault();
    const place = link.getAttribute('href');
    if (place.startsWith('#')) document.getElementById(decodeURIComponent(place.slice(1)))?.scrollIntoView();
    else tell('request', link.href);
  });
})();`;

/** What the page of a frame says through the bridge. */
export interface BridgeMessage {
  webView: 'message' | 'request';
  value: string;
}

export function isBridgeMessage(data: unknown): data is BridgeMessage {
  const { webView, value } = (data ?? {}) as Partial<BridgeMessage>;
  return (webView === 'message' || webView === 'request') && typeof value === 'string';
}

/** The document with the bridge as its first script, and the application's own script at its end. */
export function withBridge(html: string, script: string): string {
  const start = /<head[^>]*>/i.exec(html) ?? /<html[^>]*>/i.exec(html) ?? /<!doctype[^>]*>/i.exec(html);
  const at = start ? start.index + start[0].length : 0;
  const text = JSON.stringify(script).replaceAll('<', '\\u003c');
  const own = `addEventListener('DOMContentLoaded', () => (0, eval)(${text}));`;
  return `${html.slice(0, at)}<script>${bridge}${own}</script>${html.slice(at)}`;
}

/** Gives a page of our own host the same; the browser keeps us out of all others. */
export function bridgeInto(page: Window | null | undefined, script: string) {
  try {
    // A page of another host fails here.
    (page as unknown as typeof globalThis).eval(`${bridge}${script}`);
  } catch {}
}
