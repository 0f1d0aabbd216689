import { SystemSettingService } from '@/core/settings';
import { parseUrl } from '../linking/links';

/**
 * Returns the path to which PayMe redirects after a payment, relative to `frontend.app_url`. ":locale" is a
 * placeholder for the customer's locale.
 */
export const getPaymeReturnPath = () =>
  SystemSettingService.get('payment_gateway.payme.frontend_redirect_path', '') || '/order/complete';

/**
 * Returns the path to which QFPay redirects after a payment, relative to `frontend.site_url`. Returns an
 * empty string if the shop has not configured one.
 */
export const getQfpayReturnPath = () =>
  SystemSettingService.get('payment_gateway.qfpay_overseas.frontend_redirect_path', '');

const normalisePath = (path: string) => path.replace(/[?#].*/s, '').replace(/^\/+|\/+$/g, '');
const escapeRegExp = (text: string) => text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');

/** Returns whether payment pages redirect to this path to return the customer to the app. */
export function isPaymentReturnPath(path: string): boolean {
  const normalisedPath = normalisePath(path);
  if (/(^|\/)(order\/complete|checkout\/payment-processing)$/.test(normalisedPath)) return true;
  const sitePath = parseUrl(String(SystemSettingService.get('frontend.site_url', ''))).path;
  // Match the whole path. Configured paths may be short, and would otherwise also match the end of unrelated
  // paths.
  return [getPaymeReturnPath(), getQfpayReturnPath()]
    .map(normalisePath)
    .filter(Boolean)
    .some((returnPath) =>
      new RegExp(
        `^(${escapeRegExp(sitePath)}/)?${escapeRegExp(returnPath).replace(':locale', '[a-z]{2}(-[a-z]{2})?')}$`,
        'i',
      ).test(normalisedPath),
    );
}
