import { createNetworkError } from '@/api/error';
import { withTimeout } from '@/api/with-timeout';
import { Locale } from '@/core/locale';
import { SystemSettingService } from '@/core/settings';
import { escapeHtml } from '@/helpers/html';
import { decodeUrlSafely } from '@/helpers/url';

const PAGE_TIMEOUT = 30_000;
const SPINNER_ENDINGS = [
  'timeout',
  'canceled',
  'pay',
  'checkout_update',
  'complete_payer_authentication',
  'reserved',
];

export const isWebUrl = (url: string) => /^https?:\/\//i.test(url);

/** A page that posts the fields to the gateway as soon as it loads. */
export function htmlPaymentFormHtml(url: string, fields: Record<string, unknown>) {
  return [
    `<form id="form" method="post" action="${escapeHtml(url)}">`,
    ...Object.entries(fields).map(
      ([name, value]) => `<input type="hidden" name="${escapeHtml(name)}" value="${escapeHtml(value)}">`,
    ),
    '</form>',
    // A field named "submit" would hide the form's own method.
    `<script>HTMLFormElement.prototype.submit.call(document.getElementById('form'));</script>`,
  ].join('\n');
}

export function fetchPaymentPage(url: string, headers: Record<string, string>): Promise<string> {
  const load = async () => {
    const reply = await fetch(url, { headers });
    if (!reply.ok) throw createNetworkError();
    return reply.text();
  };
  return withTimeout(PAGE_TIMEOUT, load()).catch(() => Promise.reject(createNetworkError()));
}

function partsOf(url: string) {
  const [, origin = '', path = ''] = /^([a-z][\w+.-]*:\/\/[^/?#]*)?([^?#]*)/i.exec(url) ?? [];
  return { origin: origin.toLowerCase(), path };
}

/**
 * What a URL with a scheme of its own asks for: an application and, where that is missing, a web page. Pages for
 * Android wrap both as "intent://path#Intent;scheme=wallet;S.browser_fallback_url=page;end".
 */
export function readAppUrl(url: string): { app: string; page?: string } {
  const [, path, intent] = /^intent:(.*)#Intent;(.*)$/is.exec(url) ?? [];
  if (intent === undefined) return { app: url };
  const extras = Object.fromEntries(intent.split(';').map((extra) => extra.split(/=(.*)/s)));
  const page = decodeUrlSafely(extras['S.browser_fallback_url'] ?? '');
  return { app: `${extras.scheme ?? ''}:${path}`, page: isWebUrl(page) ? page : undefined };
}

/** The query of a payment page may hold what pays for the order. */
export const withoutQuery = (url = '') => url.replace(/[?#].*/s, '');

const withoutSlash = (path: string) => path.replace(/\/+$/, '');

/** What a URL that the gateway navigates to means for the screen. */
export function judgeUrl(url: string, paymentUrl: string) {
  const { origin, path } = partsOf(url);
  const shopCheckout = `/${Locale.currentLocale()}/checkout/`;
  const configured = SystemSettingService.get('frontend.mobile.show_spinner_path.payment');
  const spinnerPaths = ['/order/complete', configured].flat().filter(Boolean);
  const isCancel = path === shopCheckout;
  const isGatewayStep =
    origin === partsOf(paymentUrl).origin && SPINNER_ENDINGS.includes(path.split('/').at(-1) ?? '');
  return {
    /** The page only passes the customer on, so a spinner covers it. */
    isPassing: isGatewayStep || isCancel || spinnerPaths.map(withoutSlash).includes(withoutSlash(path)),
    isCancel,
    isRefused: path.includes('checkout/reserved'),
  };
}
