import { useFollowOrderMethod, useFollowSettings } from '@/core/store/follow';
import { HomeController } from './HomeController';
import { homeContent } from './home-content';

export function HomeContainer() {
  useFollowOrderMethod();
  useFollowSettings();
  return <HomeController {...homeContent()} />;
}
