import { t } from '@/core/locale';
import type { Cart } from '@/core/records';
import { getCartValidationErrors } from '@/services/cart/cart-errors';

interface Shown {
  line: boolean;
  courier: boolean;
  coupon: boolean;
}

const CARD_OF_TYPE = {
  skus: 'line',
  shipment: 'courier',
  courierService: 'courier',
  cartCouponToken: 'coupon',
  couponToken: 'coupon',
} as const;

/** The errors of a cart that no card shows, since every one of them holds the order back. */
export function unshownErrors({ validationErrors }: Cart, shown: Shown): string[] {
  const told = Object.entries(CARD_OF_TYPE).flatMap(([type, card]) =>
    shown[card] ? getCartValidationErrors(validationErrors, { type }) : [],
  );
  const texts = Object.keys(validationErrors ?? {})
    .filter((name) => !told.includes(name))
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
  return [...new Set(texts)];
}
