/*
 * Defines the payments that open in a web view or hand over to a wallet app, and detects which of
 * those apps are installed. Detection starts when the module loads, and its results are read later
 * through `isInstalled`, so the payment list should wait for `walletsReady`. Most of the remaining
 * code builds the URLs that bring the customer back, from shop settings, the locale and the
 * order's UUID. A missing setting throws before a payment request can be sent.
 */
import { createLocalError } from '@/api/error';
import { withTimeout } from '@/api/with-timeout';
import { __CONF__ } from '@/core/config';
import { getLocaleParam } from '@/core/locale';
import { logger } from '@/core/logger';
import type { Order } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { device } from '@/platform/device';
import { links } from '@/platform/links';
import type { PaymentProviderModule } from '../provider-module';
import { getPaymeReturnPath, getQfpayReturnPath } from '../return-url';

const PUBLIC_IP_TIMEOUT = 3000;
/**
 * Milliseconds to wait for the device to report which wallet apps are installed. After that, the payment
 * methods are listed anyway.
 */
const APP_DETECTION_TIMEOUT = 1000;
const PAYME_APP_URL = `${__CONF__.PAYME_APP_SCHEME}://`;

/**
 * Checks whether the app that opens `url` is installed. Until the device responds, `isInstalled` returns
 * false.
 */
function detectApp(url: string) {
  let isFound = false;
  const detection = links.canOpen(url).then((canOpen) => {
    isFound = canOpen;
  });
  // `isInstalled` is a function because the flag changes after this return. Returning the value
  // itself would fix it at false.
  return { isInstalled: () => isFound, detection };
}

const paymeApp = detectApp(PAYME_APP_URL);
const wechatApp = detectApp(`${__CONF__.WECHAT_APP_SCHEME}://`);

/**
 * Resolves once the installed wallet apps have been detected, or after a timeout. Wait for this before
 * listing payment methods.
 */
export const walletsReady = withTimeout(
  APP_DETECTION_TIMEOUT,
  Promise.all([paymeApp.detection, wechatApp.detection]),
).then(
  () => true,
  () => false,
);

/**
 * Returns a setting that wallet payments need for their return URL. Throws if the setting is missing.
 * Otherwise, customers couldn't return to the shop after paying.
 */
function requiredSetting(name: 'frontend.app_url' | 'frontend.site_url') {
  const value = String(SystemSettingService.get(name, ''));
  if (value) return value;
  logger.error(`The setting ${name} is missing, so wallet payments are unavailable`);
  throw createLocalError('screens.checkoutPayment.notConfigured');
}

/**
 * Replaces the first `:locale` only, which suffices for paths that contain it once.
 */
const insertLocale = (template: string) => template.replace(':locale', getLocaleParam());

function getCompletionUrl({ uuid }: Order) {
  const path =
    getQfpayReturnPath() || `/:locale/checkout/payment-processing/?uuid=${encodeURIComponent(uuid ?? '')}`;
  return insertLocale(requiredSetting('frontend.site_url') + path);
}

async function fetchPublicIp() {
  // Reading the body is part of this function, so the timeout covers the whole exchange and not
  // just the response headers.
  const requestIp = async () => {
    const response = await fetch(__CONF__.PUBLIC_IP_URL);
    if (!response.ok) throw new Error(`Status ${response.status}`);
    return (await response.text()).trim();
  };
  return withTimeout(PUBLIC_IP_TIMEOUT, requestIp()).catch((failure) => {
    logger.warn('Failed to fetch the public IP', failure);
    // The address is optional: after a timeout or an error the payment request continues with
    // null.
    return null;
  });
}

const webPageOptions = { canMakePayment: () => true, useHtml: true };

const paymeWebViewOptions = {
  getHtmlHeaders: () => ({}),
  shouldShowWebviewError: ({ nativeEvent: { url = '' } }) =>
    !url.startsWith(__CONF__.PAYME_WEB_ADDRESS) && !url.startsWith(PAYME_APP_URL),
  // Ordinary pages always load. A URL of the PayMe app loads only if the app is known to be
  // installed and the device doesn't run Android.
  shouldStartLoadWithRequest: ({ url, mainDocumentURL }) =>
    !(mainDocumentURL || url).startsWith(PAYME_APP_URL) ||
    (device.os !== 'android' && paymeApp.isInstalled()),
} satisfies Partial<PaymentProviderModule>;

export const PaymePaymentModule: PaymentProviderModule = {
  ...webPageOptions,
  ...paymeWebViewOptions,
  provider: 'payme___payment_request',
  getExtraPaymentRequestOptions({ order }) {
    const url = new URL(requiredSetting('frontend.app_url'));
    url.pathname = insertLocale(getPaymeReturnPath()).replace(/\/?$/, '/');
    url.searchParams.append('webview', '1');
    url.searchParams.append('uuid', order.uuid ?? '');
    // The string has to be taken before `failed` is appended, because both results come from the
    // same mutable URL object.
    const redirect_url = url.href;
    url.searchParams.append('failed', '1');
    return { redirect_url, failed_url: url.href };
  },
};

export const QfpayAlipayHkPaymentModule: PaymentProviderModule = {
  ...webPageOptions,
  provider: 'qfpay_overseas___alipay_h5_wap_mainland_hk_alipayhk',
  getExtraPaymentRequestOptions: ({ order }) => ({ h5_complete_url: getCompletionUrl(order) }),
};

/**
 * Combines the return URL of the module above with the web view rules for PayMe. `provider` must
 * follow the spreads, or the inherited type would overwrite it.
 */
export const QfpayPaymePaymentModule: PaymentProviderModule = {
  ...QfpayAlipayHkPaymentModule,
  ...paymeWebViewOptions,
  provider: 'qfpay_overseas___qr_pay_payme_wap',
};

export const QfpayWechatH5PaymentModule: PaymentProviderModule = {
  ...webPageOptions,
  provider: 'qfpay_overseas___wechat_h5_web_mainland_hk',
  canMakePayment: wechatApp.isInstalled,
  // The required settings are read before the IP lookup, so a missing one fails without a network
  // request.
  getExtraPaymentRequestOptions: async ({ order }) => ({
    h5_complete_url: getCompletionUrl(order),
    h5_wap_url: requiredSetting('frontend.site_url'),
    h5_wap_name: __CONF__.APP_NAME,
    h5_spbill_create_ip: await fetchPublicIp(),
  }),
  getHtmlHeaders: () => ({ Referer: requiredSetting('frontend.site_url') }),
  shouldShowWebviewError: ({ nativeEvent }) => nativeEvent.title !== 'weixin',
};

export const QfpayOnlineCheckoutPaymentModule: PaymentProviderModule = {
  ...webPageOptions,
  provider: 'qfpay_overseas___qr_pay_online_checkout',
  // Success and failure lead to the same page, so the URL alone doesn't reveal the outcome.
  getExtraPaymentRequestOptions({ order }) {
    const url = getCompletionUrl(order);
    return { redirect_url: url, failed_url: url };
  },
};
