/*
 * Renders one coupon of the cart with its name, validity period, error message and a remove
 * button. The period and the message each disappear if their helper returns an empty value. The
 * component keeps no state: a press on the button hands the same `couponToken` back to the parent,
 * which has to remove the coupon and render again.
 */
import { View } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { formatDateRange } from '@/components/coupons/coupon-dates';
import { getCouponErrorMessage } from '@/components/coupons/coupon-error-message';
import { Text } from '@/components/layout/text';
import { Icon } from '@/components/media/icon';
import { t } from '@/core/locale';
import type { CartCouponToken, CouponToken } from '@/core/records';
import { color, createStyleFactory } from '@/theme';

interface CheckoutCouponProps {
  /**
   * The type excludes null, so the caller has to skip cart coupons without a token, as
   * `AppliedCoupons` does.
   */
  couponToken: NonNullable<CartCouponToken['couponToken']>;
  /** Translation keys of the errors that prevent the coupon from being applied. */
  errors: string[];
  onRemove: (couponToken: CouponToken) => void;
}

const styles = createStyleFactory(() => ({
  row: { gap: 6, padding: 16 },
  name: { fontSize: 16, fontWeight: 'bold', color: color('card.title') },
  period: { fontSize: 12, color: color('card.content') },
  periodLabel: { color: color('card.subtitle') },
  danger: { fontSize: 14, color: color('danger') },
  removeButton: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 6,
    minHeight: 24,
  },
}));

export function CheckoutCoupon({ couponToken, errors, onRemove }: CheckoutCouponProps) {
  // The name may be missing. The button's `aria-label` therefore filters out empty parts before
  // joining them, which avoids a trailing comma. With the name "A", the label is the remove text
  // followed by ", A".
  const name = couponToken.coupon?.name;
  // `errors` holds translation keys, so they have to pass through this helper before they can be
  // shown.
  const message = getCouponErrorMessage({ couponToken }, errors);
  // The range ends when the grace period expires, so the period shown includes the grace period.
  const validityPeriod = formatDateRange(
    couponToken.computedStartAt,
    couponToken.computedGracePeriodExpiresAt,
  );
  // Serves as both the visible text and the first part of the accessibility label.
  const removeLabel = t('screens.checkout.coupons.button.delete');
  return (
    <View style={styles().row}>
      <Text style={styles().name}>{name}</Text>
      {validityPeriod ? (
        <Text style={styles().period}>
          <Text style={styles().periodLabel}>{t('screens.checkout.coupons.validPeriod')}</Text>
          {validityPeriod}
        </Text>
      ) : null}
      {message ? (
        <Text role="alert" style={styles().danger}>
          {message}
        </Text>
      ) : null}
      <PressableView
        aria-label={[removeLabel, name].filter(Boolean).join(', ')}
        activeOpacity={0.5}
        hitSlop={10}
        style={styles().removeButton}
        onPress={() => onRemove(couponToken)}
      >
        <Icon name="IconCross" width={12} height={12} style={styles().danger} />
        <Text style={styles().danger}>{removeLabel}</Text>
      </PressableView>
    </View>
  );
}
