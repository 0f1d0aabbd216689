import { View } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { HrLine } from '@/components/layout/hr-line';
import { Text } from '@/components/layout/text';
import { Icon } from '@/components/media/icon';
import type { Coupon } from '@/core/records';
import { createStyleFactory } from '@/theme';
import { CouponImage } from './CouponImage';
import { type CouponState, CouponStateLabel } from './coupon-state-label/CouponStateLabel';
import { couponsItemStyles } from './coupons-item-styles';

export interface CouponCardProps {
  coupon?: Coupon | null;
  /** The excerpt's maximum number of lines. By default, the whole excerpt is shown. */
  excerptLines?: number;
  /** Adds a divider above the footer and a calendar icon before the dates. */
  hasDivider?: boolean;
  period: { title: string; value: string };
  /** Shown on the right side of the footer. */
  note?: string | null;
  state?: CouponState;
  onPress?: () => void;
}

/** Shows a coupon, voucher, used coupon or gift in a one-column list. */
export function CouponCard({
  coupon,
  excerptLines,
  hasDivider,
  period,
  note,
  state,
  onPress,
}: CouponCardProps) {
  const styles = couponCardStyles();
  const content = (
    <>
      <View style={styles.row}>
        <CouponImage coupon={coupon} />
        <View style={styles.details}>
          <Text style={styles.title}>{coupon?.name}</Text>
          <Text numberOfLines={excerptLines} style={styles.excerpt}>
            {coupon?.excerpt}
          </Text>
        </View>
      </View>
      {hasDivider && <HrLine style={styles.hrLine} />}
      <View style={[styles.row, styles.footer, hasDivider && styles.dividedFooter]}>
        <View style={styles.periodContainer}>
          {period.value ? (
            <>
              <Text style={styles.periodTitle}>{period.title}</Text>
              <View style={styles.dates}>
                {hasDivider && <Icon name="IconRedemptionPeriod" />}
                <Text style={[styles.period, styles.periodContainer]}>{period.value}</Text>
              </View>
            </>
          ) : null}
        </View>
        <Text style={[styles.pointsContainer, styles.points]}>{note}</Text>
      </View>
      <CouponStateLabel {...state} style={styles.label} />
    </>
  );
  if (!onPress) return <View style={styles.container}>{content}</View>;
  return (
    <PressableView role="button" activeOpacity={0.8} onPress={() => onPress()} style={styles.container}>
      {content}
    </PressableView>
  );
}

const couponCardStyles = createStyleFactory(
  () => ({
    dividedFooter: { marginTop: 0 },
    dates: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  }),
  couponsItemStyles,
);
