import { pascalCase } from '@/core/key-case';
import { t } from '@/core/locale';
import { OrderMethodService } from '@/core/order-method';
import type { Cart, CartLineProperty, DisableCheckout } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { getListedStore } from '@/helpers/opening-hours';
import { parseStockLevel } from '@/helpers/stock';
import { isHeldByOrder } from '@/services/cart/cart-errors';
import { CartService } from '@/services/cart/cart-service';
import { getDeliveryTypeCode } from '@/services/cart/order-method-cart';
import { CheckoutService } from '@/services/checkout/checkout-service';
import { isClosedForOrders } from '@/services/checkout/closed-store';
import { addonTitle, cartLinesOf } from './cart-lines';

export interface CartLineError {
  /** The main line in whose row the error shows. */
  id: number;
  code: string | number;
  error: string;
}

export interface CartError {
  /** The error's code. */
  id: string;
  error: string;
}

export interface CartValidation {
  cartLineErrors: CartLineError[];
  cartErrors: CartError[];
  disableCheckout: boolean;
}

/** What the cart's store says about today; a check is left out while its data is missing. */
export interface StoreData {
  storeMenuCodes?: readonly string[];
  unavailableCheckouts?: readonly DisableCheckout[];
}

const themeExclusions = () => SystemSettingService.getThemeConfig('screens.cart.skuCheckExclusions');
const methodExclusions = () => OrderMethodService.getOrderMethod().cartSkuCheckExclusions;

function lineProblems(cart: Cart, line: CartLineProperty, { storeMenuCodes }: StoreData) {
  const isHeld = isHeldByOrder(cart);
  const stock = isHeld ? Number.POSITIVE_INFINITY : parseStockLevel(line.sku?.stockLevel);
  const inactive: unknown[] = cart.validationErrors?.inactiveSku?.data?.skuIds ?? [];
  const ownChecks = {
    skuInactive: !line.skuIsInactive && !inactive.includes(line.sku?.id),
    // A sold-out sku has a message of its own.
    notEnoughStock: stock < 1 || stock >= (line.calculationQuantity ?? line.quantity ?? 0),
    cartMaxNumOfQtyPerSku: CartService.validateCartLineMax({ cart, cartLine: line }) === true,
  };
  const exclusions = { ...(themeExclusions() ?? methodExclusions()), ...(isHeld && { stockLevel: true }) };
  const skuChecks = CheckoutService.validateSku({ sku: line.sku, exclusions, storeMenuCodes });

  const failed = (checks: Record<string, boolean>, keyOf: (code: string) => string) =>
    Object.keys(checks)
      .filter((code) => !checks[code])
      .map((code) => ({
        code,
        error: t(
          [`screens.cart.inlineErrors.${keyOf(code)}`, 'screens.cart.inlineErrors.checkoutNotAllowed'],
          {
            count: cart.cartMaxNumOfQtyPerSku,
          },
        ),
      }));
  return [...failed(ownChecks, (code) => code), ...failed(skuChecks, (code) => `invalid${pascalCase(code)}`)];
}

function lineErrors(cart: Cart, data: StoreData): CartLineError[] {
  return cartLinesOf(cart).flatMap((line) => {
    const own = lineProblems(cart, line, data);
    const ofAddons = line.payload.flatMap((addon) =>
      lineProblems(cart, addon, data)
        // A closed store fails every add-on too, and saying it once is enough.
        .filter(({ code }) => !own.some((problem) => problem.code === code))
        .map(({ code, error }) => ({ code, error: `${addonTitle(addon)}: ${error}` })),
    );
    return [...own, ...ofAddons]
      .filter(({ error }, index, all) => all.findIndex((other) => other.error === error) === index)
      .map((problem) => ({ id: line.id, ...problem }));
  });
}

function storeError(cart: Cart, { unavailableCheckouts = [] }: StoreData): string[] {
  const shipment = cart.cartShipments?.[0];
  if (isClosedForOrders(getListedStore(shipment?.inventoryStore?.code))) return ['storeClosed'];

  const channel = OrderMethodService.getOrderMethod().commerceChannel;
  const isDisabled = unavailableCheckouts.some(
    ({ commerceChannel, deliveryType }) =>
      commerceChannel?.code === channel && deliveryType?.code === getDeliveryTypeCode(shipment?.deliveryType),
  );
  return isDisabled ? ['checkoutDisabled'] : [];
}

/** What keeps a cart from checkout, line by line and as a whole. */
export function validateCart(cart: Cart, data: StoreData = {}): CartValidation {
  const cartLineErrors = lineErrors(cart, data);
  const exceeded = CartService.validateCartMax({ cart });
  const cartErrors = [
    ...(exceeded === true ? [] : exceeded),
    ...CartService.getCartValidationErrors(cart.validationErrors, { type: 'cart' }),
    ...storeError(cart, data),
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
