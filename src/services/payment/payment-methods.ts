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

/** By type code. Every type code holds "___", so no provider selects `alipay` or `wechat`. */
const MODULES: Record<string, PaymentProviderModule> = {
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
  MODULES[getPaymentProviderType(provider)];

/**
 * What this build and this device can pay with: saved cards first, then the card method, then the rest. Where no new
 * card can be saved, the saved ones stand in the server's order.
 */
export function getAvailablePaymentMethods(
  availablePaymentProviders: readonly PaymentProvider[] | null | undefined,
  removedTokenProviders: readonly PaymentMethodRow[] = [],
): PaymentMethodRow[] {
  const providers = (availablePaymentProviders ?? []).filter(
    (provider) =>
      __CONF__.PAYMENT_METHODS.includes(getPaymentProviderType(provider)) &&
      (getPaymentModule(provider)?.canMakePayment() ?? true),
  );
  const rowsOf = (provider: PaymentProvider) =>
    getPaymentModule(provider)?.getProviders?.(provider, removedTokenProviders) ?? [];

  let rows: PaymentMethodRow[] = providers;
  for (const child of providers) {
    const parentType = getPaymentModule(child)?.parentProvider;
    if (!parentType) continue;
    const parent = findPaymentProviderByType(providers, parentType);
    rows = parent?.allowGeneratePaymentToken
      ? [...rowsOf(child), ...rowsOf(parent), ...rows.filter(({ id }) => id !== parent.id && id !== child.id)]
      : // The server takes a saved card only by its own row.
        rows.flatMap((row) => (row === child ? rowsOf(child) : [row]));
  }
  return rows;
}
