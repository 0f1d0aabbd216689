import { View } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { formatDateRange } from '@/components/coupons/coupon-dates';
import { Text } from '@/components/layout/text';
import { Icon } from '@/components/media/icon';
import { t } from '@/core/locale';
import type { CartCouponToken, CouponToken } from '@/core/records';
import { color, createStyleFactory } from '@/theme';

interface CheckoutCouponProps {
  couponToken: NonNullable<CartCouponToken['couponToken']>;
  /** What the cart's validation errors say about it. */
  errors: string[];
  onRemove: (couponToken: CouponToken) => void;
}

const styles = createStyleFactory(() => ({
  row: { gap: 6, padding: 16 },
  name: { fontSize: 16, fontWeight: 'bold', color: color('card.title') },
  period: { fontSize: 12, color: color('card.content') },
  periodLabel: { color: color('card.subtitle') },
  danger: { fontSize: 14, color: color('danger') },
  remove: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: 6, minHeight: 24 },
}));

function messageOf({ couponToken, errors }: Omit<CheckoutCouponProps, 'onRemove'>) {
  const invalid = t('screens.checkout.coupon.errorMessage.invalid');
  const code =
    errors[0] ?? (couponToken.errors?.notFulfilledCartTotalAmount && 'notFulfilledCartTotalAmount');
  if (code) return t(`screens.checkout.coupon.errorMessage.${code}`, { defaultValue: invalid });
  return couponToken.isValid ? '' : invalid;
}

export function CheckoutCoupon({ couponToken, errors, onRemove }: CheckoutCouponProps) {
  const name = couponToken.coupon?.name;
  const message = messageOf({ couponToken, errors });
  const period = formatDateRange(couponToken.computedStartAt, couponToken.computedGracePeriodExpiresAt);
  const remove = t('screens.checkout.coupons.button.delete');
  return (
    <View style={styles().row}>
      <Text style={styles().name}>{name}</Text>
      {period ? (
        <Text style={styles().period}>
          <Text style={styles().periodLabel}>{t('screens.checkout.coupons.validPeriod')}</Text>
          {period}
        </Text>
      ) : null}
      {message ? (
        <Text role="alert" style={styles().danger}>
          {message}
        </Text>
      ) : null}
      <PressableView
        aria-label={[remove, name].filter(Boolean).join(', ')}
        activeOpacity={0.5}
        hitSlop={10}
        style={styles().remove}
        onPress={() => onRemove(couponToken)}
      >
        <Icon name="IconCross" width={12} height={12} style={styles().danger} />
        <Text style={styles().danger}>{remove}</Text>
      </PressableView>
    </View>
  );
}
