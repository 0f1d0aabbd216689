import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { Text } from '@/components/layout/text';
import { t } from '@/core/locale';
import { SystemSettingService } from '@/core/settings';
import { couponStateLabelStyles } from './styles';

export interface CouponState {
  isExpired?: boolean;
  isNonStarted?: boolean;
  isTransferInProgress?: boolean;
  isTransferable?: boolean;
  isUsable?: boolean;
}

export interface CouponStateLabelProps extends CouponState {
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  pendingStyle?: StyleProp<ViewStyle>;
  textPendingStyle?: StyleProp<TextStyle>;
  inactiveStyle?: StyleProp<ViewStyle>;
  textInactiveStyle?: StyleProp<TextStyle>;
}

const LABELS = [
  { when: 'isExpired', key: 'expired', look: 'inactive' },
  { when: 'isNonStarted', key: 'nonStarted', look: 'pending' },
  { when: 'isTransferInProgress', key: 'gifted', look: 'pending' },
  { when: 'isTransferable', key: 'giftable', look: 'active' },
  { when: 'isUsable', key: 'usable', look: 'active' },
] as const;

const DEFAULT_DISPLAY: Record<string, boolean> = { expired: true, giftable: true, gifted: true };

/** Names a coupon's state. The first state that holds decides, even when the theme switches its label off. */
export function CouponStateLabel(props: CouponStateLabelProps) {
  const label = LABELS.find(({ when }) => props[when]);
  if (!label) return null;
  const text = t(`ui.couponStateLabel.${label.key}`);
  const display = SystemSettingService.getThemeConfig('ui.couponStateLabel.display', DEFAULT_DISPLAY);
  if (!text || display?.[label.key] !== true) return null;

  const styles = couponStateLabelStyles();
  const look = {
    active: undefined,
    pending: {
      box: [styles.pendingBox, props.pendingStyle],
      text: [styles.pendingText, props.textPendingStyle],
    },
    inactive: {
      box: [styles.inactiveBox, props.inactiveStyle],
      text: [styles.inactiveText, props.textInactiveStyle],
    },
  }[label.look];
  return (
    <View style={[styles.box, props.style, look?.box]}>
      <Text limitsFontScale numberOfLines={1} style={[styles.text, props.textStyle, look?.text]}>
        {text}
      </Text>
    </View>
  );
}
