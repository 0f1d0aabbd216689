/*
 * Merges the route tables of the development pages into one object. If two tables share a key, the
 * one spread later wins. Only switchRoutes is given resetShop, which is why this is a function.
 */
import type { ResetOptions } from '../state/shop';
import type { Routes } from '../wire/routing';
import { indexRoutes } from './index-page';
import { mapRoutes } from './maps';
import { messageRoutes } from './messages';
import { payRoutes } from './pay';
import { pushRoutes } from './push';
import { staffRoutes } from './staff';
import { switchRoutes } from './switches';
import { webPageRoutes } from './web-pages';

export const devRoutes = (resetShop: (options: ResetOptions) => void): Routes => ({
  ...indexRoutes,
  ...messageRoutes,
  ...payRoutes,
  ...mapRoutes,
  ...pushRoutes,
  ...staffRoutes,
  ...webPageRoutes,
  ...switchRoutes(resetShop),
});
