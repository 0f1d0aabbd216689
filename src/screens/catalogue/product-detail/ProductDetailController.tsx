import { useEffect, useMemo, useRef, useState } from 'react';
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
import { getSingleLineTitle } from '@/helpers/names';
import { runWhenIdle } from '@/helpers/when-idle';
import { AnalyticsService } from '@/services/analytics/analytics-service';
import { countSections } from './addon-sections';
import { chosenSibling } from './addon-value';
import { nextAction, successMessage } from './after-adding';
import { cartItemsOf } from './cart-items';
import { cartOfBasket } from './edited-lines';
import { failedChecksOf } from './failed-checks';
import { ProductDetailView } from './ProductDetailView';
import { addonAvailableQuantity, availableQuantity } from './quantity-limit';
import { selectionOf } from './selection';
import { productShareContent } from './share-product';
import { getSizeGuide } from './size-guide';
import { useAddToCart } from './use-add-to-cart';
import { useChoice } from './use-choice';
import { usePageCart } from './use-page-cart';
import { usePageLinks } from './use-page-links';
import { useProduct } from './use-product';
import { useRelatedProducts } from './use-related-products';

export interface ProductDetailControllerProps {
  params: Partial<ParamsOf<'ProductDetail'>>;
  orderMethod: OrderMethod;
  cart: Partial<Cart>;
  /** The cart of the current order method. */
  cartId?: string;
  /** The basket at a table. */
  dineInCart: DineInCart;
  isLoggedIn: boolean;
  loyaltyInformation: LoyaltyInformation;
  customerRankCode: string;
  settings: readonly SystemSetting[];
}

const imageRatio = (quickAddMode: boolean) => {
  const usual = SystemSettingService.getThemeConfig('ratioPdp', '1:1');
  return quickAddMode ? SystemSettingService.getThemeConfig('ratioPdpQuickAddItem', usual) : usual;
};
const isSettingOn = (name: string) => SystemSettingService.get(name, false) === true;

