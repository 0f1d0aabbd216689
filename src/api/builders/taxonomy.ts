import { ApiParamsService } from '../params';
import { createParamsBuilder } from './build';

const categories = (includes: string) =>
  createParamsBuilder(() => ({
    includes,
    pageSize: 25,
    pageCountless: true,
    ...ApiParamsService.getMetaMenuFilterParams({ prefix: 'skus' }),
    ...ApiParamsService.getIndexEndpointQueryParams({ endpoint: 'categories', target: 'menu' }),
  }));

export const fetchCategoriesParams = categories('');
export const fetchCategoriesFilterParams = categories('categories,categories.children');
