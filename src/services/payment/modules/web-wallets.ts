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

const IP_TIMEOUT = 3000;
/** Devices answer within milliseconds. One that does not must not hold up the payment. */
const WALLETS_TIMEOUT = 1000;
const PAYME_APP = `${__CONF__.PAYME_APP_SCHEME}://`;

/** Asks the device once; until it has answered, the application counts as missing. */
function findApplication(url: string) {
  let isThere = false;
  const answered = links.canOpen(url).then((canOpen) => {
    isThere = canOpen;
  });
  return { isInstalled: () => isThere, answered };
}

const payme = findApplication(PAYME_APP);
const wechat = findApplication(`${__CONF__.WECHAT_APP_SCHEME}://`);

/** Settles when the device has told which wallets it has; before that, nobody can tell what to offer. Never fails. */
export const walletsReady = withTimeout(WALLETS_TIMEOUT, Promise.all([payme.answered, wechat.answered])).then(
  () => true,
  () => false,
);

/** A wallet that has nowhere to return to must not be started. */
function requiredSetting(name: 'frontend.app_url' | 'frontend.site_url') {
  const value = String(SystemSettingService.get(name, ''));
  if (value) return value;
  logger.error(`The setting ${name} is missing, so the wallet cannot be paid with`);
  throw createLocalError('screens.checkoutPayment.notConfigured');
}

const withLocale = (text: string) => text.replace(':locale', getLocaleParam());

function completionUrl({ uuid }: Order) {
  const path =
    getQfpayReturnPath() || `/:locale/checkout/payment-processing/?uuid=${encodeURIComponent(uuid ?? '')}`;
  return withLocale(requiredSetting('frontend.site_url') + path);
}

async function publicIp() {
  const ask = async () => {
    const reply = await fetch(__CONF__.PUBLIC_IP_URL);
    if (!reply.ok) throw new Error(`Status ${reply.status}`);
    return (await reply.text()).trim();
  };
  return withTimeout(IP_TIMEOUT, ask()).catch((failure) => {
    logger.warn('Get public ip error', failure);
    return null;
  });
}

const onWebPage = { canMakePayment: () => true, useHtml: true };

const paymeRules = {
  getHtmlHeaders: () => ({}),
  shouldShowWebviewError: ({ nativeEvent: { url = '' } }) =>
    !url.startsWith(__CONF__.PAYME_WEB_ADDRESS) && !url.startsWith(PAYME_APP),
  shouldStartLoadWithRequest: ({ url, mainDocumentURL }) =>
    !(mainDocumentURL || url).startsWith(PAYME_APP) || (device.os !== 'android' && payme.isInstalled()),
} satisfies Partial<PaymentProviderModule>;

export const PaymePaymentModule: PaymentProviderModule = {
  ...onWebPage,
  ...paymeRules,
  provider: 'payme___payment_request',
  getExtraPaymentRequestOptions({ order }) {
    const url = new URL(requiredSetting('frontend.app_url'));
    url.pathname = withLocale(getPaymeReturnPath()).replace(/\/?$/, '/');
    url.searchParams.append('webview', '1');
    url.searchParams.append('uuid', order.uuid ?? '');
    const redirect_url = url.href;
    url.searchParams.append('failed', '1');
    return { redirect_url, failed_url: url.href };
  },
};

export const QfpayAlipayHkPaymentModule: PaymentProviderModule = {
  ...onWebPage,
  provider: 'qfpay_overseas___alipay_h5_wap_mainland_hk_alipayhk',
  getExtraPaymentRequestOptions: ({ order }) => ({ h5_complete_url: completionUrl(order) }),
};

export const QfpayPaymePaymentModule: PaymentProviderModule = {
  ...QfpayAlipayHkPaymentModule,
  ...paymeRules,
  provider: 'qfpay_overseas___qr_pay_payme_wap',
};

export const QfpayWechatH5PaymentModule: PaymentProviderModule = {
  ...onWebPage,
  provider: 'qfpay_overseas___wechat_h5_web_mainland_hk',
  canMakePayment: wechat.isInstalled,
  getExtraPaymentRequestOptions: async ({ order }) => ({
    h5_complete_url: completionUrl(order),
    h5_wap_url: requiredSetting('frontend.site_url'),
    h5_wap_name: __CONF__.APP_NAME,
    h5_spbill_create_ip: await publicIp(),
  }),
  getHtmlHeaders: () => ({ Referer: requiredSetting('frontend.site_url') }),
  shouldShowWebviewError: ({ nativeEvent }) => nativeEvent.title !== 'weixin',
};

export const QfpayOnlineCheckoutPaymentModule: PaymentProviderModule = {
  ...onWebPage,
  provider: 'qfpay_overseas___qr_pay_online_checkout',
  getExtraPaymentRequestOptions({ order }) {
    const url = completionUrl(order);
    return { redirect_url: url, failed_url: url };
  },
};
