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

const STATE_LABELS = [
  { stateProp: 'isExpired', key: 'expired', variant: 'inactive' },
  { stateProp: 'isNonStarted', key: 'nonStarted', variant: 'pending' },
  { stateProp: 'isTransferInProgress', key: 'gifted', variant: 'pending' },
  { stateProp: 'isTransferable', key: 'giftable', variant: 'active' },
  { stateProp: 'isUsable', key: 'usable', variant: 'active' },
] as const;

const DEFAULT_LABEL_VISIBILITY: Record<string, boolean> = { expired: true, giftable: true, gifted: true };

/** Shows a label for the first state that applies, or nothing if the theme hides that label. */
export function CouponStateLabel(props: CouponStateLabelProps) {
  const label = STATE_LABELS.find(({ stateProp }) => props[stateProp]);
  if (!label) return null;
  const text = t(`ui.couponStateLabel.${label.key}`);
  const labelVisibility = SystemSettingService.getThemeConfig(
    'ui.couponStateLabel.display',
    DEFAULT_LABEL_VISIBILITY,
  );
  if (!text || labelVisibility?.[label.key] !== true) return null;

  const styles = couponStateLabelStyles();
  const variantStyles = {
    active: undefined,
    pending: {
      box: [styles.pendingBox, props.pendingStyle],
      text: [styles.pendingText, props.textPendingStyle],
    },
    inactive: {
      box: [styles.inactiveBox, props.inactiveStyle],
      text: [styles.inactiveText, props.textInactiveStyle],
    },
  }[label.variant];
  return (
    <View style={[styles.box, props.style, variantStyles?.box]}>
      <Text limitsFontScale numberOfLines={1} style={[styles.text, props.textStyle, variantStyles?.text]}>
        {text}
      </Text>
    </View>
  );
}
