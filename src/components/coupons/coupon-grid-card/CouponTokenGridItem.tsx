import { View } from 'react-native';
import { Text } from '@/components/layout/text';
import type { CouponTokenItemProps } from '../coupon-token-item/CouponTokenItem';
import { describeToken } from '../coupon-token-item/describe-token';
import { couponTokensItemStyles } from '../coupon-token-item/styles';
import { CouponGridCard } from './CouponGridCard';
import { couponGridCardStyles } from './styles';

/** The two-column card of an owned coupon or voucher. It takes the token's fields as its props. */
export function CouponTokenGridItem({ type, enableUniqueByCoupon, onPress, ...token }: CouponTokenItemProps) {
  const { state, statusText, countText, sharedText } = describeToken(token, { enableUniqueByCoupon });
  const item = couponTokensItemStyles();
  const grid = couponGridCardStyles();
  // Unlike the one-column card, this one goes by the coupon and not by the token's actions.
  const isTransferable = token.coupon?.isTransferable === true && token.transferState !== 'completed';
  return (
    <CouponGridCard
      coupon={token.coupon}
      state={{ ...state, isTransferable }}
      onPress={type === 'couponToken' ? onPress : undefined}
    >
      {countText ? (
        <View style={[item.usableCouponTokenCount, grid.pill]}>
          <Text
            limitsFontScale
            numberOfLines={1}
            adjustsFontSizeToFit
            style={item.usableCouponTokenCountText}
          >
            {countText}
          </Text>
        </View>
      ) : (
        <View>
          <Text style={grid.note}>{statusText}</Text>
          {sharedText ? <Text style={item.sharedLabel}>{sharedText}</Text> : null}
        </View>
      )}
    </CouponGridCard>
  );
}
