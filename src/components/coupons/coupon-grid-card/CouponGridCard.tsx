import type { ReactNode } from 'react';
import { View } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { Text } from '@/components/layout/text';
import { ImageRatio } from '@/components/media/image-views';
import type { Coupon } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { type CouponState, CouponStateLabel } from '../coupon-state-label/CouponStateLabel';
import { couponGridCardStyles } from './styles';

export interface CouponGridCardProps {
  coupon?: Coupon | null;
  state: CouponState;
  onPress?: () => void;
  /** Shown at the bottom of the card. */
  children?: ReactNode;
}

/** Shows a coupon in a two-column list. */
export function CouponGridCard({ coupon, state, onPress, children }: CouponGridCardProps) {
  const styles = couponGridCardStyles();
  const { getThemeConfig } = SystemSettingService;
  const content = (
    <View style={styles.clippedContent}>
      <ImageRatio
        source={{ uri: coupon?.images?.[0]?.versions?.mobileSmall }}
        ratio={getThemeConfig('ratioCouponThumbnail', getThemeConfig('ratioThumbnail', '1:1'))}
      />
      <Text numberOfLines={2} style={styles.name}>
        {coupon?.name}
      </Text>
      <View style={styles.footer}>{children}</View>
      <CouponStateLabel {...state} style={styles.label} />
    </View>
  );
  if (!onPress) return <View style={styles.card}>{content}</View>;
  return (
    <PressableView role="button" activeOpacity={0.8} onPress={() => onPress()} style={styles.card}>
      {content}
    </PressableView>
  );
}
