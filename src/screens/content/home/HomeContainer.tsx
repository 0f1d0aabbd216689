import { useFollowOrderMethod } from '@/core/store/follow';
import { HomeController } from './HomeController';
import { homeContent } from './home-content';

export function HomeContainer() {
  useFollowOrderMethod();
  return <HomeController {...homeContent()} />;
}
