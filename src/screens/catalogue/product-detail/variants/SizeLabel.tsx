/*
 * Draws one size as a label for the size selectors. The name is followed by either the sold-out
 * text or a price tag, never both, and a size without a valid sell price shows only its name.
 * `isInline` is passed to the style factory, which lays the parts out in a row or a column.
 */
import { View } from 'react-native';
import { PriceTag } from '@/components/catalogue/price-tag';
import { Text } from '@/components/layout/text';
import { t } from '@/core/locale';
import { compareAmounts, isAmount } from '@/helpers/decimal';
import type { SizeOption } from './size-options';
import styles from './size-styles';

interface SizeLabelProps {
  option: SizeOption;
  /** Whether to show the price next to the name instead of below it. */
  isInline: boolean;
}

/** Renders the name of a size with its price or "Sold Out". */
export function SizeLabel({ option: { name, isSoldOut, sku }, isInline }: SizeLabelProps) {
  // The original price is passed on only if it differs from the sell price: 100 against 80 is
  // passed, 80 against 80 becomes false.
  const { sellPrice, originalPrice, sellLoyaltyPoints, currencyCode } = sku;
  const sheet = styles({ isInline });
  return (
    <View style={sheet.label}>
      {Boolean(name) && <Text style={sheet.name}>{name}</Text>}
      {isSoldOut && <Text style={sheet.soldOut}>{t('screens.productDetail.sizeOptions.soldOut')}</Text>}
      {!isSoldOut && isAmount(sellPrice) && (
        <PriceTag
          sellPrice={sellPrice}
          originalPrice={compareAmounts(originalPrice, sellPrice) !== 0 && originalPrice}
          sellLoyaltyPoints={sellLoyaltyPoints}
          currencyCode={currencyCode}
          sellLoyaltyPointsOnlySellPricePlaceholder={t(
            'screens.productDetail.sellLoyaltyPoints.sellLoyaltyPointsOnlySellPricePlaceholder',
          )}
        />
      )}
    </View>
  );
}
