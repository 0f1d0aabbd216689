import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import {
  type StyleProp,
  TextInput,
  type TextInputInstance,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { useDraft } from '@/components/forms/draft';
import { getNumberPadKeyProps } from '@/components/forms/number-pad';
import { Text } from '@/components/layout/text';
import { device } from '@/platform/device';
import styles from './styles';

export interface PinCodeHandle {
  focus: () => void;
  /** Empties the cells without calling a handler. */
  clear: () => void;
}

export interface PinCodeInputProps extends Pick<TextInputProps, 'autoFocus' | 'aria-label'> {
  onFocus?: () => void;
  onBlur?: () => void;
  value?: string | null;
  /** Gets the whole code when the last cell is filled. */
  onFulfill?: (code: string) => void;
  /** Called when a digit is deleted. */
  onBackspace?: () => void;
  codeLength?: number;
  /** Shown in the empty cells. */
  placeholder?: string;
  disabled?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  cellStyle?: StyleProp<ViewStyle>;
  cellTextStyle?: StyleProp<TextStyle>;
  ref?: Ref<PinCodeHandle>;
}

/** A code input with one cell per digit. One invisible text input covers the cells, so that paste and autofill work. */
export function PinCodeInput({
  value,
  onFulfill,
  onBackspace,
  codeLength = 6,
  placeholder,
  disabled = false,
  containerStyle,
  cellStyle,
  cellTextStyle,
  onFocus,
  onBlur,
  ref,
  ...inputProps
}: PinCodeInputProps) {
  const [code, type] = useDraft(value ?? '');
  const [isFocused, setFocused] = useState(false);
  const input = useRef<TextInputInstance>(null);
  useImperativeHandle(ref, () => ({ focus: () => input.current?.focus(), clear: () => type('') }));

  // Kept while the next one is typed, since a phone may report more digits before it has taken the old ones away.
  const lastCode = useRef('');
  if (code.length === codeLength) lastCode.current = code;

  const change = (text: string) => {
    // A refused code stays, and what follows it begins a new one. The same message pasted over it brings other digits:
    // "123456 is your code. It is valid for 10 minutes."
    const rest = text.startsWith(lastCode.current) ? text.slice(lastCode.current.length) : '';
    const isNewCode = new RegExp(`^\\d|\\b\\d{${codeLength}}\\b`).test(rest);
    const next = (isNewCode ? rest : text).replace(/\D/g, '').slice(0, codeLength);
    if (next === code) return;
    const isFull = next.length === codeLength;
    type(next, isFull ? next : '');
    if (isFull) onFulfill?.(next);
    else if (next.length < code.length) onBackspace?.();
  };

  return (
    <View style={[styles().cells, containerStyle]}>
      {Array.from({ length: codeLength }, (_, index) => (
        <View
          // biome-ignore lint/suspicious/noArrayIndexKey: the cells never move
          key={index}
          aria-hidden
          style={[styles().cell, cellStyle]}
        >
          <Text limitsFontScale style={[styles().digit, cellTextStyle, !code[index] && styles().empty]}>
            {code[index] ?? placeholder}
          </Text>
          {isFocused && index === code.length && <View style={styles().caret} />}
        </View>
      ))}
      <TextInput
        ref={input}
        style={styles().input}
        value={code}
        onChangeText={change}
        // Enter submits a full code again, for example after a network failure.
        onSubmitEditing={() => code.length === codeLength && onFulfill?.(code)}
        editable={!disabled}
        keyboardType="number-pad"
        {...getNumberPadKeyProps()}
        autoComplete="one-time-code"
        autoCorrect={false}
        // The cells show their own cursor. Android needs one to offer "Paste" in an empty field. Where there are digits, a
        // long press selects them only without a cursor, and a new code then replaces the old one.
        caretHidden={device.os !== 'android' || code !== ''}
        cursorColor="transparent"
        onFocus={() => {
          setFocused(true);
          onFocus?.();
        }}
        onBlur={() => {
          setFocused(false);
          onBlur?.();
        }}
        {...inputProps}
      />
    </View>
  );
}
