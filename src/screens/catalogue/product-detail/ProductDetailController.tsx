import { useEffect, useMemo, useState } from 'react';
import { usePageTitle } from '@/components/hooks/page-title';
import { useShare } from '@/components/hooks/use-share';
import { useStoreMenuCodes } from '@/components/hooks/use-store-menu-codes';
import { useToast } from '@/components/overlays/toast-kit';
import { isNotFound } from '@/core/api-error';
import { useNavigator } from '@/core/navigator';
import type { OrderMethod } from '@/core/order-method';
import type { Cart, LoyaltyInformation, SystemSetting } from '@/core/records';
import type { ParamsOf } from '@/core/routes';
import { SystemSettingService } from '@/core/settings';
import type { DineInCart } from '@/core/store/cart';
import { getDefaultRankCode } from '@/helpers/customer-rank';
import { getSingleLineTitle } from '@/helpers/names';
import { runWhenIdle } from '@/helpers/when-idle';
import { useLatest } from '@/platform/use-latest';
import { AnalyticsService } from '@/services/analytics/analytics-service';
import { countSections } from './addon-sections';
import { findSelectedSibling } from './addon-value';
import { getNextAction, getSuccessMessage } from './after-add-to-cart';
import { buildCartItems } from './cart-items';
import { convertBasketToCart } from './edited-lines';
import { getFailedChecks } from './failed-checks';
import { ProductDetailView } from './ProductDetailView';
import { getAvailableQuantity } from './quantity-limit';
import { resolveSelection } from './selection';
import { buildShareContent } from './share-content';
import { getSizeGuide } from './size-guide';
import { useAddToCart } from './use-add-to-cart';
import { usePageCart } from './use-page-cart';
import { usePageNavigation } from './use-page-navigation';
import { useProduct } from './use-product';
import { useProductChoice } from './use-product-choice';
import { useRelatedProducts } from './use-related-products';

export interface ProductDetailControllerProps {
  params: Partial<ParamsOf<'ProductDetail'>>;
  orderMethod: OrderMethod;
  cart: Partial<Cart>;
  /** ID of the cart for the current order method. */
  cartId?: string;
  /** The dine-in basket, which is stored on the device. */
  dineInCart: DineInCart;
  isLoggedIn: boolean;
  loyaltyInformation: LoyaltyInformation;
  customerRankCode: string;
  settings: readonly SystemSetting[];
}

const getImageRatio = (quickAddMode: boolean) => {
  const defaultRatio = SystemSettingService.getThemeConfig('ratioPdp', '1:1');
  return quickAddMode
    ? SystemSettingService.getThemeConfig('ratioPdpQuickAddItem', defaultRatio)
    : defaultRatio;
};
const isSettingOn = (name: string) => SystemSettingService.get(name, false) === true;

