/*
 * Decides which variant selectors a product page shows and feeds them from `page`. Colour and size
 * are handled independently, each with its own hide flag and loading state. Display settings come
 * from the product's `meta` first and from the theme configuration second, and selections go back
 * through the page's callbacks.
 */
import { View } from 'react-native';
import { TextButton } from '@/components/buttons/text-button';
import { t } from '@/core/locale';
import { createThemeConfigReader } from '@/core/settings';
import { productDetailStyles } from '../styles';
import type { ProductPageProps } from '../view-props';
import { ProductSizeOptionsView } from './ProductSizeOptionsView';
import { SizeOptionsLoader } from './SizeOptionsLoader';
import { SwatchPickView } from './SwatchPickView';
import styles from './size-styles';

const getThemeOption = createThemeConfigReader('screens.productDetail');

/** Renders the colour and size selectors, or skeletons while they load. */
export function VariantsView({ page }: { page: ProductPageProps }) {
  const { product, fromShoppingCart, loadings, sizeGuide } = page;
  // The two `meta` settings fall back differently. An empty `sizeOptionDisplayMode` yields to the
  // theme because of `||`, whereas `enableSizeOptionInlinePrice` uses `??`, so an explicit false
  // on the product wins over a true in the theme.
  const { colorOptionVariantType: colorVariantType, sizeOptionVariantType: sizeVariantType, meta } = product;
  const isProductLoading = loadings.includes('init');
  // Hide sizes that failed to load, because they would appear as "Sold Out".
  const didSizesFailToLoad = page.failure && !page.availableSizes.length;
  // A variant type that is missing does not hide its selector; only a truthy `hideVariant` does.
  // The "noCache" step brings back the skeleton for sizes but leaves the swatches in place.
  return (
    <View style={productDetailStyles().contentRow}>
      {!colorVariantType?.hideVariant &&
        (isProductLoading ? <SizeOptionsLoader /> : <SwatchPickView page={page} />)}
      {!sizeVariantType?.hideVariant && !didSizesFailToLoad && (
        <ProductSizeOptionsView
          loading={isProductLoading || loadings.includes('noCache')}
          data={page.availableSizes}
          value={page.selectedSizeId}
          onChange={page.onSelectSize}
          title={sizeVariantType?.name || t('screens.productDetail.size')}
          displayMode={meta?.sizeOptionDisplayMode || getThemeOption('sizeOptionDisplayMode', 'dropdown')}
          enableInlinePrice={
            meta?.enableSizeOptionInlinePrice ?? getThemeOption('enableSizeOptionInlinePrice', false)
          }
          disabled={fromShoppingCart}
          isLoggedIn={page.isLoggedIn}
          loyaltyInformation={page.loyaltyInformation}
        >
          {sizeGuide && (
            <TextButton
              title={t('ui.sizeGuideButton.text')}
              textStyle={styles().sizeGuide}
              onPress={page.handleOpenSizeGuide}
            />
          )}
        </ProductSizeOptionsView>
      )}
    </View>
  );
}
