import { t } from '@/core/locale';
import type { ParamsOf } from '@/core/routes';
import { SystemSettingService } from '@/core/settings';

type Params = Partial<ParamsOf<'ProductDetail'>>;

/** Returns the text of the toast that confirms the change to the cart. */
export function getSuccessMessage({ addToCartSuccessMessage, fromShoppingCart, couponToken }: Params) {
  if (addToCartSuccessMessage) return addToCartSuccessMessage;
  if (fromShoppingCart) return t('ui.alert.itemUpdated');
  const coupon = couponToken?.coupon?.name;
  return coupon ? t('ui.alert.itemAddedToCartWithCoupon', { coupon }) : t('ui.alert.itemAddedToCart');
}

/** Returns where to navigate after adding to the cart. After editing a cart line, this is always the cart. */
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
