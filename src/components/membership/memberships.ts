import { fetchProductsByProductCode } from '@/api/endpoints/products';
import type { RequestScope } from '@/api/scope';
import type { Sku } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { getAllData } from '@/helpers/lists';

export const getMembershipProductCode = () =>
  SystemSettingService.getThemeConfig('membershipSkuProductCode', 'membership');

/** Fetches all pages of the membership product's SKUs. */
export const fetchAllMemberships = (
  { code }: { code: string },
  scope?: RequestScope,
): Promise<{ skus: Sku[] }> =>
  getAllData({
    key: 'skus',
    fn: () => fetchProductsByProductCode({ code, schemaType: 'membership' }, scope),
  });
