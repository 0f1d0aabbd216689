import type { Ref } from 'react';
import {
  ActivityIndicator,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewInstance,
  type ViewStyle,
} from 'react-native';
import { PressableView, type PressableViewProps } from '@/components/buttons/pressable-view';
import { Text } from '@/components/layout/text';
import { Icon, type IconProps } from '@/components/media/icon';
import { logger } from '@/core/logger';
import { getStyleProperty } from '@/theme';
import styles, { type ButtonVariant } from './styles';

export interface ButtonProps extends ButtonVariant {
  ref?: Ref<ViewInstance>;
  title?: string;
  /** Alias for `title`. If both are set, `title` is used. */
  text?: string;
  onPress?: PressableViewProps['onPress'];
  /**
   * Called when a customer presses the disabled button, to explain why it is disabled. Without this function,
   * the disabled button can be neither pressed nor focused.
   */
  onDisabledPress?: () => void;
  /** Shows a spinner without disabling the button. */
  loading?: boolean;
  iconName?: IconProps['name'];
  iconStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
  activeStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  spinIndicatorStyle?: StyleProp<ViewStyle>;
  numberOfLines?: number;
  adjustsFontSizeToFit?: boolean;
  minimumFontScale?: number;
}

export function Button({
  ref,
  text,
  title = text,
  onPress,
  onDisabledPress,
  disabled = false,
  loading = false,
  iconName,
  iconStyle,
  style,
  activeStyle,
  textStyle,
  spinIndicatorStyle,
  numberOfLines,
  adjustsFontSizeToFit,
  minimumFontScale = 0.8,
  ...variant
}: ButtonProps) {
  if (!title) {
    logger.error('UI.Button: missing prop "title"');
    return null;
  }
  const { fullWidth, mini, pill, secondary, tertiary, outlined, facebook, apple } = variant;
  const styleOptions = { fullWidth, mini, pill, disabled, secondary, tertiary, outlined, facebook, apple };
  const sheet = styles(styleOptions);
  const titleStyle = [sheet.text, textStyle];
  const handleDisabledPress = disabled && !loading ? onDisabledPress : undefined;

  return (
    <PressableView
      ref={ref}
      style={[sheet.button, style]}
      activeStyle={activeStyle}
      activeOpacity={0.8}
      // Pass undefined instead of false, because false would override `aria-disabled` for screen readers.
      disabled={(disabled && !handleDisabledPress) || undefined}
      onPress={disabled ? handleDisabledPress : onPress}
      role="button"
      aria-label={title}
      aria-disabled={disabled}
      aria-busy={loading}
    >
      {/* Android dispatches no touches to a view with `aria-disabled`, so this child view receives them. */}
      {handleDisabledPress && <View collapsable={false} style={StyleSheet.absoluteFill} />}
      {iconName && <Icon name={iconName} style={[{ color: sheet.text.color }, sheet.icon, iconStyle]} />}
      {loading && (
        <ActivityIndicator
          aria-hidden
          style={[sheet.loadingSpinner, spinIndicatorStyle]}
          color={getStyleProperty(titleStyle, 'color') ?? undefined}
        />
      )}
      <Text
        style={titleStyle}
        numberOfLines={numberOfLines}
        adjustsFontSizeToFit={adjustsFontSizeToFit}
        minimumFontScale={minimumFontScale}
      >
        {title}
      </Text>
    </PressableView>
  );
}
