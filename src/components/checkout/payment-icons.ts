import { SystemSettingService } from '@/core/settings';
import { device } from '@/platform/device';

const DEFAULT_ICONS = ['PaymentIconVisa', 'PaymentIconMastercard'];

/**
 * Returns the names of the icons for the accepted payment methods. The theme only defines icons for iOS and
 * Android, so the web app uses the Android icons.
 */
export function getPaymentIcons(screen: 'checkout' | 'memberCart'): string[] {
  const { getThemeConfig } = SystemSettingService;
  const os = device.os === 'ios' ? 'ios' : 'android';
  const checkoutIcons = getThemeConfig(`screens.checkout.paymentIcons.${os}`, DEFAULT_ICONS);
  return getThemeConfig(`screens.${screen}.paymentIcons.${os}`, checkoutIcons);
}
