import { useCallback, useState } from 'react';
import { isEmpty } from '@/core/json';
import { useNavigator } from '@/core/navigator';
import type { ColorOption, Sku } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { isAmount } from '@/helpers/decimal';
import { parseStockLevel } from '@/helpers/stock';
import { ProductCardView } from './ProductCardView';
import type { ProductCardProps } from './types';

/** The smaller of the system setting and the theme's limit. */
const maxNoOfCustomLabel = () =>
  Math.min(
    SystemSettingService.get('custom_label.max_no_of_custom_label', 1),
    SystemSettingService.getThemeConfig('ui.productCard.maxNoOfCustomLabel') ?? 1,
  );

/** The colour picked on the card; the pick is reset when the card is recycled for another sku. */
function useColorOption(sku?: Sku | null) {
  const skuId = sku?.id;
  const [picked, setPicked] = useState<{ skuId?: number; colorOption?: ColorOption }>({ skuId });
  if (picked.skuId !== skuId) setPicked({ skuId });
  const pick = useCallback((colorOption: ColorOption) => setPicked({ skuId, colorOption }), [skuId]);
  const chosen =
    (picked.skuId === skuId && picked.colorOption) ||
    sku?.colorOptions?.find(({ id }) => id === sku.colorOption?.id);
  return [chosen || sku?.colorOption, pick] as const;
}

export function ProductCardController({
  sku,
  siblingsSkus,
  useQuickAdd = false,
  ...look
}: ProductCardProps & { customerRankCode: string }) {
  const navigator = useNavigator();
  const [colorOption, pickColorOption] = useColorOption(sku);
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
      // The listed sku's size is arbitrary, so it must not be preselected.
      sku: { ...sku, colorOption, sizeOption: undefined },
    });
  return (
    <ProductCardView
      {...look}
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
      maxNoOfCustomLabel={maxNoOfCustomLabel()}
      opensPage={!useQuickAdd}
      onPressColorSwatch={pickColorOption}
      onPressProductDetail={openProduct}
    />
  );
}
