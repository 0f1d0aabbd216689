import { t } from '@/core/locale';
import type { ParamsOf } from '@/core/routes';
import { SystemSettingService } from '@/core/settings';

type Params = Partial<ParamsOf<'ProductDetail'>>;

/** Returns the toast message that confirms the cart change. */
export function getSuccessMessage({ addToCartSuccessMessage, fromShoppingCart, couponToken }: Params) {
  if (addToCartSuccessMessage) return addToCartSuccessMessage;
  if (fromShoppingCart) return t('ui.alert.itemUpdated');
  const coupon = couponToken?.coupon?.name;
  return coupon ? t('ui.alert.itemAddedToCartWithCoupon', { coupon }) : t('ui.alert.itemAddedToCart');
}

/**
 * Returns how to navigate once the cart has changed. After editing a cart line, the customer always returns
 * to the cart.
 */
export function getNextAction({
  addItemToCartSuccessAction,
  fromShoppingCart,
  quickAddMode,
}: Params): string {
  if (fromShoppingCart) return 'back';
  if (addItemToCartSuccessAction) return addItemToCartSuccessAction;
  const [screen, defaultAction] = quickAddMode
    ? ['productDetailQuickAddModal', 'back']
    : ['productDetail', 'stay'];
  return SystemSettingService.getThemeConfig(`screens.${screen}.addItemToCartSuccessAction`, defaultAction);
}
