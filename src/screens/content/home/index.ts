import { prefetchContentGroup } from '@/components/content/content-group/load-content-group';
import { HomeContainer } from './HomeContainer';
import { getHomeContent } from './home-content';

export const HomeScreen = Object.assign(HomeContainer, {
  /** Prefetches the home page's content while the app is launching. */
  prepare: () => prefetchContentGroup(getHomeContent().code),
});
