/*
 * Places an optional icon before or after a text input in a bordered row. Other `TextInput` props
 * are spread after the defaults, so a caller can override `autoCapitalize`, for example.
 * `textInputViewStyle` styles the row, `style` the input and `iconStyle` the wrapper around the
 * icon.
 */
import { type ComponentType, createElement, isValidElement, type ReactElement, type Ref } from 'react';
import {
  type ColorValue,
  type StyleProp,
  TextInput,
  type TextInputInstance,
  type TextInputProps,
  View,
  type ViewStyle,
} from 'react-native';
import { CAPPED_FONT_SCALE } from '@/components/layout/text';
import { device } from '@/platform/device';
import { color } from '@/theme';
import styles from './styles';

export interface CustomTextInputProps extends TextInputProps {
  /** Pass a component if `iconPosition` is "start", or an element if it is "end". */
  icon?: ComponentType | ReactElement | null;
  /**
   * Must match the kind of `icon`. A component at the end, or an element at the start, isn't
   * rendered.
   */
  iconPosition?: 'start' | 'end';
  iconStyle?: StyleProp<ViewStyle>;
  inputRef?: Ref<TextInputInstance>;
  textInputViewStyle?: StyleProp<ViewStyle>;
  /**
   * Colours the row's whole border. If it is null or undefined, the default border colour stays.
   */
  underlineColor?: ColorValue;
}

/** Renders a single-line text input with a border and an optional icon. */
export function CustomTextInput({
  icon = null,
  iconPosition = 'start',
  iconStyle,
  inputRef,
  textInputViewStyle,
  underlineColor,
  style,
  placeholderTextColor,
  ...inputProps
}: CustomTextInputProps) {
  // Tells an element, which can be rendered as it is, from a component, which still needs
  // `createElement`.
  const isIconElement = isValidElement(icon);
  // `style` and `placeholderTextColor` are kept out of the spread props, so that the first merges
  // with the default styles and the second falls back to the theme's colour when it is null or
  // undefined.
  return (
    <View
      style={[styles().row, underlineColor != null && { borderColor: underlineColor }, textInputViewStyle]}
    >
      {icon && iconPosition === 'start' && !isIconElement ? (
        <View style={iconStyle}>{createElement(icon as ComponentType)}</View>
      ) : null}
      <TextInput
        ref={inputRef}
        autoCapitalize="none"
        maxFontSizeMultiplier={CAPPED_FONT_SCALE}
        clearButtonMode="while-editing"
        underlineColorAndroid={color('input.default.text') ?? underlineColor}
        placeholderTextColor={placeholderTextColor ?? color('input.default.placeholder')}
        style={[styles().input, device.os === 'ios' && styles().inputOnIos, style]}
        {...inputProps}
      />
      {isIconElement && iconPosition === 'end' ? <View style={iconStyle}>{icon}</View> : null}
    </View>
  );
}
