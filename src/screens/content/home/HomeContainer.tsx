import { useSubscribeToOrderMethod } from '@/core/store/subscriptions';
import { HomeController } from './HomeController';
import { homeContent } from './home-content';

export function HomeContainer() {
  useSubscribeToOrderMethod();
  return <HomeController {...homeContent()} />;
}
