import { __CONF__ } from '@/core/config';
import { Locale } from '@/core/locale';
import { SystemSettingService } from '@/core/settings';
import { getQrValue, type PartialToken } from './token-rules';

const encode = (value?: string | number | null) => encodeURIComponent(value ?? '');

/** Returns the origin of the brand's site, or an empty string if `frontend.site_url` is not a web URL. */
export const getSiteOrigin = () =>
  /^https?:\/\/[^/?#]+/i.exec(SystemSettingService.get('frontend.site_url', '').trim())?.[0] ?? '';

export function couponTransferLink({ token, transferToken, coupon }: PartialToken) {
  // Trial builds have no working app link host. Link to the shop server instead, which also serves the app.
  const origin = __CONF__.TRIAL_SERVER || `https://${__CONF__.APPLINK.replace(/^https?:\/\//, '')}`;
  return `${origin}/user/coupons/tokens/${encode(token)}?transfer=${encode(transferToken)}&couponId=${encode(coupon?.id)}`;
}

export const couponShareLink = (couponToken: PartialToken) =>
  [getSiteOrigin(), Locale.currentLocale(), 'public-coupons', encode(getQrValue(couponToken))].join('/');
