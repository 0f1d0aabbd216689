import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { PriceTagList } from '@/components/catalogue/price-tag';
import { t } from '@/core/locale';
import type { Sku } from '@/core/records';
import { compareAmounts, isAmount } from '@/helpers/decimal';
import { getLowestPrices, type Prices } from './lowest-prices';
import { PriceLoader } from './PriceLoader';
import styles from './styles';

export interface ProductPriceViewProps extends Prices {
  /** The SKUs whose lowest price is shown. If there are none, the price props are used. */
  skus?: readonly Sku[];
  /** The code of the customer rank whose member price is shown. */
  currentCustomerRank?: string | null;
  loading?: boolean;
  sellLoyaltyPointsOnlySellPricePlaceholder?: string;
  sellPriceZeroPlaceholder?: string;
  style?: StyleProp<ViewStyle>;
  /** The style of the row of prices inside each price tag. */
  priceStyle?: StyleProp<ViewStyle>;
  priceTextStyle?: StyleProp<TextStyle>;
}

/** Shows a product's lowest price, and the member price next to it if there is one. */
export function ProductPriceView({
  skus = [],
  currentCustomerRank,
  loading = false,
  sellLoyaltyPointsOnlySellPricePlaceholder,
  sellPriceZeroPlaceholder,
  style,
  priceStyle,
  priceTextStyle,
  ...productPrices
}: ProductPriceViewProps) {
  if (loading) return <PriceLoader />;
  const prices = getLowestPrices(skus, productPrices, currentCustomerRank);
  const { sellPrice, originalPrice, memberPrice, minimumBundlePrice, currencyCode } = prices;
  const hasBundlePrice = isAmount(minimumBundlePrice);
  const isReduced = !hasBundlePrice && compareAmounts(sellPrice, originalPrice) < 0;
  // Hide a member price that is higher than the lowest regular price. Such a price belongs to a more
  // expensive SKU, and would look as if members paid more.
  const hasMemberPrice =
    !hasBundlePrice && isAmount(memberPrice) && !(compareAmounts(memberPrice, sellPrice) > 0);

  const { price, reducedPrice } = styles();
  const sharedProps = {
    currencyCode,
    priceStyle,
    suffix: skus.length > 1 || hasBundlePrice ? t('screens.products.price.up') : null,
    sellPriceZeroPlaceholder,
    sellPriceTextStyle: [price, priceTextStyle, isReduced && reducedPrice],
    originalPriceTextStyle: [price, priceTextStyle],
    sellLoyaltyPointsTextStyle: [price, priceTextStyle],
  };
  return (
    <PriceTagList
      style={[styles().tags, style]}
      items={[
        {
          ...sharedProps,
          label: hasMemberPrice ? t('screens.products.price.nonMember') : null,
          sellPrice: hasBundlePrice ? minimumBundlePrice : sellPrice,
          sellLoyaltyPoints: prices.sellLoyaltyPoints,
          sellLoyaltyPointsOnlySellPricePlaceholder,
          originalPrice: isReduced && originalPrice,
        },
        hasMemberPrice && {
          ...sharedProps,
          label: t('screens.products.price.member'),
          sellPrice: memberPrice,
        },
      ]}
    />
  );
}
