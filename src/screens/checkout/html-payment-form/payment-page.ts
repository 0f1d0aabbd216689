import { createNetworkError } from '@/api/error';
import { withTimeout } from '@/api/with-timeout';
import { Locale } from '@/core/locale';
import { SystemSettingService } from '@/core/settings';
import { escapeHtml } from '@/helpers/html';
import { decodeUrlSafely } from '@/helpers/url';

const PAGE_TIMEOUT = 30_000;
const SPINNER_PATH_ENDINGS = [
  'timeout',
  'canceled',
  'pay',
  'checkout_update',
  'complete_payer_authentication',
  'reserved',
];

export const isWebUrl = (url: string) => /^https?:\/\//i.test(url);

/** Returns an HTML page that posts the fields to the payment gateway as soon as it loads. */
export function htmlPaymentFormHtml(url: string, fields: Record<string, unknown>) {
  return [
    `<form id="form" method="post" action="${escapeHtml(url)}">`,
    ...Object.entries(fields).map(
      ([name, value]) => `<input type="hidden" name="${escapeHtml(name)}" value="${escapeHtml(value)}">`,
    ),
    '</form>',
    // Use the prototype's method, because a field named "submit" would hide `form.submit`.
    `<script>HTMLFormElement.prototype.submit.call(document.getElementById('form'));</script>`,
  ].join('\n');
}

export function fetchPaymentPage(url: string, headers: Record<string, string>): Promise<string> {
  const loadPage = async () => {
    const response = await fetch(url, { headers });
    if (!response.ok) throw createNetworkError();
    return response.text();
  };
  return withTimeout(PAGE_TIMEOUT, loadPage()).catch(() => Promise.reject(createNetworkError()));
}

function splitUrl(url: string) {
  const [, origin = '', path = ''] = /^([a-z][\w+.-]*:\/\/[^/?#]*)?([^?#]*)/i.exec(url) ?? [];
  return { origin: origin.toLowerCase(), path };
}

/**
 * Returns the URL that opens the app and, if there is one, the URL of the fallback page for customers without
 * the app. Android intent URLs contain both:
 * "intent://path#Intent;scheme=wallet;S.browser_fallback_url=page;end".
 */
export function parseAppUrl(url: string): { appUrl: string; fallbackUrl?: string } {
  const [, path, intent] = /^intent:(.*)#Intent;(.*)$/is.exec(url) ?? [];
  if (intent === undefined) return { appUrl: url };
  const extras = Object.fromEntries(intent.split(';').map((extra) => extra.split(/=(.*)/s)));
  const fallbackUrl = decodeUrlSafely(extras['S.browser_fallback_url'] ?? '');
  return {
    appUrl: `${extras.scheme ?? ''}:${path}`,
    fallbackUrl: isWebUrl(fallbackUrl) ? fallbackUrl : undefined,
  };
}

/**
 * Removes the query and fragment from a URL, because they may contain payment credentials that must not be
 * logged.
 */
export const removeQuery = (url = '') => url.replace(/[?#].*/s, '');

const removeTrailingSlash = (path: string) => path.replace(/\/+$/, '');

/** Returns how the screen must react when the web view opens a URL. */
export function classifyPageUrl(url: string, paymentUrl: string) {
  const { origin, path } = splitUrl(url);
  const checkoutPath = `/${Locale.currentLocale()}/checkout/`;
  const configuredPaths = SystemSettingService.get('frontend.mobile.show_spinner_path.payment');
  const spinnerPaths = ['/order/complete', configuredPaths].flat().filter(Boolean);
  const isCancel = path === checkoutPath;
  const isGatewayStep =
    origin === splitUrl(paymentUrl).origin && SPINNER_PATH_ENDINGS.includes(path.split('/').at(-1) ?? '');
  return {
    /** Whether to cover the page with a spinner, because it only redirects the customer. */
    needsSpinner:
      isGatewayStep || isCancel || spinnerPaths.map(removeTrailingSlash).includes(removeTrailingSlash(path)),
    isCancel,
    isBlocked: path.includes('checkout/reserved'),
  };
}
