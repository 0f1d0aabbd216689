import type { StyleProp, TextStyle } from 'react-native';
import { Text } from '@/components/layout/text';
import { t } from '@/core/locale';
import { type Amount, compareAmounts } from '@/helpers/decimal';
import { PriceFormatService } from '@/services/price-format-service';
import styles from './styles';

export interface ProductPriceProps {
  price?: Amount;
  /** The reduced price. Ignored unless it is lower than `price`. */
  discountPrice?: Amount;
  productQty?: number;
  /** Returns a string to show right after the amount. */
  priceLabelFunc?: () => string | undefined;
  /** Ignored. The reduced price always comes last. */
  formatType?: 'PROMO_LAST' | 'PROMO_AFTER_ORIGINAL_PRICE';
  priceSeparator?: string;
  style?: StyleProp<TextStyle>;
  priceStyle?: StyleProp<TextStyle>;
  originalPriceStyle?: StyleProp<TextStyle>;
}

/**
 * Shows a price as a single text element. A reduced price follows the regular price, which is struck through.
 */
export function ProductPrice({
  price,
  discountPrice,
  productQty = 0,
  priceLabelFunc,
  priceSeparator = ' ',
  style,
  priceStyle,
  originalPriceStyle,
}: ProductPriceProps) {
  if (price === null || discountPrice === null) return null;
  const isReduced = compareAmounts(discountPrice, price) < 0;
  const { plain, plainReduced, plainOriginal } = styles();
  const originalPriceText = PriceFormatService.f(price);
  const currentPriceText = [
    productQty > 0 && `${productQty} x `,
    PriceFormatService.f(isReduced ? discountPrice : price),
    priceLabelFunc?.(),
  ]
    .filter(Boolean)
    .join('');
  return (
    // Set the screen reader label on the outer element, because phones announce nested text as a single
    // element.
    <Text
      style={style}
      spokenText={
        isReduced
          ? `${t('ui.accessibility.formerPrice', { price: originalPriceText })} ${currentPriceText}`
          : undefined
      }
    >
      {isReduced && (
        <>
          <Text style={[plainOriginal, originalPriceStyle, priceStyle]}>{originalPriceText}</Text>
          {priceSeparator}
        </>
      )}
      <Text style={[isReduced ? plainReduced : plain, priceStyle]}>{currentPriceText}</Text>
    </Text>
  );
}
