/*
 * Reports a screen change to the shop's server, with the previous screen and the parameters that
 * matter for the current one, and to Firebase with the screen name alone.
 */
import { isEmpty } from '@/core/json';
import type { CurrentRoute } from '@/core/store/app';
import { MetricsService } from '../metrics-service';
import { logIfRejected, sendToFirebase } from './send-event';

type PartialRoute = Partial<CurrentRoute>;

/** Returns the route parameters that identify the viewed content. */
function getContentParams({ params, routeName }: PartialRoute) {
  if (!params || isEmpty(params)) return params;
  const { filters, orderId, referenceNumber, sku } = params;
  if (routeName === 'Products') return filters;
  if (routeName === 'OrderDetail') return { orderId, referenceNumber };
  // Parameters of other screens are withheld. For a product only IDs and codes are sent, so a
  // callback such as onShare stays out of the request.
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
  currentRoute?: PartialRoute;
  prevRoute?: PartialRoute;
} = {}) {
  const routeName = currentRoute.routeName;
  // The result is null if tracking is off and undefined if the name is missing; logIfRejected
  // accepts both.
  logIfRejected(
    MetricsService.screenView(routeName, {
      prevScreen: prevRoute.routeName,
      params: getContentParams(currentRoute),
    }),
  );
  sendToFirebase('logScreenView', { screenClass: routeName, screenName: routeName });
}
