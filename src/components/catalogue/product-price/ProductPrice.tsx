import type { StyleProp, TextStyle } from 'react-native';
import { Text } from '@/components/layout/text';
import { t } from '@/core/locale';
import { type Amount, compareAmounts } from '@/helpers/decimal';
import { PriceFormatService } from '@/services/price-format-service';
import styles from './styles';

export interface ProductPriceProps {
  price?: Amount;
  /** Applies when it is lower than `price`. */
  discountPrice?: Amount;
  productQty?: number;
  /** Returns a text to render right after the amount. */
  priceLabelFunc?: () => string | undefined;
  /** Both give the same order. */
  formatType?: 'PROMO_LAST' | 'PROMO_AFTER_ORIGINAL_PRICE';
  priceSeparator?: string;
  style?: StyleProp<TextStyle>;
  priceStyle?: StyleProp<TextStyle>;
  originalPriceStyle?: StyleProp<TextStyle>;
}

/** A price as one text; a reduced price follows the struck-through regular one. */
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
  const former = PriceFormatService.f(price);
  const current = [
    productQty > 0 && `${productQty} x `,
    PriceFormatService.f(isReduced ? discountPrice : price),
    priceLabelFunc?.(),
  ]
    .filter(Boolean)
    .join('');
  return (
    // Phones read nested texts as one, so the label cannot be on the former price alone.
    <Text
      style={style}
      spokenText={
        isReduced ? `${t('ui.accessibility.formerPrice', { price: former })} ${current}` : undefined
      }
    >
      {isReduced && (
        <>
          <Text style={[plainOriginal, originalPriceStyle, priceStyle]}>{former}</Text>
          {priceSeparator}
        </>
      )}
      <Text style={[isReduced ? plainReduced : plain, priceStyle]}>{current}</Text>
    </Text>
  );
}
