import { color, createStyleFactory } from '@/theme';
import { couponsItemStyles } from '../coupons-item-styles';

export const couponTokensItemStyles = createStyleFactory(
  () => ({
    usableCouponTokenCount: {
      minWidth: 40,
      height: 24,
      flexShrink: 1,
      paddingHorizontal: 10,
      borderRadius: 12,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: color('couponTokenItemUsableCouponTokenCountBackground'),
    },
    usableCouponTokenCountText: {
      fontSize: 12,
      fontWeight: 'bold',
      color: color('couponTokenItemUsableCouponTokenCountText'),
    },
    sharedLabel: {
      fontSize: 12,
      fontWeight: 'bold',
      textAlign: 'right',
      color: color('couponTokenItemSharedLabelText'),
    },
  }),
  couponsItemStyles,
);
