import { fetchProductGroupBySku } from '@/api/endpoints/product-groups';
import type { RequestScope } from '@/api/scope';
import { SystemSettingService } from '@/core/settings';

export const getGroupPageSize = () => Number(SystemSettingService.get('product_groups.page_size')) || 4;

export const getProductsPrefetchKey = (code?: number | string | null) => `products ${JSON.stringify(code)}`;

/** Fetches the first page of a product group, by ID if `code` is a number, otherwise by code. */
export async function fetchGroupProducts(code: number | string, scope: RequestScope) {
  const filters = {
    pageSize: getGroupPageSize(),
    ...(typeof code === 'number' ? { productGroupId: code } : { productGroupCode: code }),
  };
  return (await fetchProductGroupBySku({ filters }, scope)).skus.map(({ sku }) => sku);
}
