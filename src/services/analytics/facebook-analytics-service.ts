import { __CONF__ } from '@/core/config';
import { facebook } from '@/platform/analytics';

const isOn = () => !!__CONF__['ANALYTICS.FACEBOOK.ENABLE'];

export function logEvent(name: string, value: number, params: object) {
  if (isOn()) facebook.logEvent(name, value, params);
}

export function logPurchase(amount: number, currency: string, params?: object) {
  if (isOn()) facebook.logPurchase(amount, currency, params);
}

/** Null after a sign-out. */
export function setUserId(id: number | string | null) {
  if (isOn()) facebook.setUserId(id === null ? null : String(id));
}
