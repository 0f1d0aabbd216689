/*
 * Derives the props of the purchase controls from the page props and the theme settings. The
 * button state is worked out first, and both the title and the disabled flag follow from it.
 */
import { t } from '@/core/locale';
import { createThemeConfigReader } from '@/core/settings';
import { chosenSibling } from '../addon-value';
import { buttonState } from '../button-state';
import type { ProductPageProps } from '../view-props';

const option = createThemeConfigReader('screens.productDetail');

export const isFooterSticky = () => option('enableStickyFooter', false) === true;

/** The props of the add-to-cart button and the quantity input. */
export function purchaseOf(page: ProductPageProps) {
  const { loadings, boughtSku, isAddonsValid, product } = page;
  // The named fields must come after the spread, so that they replace page props with the same
  // names.
  const state = buttonState({
    ...page,
    sku: boughtSku,
    isLoading: loadings.length > 0,
    // A sibling comes with its size.
    isSizeChosen: Boolean(page.selectedSizeId || chosenSibling(page.addonsValue)),
  });
  const picker = option('enableQuantityInputValuePicker', false) ? 'picker' : 'default';
  // An entry in `loadings` other than `addToCart` disables the button without showing it as
  // loading.
  return {
    title: t(`screens.productDetail.button.${state}`, {
      sizeOptionVariantLabel: product.sizeOptionVariantType?.name || t('screens.productDetail.size'),
    }),
    disabled: loadings.length > 0 || !['normal', 'update'].includes(state),
    loading: loadings.includes('addToCart'),
    onDisabledPress: isAddonsValid ? undefined : page.onCheckAddons,
    hasQuantity: option('enableQuantityInput', false) === true,
    valueEditMode: option('quantityInputValueEditMode', picker),
    isRow: option('footerDisplay', 'column') === 'row',
  };
}
