import { View } from 'react-native';
import { PriceTag } from '@/components/catalogue/price-tag';
import { Text } from '@/components/layout/text';
import type { Cart } from '@/core/records';
import { priceRows } from './price-rows';
import styles from './styles';

/** `isOutdated`: a change is on its way, and the amounts are still those from before it. */
export function CartPriceFooter({ cart, isOutdated }: { cart: Cart; isOutdated: boolean }) {
  const sheet = styles();
  return (
    <View style={sheet.prices} aria-live="polite" aria-busy={isOutdated}>
      {priceRows(cart).map(({ code, label, amount, points }) => (
        <View key={code} style={sheet.priceRow} testID={`cart_price_${code}`}>
          <Text style={sheet.priceLabel}>{label}</Text>
          <PriceTag
            align="right"
            sellPrice={amount}
            sellLoyaltyPoints={points}
            currencyCode={cart.currencyCode}
            style={isOutdated && sheet.outdated}
            sellPriceTextStyle={sheet.priceAmount}
            sellLoyaltyPointsTextStyle={sheet.priceAmount}
          />
        </View>
      ))}
    </View>
  );
}