export function ProductDetailController({
  params,
  orderMethod,
  cart: storedCart,
  cartId,
  dineInCart,
  ...customer
}: ProductDetailControllerProps) {
  const navigator = useNavigator<'ProductDetail'>();
  const toast = useToast();
  const { sku: given = {}, groupUuid, fromShoppingCart = false, quickAddMode = false } = params;
  const isDineIn = orderMethod.commerceType === 'dineIn';
  const hideReviews = isSettingOn('hide_reviews');
  const hideAddons = isSettingOn('hide_addons');

  const { pending, failure, reload, ...parts } = useProduct({
    productId: given.product?.id ?? params.productId,
    given,
    isEditing: fromShoppingCart,
    hideReviews,
    hideAddons,
  });
  const { product, productAddons, skuStore, siblingsSkuIds } = parts;
  // A page opened by a link has only the product's id at first.
  const isKnown = product.title !== undefined;
  usePageTitle(isKnown ? getSingleLineTitle(product.title) : undefined, true);
  const relatedProducts = useRelatedProducts(product, !pending.includes('init'));

  const basket = useMemo(() => cartOfBasket(dineInCart), [dineInCart]);
  const found = usePageCart(storedCart, isDineIn ? undefined : cartId);
  const cart = (isDineIn ? basket : found.cart) as Cart;
  const storeMenuCodes = useStoreMenuCodes(
    cart.cartShipments?.[0]?.inventoryStore?.id ?? cart.physicalStoreId ?? orderMethod.store.id,
  );

  const { choice, change, editedLine, mainIdentifierUuid, startAnew } = useChoice({
    params,
    cart,
    productAddons,
    skuStore,
    isComplete: pending.length === 0 && !found.isPending && !failure,
  });
  const { quantity, addonsValue: addons } = choice;
  const [isAddonsValid, setAddonsValid] = useState(true);

  // The screen that opens a cart line may pass only its sku id.
  const editedSku = skuStore.find(({ id }) => id === (editedLine?.skuId ?? editedLine?.sku?.id));
  const selection = selectionOf({
    product,
    skuStore,
    given,
    colorId: choice.colorId ?? editedSku?.colorOptionId ?? undefined,
    sizeId: choice.sizeId ?? editedSku?.sizeOptionId ?? undefined,
    isEditing: fromShoppingCart,
  });
  const { selectedSku } = selection;

  const sizeGuide = getSizeGuide(selection.selectedColor, product);
  const links = usePageLinks({ productId: product.id, quickAddMode, sizeGuide, relatedProducts });

  const [isSheetVisible, setSheetVisible] = useState(quickAddMode);
  const close = () => (quickAddMode ? setSheetVisible(false) : navigator.back());
  const handleAddToCartSuccess = () => {
    startAnew();
    toast.show(successMessage(params));
    params.onAddToCartSuccess?.();
    const next = nextAction(params);
    if (next === 'back') close();
    if (next === 'backToTop') navigator.popToTop();
  };
  const [add, isAdding] = useAddToCart({
    cart,
    isDineIn,
    skuStore,
    actions: params.addToCartActions,
    onSuccess: handleAddToCartSuccess,
    onRefused: reload,
  });

  const loadings = [
    ...pending,
    ...(found.isPending ? ['cart' as const] : []),
    ...(isAdding ? ['addToCart' as const] : []),
  ];
  const isQuiet = loadings.length === 0;
  // biome-ignore lint/correctness/useExhaustiveDependencies: one event per product and sku, not per reloaded record
  useEffect(() => {
    if (isQuiet && product.id && selectedSku) {
      AnalyticsService.trackProductView({ product, sku: selectedSku, ...params.trackingData });
    }
  }, [isQuiet, product.id, selectedSku?.id]);

  const share = useShare();
  const onShare = useRef(() => {});
  onShare.current = () => {
    if (isKnown) void share(productShareContent(product));
  };
  // Setting a route parameter re-renders every navigator, so it waits until the page has opened.
  useEffect(() => runWhenIdle(() => navigator.setParams({ onShare: () => onShare.current() })), [navigator]);

  const frame = {
    displayMode: quickAddMode ? ('quickAdd' as const) : ('default' as const),
    bottomSheetVisible: isSheetVisible,
    onBottomSheetClose: close,
    onBottomSheetHidden: navigator.back,
  };
  if (!isKnown) {
    if (pending.includes('init')) return <ProductDetailView {...frame} status="loading" />;
    if (failure && !isNotFound(failure)) {
      return <ProductDetailView {...frame} status="failed" failure={failure} onRetry={reload} />;
    }
    return <ProductDetailView {...frame} status="empty" />;
  }

  const boughtId = chosenSibling(addons)?.skuId ?? selectedSku?.id;
  const freshSku = skuStore.find(({ id }) => id === boughtId);
  const shelf = { skus: skuStore, cart, groupUuid };
  // Before a size is chosen, another size than the shown one may still be there.
  const { selectedSizeId, availableSizes } = selection;
  const offered = selectedSizeId || !availableSizes.length ? [selectedSku] : availableSizes;
  const limits = offered.map((sku) =>
    availableQuantity(shelf, { selectedSku: sku, addons, mainIdentifierUuid }),
  );
  return (
    <ProductDetailView
      {...frame}
      {...customer}
      {...parts}
      {...selection}
      status="ready"
      loadings={loadings}
      failure={failure}
      onRetry={reload}
      boughtSku={freshSku ?? (pending.length ? selectedSku : undefined)}
      selectedSkuInvalidKeys={failedChecksOf(freshSku, orderMethod, storeMenuCodes)}
      quantity={quantity}
      availableQuantity={pending.includes('noCache') ? Number.POSITIVE_INFINITY : Math.max(...limits)}
      numAddons={countSections(product, { isEditing: fromShoppingCart, hideAddons })}
      addonsValue={addons}
      addonsTouched={choice.addonsTouched}
      isAddonsValid={isAddonsValid}
      displayAddonsErrors={choice.displayAddonsErrors}
      addonsChecks={choice.addonsChecks}
      mainIdentifierUuid={mainIdentifierUuid}
      storeMenuCodes={storeMenuCodes}
      getAddonAvailableQuantity={(skuId) => addonAvailableQuantity(shelf, skuId, quantity)}
      imageRatio={imageRatio(quickAddMode)}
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
        add(
          cartItemsOf({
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
      onSelectColor={(id) => change({ colorId: id, sizeId: undefined })}
      onSelectSize={(id) => change({ sizeId: id })}
      onQuantityChange={(value) => change({ quantity: value })}
      onAddonsChange={(addonsValue) => change({ addonsValue })}
      onAddonsTouch={(update) => change(({ addonsTouched }) => ({ addonsTouched: update(addonsTouched) }))}
      onAddonsValidate={setAddonsValid}
      onCheckAddons={() =>
        change({ displayAddonsErrors: !isAddonsValid, addonsChecks: choice.addonsChecks + 1 })
      }
      {...links}
    />
  );
}
