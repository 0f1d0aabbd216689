import { useRouteParams } from '@/core/navigator';
import { useAppSelector } from '@/core/store';
import { PageController } from './PageController';

export function PageContainer() {
  const params = useRouteParams<'Page'>();
  const selectedShop = useAppSelector(({ shop }) => shop.code ?? '');
  return <PageController {...params} selectedShop={selectedShop} />;
}
