/*
 * Connects the page's colour data to the swatch picker. The picker's title, options and current
 * colour are derived from `page`, and a press goes straight to `page.onSelectColor`, so no state
 * is kept here.
 */
import { View } from 'react-native';
import { SwatchPicker } from '@/components/catalogue/swatch-picker';
import { Text } from '@/components/layout/text';
import { t } from '@/core/locale';
import { productDetailStyles } from '../styles';
import type { ProductPageProps } from '../view-props';

/** Renders the colour swatches. While the customer edits a cart line, shows only the line's colour. */
export function SwatchPickView({ page }: { page: ProductPageProps }) {
  const { product, selectedColor, fromShoppingCart } = page;
  // `product` is partial, so this stays undefined until colour options exist. Outside cart editing
  // every colour passes the filter.
  const colorOptions = product.colorOptions?.filter(
    ({ id }) => !fromShoppingCart || id === selectedColor?.id,
  );
  // `||` makes an empty name fall back to the translated title too.
  const title = product.colorOptionVariantType?.name || t('screens.productDetail.color');
  return (
    <View style={productDetailStyles().colors}>
      <View style={productDetailStyles().variantHeader}>
        <Text style={productDetailStyles().sectionTitle}>{title}</Text>
      </View>
      <SwatchPicker
        label={title}
        colorOptions={colorOptions}
        selectedColor={selectedColor}
        selectColor={page.onSelectColor}
      />
    </View>
  );
}