export function ProductDetailController({
  params,
  orderMethod,
  cart: storedCart,
  cartId,
  dineInCart,
  ...customerProps
}: ProductDetailControllerProps) {
  const navigator = useNavigator<'ProductDetail'>();
  const toast = useToast();
  const { sku: routeSku = {}, groupUuid, fromShoppingCart = false, quickAddMode = false } = params;
  const isDineIn = orderMethod.commerceType === 'dineIn';
  const hideReviews = isSettingOn('hide_reviews');
  const hideAddons = isSettingOn('hide_addons');

  const { loadingSteps, failure, reload, ...productState } = useProduct({
    productId: routeSku.product?.id ?? params.productId,
    routeSku,
    isEditing: fromShoppingCart,
    hideReviews,
    hideAddons,
  });
  const { product, productAddons, skuStore, siblingsSkuIds } = productState;
  // If the route contains only the product ID, for example after opening a link, the title is missing until
  // the product has loaded.
  const hasProductDetails = product.title !== undefined;
  usePageTitle(hasProductDetails ? getSingleLineTitle(product.title) : undefined, true);
  const relatedProducts = useRelatedProducts(product, !loadingSteps.includes('init'));

  const basketCart = useMemo(() => convertBasketToCart(dineInCart), [dineInCart]);
  const pageCart = usePageCart(storedCart, isDineIn ? undefined : cartId, loadingSteps.length === 0);
  const cart = (isDineIn ? basketCart : pageCart.cart) as Cart;
  const storeMenuCodes = useStoreMenuCodes(
    cart.cartShipments?.[0]?.inventoryStore?.id ?? cart.physicalStoreId ?? orderMethod.store.id,
  );

  const [isSheetVisible, setSheetVisible] = useState(quickAddMode);
  const closePage = () => (quickAddMode ? setSheetVisible(false) : navigator.back());
  const [addToCart, isAdding] = useAddToCart({
    cart,
    isDineIn,
    skuStore,
    actions: params.addToCartActions,
    onSuccess: handleAddToCartSuccess,
    onRejected: reload,
  });
  const isLoading = loadingSteps.length > 0 || pageCart.isPending;
  const { choice, editedLine, startNextItem, ...choiceHandlers } = useProductChoice({
    params,
    cart,
    product,
    productAddons,
    skuStore,
    orderMethod,
    storeMenuCodes,
    rankCode: customerProps.isLoggedIn ? customerProps.customerRankCode : getDefaultRankCode(),
    isLoading,
    hasFailed: Boolean(failure),
    isAdding,
  });
  const { quantity, addons, addonSections, mainIdentifierUuid } = choice;

  function handleAddToCartSuccess() {
    startNextItem();
    toast.show(getSuccessMessage(params));
    params.onAddToCartSuccess?.();
    const nextAction = getNextAction(params);
    if (nextAction === 'back') closePage();
    if (nextAction === 'backToTop') navigator.popToTop();
  }

  // Get the edited line's colour and size from the loaded SKU, because some screens pass only the SKU ID.
  const editedSku = skuStore.find(({ id }) => id === (editedLine?.skuId ?? editedLine?.sku?.id));
  const selection = resolveSelection({
    product,
    skuStore,
    routeSku,
    colorId: choice.colorId ?? editedSku?.colorOptionId ?? undefined,
    sizeId: choice.sizeId ?? editedSku?.sizeOptionId ?? undefined,
    isEditing: fromShoppingCart,
  });
  const { selectedSku } = selection;

  const sizeGuide = getSizeGuide(selection.selectedColor, product);
  const navigationHandlers = usePageNavigation({
    productId: product.id,
    quickAddMode,
    sizeGuide,
    relatedProducts,
  });

  const loadings = [
    ...loadingSteps,
    ...(pageCart.isPending ? ['cart' as const] : []),
    ...(isAdding ? ['addToCart' as const] : []),
  ];
  const hasFinishedLoading = loadings.length === 0;
  // biome-ignore lint/correctness/useExhaustiveDependencies: send one event per SKU, not per reload
  useEffect(() => {
    if (hasFinishedLoading && product.id && selectedSku) {
      AnalyticsService.trackProductView({ product, sku: selectedSku, ...params.trackingData });
    }
  }, [hasFinishedLoading, product.id, selectedSku?.id]);

  const share = useShare();
  const onShareRef = useLatest(() => {
    if (hasProductDetails) void share(buildShareContent(product));
  });
  // Set the share handler only after the page has opened. Changing a route parameter re-renders every
  // navigator, which would slow down the transition.
  useEffect(
    () => runWhenIdle(() => navigator.setParams({ onShare: () => onShareRef.current() })),
    [navigator],
  );

  const sheetProps = {
    displayMode: quickAddMode ? ('quickAdd' as const) : ('default' as const),
    bottomSheetVisible: isSheetVisible,
    onBottomSheetClose: closePage,
    onBottomSheetHidden: navigator.back,
  };
  if (!hasProductDetails) {
    if (loadingSteps.includes('init')) return <ProductDetailView {...sheetProps} status="loading" />;
    if (failure && !isNotFound(failure)) {
      return <ProductDetailView {...sheetProps} status="failed" failure={failure} onRetry={reload} />;
    }
    return <ProductDetailView {...sheetProps} status="empty" />;
  }

  const skuIdToAdd = findSelectedSibling(addons)?.skuId ?? selectedSku?.id;
  const loadedSkuToAdd = skuStore.find(({ id }) => id === skuIdToAdd);
  // Until a size is selected, use the highest available quantity of all sizes. Otherwise, the button could be
  // disabled even though another size is available.
  const { selectedSizeId, availableSizes } = selection;
  const candidateSkus = selectedSizeId || !availableSizes.length ? [selectedSku] : availableSizes;
  const availableQuantities = candidateSkus.map((sku) =>
    getAvailableQuantity(
      { skus: skuStore, cart, groupUuid },
      { selectedSku: sku, addons, mainIdentifierUuid },
    ),
  );
  const expectedSectionCount = countSections(product, { isEditing: fromShoppingCart, hideAddons });
  return (
    <ProductDetailView
      {...sheetProps}
      {...customerProps}
      {...productState}
      {...selection}
      status="ready"
      loadings={loadings}
      failure={failure}
      onRetry={reload}
      skuToAdd={loadedSkuToAdd ?? (loadingSteps.length ? selectedSku : undefined)}
      selectedSkuInvalidKeys={getFailedChecks(loadedSkuToAdd, orderMethod, storeMenuCodes)}
      quantity={quantity}
      availableQuantity={
        loadingSteps.includes('noCache') ? Number.POSITIVE_INFINITY : Math.max(...availableQuantities)
      }
      addonSections={addonSections}
      numAddons={isLoading ? expectedSectionCount : 0}
      addonsValue={addons}
      // Treat the add-ons as incomplete until their sections have loaded.
      isAddonsValid={
        productAddons.length ? addonSections.every(({ isComplete }) => isComplete) : !expectedSectionCount
      }
      addonsCheckCount={choice.addonsCheckCount}
      imageRatio={getImageRatio(quickAddMode)}
      relatedProducts={relatedProducts}
      sizeGuide={sizeGuide}
      fromShoppingCart={fromShoppingCart}
      hideReviews={hideReviews}
      soldOutLabelOverrideAllExistingLabels={isSettingOn(
        'custom_label.sold_out_label_override_all_existing_labels',
      )}
      maxNoOfCustomLabel={SystemSettingService.get('custom_label.max_no_of_custom_label', 1)}
      orderMethod={orderMethod}
      addToCart={() => {
        addToCart(
          buildCartItems({
            sku: selectedSku,
            product,
            quantity,
            addons,
            mainIdentifierUuid,
            editedLine,
            hasSections: productAddons.length + siblingsSkuIds.length > 0,
            multipleQuantity: SystemSettingService.getThemeConfig('multipleQuantity', true) !== false,
          }),
        );
      }}
      {...choiceHandlers}
      {...navigationHandlers}
    />
  );
}
