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
import { getAccessoryButtonProps } from '@/components/forms/number-pad';
import { Text } from '@/components/layout/text';
import { device } from '@/platform/device';
import styles from './styles';

export interface PinCodeHandle {
  focus: () => void;
  /** Empties the cells without calling `onBackspace`. */
  clear: () => void;
}

export interface PinCodeInputProps extends Pick<TextInputProps, 'autoFocus' | 'aria-label'> {
  onFocus?: () => void;
  onBlur?: () => void;
  value?: string | null;
  /** Called with the whole code when the last cell is filled. */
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

/**
 * Renders a verification code input with one cell per digit. An invisible text input covers the cells, so
 * that paste and autofill work.
 */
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
  const [code, setCode] = useDraft(value ?? '');
  const [isFocused, setFocused] = useState(false);
  const inputRef = useRef<TextInputInstance>(null);
  useImperativeHandle(ref, () => ({ focus: () => inputRef.current?.focus(), clear: () => setCode('') }));

  // Keep the last complete code, because phones may report newly typed digits together with the old ones.
  const lastCompleteCodeRef = useRef('');
  if (code.length === codeLength) lastCompleteCodeRef.current = code;

  const handleChangeText = (text: string) => {
    // A rejected code stays in the input, so treat the digits after it as a new code. Ignore unrelated digits
    // in a pasted message, such as the 10 in "123456 is your code. It is valid for 10 minutes."
    const addedText = text.startsWith(lastCompleteCodeRef.current)
      ? text.slice(lastCompleteCodeRef.current.length)
      : '';
    const isNewCode = new RegExp(`^\\d|\\b\\d{${codeLength}}\\b`).test(addedText);
    const nextCode = (isNewCode ? addedText : text).replace(/\D/g, '').slice(0, codeLength);
    if (nextCode === code) return;
    const isComplete = nextCode.length === codeLength;
    setCode(nextCode, isComplete ? nextCode : '');
    if (isComplete) onFulfill?.(nextCode);
    else if (nextCode.length < code.length) onBackspace?.();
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
          <Text limitsFontScale style={[styles().digit, cellTextStyle, !code[index] && styles().emptyDigit]}>
            {code[index] ?? placeholder}
          </Text>
          {isFocused && index === code.length && <View style={styles().caret} />}
        </View>
      ))}
      <TextInput
        ref={inputRef}
        style={styles().input}
        value={code}
        onChangeText={handleChangeText}
        // Resubmit a complete code on Enter, for example after a network error.
        onSubmitEditing={() => code.length === codeLength && onFulfill?.(code)}
        editable={!disabled}
        keyboardType="number-pad"
        {...getAccessoryButtonProps()}
        autoComplete="one-time-code"
        autoCorrect={false}
        // Hide the native caret, because the cells render their own. Only an empty input on Android keeps the
        // native caret, because Android needs a caret to offer "Paste" on a long press. Without a caret, a
        // long press selects the digits, so that a pasted code replaces them.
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
