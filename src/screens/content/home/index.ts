import { fetchProducts } from '@/api/endpoints/products';
import { aheadScope } from '@/api/scope';
import { HomeController } from './HomeController';

export const HomeScreen = Object.assign(HomeController, {
  /** Asks for the first products while the application is still loading. */
  prepare: () => fetchProducts({}, aheadScope),
});
