import { t } from '@/core/locale';
import type { ParamsOf } from '@/core/routes';
import { SystemSettingService } from '@/core/settings';

type Params = Partial<ParamsOf<'ProductDetail'>>;

/** The toast after a successful add. */
export function successMessage({ addToCartSuccessMessage, fromShoppingCart, couponToken }: Params) {
  if (addToCartSuccessMessage) return addToCartSuccessMessage;
  if (fromShoppingCart) return t('ui.alert.itemUpdated');
  const coupon = couponToken?.coupon?.name;
  return coupon ? t('ui.alert.itemAddedToCartWithCoupon', { coupon }) : t('ui.alert.itemAddedToCart');
}

/** Where to navigate after a successful add; editing a line always returns to the cart. */
export function nextAction({ addItemToCartSuccessAction, fromShoppingCart, quickAddMode }: Params): string {
  if (fromShoppingCart) return 'back';
  if (addItemToCartSuccessAction) return addItemToCartSuccessAction;
  const [screen, usual] = quickAddMode ? ['productDetailQuickAddModal', 'back'] : ['productDetail', 'stay'];
  return SystemSettingService.getThemeConfig(`screens.${screen}.addItemToCartSuccessAction`, usual);
}
