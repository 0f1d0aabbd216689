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
  /** The currency of the prices. Defaults to the shop's first currency. */
  currencyCode?: string | null;
  /**
   * Whether screen readers announce the price as the unit price or as the line total. Set this prop where
   * both prices are shown.
   */
  priceOf?: 'piece' | 'line';
  align?: 'left' | 'right';
  prefix?: string | null;
  suffix?: string | null;
  /** Shown instead of a price of zero if the item costs only loyalty points. */
  sellLoyaltyPointsOnlySellPricePlaceholder?: string | null;
  /** Shown instead of a price of zero if the item costs no loyalty points. */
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

/**
 * Shows the price before a discount. Screen readers announce it as the former price, because they don't
 * announce the strikethrough.
 */
export const OriginalPrice = ({ price, style }: { price: string; style: StyleProp<TextStyle> }) => (
  <Text spokenText={t('ui.accessibility.formerPrice', { price })} style={style}>
    {price}
  </Text>
);

/** Shows the loyalty points, the price before the discount and the current price on one line. */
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
  const hasPlaceholder = typeof placeholder === 'string' && Number(sellPrice ?? 0) === 0;
  const price = hasPlaceholder ? placeholder : PriceFormatService.f(sellPrice, { code });
  const points = hasPoints && parseLoyaltyPoints(sellLoyaltyPoints);
  const separator = hasPlaceholder ? '' : ' + ';

  return (
    <View {...props}>
      {Boolean(label) && (
        <View style={labelStyle}>
          <Text style={[sheet.label, labelTextStyle, sheet.alignment]}>{label}</Text>
        </View>
      )}
      <View style={[priceStyle, sheet.row]}>
        {points && (
          <>
            <Icon name="IconMyPoints" style={sheet.icon} />
            <Text
              spokenText={t('screens.pointsHistory.pointUnit', { points }) + separator}
              style={[sheet.price, sellLoyaltyPointsTextStyle]}
            >
              {points + separator}
            </Text>
          </>
        )}
        {Number(originalPrice) > 0 && (
          <OriginalPrice
            price={PriceFormatService.f(originalPrice as Amount, { code })}
            style={[sheet.originalPrice, originalPriceTextStyle]}
          />
        )}
        {Boolean(prefix) && (
          <Text style={[sheet.price, sellPriceTextStyle, sellPricePrefixTextStyle]}>{prefix}</Text>
        )}
        <Text
          spokenText={priceOf && t(`ui.accessibility.priceOf.${priceOf}`, { price })}
          style={[sheet.price, !hasPlaceholder && sellPriceTextStyle]}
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
