import { prefetchContentGroup } from '@/components/content/content-group/load';
import { HomeContainer } from './HomeContainer';
import { homeContent } from './home-content';

export const HomeScreen = Object.assign(HomeContainer, {
  /** Requests the first screenful while the application is still loading. */
  prepare: () => prefetchContentGroup(homeContent().code),
});
