import { View } from 'react-native';
import { Text } from '@/components/layout/text';
import type { CouponTokenItemProps } from '../coupon-token-item/CouponTokenItem';
import { describeToken } from '../coupon-token-item/describe-token';
import { couponTokensItemStyles } from '../coupon-token-item/styles';
import { CouponGridCard } from './CouponGridCard';
import { couponGridCardStyles } from './styles';

/** Shows an owned coupon or voucher in a two-column list. Accepts the token's fields as props. */
export function CouponTokenGridItem({ type, enableUniqueByCoupon, onPress, ...token }: CouponTokenItemProps) {
  const { state, statusText, countText, sharedText } = describeToken(token, { enableUniqueByCoupon });
  const itemStyles = couponTokensItemStyles();
  const gridStyles = couponGridCardStyles();
  // Use the coupon's `isTransferable` field, unlike the one-column card, which uses the token's allowed
  // actions.
  const isTransferable = token.coupon?.isTransferable === true && token.transferState !== 'completed';
  return (
    <CouponGridCard
      coupon={token.coupon}
      state={{ ...state, isTransferable }}
      onPress={type === 'couponToken' ? onPress : undefined}
    >
      {countText ? (
        <View style={[itemStyles.usableCouponTokenCount, gridStyles.pill]}>
          <Text
            limitsFontScale
            numberOfLines={1}
            adjustsFontSizeToFit
            style={itemStyles.usableCouponTokenCountText}
          >
            {countText}
          </Text>
        </View>
      ) : (
        <View>
          <Text style={gridStyles.note}>{statusText}</Text>
          {sharedText ? <Text style={itemStyles.sharedLabel}>{sharedText}</Text> : null}
        </View>
      )}
    </CouponGridCard>
  );
}
