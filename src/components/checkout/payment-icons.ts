import { SystemSettingService } from '@/core/settings';
import { device } from '@/platform/device';

const DEFAULT_ICONS = ['PaymentIconVisa', 'PaymentIconMastercard'];

/** The theme's icons of accepted payments. It lists them for iOS and Android, and the browser takes Android's. */
export function getPaymentIcons(screen: 'checkout' | 'memberCart'): string[] {
  const { getThemeConfig } = SystemSettingService;
  const os = device.os === 'ios' ? 'ios' : 'android';
  const ofCheckout = getThemeConfig(`screens.checkout.paymentIcons.${os}`, DEFAULT_ICONS);
  return getThemeConfig(`screens.${screen}.paymentIcons.${os}`, ofCheckout);
}
