import { appendQuery } from '@/api/query-string';
import { __CONF__ } from '@/core/config';
import { toSnakeCaseKey } from '@/core/key-case';
import type { ParamsOf } from '@/core/routes';
import { SystemSettingService } from '@/core/settings';
import { protectedParams } from '@/services/linking/links';

export type TableParams = ParamsOf<'OpenTableModal'>;

/** The camera and the tag reader give these parameters; a link cannot set them. */
export const isScannedHere = ({ inAppCameraScanData, orderMethodCode }: TableParams) =>
  Boolean(inAppCameraScanData || orderMethodCode);

/** The link's own query, without the route parameters that the application adds. */
export const tableLinkQuery = (params: TableParams) =>
  Object.fromEntries(Object.entries(params).filter(([key]) => !protectedParams.includes(key)));

/** The cart field that carries the link's query. A link may choose it, but must not trigger a cart merge. */
export function cartFieldOf({ d }: TableParams) {
  const isPlain = typeof d === 'string' && /^[a-z]\w*$/i.test(d) && toSnakeCaseKey(d) !== 'merging_cart_id';
  return isPlain ? d : 'nfcData';
}

/** The table's link as its QR code holds it. */
export function assignmentLink(params: TableParams) {
  const base: string = SystemSettingService.get('frontend.app_url') || __CONF__.APPLINK;
  const [, scheme = 'https://', host] = /^(\w+:\/\/)?([^/?#]*)/.exec(base) ?? [];
  return appendQuery(`${scheme}${host}/ot/v/`, tableLinkQuery(params));
}
