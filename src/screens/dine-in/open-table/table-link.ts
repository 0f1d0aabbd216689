import { appendQuery } from '@/api/query-string';
import { __CONF__ } from '@/core/config';
import { toSnakeCaseKey } from '@/core/key-case';
import type { ParamsOf } from '@/core/routes';
import { SystemSettingService } from '@/core/settings';
import { protectedParams } from '@/services/linking/links';

export type TableParams = ParamsOf<'OpenTableModal'>;

/** Returns whether the table's code was scanned in this app. Checks parameters that links can't set. */
export const isScannedInApp = ({ inAppCameraScanData, orderMethodCode }: TableParams) =>
  Boolean(inAppCameraScanData || orderMethodCode);

/** Returns the query parameters of the table link, without the route parameters that the app has added. */
export const tableLinkQuery = (params: TableParams) =>
  Object.fromEntries(Object.entries(params).filter(([key]) => !protectedParams.includes(key)));

/**
 * Returns the cart field in which the link's query is stored. Links can choose any field except the one that
 * merges carts.
 */
export function getCartField({ d }: TableParams) {
  const isAllowedField =
    typeof d === 'string' && /^[a-z]\w*$/i.test(d) && toSnakeCaseKey(d) !== 'merging_cart_id';
  return isAllowedField ? d : 'nfcData';
}

/** Returns the table link that the printed QR code contains. */
export function assignmentLink(params: TableParams) {
  const appUrl: string = SystemSettingService.get('frontend.app_url') || __CONF__.APPLINK;
  const [, scheme = 'https://', host] = /^(\w+:\/\/)?([^/?#]*)/.exec(appUrl) ?? [];
  return appendQuery(`${scheme}${host}/ot/v/`, tableLinkQuery(params));
}
