/*
 * Connects the basket's data to its view. The items are joined with their SKUs and the store's
 * menu codes, each SKU is checked, and `createBasketLines` turns the result into the lines that
 * the view shows. Placing the order is left to `usePlaceOrder`, while removing a dish dispatches a
 * store update directly. A change to the store's items comes back as a prop and rebuilds the
 * lines.
 */
import { useEffect, useMemo } from 'react';
import { useMinuteClock } from '@/components/hooks/use-minute-clock';
import { useStoreMenuCodes } from '@/components/hooks/use-store-menu-codes';
import { updateDineInCartAction } from '@/core/actions';
import { useNavigator } from '@/core/navigator';
import { SystemSettingService } from '@/core/settings';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { createRemovalUpdate, isDineInPreOrder } from '@/helpers/dine-in';
import { CheckoutService } from '@/services/checkout/checkout-service';
import type { SkuCheckOptions } from '@/services/checkout/sku-check';
import { createBasketLines, type DineInCartLine, getOrderMethodText } from './basket-lines';
import { DineInCartView } from './DineInCartView';
import { useBasketSkus } from './use-basket-skus';
import { type Basket, usePlaceOrder } from './use-place-order';

interface DineInCartControllerProps extends Basket {
  storeId?: number | string | null;
  isTester: boolean;
}

/** Shows the dine-in basket, which stays on the device until the customer places the order. */
export function DineInCartController({ storeId, isTester, ...basket }: DineInCartControllerProps) {
  const { orderMethod, items, cartId } = basket;
  const navigator = useNavigator();
  const dispatch = useAppDispatch();
  const { skus, skusLoading, refreshing, refreshSkus, recheckSkus } = useBasketSkus(items);
  const storeMenuCodes = useStoreMenuCodes(storeId);
  const [now] = useMinuteClock();
  const stores = useAppSelector((state) => state.stores.stores);
  // `basket` holds every prop except the store ID and the tester flag. `recheckSkus` is passed
  // along so that the order code can check the SKUs again through the same hook that feeds this
  // screen.
  const { placeOrder, isPlacing, reloadTableCart } = usePlaceOrder(basket, recheckSkus);

  // biome-ignore lint/correctness/useExhaustiveDependencies: run once; the cart tab handles later changes
  useEffect(() => {
    if (orderMethod.commerceType !== 'dineIn') navigator.replace('CartHome');
  }, []);

  // biome-ignore lint/correctness/useExhaustiveDependencies: recheck when the time or the stores change
  const cartItems = useMemo(() => {
    const configuredExclusions: SkuCheckOptions['exclusions'] = SystemSettingService.getThemeConfig(
      'screens.dineInCart.skuCheckExclusions',
    );
    // The configured list wins whenever it is set, even if it is empty. Only null or undefined
    // falls back to the order method's list.
    const exclusions = configuredExclusions ?? orderMethod.dineInCartSkuCheckExclusions;
    const getFailedChecks = (skuId?: number) => {
      const checkResults = CheckoutService.validateSku({ sku: skus.get(skuId), storeMenuCodes, exclusions });
      // Keeps the names of the checks whose result is falsy: `{ stock: false, menu: true }` gives
      // `['stock']`. An empty array means that the SKU passed.
      return Object.keys(checkResults).filter((name) => !checkResults[name]);
    };
    return createBasketLines(items, getFailedChecks, cartId);
  }, [items, skus, storeMenuCodes, orderMethod, cartId, now, stores]);

  function onPressItem({ skuId, addonId, uuid }: DineInCartLine) {
    // The SKU may not be loaded yet. The product page then opens without a preselected colour or
    // size.
    const { colorOptionId, sizeOptionId } = skus.get(skuId) ?? {};
    navigator.navigate('ProductDetail', {
      productId: addonId ?? undefined,
      colorOptionId,
      // Preselect the dish's colour and size on the product page.
      sku: { id: skuId, sizeOption: sizeOptionId ? { id: sizeOptionId } : null },
      groupUuid: uuid,
      fromShoppingCart: true,
    });
  }

  // This early return has to stay below all hooks, because React needs the same hooks to run in
  // every render, with or without items.
  if (!cartItems.length)
    return <DineInCartView status="empty" onShopNow={() => navigator.reset('ShopHome')} />;
  return (
    <DineInCartView
      status="ready"
      skusLoading={skusLoading}
      refreshing={refreshing}
      onRefresh={() => {
        // The two reloads run side by side and neither is awaited. `refreshing` comes from the SKU
        // hook, so the indicator does not follow the table cart.
        void refreshSkus();
        void reloadTableCart();
      }}
      cartItems={cartItems}
      dineInTable={orderMethod.table}
      isDineInPreOrder={isDineInPreOrder(orderMethod)}
      isTester={isTester}
      addToCartInProgress={isPlacing}
      buttonTitle={getOrderMethodText(orderMethod, 'footerView.button')}
      onContinue={() => void placeOrder()}
      onPressItem={onPressItem}
      onRemoveItem={({ uuid }, done) => {
        // Add-ons share the dish's `groupUuid`, so filtering by it removes them together with the
        // dish.
        dispatch(
          updateDineInCartAction(createRemovalUpdate(items.filter(({ groupUuid }) => groupUuid === uuid))),
        );
        done?.();
      }}
    />
  );
}
