import { SystemSettingService } from '@/core/settings';
import { parseUrl } from '../linking/links';

/** Below `frontend.app_url`; ":locale" stands for the customer's language. */
export const getPaymeReturnPath = () =>
  SystemSettingService.get('payment_gateway.payme.frontend_redirect_path', '') || '/order/complete';

/** Below `frontend.site_url`. Empty unless the brand has set it. */
export const getQfpayReturnPath = () =>
  SystemSettingService.get('payment_gateway.qfpay_overseas.frontend_redirect_path', '');

const bare = (path: string) => path.replace(/[?#].*/s, '').replace(/^\/+|\/+$/g, '');
const escaped = (text: string) => text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');

/** Whether the path of a link is one at which customers come back from a wallet or a card page. */
export function isPaymentReturn(path: string): boolean {
  const given = bare(path);
  if (/(^|\/)(order\/complete|checkout\/payment-processing)$/.test(given)) return true;
  const site = parseUrl(String(SystemSettingService.get('frontend.site_url', ''))).path;
  // Those that a brand has set may be short, and must not stand for the end of a longer path.
  return [getPaymeReturnPath(), getQfpayReturnPath()]
    .map(bare)
    .filter(Boolean)
    .some((known) =>
      new RegExp(
        `^(${escaped(site)}/)?${escaped(known).replace(':locale', '[a-z]{2}(-[a-z]{2})?')}$`,
        'i',
      ).test(given),
    );
}
