import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { PriceTagList } from '@/components/catalogue/price-tag';
import { t } from '@/core/locale';
import type { Sku } from '@/core/records';
import { compareAmounts, isAmount } from '@/helpers/decimal';
import { lowestPrices, type Prices } from './lowest-prices';
import { PriceLoader } from './PriceLoader';
import styles from './styles';

export interface ProductPriceViewProps extends Prices {
  /** The lowest of their prices is shown; the price props are the fallback. */
  skus?: readonly Sku[];
  /** The code of the rank whose member price is shown. */
  currentCustomerRank?: string | null;
  loading?: boolean;
  sellLoyaltyPointsOnlySellPricePlaceholder?: string;
  sellPriceZeroPlaceholder?: string;
  style?: StyleProp<ViewStyle>;
  /** For each tag's row, whose old and new price may wrap. */
  priceStyle?: StyleProp<ViewStyle>;
  priceTextStyle?: StyleProp<TextStyle>;
}

/** A product's "from" price, with the member price beside it when there is one. */
export function ProductPriceView({
  skus = [],
  currentCustomerRank,
  loading = false,
  sellLoyaltyPointsOnlySellPricePlaceholder,
  sellPriceZeroPlaceholder,
  style,
  priceStyle,
  priceTextStyle,
  ...product
}: ProductPriceViewProps) {
  if (loading) return <PriceLoader />;
  const lowest = lowestPrices(skus, product, currentCustomerRank);
  const { sellPrice, originalPrice, memberPrice, minimumBundlePrice, currencyCode } = lowest;
  const inBundles = isAmount(minimumBundlePrice);
  const isReduced = !inBundles && compareAmounts(sellPrice, originalPrice) < 0;
  // A member price that only dearer skus have would say that members pay more.
  const isSplit = !inBundles && isAmount(memberPrice) && !(compareAmounts(memberPrice, sellPrice) > 0);

  const { price, reduced } = styles();
  const shared = {
    currencyCode,
    priceStyle,
    suffix: skus.length > 1 || inBundles ? t('screens.products.price.up') : null,
    sellPriceZeroPlaceholder,
    sellPriceTextStyle: [price, priceTextStyle, isReduced && reduced],
    originalPriceTextStyle: [price, priceTextStyle],
    sellLoyaltyPointsTextStyle: [price, priceTextStyle],
  };
  return (
    <PriceTagList
      style={[styles().tags, style]}
      items={[
        {
          ...shared,
          label: isSplit ? t('screens.products.price.nonMember') : null,
          sellPrice: inBundles ? minimumBundlePrice : sellPrice,
          sellLoyaltyPoints: lowest.sellLoyaltyPoints,
          sellLoyaltyPointsOnlySellPricePlaceholder,
          originalPrice: isReduced && originalPrice,
        },
        isSplit && { ...shared, label: t('screens.products.price.member'), sellPrice: memberPrice },
      ]}
    />
  );
}
