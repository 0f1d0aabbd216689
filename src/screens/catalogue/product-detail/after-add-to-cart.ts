import { t } from '@/core/locale';
import type { ParamsOf } from '@/core/routes';
import { SystemSettingService } from '@/core/settings';

type ProductDetailParams = Partial<ParamsOf<'ProductDetail'>>;

/** Returns the toast message for a successful cart change. */
export function getSuccessMessage({
  addToCartSuccessMessage,
  fromShoppingCart,
  couponToken,
}: ProductDetailParams) {
  if (addToCartSuccessMessage) return addToCartSuccessMessage;
  if (fromShoppingCart) return t('ui.alert.itemUpdated');
  const couponName = couponToken?.coupon?.name;
  return couponName
    ? t('ui.alert.itemAddedToCartWithCoupon', { coupon: couponName })
    : t('ui.alert.itemAddedToCart');
}

/**
 * Returns the navigation action that follows a cart change, such as "back" or "stay". After editing a cart
 * line, the customer always returns to the cart.
 */
export function getNextAction({
  addItemToCartSuccessAction,
  fromShoppingCart,
  quickAddMode,
}: ProductDetailParams): string {
  if (fromShoppingCart) return 'back';
  if (addItemToCartSuccessAction) return addItemToCartSuccessAction;
  const [screen, defaultAction] = quickAddMode
    ? ['productDetailQuickAddModal', 'back']
    : ['productDetail', 'stay'];
  return SystemSettingService.getThemeConfig(`screens.${screen}.addItemToCartSuccessAction`, defaultAction);
}
