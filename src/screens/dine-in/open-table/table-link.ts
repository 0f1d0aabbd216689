import { appendQuery } from '@/api/query-string';
import { __CONF__ } from '@/core/config';
import { toSnakeCaseKey } from '@/core/key-case';
import type { ParamsOf } from '@/core/routes';
import { SystemSettingService } from '@/core/settings';
import { protectedParams } from '@/services/linking/links';

export type TableParams = ParamsOf<'OpenTableModal'>;

/**
 * Returns whether the customer scanned the table's QR code or NFC tag in this app. Links can't set the
 * parameters that this function checks.
 */
export const isScannedInApp = ({ inAppCameraScanData, orderMethodCode }: TableParams) =>
  Boolean(inAppCameraScanData || orderMethodCode);

/** Returns the query parameters of the table link, without the route parameters that the app has added. */
export const tableLinkQuery = (params: TableParams) =>
  Object.fromEntries(Object.entries(params).filter(([key]) => !protectedParams.includes(key)));

/**
 * Returns the cart field that stores the link's query. The link's `d` parameter can select any field except
 * `merging_cart_id`, which would merge carts.
 */
export function getCartField({ d }: TableParams) {
  const isAllowedField =
    typeof d === 'string' && /^[a-z]\w*$/i.test(d) && toSnakeCaseKey(d) !== 'merging_cart_id';
  return isAllowedField ? d : 'nfcData';
}

/** Recreates the table link that the table's printed QR code contains. */
export function assignmentLink(params: TableParams) {
  const appUrl: string = SystemSettingService.get('frontend.app_url') || __CONF__.APPLINK;
  const [, scheme = 'https://', host] = /^(\w+:\/\/)?([^/?#]*)/.exec(appUrl) ?? [];
  return appendQuery(`${scheme}${host}/ot/v/`, tableLinkQuery(params));
}
