import { fetchProductGroupBySku } from '@/api/endpoints/product-groups';
import type { RequestScope } from '@/api/scope';
import { SystemSettingService } from '@/core/settings';

export const groupPageSize = () => Number(SystemSettingService.get('product_groups.page_size')) || 4;

/** Their name among what is loaded ahead. */
export const getProductsPrefetchKey = (code?: number | string | null) => `products ${JSON.stringify(code)}`;

/** The first page of a product group, which a number names by id and a text by code. */
export async function fetchGroupProducts(code: number | string, scope: RequestScope) {
  const filters = {
    pageSize: groupPageSize(),
    ...(typeof code === 'number' ? { productGroupId: code } : { productGroupCode: code }),
  };
  return (await fetchProductGroupBySku({ filters }, scope)).skus.map(({ sku }) => sku);
}
