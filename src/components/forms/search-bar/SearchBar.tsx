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
  /** The current text; while it is not empty, a clear button is shown. */
  inputFilter?: string;
  onClearText?: () => void;
}

export function SearchBar({
  ref,
  containerStyles,
  inputFilter = '',
  onClearText,
  onFocus,
  onBlur,
  ...props
}: SearchBarProps) {
  const input = useRef<TextInputInstance>(null);
  const [isFocused, setFocused] = useState(false);
  useImperativeHandle(ref, () => ({
    blur: () => input.current?.blur(),
    clear: () => input.current?.clear(),
    focus: () => input.current?.focus(),
    isFocused: () => input.current?.isFocused() ?? false,
  }));
  const clear = () => {
    if (!input.current) return;
    input.current.clear();
    input.current.focus();
    onClearText?.();
  };

  return (
    <View style={[styles().container, containerStyles]}>
      <View style={styles({ isFocused: isFocused && device.os === 'web' }).box}>
        <TextInput
          ref={input}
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
            onPress={clear}
            activeOpacity={0.5}
            style={styles().icon}
          >
            <Icon name="IconCross" style={styles().cross} />
          </PressableView>
        ) : (
          <View pointerEvents="none" style={styles().icon}>
            <Icon name="IconSearch" style={styles().search} />
          </View>
        )}
      </View>
    </View>
  );
}
