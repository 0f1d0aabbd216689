import { __CONF__ } from '@/core/config';
import { facebook } from '@/platform/analytics';

const isEnabled = () => !!__CONF__['ANALYTICS.FACEBOOK.ENABLE'];

export function logEvent(name: string, value: number, params: object) {
  if (isEnabled()) facebook.logEvent(name, value, params);
}

export function logPurchase(amount: number, currency: string, params?: object) {
  if (isEnabled()) facebook.logPurchase(amount, currency, params);
}

/** Sets the user ID for all later events, or clears it if `id` is null. */
export function setUserId(id: number | string | null) {
  if (isEnabled()) facebook.setUserId(id === null ? null : String(id));
}
