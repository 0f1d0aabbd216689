import { isEmpty } from '@/core/json';
import type { CurrentRoute } from '@/core/store/app';
import { MetricsService } from '../metrics-service';
import { quietly, toFirebase } from './report';

type Route = Partial<CurrentRoute>;

/** The route parameters that identify what is viewed. */
function reported({ params, routeName }: Route) {
  if (!params || isEmpty(params)) return params;
  const { filters, orderId, referenceNumber, sku } = params;
  if (routeName === 'Products') return filters;
  if (routeName === 'OrderDetail') return { orderId, referenceNumber };
  if (routeName !== 'ProductDetail') return undefined;
  return {
    skuId: sku?.id,
    skuCode: sku?.code,
    colorOptionId: sku?.colorOption?.id,
    colorOptionCode: sku?.colorOption?.code,
    productId: sku?.product?.id,
    productCode: sku?.product?.code,
  };
}

export function trackScreenView({
  currentRoute = {},
  prevRoute = {},
}: {
  currentRoute?: Route;
  prevRoute?: Route;
} = {}) {
  const screen = currentRoute.routeName;
  quietly(
    MetricsService.screenView(screen, { prevScreen: prevRoute.routeName, params: reported(currentRoute) }),
  );
  toFirebase('logScreenView', { screenClass: screen, screenName: screen });
}
