import { pascalCase } from '@/core/key-case';
import { t } from '@/core/locale';
import { OrderMethodService } from '@/core/order-method';
import type { Cart, CartLineProperty, DisableCheckout } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { findListedStore } from '@/helpers/opening-hours';
import { parseStockLevel } from '@/helpers/stock';
import { isLockedByOrder } from '@/services/cart/cart-errors';
import { getDeliveryTypeCode } from '@/services/cart/cart-order-method';
import { CartService } from '@/services/cart/cart-service';
import { CheckoutService } from '@/services/checkout/checkout-service';
import { isClosedForOrders } from '@/services/checkout/closed-store';
import { getAddonTitle, getCartLines } from './cart-lines';

export interface CartLineError {
  /** The ID of the cart line that shows the error. An add-on's error appears in the line of its product. */
  id: number;
  code: string | number;
  error: string;
}

export interface CartError {
  /** The error code. */
  id: string;
  error: string;
}

export interface CartValidation {
  cartLineErrors: CartLineError[];
  cartErrors: CartError[];
  disableCheckout: boolean;
}

/**
 * Today's menus of the cart's store, and the delivery types for which checkout is disabled. While a value is
 * `undefined`, `validateCart` skips the check that needs it.
 */
export interface StoreData {
  storeMenuCodes?: readonly string[];
  unavailableCheckouts?: readonly DisableCheckout[];
}

const getThemeSkuCheckExclusions = () =>
  SystemSettingService.getThemeConfig('screens.cart.skuCheckExclusions');
const getOrderMethodSkuCheckExclusions = () => OrderMethodService.getOrderMethod().cartSkuCheckExclusions;

function validateLine(cart: Cart, line: CartLineProperty, { storeMenuCodes }: StoreData) {
  const isLocked = isLockedByOrder(cart);
  const stockLevel = isLocked ? Number.POSITIVE_INFINITY : parseStockLevel(line.sku?.stockLevel);
  // Count all lines of the SKU, because each "Add to Cart" creates a new line. For add-ons of other add-ons,
  // this count is too low, so also compare the server's `calculationQuantity`.
  const requiredStock = Math.max(
    line.calculationQuantity ?? line.quantity ?? 0,
    CartService.getSkuTotalQuantityInCart({ cart, skuId: line.sku?.id }),
  );
  const inactiveSkuIds: unknown[] = cart.validationErrors?.inactiveSku?.data?.skuIds ?? [];
  const lineChecks = {
    skuInactive: !line.skuIsInactive && !inactiveSkuIds.includes(line.sku?.id),
    // Accept sold-out products here, because the SKU checks below report them with their own error.
    notEnoughStock: stockLevel < 1 || stockLevel >= requiredStock,
    cartMaxNumOfQtyPerSku: CartService.validateCartLineMax({ cart, cartLine: line }) === true,
  };
  const exclusions = {
    ...(getThemeSkuCheckExclusions() ?? getOrderMethodSkuCheckExclusions()),
    ...(isLocked && { stockLevel: true }),
  };
  const skuChecks = CheckoutService.validateSku({ sku: line.sku, exclusions, storeMenuCodes });

  const toErrors = (checks: Record<string, boolean>, getKey: (code: string) => string) =>
    Object.keys(checks)
      .filter((code) => !checks[code])
      .map((code) => ({
        code,
        error: t(
          [`screens.cart.inlineErrors.${getKey(code)}`, 'screens.cart.inlineErrors.checkoutNotAllowed'],
          {
            count: cart.cartMaxNumOfQtyPerSku,
          },
        ),
      }));
  return [
    ...toErrors(lineChecks, (code) => code),
    ...toErrors(skuChecks, (code) => `invalid${pascalCase(code)}`),
  ];
}

function validateLines(cart: Cart, data: StoreData): CartLineError[] {
  return getCartLines(cart).flatMap((line) => {
    const mainLineErrors = validateLine(cart, line, data);
    const addonErrors = line.payload.flatMap((addon) =>
      validateLine(cart, addon, data)
        // Omit errors that the main line already has. A closed store, for example, affects all add-ons too.
        .filter(({ code }) => !mainLineErrors.some((mainLineError) => mainLineError.code === code))
        .map(({ code, error }) => ({ code, error: `${getAddonTitle(addon)}: ${error}` })),
    );
    return [...mainLineErrors, ...addonErrors]
      .filter(({ error }, index, all) => all.findIndex((other) => other.error === error) === index)
      .map((lineError) => ({ id: line.id, ...lineError }));
  });
}

function validateStore(cart: Cart, { unavailableCheckouts = [] }: StoreData): string[] {
  const shipment = cart.cartShipments?.[0];
  if (isClosedForOrders(findListedStore(shipment?.inventoryStore?.code))) return ['storeClosed'];

  const channel = OrderMethodService.getOrderMethod().commerceChannel;
  const isCheckoutDisabled = unavailableCheckouts.some(
    ({ commerceChannel, deliveryType }) =>
      commerceChannel?.code === channel && deliveryType?.code === getDeliveryTypeCode(shipment?.deliveryType),
  );
  return isCheckoutDisabled ? ['checkoutDisabled'] : [];
}

/** Returns all errors that prevent checkout, both for individual lines and for the whole cart. */
export function validateCart(cart: Cart, data: StoreData = {}): CartValidation {
  const cartLineErrors = validateLines(cart, data);
  const exceededLimits = CartService.validateCartMax({ cart });
  // Skip the server's errors about points for guests, who may have enough points once they sign in.
  const pointsErrors = cart.isGuest
    ? []
    : CartService.getCartValidationErrors(cart.validationErrors, { type: 'cart' });
  const cartErrors = [
    ...(exceededLimits === true ? [] : exceededLimits),
    ...pointsErrors,
    ...validateStore(cart, data),
  ].map((id) => ({
    id,
    error: t([`screens.cart.errors.${id}`, 'ui.alert.defaultError'], {
      count: cart[id as 'cartMaxNumOfQty'],
    }),
  }));
  const cannotBeDelivered =
    !cart.cartShipments?.[0]?.deliveryType && OrderMethodService.getAvailableOrderMethod().length === 0;
  return {
    cartLineErrors,
    cartErrors,
    disableCheckout: cannotBeDelivered || cartErrors.length + cartLineErrors.length > 0,
  };
}
