import { notifyOwnedCouponsChanged } from '@/components/coupons/owned-coupons';
import { useRequest } from '@/components/hooks/request';
import { connectHandleBackButtonView } from '@/components/layout/screen-wrappers';
import { notifyOrderPlaced } from '@/components/orders/placed-orders';
import { useNavigator } from '@/core/navigator';
import type { ParamsOf } from '@/core/routes';
import { reloadMemberIfPointsChanged } from '@/services/account/user-actions';
import { clearOrderedCart } from '@/services/cart/ordered-cart';
import { findOrder } from '@/services/orders/completed-order';
import { CheckoutCompleteView, type CheckoutCompleteViewProps } from './CheckoutCompleteView';

const ViewWithoutBack = connectHandleBackButtonView<
  CheckoutCompleteViewProps & { handleBackButtonOnPress: () => void }
>(CheckoutCompleteView);

/** Thanks the customer for a placed order. Nothing leads back to its checkout. */
export function CheckoutCompleteController({
  orderId,
  orderReferenceNumber,
  checkoutType,
}: Partial<ParamsOf<'CheckoutComplete'>>) {
  const navigator = useNavigator();
  const request = useRequest((scope) => findOrder({ orderId, orderReferenceNumber }, scope), {
    query: [orderId, orderReferenceNumber],
    onData(order) {
      notifyOrderPlaced();
      notifyOwnedCouponsChanged();
      reloadMemberIfPointsChanged(order);
      // A membership is bought with a cart of its own.
      if (checkoutType !== 'membership') clearOrderedCart(order);
    },
  });

  const frame = {
    handleBackButtonOnPress() {},
    onContinue() {
      // The cart tab must show the cart again when the customer returns to it.
      navigator.popToTop();
      navigator.navigate('Main');
      navigator.navigate('ShopHome');
    },
  };
  switch (request.status) {
    case 'loading':
      return <ViewWithoutBack {...frame} status="loading" />;
    case 'failed':
      return (
        <ViewWithoutBack {...frame} status="failed" failure={request.failure} onRetry={request.reload} />
      );
    case 'ready':
      return <ViewWithoutBack {...frame} status="ready" order={request.data} />;
  }
}
