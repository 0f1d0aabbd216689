import { __CONF__ } from '@/core/config';
import type { PaymentProvider } from '@/core/records';
import { findPaymentProviderByType, getPaymentProviderType } from '@/helpers/payment-providers';
import { CybersourceCardPaymentModule, CybersourceSavedCardPaymentModule } from './modules/cards';
import {
  AlipayPaymentModule,
  ApplePayPaymentModule,
  StripePaymentModule,
  WechatPaymentModule,
} from './modules/device-sdks';
import {
  PaymePaymentModule,
  QfpayAlipayHkPaymentModule,
  QfpayOnlineCheckoutPaymentModule,
  QfpayPaymePaymentModule,
  QfpayWechatH5PaymentModule,
} from './modules/web-wallets';
import type { PaymentMethodRow, PaymentProviderModule } from './provider-module';

/**
 * Payment modules by provider type. The `alipay` and `wechat` entries are never used, because the server's
 * provider types have the form "gateway___provider".
 */
const PAYMENT_MODULES: Record<string, PaymentProviderModule> = {
  alipay: AlipayPaymentModule,
  cybersource_applepay___cybs_applepay: ApplePayPaymentModule,
  cybersource_applepay___cybs_applepay_ta: ApplePayPaymentModule,
  cybersource___cybs_vm: CybersourceCardPaymentModule,
  cybersource___cybs_vm_ta: CybersourceCardPaymentModule,
  cybersource___cybs_vm_token: CybersourceSavedCardPaymentModule,
  payme___payment_request: PaymePaymentModule,
  qfpay_overseas___alipay_h5_wap_mainland_hk_alipayhk: QfpayAlipayHkPaymentModule,
  qfpay_overseas___qr_pay_payme_wap: QfpayPaymePaymentModule,
  qfpay_overseas___wechat_h5_web_mainland_hk: QfpayWechatH5PaymentModule,
  qfpay_overseas___online_checkout: QfpayOnlineCheckoutPaymentModule,
  stripe___stripe: StripePaymentModule,
  wechat: WechatPaymentModule,
};

export const getPaymentModule = (provider: PaymentProvider): PaymentProviderModule | undefined =>
  PAYMENT_MODULES[getPaymentProviderType(provider)];

/**
 * Returns the payment methods that this build and device support. Lists saved cards first, then new cards,
 * then the other methods. If new cards can't be saved, lists the methods in the same sequence as the server.
 */
export function getAvailablePaymentMethods(
  availablePaymentProviders: readonly PaymentProvider[] | null | undefined,
  removedTokenProviders: readonly PaymentMethodRow[] = [],
): PaymentMethodRow[] {
  const supportedProviders = (availablePaymentProviders ?? []).filter(
    (provider) =>
      __CONF__.PAYMENT_METHODS.includes(getPaymentProviderType(provider)) &&
      (getPaymentModule(provider)?.canMakePayment() ?? true),
  );
  const getModuleRows = (provider: PaymentProvider) =>
    getPaymentModule(provider)?.getProviders?.(provider, removedTokenProviders) ?? [];

  let rows: PaymentMethodRow[] = supportedProviders;
  for (const child of supportedProviders) {
    const parentType = getPaymentModule(child)?.parentProvider;
    if (!parentType) continue;
    const parent = findPaymentProviderByType(supportedProviders, parentType);
    rows = parent?.allowGeneratePaymentToken
      ? [
          ...getModuleRows(child),
          ...getModuleRows(parent),
          ...rows.filter(({ id }) => id !== parent.id && id !== child.id),
        ]
      : // Replace the provider of the saved cards with one row per card.
        rows.flatMap((row) => (row === child ? getModuleRows(child) : [row]));
  }
  return rows;
}
