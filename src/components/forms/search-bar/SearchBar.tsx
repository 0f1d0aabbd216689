/*
 * Renders a search input with an icon at its right end: a magnifier while `inputFilter` is empty,
 * otherwise a button that clears the text. The parent owns the text and passes it in, while the
 * component itself tracks only the focus, which it needs for the focus ring on the web. A ref
 * gives the parent a small set of input methods.
 */
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import {
  type StyleProp,
  TextInput,
  type TextInputInstance,
  type TextInputProps,
  View,
  type ViewStyle,
} from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { CAPPED_FONT_SCALE } from '@/components/layout/text';
import { Icon } from '@/components/media/icon';
import { t } from '@/core/locale';
import { device } from '@/platform/device';
import { color } from '@/theme';
import styles from './styles';

export type SearchBarHandle = Pick<TextInputInstance, 'blur' | 'clear' | 'focus' | 'isFocused'>;

export interface SearchBarProps extends TextInputProps {
  ref?: Ref<SearchBarHandle>;
  containerStyles?: StyleProp<ViewStyle>;
  /** The current text. If it isn't empty, the clear button is shown. */
  inputFilter?: string;
  /**
   * Called after the clear button was pressed, but not after `clear()` on the ref. The button
   * stays visible until the parent passes an empty `inputFilter`.
   */
  onClearText?: () => void;
}

/**
 * `onFocus` and `onBlur` are taken out of `props`, because the spread on the input would otherwise
 * replace the handlers that track the focus. Other props, such as `returnKeyType`, override the
 * defaults.
 */
export function SearchBar({
  ref,
  containerStyles,
  inputFilter = '',
  onClearText,
  onFocus,
  onBlur,
  ...props
}: SearchBarProps) {
  const inputRef = useRef<TextInputInstance>(null);
  const [isFocused, setFocused] = useState(false);
  // Each method reads `inputRef.current` when it is called, so it does nothing, or returns false,
  // while no input is mounted.
  useImperativeHandle(ref, () => ({
    blur: () => inputRef.current?.blur(),
    clear: () => inputRef.current?.clear(),
    focus: () => inputRef.current?.focus(),
    isFocused: () => inputRef.current?.isFocused() ?? false,
  }));
  const clearText = () => {
    if (!inputRef.current) return;
    inputRef.current.clear();
    // Return the focus to the input, so that the customer can type a new search at once.
    inputRef.current.focus();
    onClearText?.();
  };

  return (
    <View style={[styles().container, containerStyles]}>
      <View style={styles({ isFocused: isFocused && device.os === 'web' }).box}>
        <TextInput
          ref={inputRef}
          autoCorrect={false}
          maxFontSizeMultiplier={CAPPED_FONT_SCALE}
          placeholderTextColor={color('input.default.placeholder')}
          returnKeyType="search"
          aria-label={props.placeholder || t('ui.accessibility.search')}
          onFocus={(event) => {
            setFocused(true);
            onFocus?.(event);
          }}
          onBlur={(event) => {
            setFocused(false);
            onBlur?.(event);
          }}
          {...props}
          style={[styles().input, props.style]}
        />
        {inputFilter ? (
          <PressableView
            role="button"
            aria-label={t('ui.selectorDialog.clear')}
            onPress={clearText}
            activeOpacity={0.5}
            style={styles().icon}
          >
            <Icon name="IconCross" style={styles().clearIcon} />
          </PressableView>
        ) : (
          <View pointerEvents="none" style={styles().icon}>
            <Icon name="IconSearch" style={styles().searchIcon} />
          </View>
        )}
      </View>
    </View>
  );
}
