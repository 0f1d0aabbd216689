/*
 * Connects the cart's data and actions to the view and decides which state the view shows. The
 * cart loaded here feeds the line list and the validation, and its loader is shared with the hooks
 * for line changes, kiosk lists and checkout. The checks run in a fixed order: failure, loading,
 * empty, ready. The later ones rely on the earlier ones, so the ready state can assume that a cart
 * exists.
 */
import { useMemo } from 'react';
import { useStableCallback } from '@/components/hooks/use-stable-callback';
import { useNavigator } from '@/core/navigator';
import { type OrderMethod, OrderMethodService } from '@/core/order-method';
import type { Store } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { CartView } from './CartView';
import { type CartLine, getCartLines } from './cart-lines';
import { useCart } from './use-cart';
import { useCartValidation } from './use-cart-validation';
import { type Customer, useContinueToCheckout } from './use-continue-to-checkout';
import { type KioskList, useKioskList } from './use-kiosk-list';
import { useLineChanges } from './use-line-changes';

interface CartControllerProps {
  /** The ID of the cart in the current commerce channel. */
  cartId?: string;
  kiosk?: KioskList;
  orderMethod: OrderMethod;
  stores: readonly Store[];
  totalItems: number;
  user: Customer;
}

export function CartController({
  cartId,
  kiosk,
  orderMethod,
  stores,
  totalItems,
  user,
}: CartControllerProps) {
  const navigator = useNavigator();
  const cartLoader = useCart(cartId, kiosk?.slugName);
  const { cart } = cartLoader;
  // The function builds new line objects on every call. Memoising it keeps them the same between
  // renders for code that depends on their identity, such as the quantity options of a row.
  const lines = useMemo(() => getCartLines(cart), [cart]);
  const { changeErrors, waitForChanges, ...lineChangeProps } = useLineChanges(cartLoader);
  const validateCart = useCartValidation(cart, orderMethod.commerceChannel);
  const { onContinue, nextScreenLoading } = useContinueToCheckout({
    user,
    cartLoader,
    validateCart,
    waitForChanges,
  });
  const isAddingKioskList = useKioskList(kiosk, cartLoader);
  const onProductPress = useStableCallback(({ sku, groupUuid }: CartLine) =>
    navigator.navigate('ProductDetail', {
      sku: { colorOption: sku?.colorOption, sizeOption: sku?.sizeOption },
      productId: sku?.product?.id,
      colorOptionId: sku?.colorOption?.id,
      groupUuid: groupUuid ?? undefined,
      fromShoppingCart: true,
    }),
  );

  const onChangeOrderMethod = useStableCallback(() =>
    navigator.navigate('OrderMethodModal', { onContinue: () => navigator.navigate('Cart') }),
  );

  // Counts only while there is no cart, so a failed refresh doesn't replace a cart that is already
  // on screen.
  if (!cart && cartLoader.failure) {
    return <CartView status="failed" failure={cartLoader.failure} onRetry={cartLoader.retry} />;
  }
  if (!cart || isAddingKioskList) return <CartView status="loading" />;

  const refreshProps = { refreshing: cartLoader.loadReason === 'refresh', onRefresh: cartLoader.refresh };
  if (totalItems === 0) {
    const onShopNow = () =>
      navigator.navigate(OrderMethodService.isValid() ? 'ShopHome' : 'OrderMethodModal');
    return <CartView status="empty" {...refreshProps} onShopNow={onShopNow} />;
  }

  // Takes the line errors out, because they are merged below with those of failed changes, which
  // come first. The other validation fields go to the view as they are.
  const { cartLineErrors, ...validation } = validateCart(cart);
  return (
    <CartView
      status="ready"
      {...refreshProps}
      {...validation}
      {...lineChangeProps}
      shoppingCart={cart}
      lines={lines}
      cartLineErrors={[...changeErrors, ...cartLineErrors]}
      focusLoading={cartLoader.loadReason === 'focus'}
      nextScreenLoading={nextScreenLoading}
      isTester={user.roles?.includes('tester') ?? false}
      orderMethod={orderMethod}
      stores={stores}
      showCartOrderMethod={
        SystemSettingService.getThemeConfig('screens.cart.showCartOrderMethod') ??
        OrderMethodService.getAvailableOrderMethod().length > 1
      }
      onChangeOrderMethod={onChangeOrderMethod}
      onContinue={onContinue}
      onProductPress={onProductPress}
    />
  );
}
