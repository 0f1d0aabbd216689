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

const option = createThemeConfigReader('screens.productDetail');

/** The colour and size selectors, with skeletons while they load. */
export function VariantsView({ page }: { page: ProductPageProps }) {
  const { product, fromShoppingCart, loadings, sizeGuide } = page;
  const { colorOptionVariantType: colors, sizeOptionVariantType: sizes, meta } = product;
  const isWaiting = loadings.includes('init');
  // Sizes that failed to load must not read "Sold Out".
  const isMissing = page.failure && !page.availableSizes.length;
  return (
    <View style={productDetailStyles().contentRow}>
      {!colors?.hideVariant && (isWaiting ? <SizeOptionsLoader /> : <SwatchPickView page={page} />)}
      {!sizes?.hideVariant && !isMissing && (
        <ProductSizeOptionsView
          loading={isWaiting || loadings.includes('noCache')}
          data={page.availableSizes}
          value={page.selectedSizeId}
          onChange={page.onSelectSize}
          title={sizes?.name || t('screens.productDetail.size')}
          displayMode={meta?.sizeOptionDisplayMode || option('sizeOptionDisplayMode', 'dropdown')}
          enableInlinePrice={
            meta?.enableSizeOptionInlinePrice ?? option('enableSizeOptionInlinePrice', false)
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
