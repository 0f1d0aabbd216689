import { useRouteParams } from '@/core/navigator';
import { OrderMethodService } from '@/core/order-method';
import { useAppSelector } from '@/core/store';
import { useCustomerRankCode } from '@/helpers/customer-rank';
import { ProductDetailController } from './ProductDetailController';

export function ProductDetailContainer() {
  const params = useRouteParams<'ProductDetail'>();
  const orderMethod = useAppSelector(OrderMethodService.getOrderMethod);
  const { cart, cartIds, dineInCart } = useAppSelector((state) => state.cart);
  const { user, loyaltyInformation } = useAppSelector((state) => state.userProfile);
  const settings = useAppSelector((state) => state.systemSetting.systemSettings);
  const customerRankCode = useCustomerRankCode();
  return (
    <ProductDetailController
      // Use the product and colour as the key, so that the page remounts if a link changes them.
      key={`${params.productId} ${params.colorOptionId}`}
      params={params}
      orderMethod={orderMethod}
      cart={cart}
      cartId={cartIds[orderMethod.commerceChannel]}
      dineInCart={dineInCart}
      isLoggedIn={user.isLoggedIn}
      loyaltyInformation={loyaltyInformation}
      customerRankCode={customerRankCode}
      settings={settings}
    />
  );
}
