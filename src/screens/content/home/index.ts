import { prefetchContentGroup } from '@/components/content/content-group/load-content-group';
import { HomeContainer } from './HomeContainer';
import { getHomeContent } from './home-content';

export const HomeScreen = Object.assign(HomeContainer, {
  /** Prefetches the content while the app is still starting. */
  prepare: () => prefetchContentGroup(getHomeContent().code),
});
