/**
 * Gives a page in an iframe what a phone's web view offers: `ReactNativeWebView`, the event "webview:message"
 * and link interception. It is a string because it runs in the page, before the page's own scripts, and hides
 * `secret` from them so that they cannot forge a press.
 */
const bridge = (secret: string) => `(() => {
  document.currentScript?.remove();
  const application = parent;
  const tell = (kind, value) => application.postMessage({ webView: kind, value, secret: '${secret}' }, '*');
  let isUsed = false;
  for (const name of ['click', 'keydown']) addEventListener(name, (event) => { isUsed ||= event.isTrusted; }, true);
  addEventListener('pagehide', ({ persisted }) => { if (!isUsed && !persisted) tell('left', ''); });
  window.ReactNativeWebView = { postMessage: (text) => tell('message', String(text)) };
  addEventListener('message', ({ source, data }) => {
    if (source === application && typeof data?.webViewDetail === 'string')
      document.dispatchEvent(new CustomEvent('webview:message', { detail: data.webViewDetail }));
  });
  document.addEventListener('click', (event) => {
    const link = event.target.closest?.('a[href], area[href]');
    if (!link || event.defaultPrevented) return;
    event.preventDefault();
    const place = link.getAttribute('href');
    if (place.startsWith('#')) document.getElementById(decodeURIComponent(place.slice(1)))?.scrollIntoView();
    else if (event.isTrusted) tell('request', link.href);
  });
})();`;

/** What the page of a frame says through the bridge. */
export interface BridgeMessage {
  /** "left": the document has gone to another URL without anybody touching it. */
  webView: 'message' | 'request' | 'left';
  value: string;
  secret?: string;
}

export function isBridgeMessage(data: unknown): data is BridgeMessage {
  const { webView, value } = (data ?? {}) as Partial<BridgeMessage>;
  return ['message', 'request', 'left'].includes(webView ?? '') && typeof value === 'string';
}

/**
 * The document with the bridge as its first script, and the application's own script at its end. `isStill` switches
 * off the document's own scripts and redirects.
 */
export function withBridge(given: string, script: string, secret: string, isStill = false): string {
  const html = isStill ? given.replace(/http-equiv/gi, 'data-equiv') : given;
  const policy = isStill
    ? `<meta http-equiv="Content-Security-Policy" content="script-src 'nonce-${secret}' 'unsafe-eval'">`
    : '';
  const at = /^\s*<!doctype[^>]*>/i.exec(html)?.[0].length ?? 0;
  const text = JSON.stringify(script).replaceAll('<', '\\u003c');
  const own = `addEventListener('DOMContentLoaded', () => (0, eval)(${text}));`;
  return `${html.slice(0, at)}${policy}<script nonce="${secret}">${bridge(secret)}${own}</script>${html.slice(at)}`;
}

/** Installs the bridge in a same-origin page; the browser forbids it for all others. */
export function bridgeInto(page: Window | null | undefined, script: string, secret: string) {
  try {
    // A page of another host fails here.
    (page as unknown as typeof globalThis).eval(`${bridge(secret)}${script}`);
  } catch {}
}
