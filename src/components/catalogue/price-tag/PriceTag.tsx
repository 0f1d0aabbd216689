import { type StyleProp, type TextStyle, View, type ViewProps, type ViewStyle } from 'react-native';
import { Text } from '@/components/layout/text';
import { Icon } from '@/components/media/icon';
import { t } from '@/core/locale';
import type { Amount } from '@/helpers/decimal';
import { parseLoyaltyPoints } from '@/helpers/money';
import { PriceFormatService } from '@/services/price-format-service';
import styles from './styles';

export interface PriceTagProps extends ViewProps {
  /** Shown above the price. */
  label?: string | null;
  sellLoyaltyPoints?: Amount;
  sellPrice?: Amount;
  /** The price before discount. */
  originalPrice?: Amount | false;
  /** The currency of the record that the prices belong to; the shop's first one otherwise. */
  currencyCode?: string | null;
  /** What the price is of, for screen readers, where several stand together. */
  priceOf?: 'piece' | 'line';
  align?: 'left' | 'right';
  prefix?: string | null;
  suffix?: string | null;
  /** Replace a price of zero: the first when there are points, the second when there are none. */
  sellLoyaltyPointsOnlySellPricePlaceholder?: string | null;
  sellPriceZeroPlaceholder?: string | null;
  labelStyle?: StyleProp<ViewStyle>;
  labelTextStyle?: StyleProp<TextStyle>;
  priceStyle?: StyleProp<ViewStyle>;
  originalPriceTextStyle?: StyleProp<TextStyle>;
  sellLoyaltyPointsTextStyle?: StyleProp<TextStyle>;
  sellPriceTextStyle?: StyleProp<TextStyle>;
  sellPricePrefixTextStyle?: StyleProp<TextStyle>;
  sellPriceSuffixTextStyle?: StyleProp<TextStyle>;
}

/** A price that no longer holds, which is struck through for the eye only. */
export const FormerPrice = ({ price, style }: { price: string; style: StyleProp<TextStyle> }) => (
  <Text spokenText={t('ui.accessibility.formerPrice', { price })} style={style}>
    {price}
  </Text>
);

/** One price line: points, the price before discount and the price. */
export function PriceTag({
  label,
  sellLoyaltyPoints,
  sellPrice,
  originalPrice,
  currencyCode: code,
  priceOf,
  align = 'left',
  prefix,
  suffix,
  sellLoyaltyPointsOnlySellPricePlaceholder,
  sellPriceZeroPlaceholder,
  labelStyle,
  labelTextStyle,
  priceStyle,
  originalPriceTextStyle,
  sellLoyaltyPointsTextStyle,
  sellPriceTextStyle,
  sellPricePrefixTextStyle,
  sellPriceSuffixTextStyle,
  ...props
}: PriceTagProps) {
  const sheet = styles({ align });
  const hasPoints = Number(sellLoyaltyPoints) > 0;
  const placeholder = hasPoints ? sellLoyaltyPointsOnlySellPricePlaceholder : sellPriceZeroPlaceholder;
  const isReplaced = typeof placeholder === 'string' && Number(sellPrice ?? 0) === 0;
  const price = isReplaced ? placeholder : PriceFormatService.f(sellPrice, { code });
  const points = hasPoints && parseLoyaltyPoints(sellLoyaltyPoints);
  const more = isReplaced ? '' : ' + ';

  return (
    <View {...props}>
      {Boolean(label) && (
        <View style={labelStyle}>
          <Text style={[sheet.label, labelTextStyle, sheet.aligned]}>{label}</Text>
        </View>
      )}
      <View style={[priceStyle, sheet.row]}>
        {points && (
          <>
            <Icon name="IconMyPoints" style={sheet.icon} />
            <Text
              spokenText={t('screens.pointsHistory.pointUnit', { points }) + more}
              style={[sheet.price, sellLoyaltyPointsTextStyle]}
            >
              {points + more}
            </Text>
          </>
        )}
        {Number(originalPrice) > 0 && (
          <FormerPrice
            price={PriceFormatService.f(originalPrice as Amount, { code })}
            style={[sheet.original, originalPriceTextStyle]}
          />
        )}
        {Boolean(prefix) && (
          <Text style={[sheet.price, sellPriceTextStyle, sellPricePrefixTextStyle]}>{prefix}</Text>
        )}
        <Text
          spokenText={priceOf && t(`ui.accessibility.priceOf.${priceOf}`, { price })}
          style={[sheet.price, !isReplaced && sellPriceTextStyle]}
        >
          {price}
        </Text>
        {Boolean(suffix) && (
          <Text style={[sheet.price, sellPriceTextStyle, sellPriceSuffixTextStyle]}>{suffix}</Text>
        )}
      </View>
    </View>
  );
}
