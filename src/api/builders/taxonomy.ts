import { ApiParamsService } from '../params';
import { createParamsBuilder } from './build';

const createCategoriesBuilder = (includes: string) =>
  createParamsBuilder(() => ({
    includes,
    pageSize: 25,
    pageCountless: true,
    ...ApiParamsService.getMetaMenuFilterParams({ prefix: 'skus' }),
    ...ApiParamsService.getIndexEndpointQueryParams({ endpoint: 'categories', target: 'menu' }),
  }));

export const fetchCategoriesParams = createCategoriesBuilder('');
export const fetchCategoriesFilterParams = createCategoriesBuilder('categories,categories.children');
