import { useAction } from '@/components/hooks/action';
import { isEmpty } from '@/core/json';
import { t } from '@/core/locale';
import { useNavigator } from '@/core/navigator';
import { OrderMethodService } from '@/core/order-method';
import type { Cart, User } from '@/core/records';
import { alertErrorMessage } from '@/helpers/errors';
import { validateUserProfile } from '@/services/account/profile-gate';
import { track } from '@/services/analytics/track';
import { CartService } from '@/services/cart/cart-service';
import type { CartValidation } from './cart-validation';
import type { CartSource } from './use-cart';

export type Customer = Partial<Omit<User, 'id'>> & { isLoggedIn: boolean };

interface Options {
  user: Customer;
  source: CartSource;
  validate: (cart: Cart) => CartValidation;
  areChangesMade: () => Promise<boolean>;
}

/** The Checkout button: asks for whatever is still missing, then hands the cart as just read to checkout. */
export function useContinue({ user, source, validate, areChangesMade }: Options) {
  const navigator = useNavigator();

  /** Gives nothing to a customer who has gone elsewhere meanwhile, and whom checkout would take by surprise. */
  async function readCart() {
    const cart = await source.bootstrap();
    return navigator.isFocused() ? cart : undefined;
  }

  const [proceed, nextScreenLoading] = useAction(async () => {
    // The reason for a refused quantity stands in its row.
    if (!(await areChangesMade())) return;
    let cart = await readCart();
    if (cart && !isEmpty(cart.awaitConfirmOrder)) {
      const { state } = await CartService.handleAwaitConfirmOrderAsync(cart.awaitConfirmOrder);
      cart = state === 'success' ? await readCart() : undefined;
    }
    // What the fresh cart lacks shows on this screen.
    if (!cart?.cartLineProperties?.length || validate(cart).disableCheckout) return;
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
          // A table has its own basket and its own way to order.
          if (OrderMethodService.getOrderMethod().commerceType !== 'dineIn') void proceed();
        },
      });
    } else {
      void proceed();
    }
  }

  return { onContinue, nextScreenLoading };
}
