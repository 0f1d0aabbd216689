/**
 * Returns a script that gives pages in an iframe the same features as pages in a web view on phones:
 * `ReactNativeWebView`, the event "webview:message" and link interception. The script runs before the page's
 * own scripts and hides `secret` from them, so that they cannot fake a link press.
 */
const getBridgeScript = (secret: string) => `(() => {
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

/** A message that a page in an iframe sends through the bridge. */
export interface BridgeMessage {
  /** "left" means that the document has navigated to another URL without any customer input. */
  webView: 'message' | 'request' | 'left';
  value: string;
  secret?: string;
}

export function isBridgeMessage(data: unknown): data is BridgeMessage {
  const { webView, value } = (data ?? {}) as Partial<BridgeMessage>;
  return ['message', 'request', 'left'].includes(webView ?? '') && typeof value === 'string';
}

/**
 * Adds the bridge as a document's first script, and runs the app's own `script` once the document has loaded.
 * `shouldBlockScripts` disables the document's own scripts and redirects.
 */
export function addBridge(
  originalHtml: string,
  script: string,
  secret: string,
  shouldBlockScripts = false,
): string {
  const html = shouldBlockScripts ? originalHtml.replace(/http-equiv/gi, 'data-equiv') : originalHtml;
  const policyTag = shouldBlockScripts
    ? `<meta http-equiv="Content-Security-Policy" content="script-src 'nonce-${secret}' 'unsafe-eval'">`
    : '';
  const insertPosition = /^\s*<!doctype[^>]*>/i.exec(html)?.[0].length ?? 0;
  const scriptLiteral = JSON.stringify(script).replaceAll('<', '\\u003c');
  const appScript = `addEventListener('DOMContentLoaded', () => (0, eval)(${scriptLiteral}));`;
  return `${html.slice(0, insertPosition)}${policyTag}<script nonce="${secret}">${getBridgeScript(secret)}${appScript}</script>${html.slice(insertPosition)}`;
}

/** Runs the bridge and `script` in a page, if the page has the same origin as the app. */
export function injectBridge(pageWindow: Window | null | undefined, script: string, secret: string) {
  try {
    // This throws for pages from other origins. Ignore the error, because those pages work without the
    // bridge.
    (pageWindow as unknown as typeof globalThis).eval(`${getBridgeScript(secret)}${script}`);
  } catch {}
}
