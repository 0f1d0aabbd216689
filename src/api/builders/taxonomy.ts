/*
 * Builds the parameters for two category requests. Both ask for 25 categories per page with the
 * same menu and SKU filters, and differ only in `includes`.
 */
import { ApiParamsService } from '../params';
import { createParamsBuilder } from './build';

const createCategoriesParamsBuilder = (includes: string) =>
  createParamsBuilder(() => ({
    includes,
    pageSize: 25,
    pageCountless: true,
    ...ApiParamsService.getMetaMenuFilterParams({ prefix: 'skus' }),
    ...ApiParamsService.getIndexEndpointQueryParams({ endpoint: 'categories', target: 'menu' }),
  }));

export const fetchCategoriesParams = createCategoriesParamsBuilder('');
export const fetchCategoriesFilterParams = createCategoriesParamsBuilder('categories,categories.children');
