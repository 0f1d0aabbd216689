import { __CONF__ } from '@/core/config';
import { Locale } from '@/core/locale';
import { SystemSettingService } from '@/core/settings';
import { qrValueOf, type ShownToken } from './token-rules';

const encode = (value?: string | number | null) => encodeURIComponent(value ?? '');

/** Scheme, host and port of the brand's site; empty when the setting holds no web URL. */
export const siteOrigin = () =>
  /^https?:\/\/[^/?#]+/i.exec(SystemSettingService.get('frontend.site_url', '').trim())?.[0] ?? '';

export function couponTransferLink({ token, transferToken, coupon }: ShownToken) {
  // Nobody can open the host of a trial build's app links, but its shop server serves the application.
  const origin = __CONF__.TRIAL_SERVER || `https://${__CONF__.APPLINK.replace(/^https?:\/\//, '')}`;
  return `${origin}/user/coupons/tokens/${encode(token)}?transfer=${encode(transferToken)}&couponId=${encode(coupon?.id)}`;
}

export const couponShareLink = (couponToken: ShownToken) =>
  [siteOrigin(), Locale.currentLocale(), 'public-coupons', encode(qrValueOf(couponToken))].join('/');
