/*
 * Lists the cart's price rows in the footer and announces them to screen readers. While a change
 * is being saved, the old amounts stay visible in an outdated style, but the announcement is empty
 * so that they aren't read out. Once nothing is pending, the text returns with the current
 * amounts.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { PriceTag } from '@/components/catalogue/price-tag';
import { Text } from '@/components/layout/text';
import { Announcement } from '@/components/layout/text/Announcement';
import type { Cart } from '@/core/records';
import { PriceFormatService } from '@/services/price-format-service';
import { getPriceRows } from './price-rows';
import styles from './styles';

interface CartPriceFooterProps {
  cart: Cart;
  /** Whether the amounts are out of date, because a change is still being saved. */
  isOutdated: boolean;
}

export const CartPriceFooter = memo(function CartPriceFooter({ cart, isOutdated }: CartPriceFooterProps) {
  const sheet = styles();
  // The visible rows and the announcement share this list, so a row that the theme hides isn't
  // read out either.
  const priceRows = getPriceRows(cart);
  const spokenTexts = priceRows.map(
    ({ label, amount }) => `${label} ${PriceFormatService.f(amount, { code: cart.currencyCode })}`,
  );
  return (
    <View style={sheet.prices} aria-busy={isOutdated}>
      <Announcement changesOnly>{isOutdated ? '' : spokenTexts.join(', ')}</Announcement>
      {priceRows.map(({ code, label, amount, points }) => (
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
});
