import { useSubscribeToOrderMethod } from '@/core/store/subscriptions';
import { HomeController } from './HomeController';
import { getHomeContent } from './home-content';

export function HomeContainer() {
  useSubscribeToOrderMethod();
  return <HomeController {...getHomeContent()} />;
}
