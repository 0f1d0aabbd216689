import { notifyOwnedCouponsChanged } from '@/components/coupons/owned-coupons';
import { useRequest } from '@/components/hooks/request';
import { connectHandleBackButtonView } from '@/components/layout/screen-wrappers';
import { notifyOrderPlaced } from '@/components/orders/order-placed-signal';
import { useNavigator } from '@/core/navigator';
import type { ParamsOf } from '@/core/routes';
import { reloadMemberIfPointsChanged } from '@/services/account/user-actions';
import { clearOrderedCart } from '@/services/cart/ordered-cart';
import { findOrder } from '@/services/orders/find-order';
import { CheckoutCompleteView, type CheckoutCompleteViewProps } from './CheckoutCompleteView';

const ViewWithBackHandler = connectHandleBackButtonView<
  CheckoutCompleteViewProps & { handleBackButtonOnPress: () => void }
>(CheckoutCompleteView);

/**
 * Shows a completed order in the cart tab's stack. Disables the back button, because the checkout below is
 * finished. This is not the thank-you page that customers see after a payment: in the stacks with a payment
 * screen, `CheckoutComplete` opens `OrderDetailScreen`.
 */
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
      // Keep the shopping cart after a membership purchase, which uses a separate cart.
      if (checkoutType !== 'membership') clearOrderedCart(order);
    },
  });

  const sharedProps = {
    handleBackButtonOnPress() {},
    onContinue() {
      // Close the checkout first, so that the cart tab shows the cart again.
      navigator.popToTop();
      navigator.navigate('Main');
      navigator.navigate('ShopHome');
    },
  };
  switch (request.status) {
    case 'loading':
      return <ViewWithBackHandler {...sharedProps} status="loading" />;
    case 'failed':
      return (
        <ViewWithBackHandler
          {...sharedProps}
          status="failed"
          failure={request.failure}
          onRetry={request.reload}
        />
      );
    case 'ready':
      return <ViewWithBackHandler {...sharedProps} status="ready" order={request.data} />;
  }
}
