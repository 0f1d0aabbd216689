import { useAppSelector } from '@/core/store';
import { useSubscribeToOrderMethod } from '@/core/store/subscriptions';
import { HomeController } from './HomeController';
import { getHomeContent } from './home-content';

export function HomeContainer() {
  useSubscribeToOrderMethod();
  const isTableSelected = useAppSelector(({ orderMethod }) => Boolean(orderMethod.orderMethod.table));
  const cartId = useAppSelector(
    ({ cart, orderMethod }) => cart.cartIds[orderMethod.orderMethod.commerceChannel],
  );
  return <HomeController {...getHomeContent()} isTableSelected={isTableSelected} cartId={cartId} />;
}
