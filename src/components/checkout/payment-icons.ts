import { SystemSettingService } from '@/core/settings';
import { device } from '@/platform/device';

const DEFAULT_ICONS = ['PaymentIconVisa', 'PaymentIconMastercard'];

/**
 * Returns the theme's icons of the accepted payments. The theme has icons for iOS and Android only, so
 * browsers use those for Android.
 */
export function getPaymentIcons(screen: 'checkout' | 'memberCart'): string[] {
  const { getThemeConfig } = SystemSettingService;
  const os = device.os === 'ios' ? 'ios' : 'android';
  const checkoutIcons = getThemeConfig(`screens.checkout.paymentIcons.${os}`, DEFAULT_ICONS);
  return getThemeConfig(`screens.${screen}.paymentIcons.${os}`, checkoutIcons);
}
