import { useCallback, useState } from 'react';
import { isEmpty } from '@/core/json';
import { useNavigator } from '@/core/navigator';
import type { ColorOption, Sku } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { isAmount } from '@/helpers/decimal';
import { parseStockLevel } from '@/helpers/stock';
import { ProductCardView } from './ProductCardView';
import type { ProductCardProps } from './types';

/**
 * Returns the maximum number of custom labels on a product card: the limit from the system settings or from
 * the theme, whichever is lower.
 */
const getMaxNoOfCustomLabel = () =>
  Math.min(
    SystemSettingService.get('custom_label.max_no_of_custom_label', 1),
    SystemSettingService.getThemeConfig('ui.productCard.maxNoOfCustomLabel') ?? 1,
  );

/**
 * Returns the selected colour and a function that selects another colour. The selection resets when a list
 * reuses the card for another SKU.
 */
function useSelectedColorOption(sku?: Sku | null) {
  const skuId = sku?.id;
  const [selection, setSelection] = useState<{ skuId?: number; colorOption?: ColorOption }>({ skuId });
  if (selection.skuId !== skuId) setSelection({ skuId });
  const selectColorOption = useCallback(
    (colorOption: ColorOption) => setSelection({ skuId, colorOption }),
    [skuId],
  );
  const selectedColorOption =
    (selection.skuId === skuId && selection.colorOption) ||
    sku?.colorOptions?.find(({ id }) => id === sku.colorOption?.id);
  return [selectedColorOption || sku?.colorOption, selectColorOption] as const;
}

export function ProductCardController({
  sku,
  siblingsSkus,
  useQuickAdd = false,
  ...cardOptions
}: ProductCardProps & { customerRankCode: string }) {
  const navigator = useNavigator();
  const [colorOption, selectColorOption] = useSelectedColorOption(sku);
  if (!sku || isEmpty(sku)) return null;

  const product = sku.product ?? undefined;
  const { sellPrice, originalPrice, sellLoyaltyPoints } = isAmount(sku.sellPrice) ? sku : (product ?? {});
  const hasMoreColors =
    !product?.colorOptionVariantType?.hideVariant && (product?.colorOptionIds?.length ?? 0) > 1;
  const stockLevel = colorOption?.stockLevel === undefined ? product?.stockLevel : colorOption.stockLevel;

  const openProduct = () =>
    navigator.navigate(useQuickAdd ? 'ProductQuickAddModal' : 'ProductDetail', {
      productId: sku.productId ?? product?.id,
      colorOptionId: colorOption?.id,
      // Don't preselect a size on the product page, because the SKU in the list has an arbitrary size.
      sku: { ...sku, colorOption, sizeOption: undefined },
    });
  return (
    <ProductCardView
      {...cardOptions}
      product={product}
      colorOption={colorOption}
      skus={siblingsSkus?.length ? siblingsSkus : [sku]}
      sellPrice={sellPrice}
      originalPrice={originalPrice}
      sellLoyaltyPoints={sellLoyaltyPoints}
      stockLevel={parseStockLevel(stockLevel)}
      hasMoreColors={hasMoreColors}
      showSwatches={sku.enableSwatches === true && hasMoreColors}
      favouritesEnabled={!SystemSettingService.get('hide_favourites', false)}
      maxNoOfCustomLabel={getMaxNoOfCustomLabel()}
      opensProductPage={!useQuickAdd}
      onPressColorSwatch={selectColorOption}
      onPressProductDetail={openProduct}
    />
  );
}
