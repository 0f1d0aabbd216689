import { t } from '@/core/locale';
import type { Cart } from '@/core/records';
import { getCartValidationErrors } from '@/services/cart/cart-errors';

/** Whether the product lines, the courier card and the coupons already show an error. */
interface VisibleErrors {
  line: boolean;
  courier: boolean;
  coupon: boolean;
}

const CARD_BY_RECORD_TYPE = {
  skus: 'line',
  shipment: 'courier',
  courierService: 'courier',
  cartCouponToken: 'coupon',
  couponToken: 'coupon',
} as const;

/**
 * Returns the messages of the cart errors that no card shows. Every cart error blocks the order, so the
 * customer has to see all of them.
 */
export function getRemainingErrors({ validationErrors }: Cart, visibleErrors: VisibleErrors): string[] {
  const visibleErrorNames = Object.entries(CARD_BY_RECORD_TYPE).flatMap(([type, card]) =>
    visibleErrors[card] ? getCartValidationErrors(validationErrors, { type }) : [],
  );
  const messages = Object.keys(validationErrors ?? {})
    .filter((name) => !visibleErrorNames.includes(name))
    .map((name) =>
      t(
        [
          `screens.cart.errors.${name}`,
          `screens.checkout.coupon.errorMessage.${name}`,
          `screens.checkout.courierService.errors.${name}`,
          'screens.cart.cartChanged',
        ],
        {},
      ),
    );
  return [...new Set(messages)];
}
