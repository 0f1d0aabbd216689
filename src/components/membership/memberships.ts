import { fetchProductsByProductCode } from '@/api/endpoints/products';
import type { RequestScope } from '@/api/scope';
import type { Sku } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { getAllData } from '@/helpers/lists';

export const membershipSkuProductCode = () =>
  SystemSettingService.getThemeConfig('membershipSkuProductCode', 'membership');

/** Every sku of the membership product, from all of its pages. */
export const fetchAllMemberships = (
  { code }: { code: string },
  scope?: RequestScope,
): Promise<{ skus: Sku[] }> =>
  getAllData({
    key: 'skus',
    fn: () => fetchProductsByProductCode({ code, schemaType: 'membership' }, scope),
  });
