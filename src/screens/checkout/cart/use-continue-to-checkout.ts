import { useAction } from '@/components/hooks/action';
import { isEmpty } from '@/core/json';
import { t } from '@/core/locale';
import { useNavigator } from '@/core/navigator';
import { OrderMethodService } from '@/core/order-method';
import type { Cart, User } from '@/core/records';
import { alertErrorMessage } from '@/helpers/errors';
import { validateUserProfile } from '@/services/account/validate-user-profile';
import { track } from '@/services/analytics/track';
import { CartService } from '@/services/cart/cart-service';
import type { CartValidation } from './cart-validation';
import type { CartLoader } from './use-cart';

export type Customer = Partial<Omit<User, 'id'>> & { isLoggedIn: boolean };

interface ContinueToCheckoutOptions {
  user: Customer;
  cartLoader: CartLoader;
  validateCart: (cart: Cart) => CartValidation;
  waitForChanges: () => Promise<boolean>;
}

/**
 * Handles the Checkout button. If necessary, asks the customer to sign in, complete their profile or select
 * an order method. Then opens checkout with a refreshed cart.
 */
export function useContinueToCheckout({
  user,
  cartLoader,
  validateCart,
  waitForChanges,
}: ContinueToCheckoutOptions) {
  const navigator = useNavigator();

  /**
   * Returns the refreshed cart, or `undefined` if the customer has left the screen. In that case, checkout
   * must not open.
   */
  async function loadCart() {
    const cart = await cartLoader.loadForCheckout();
    return navigator.isFocused() ? cart : undefined;
  }

  const [openCheckout, nextScreenLoading] = useAction(async () => {
    // Stay on this screen if the server has rejected a cart change. The affected line shows the error.
    if (!(await waitForChanges())) return;
    let cart = await loadCart();
    if (cart && !isEmpty(cart.awaitConfirmOrder)) {
      const { state } = await CartService.handleAwaitConfirmOrderAsync(cart.awaitConfirmOrder);
      cart = state === 'success' ? await loadCart() : undefined;
    }
    // Stay on this screen if the refreshed cart has errors, because this screen shows them.
    if (!cart?.cartLineProperties?.length || validateCart(cart).disableCheckout) return;
    navigator.navigate('Checkout', { cart });
    track('trackCheckoutBeginCheckout', { cart });
  });

  function onContinue() {
    if (!user.isLoggedIn) {
      navigator.navigate('LoginRegisterModal', {
        attemptedPathAndParams: { routeName: 'CartHome' },
        onSkip() {
          navigator.navigate('CartHome');
          alertErrorMessage(t('screens.cart.accountNeeded'));
        },
      });
      return;
    }
    if (!validateUserProfile(user, navigator)) return;
    if (!OrderMethodService.isValid()) {
      navigator.navigate('OrderMethodModal', {
        onContinue() {
          navigator.navigate('CartHome');
          // Don't open checkout for dine-in orders, which have a separate basket and order flow.
          if (OrderMethodService.getOrderMethod().commerceType !== 'dineIn') void openCheckout();
        },
      });
    } else {
      void openCheckout();
    }
  }

  return { onContinue, nextScreenLoading };
}
