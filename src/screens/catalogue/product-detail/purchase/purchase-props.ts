import { t } from '@/core/locale';
import { createThemeConfigReader } from '@/core/settings';
import { findSelectedSibling } from '../addon-value';
import { getButtonState } from '../button-state';
import type { ProductPageProps } from '../view-props';

const getThemeOption = createThemeConfigReader('screens.productDetail');

export const isFooterSticky = () => getThemeOption('enableStickyFooter', false) === true;

/** Returns the props of the add-to-cart button and the quantity input. */
export function getPurchaseProps(page: ProductPageProps) {
  const { loadings, skuToAdd, isAddonsValid, product, availableSizes } = page;
  // Siblings can still be available if the product itself is no longer sold.
  const isNoLongerSold = !skuToAdd && !availableSizes.length && !page.siblingsSkuIds.length;
  const buttonState = isNoLongerSold
    ? 'unavailable'
    : getButtonState({
        ...page,
        sku: skuToAdd,
        isLoading: loadings.length > 0,
        // Don't ask for a size if there is only one, or if a sibling is selected, which determines the size.
        isSizeSelected: Boolean(
          page.selectedSizeId || availableSizes.length === 1 || findSelectedSibling(page.addonsValue),
        ),
      });
  const defaultEditMode = getThemeOption('enableQuantityInputValuePicker', false) ? 'picker' : 'default';
  return {
    title: t(`screens.productDetail.button.${buttonState}`, {
      sizeOptionVariantLabel: product.sizeOptionVariantType?.name || t('screens.productDetail.size'),
    }),
    disabled: loadings.length > 0 || !['normal', 'update'].includes(buttonState),
    loading: loadings.includes('addToCart'),
    onDisabledPress: isAddonsValid ? undefined : page.onCheckAddons,
    hasQuantityInput: getThemeOption('enableQuantityInput', false) === true,
    valueEditMode: getThemeOption('quantityInputValueEditMode', defaultEditMode),
    isRow: getThemeOption('footerDisplay', 'column') === 'row',
  };
}
