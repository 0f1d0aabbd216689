import type { ReactNode } from 'react';
import { type StyleProp, type TextStyle, View, type ViewProps, type ViewStyle } from 'react-native';
import { Button, type ButtonProps } from '@/components/buttons/button';
import { useWindow } from '@/platform/window';
import styles from './styles';

export interface FooterViewProps {
  title?: string;
  onPress?: ButtonProps['onPress'];
  disabled?: boolean;
  loading?: boolean;
  /** Called when the disabled button is pressed, to explain why it is disabled. */
  onDisabledPress?: () => void;
  onLayout?: ViewProps['onLayout'];
  children?: ReactNode;
  AboveButtonComponent?: ReactNode;
  BelowButtonComponent?: ReactNode;
  containerStyle?: StyleProp<ViewStyle>;
  buttonContainerStyle?: StyleProp<ViewStyle>;
  buttonStyle?: StyleProp<ViewStyle>;
  buttonTextStyle?: StyleProp<TextStyle>;
  buttonProps?: Partial<ButtonProps>;
}

/** Renders the panel at the bottom of a screen or sheet, with its main button. */
export function FooterView({
  title,
  onPress,
  disabled = false,
  loading = false,
  onDisabledPress,
  onLayout,
  children,
  AboveButtonComponent,
  BelowButtonComponent,
  containerStyle,
  buttonContainerStyle,
  buttonStyle,
  buttonTextStyle,
  buttonProps,
}: FooterViewProps) {
  const { bottom, left, right } = useWindow().insets;
  const safeAreaPadding = { paddingBottom: bottom, paddingLeft: left, paddingRight: right };
  return (
    <View style={[styles().container, safeAreaPadding]} onLayout={onLayout}>
      {children}
      <View style={[styles().panel, containerStyle]}>
        {AboveButtonComponent}
        <View style={buttonContainerStyle}>
          <Button
            title={title}
            onPress={onPress}
            onDisabledPress={onDisabledPress}
            disabled={disabled}
            loading={loading}
            fullWidth
            style={buttonStyle}
            textStyle={buttonTextStyle}
            numberOfLines={2}
            adjustsFontSizeToFit
            {...buttonProps}
          />
        </View>
        {BelowButtonComponent}
      </View>
    </View>
  );
}
