/*
 * Draws one control, chosen by `inputType`, inside a shared frame with the label and message. The
 * caller owns the value; local state holds just the focus and whether a required field was
 * emptied. Errors, editability and that validity combine into one `state`, which selects the
 * colors and overrides of the box and its text. Typed text goes to the caller first, then updates
 * the validity, and comes back as the new `value`. A single ref follows the rendered control and
 * serves label presses, `inputRef` and `onRef`.
 */
import { useId, useImperativeHandle, useRef, useState } from 'react';
import { TextInput, type TextInputInstance, type ViewInstance } from 'react-native';
import { getAccessoryButtonProps } from '@/components/forms/number-pad';
import { type PinCodeHandle, PinCodeInput } from '@/components/forms/pin-code-input';
import { CAPPED_FONT_SCALE, Text } from '@/components/layout/text';
import { DateOfBirthPicker } from '@/components/pickers/date-picker';
import { isEmpty } from '@/core/json';
import { t } from '@/core/locale';
import { device } from '@/platform/device';
import { useLatest } from '@/platform/use-latest';
import { color } from '@/theme';
import { FieldFrame, type FieldMessage } from './FieldFrame';
import { getErrorText } from './field-errors';
import { InputBox } from './InputBox';
import { Selector } from './Selector';
import styles, { type InputState } from './styles';
import type { FocusTarget, FormInputProps } from './types';
import { useValidity } from './use-validity';

/** Renders a controlled form input with its label, and its error message or hint. */
export function FormInput({
  inputType,
  label,
  isFieldRequired = false,
  isEditable = true,
  value,
  placeholder,
  errors,
  displayErrorMessage = true,
  hints,
  onChange,
  onChangeText,
  onFocus,
  onBlur,
  onInputBoxPress,
  list,
  Component,
  chosenDate,
  textIcon,
  textIconStyle,
  keyboardType,
  autoCapitalize,
  clearButtonMode,
  textInputProps,
  pinCodeInputProps,
  inputRef,
  onRef,
  labelStyleOverride,
  inputBoxStyle,
  focusedStyle,
  textInputViewStyleOverride,
  textInputViewErrorStyleOverride,
  textInputViewDisabledStyleOverride,
  textInputStyleOverride,
  textInputErrorStyleOverride,
  textInputDisabledStyleOverride,
  textInputIconDisabledStyleOverride,
  textInputHintsStyleOverride,
  textInputHintsTextStyleOverride,
  errorMessageTextViewStyleOverride,
  errorMessageTextStyleOverride,
  ...rest
}: FormInputProps) {
  const [isFocused, setFocused] = useState(false);
  const { isValid, setValid, updateValidity } = useValidity(value, isFieldRequired);
  // Shared by the control types, since one is rendered at a time; hence the intersection type. It
  // stays null for `component`, where `focusInput` then does nothing.
  const controlRef = useRef<TextInputInstance & ViewInstance & PinCodeHandle>(null);
  const [messageId, asteriskId] = [useId(), useId()];
  const focusInput = () => controlRef.current?.focus();

  useImperativeHandle(inputRef, () => controlRef.current as FocusTarget, []);
  // The handle below isn't rebuilt on each render, so it goes through a ref to reach the current
  // `updateValidity`, which closes over `value` and `isFieldRequired`.
  const updateValidityRef = useLatest(updateValidity);
  useImperativeHandle(
    onRef,
    () => ({
      focus: () => controlRef.current?.focus(),
      setTextInputValidity: setValid,
      isTextInputValueValid: (text) => updateValidityRef.current(text),
    }),
    [setValid],
  );

  const hasErrors = !isEmpty(errors);
  // Being disabled takes precedence: with `isEditable` false and the error "Taken", the state is
  // `disable`, though the message below the control still shows the error by default.
  const state: InputState = !isEditable ? 'disable' : hasErrors || !isValid ? 'error' : 'default';
  const styleOverrides = {
    default: { box: textInputViewStyleOverride, text: textInputStyleOverride },
    error: { box: textInputViewErrorStyleOverride, text: textInputErrorStyleOverride },
    disable: { box: textInputViewDisabledStyleOverride, text: textInputDisabledStyleOverride },
  }[state];
  // Errors and hints exclude each other, even when there is no error to show. `FieldFrame` leaves
  // the message out if its text is empty.
  const message: FieldMessage = displayErrorMessage
    ? {
        id: messageId,
        kind: 'error',
        text: getErrorText(errors),
        style: errorMessageTextViewStyleOverride,
        textStyle: errorMessageTextStyleOverride,
      }
    : {
        id: messageId,
        kind: 'hint',
        text: hints ?? '',
        style: textInputHintsStyleOverride,
        textStyle: textInputHintsTextStyleOverride,
      };

  // Descriptions that screen readers read after the label. Text inputs in browsers don't need the description
  // "required", because they have `aria-required`.
  const descriptions = [
    ...(isFieldRequired && !(inputType === 'textInput' && device.os === 'web')
      ? [{ id: asteriskId, text: t('ui.accessibility.required') }]
      : []),
    ...(message.text ? [message] : []),
  ];
  // Without descriptions this is `false`, which spreads to nothing. For a required selector with
  // the error "Taken", the hint is the translated "required" text followed by ", Taken", and
  // `aria-describedby` lists the asterisk's ID before the message's.
  const descriptionProps = descriptions.length > 0 && {
    accessibilityHint: descriptions.map(({ text }) => text).join(', '),
    ...(device.os === 'web' && { 'aria-describedby': descriptions.map(({ id }) => id).join(' ') }),
  };

  // Call this as a plain function instead of rendering it as a component. Its identity changes on
  // every render, so React would remount the control and the input would lose focus.
  const renderControl = () => {
    switch (inputType) {
      // `rest` comes last so that callers can override these props. The error look depends on
      // `errors` alone, not on `isValid`, and a required field can't be cleared unless
      // `enableClear` is passed.
      case 'selector':
        return (
          <Selector
            ref={controlRef}
            list={list}
            selectedValue={value}
            onSelectValue={onChange}
            title={label ?? undefined}
            placeholder={placeholder}
            error={hasErrors}
            disabled={!isEditable}
            enableClear={!isFieldRequired}
            fieldProps={descriptionProps || undefined}
            {...rest}
          />
        );
      // Gets neither `rest` nor `value`: the date comes in as `chosenDate`, which is left out when
      // undefined.
      case 'dateOfBirthPicker':
        return (
          <DateOfBirthPicker
            viewRef={controlRef}
            placeholder=" "
            disabled={!isEditable}
            error={hasErrors}
            onChange={onChange}
            {...(chosenDate !== undefined && { defaultDate: chosenDate })}
          />
        );
      // Both render the caller's element untouched, but only the second is wrapped in an
      // `InputBox`.
      case 'component':
      case 'componentWithInputBoxStyle':
        return Component;
      // Later spreads win: `rest` beats `textInputProps`, which beats the props before it. A
      // handler such as `onChangeText` in `textInputProps` therefore replaces the one here, along
      // with its validity or focus update.
      case 'textInput':
        return (
          <TextInput
            ref={controlRef}
            editable={isEditable}
            autoCorrect={false}
            maxFontSizeMultiplier={rest.multiline ? undefined : CAPPED_FONT_SCALE}
            aria-label={label || placeholder}
            {...descriptionProps}
            {...(device.os === 'web' && {
              // Keep the focus in the field when Enter submits the form.
              blurOnSubmit: false,
              'aria-invalid': state === 'error',
              'aria-required': isFieldRequired,
              tabIndex: isEditable ? 0 : -1,
            })}
            style={[
              styles(state).textInput,
              styles().noOutline,
              rest.multiline && styles().multiline,
              styleOverrides.text,
            ]}
            placeholder={placeholder}
            placeholderTextColor={color('input.default.placeholder')}
            // Replace `null`, because React DOM would treat the input as uncontrolled.
            value={value === null ? '' : value}
            keyboardType={keyboardType}
            autoCapitalize={autoCapitalize}
            clearButtonMode={clearButtonMode}
            {...getAccessoryButtonProps(rest.returnKeyType ?? textInputProps?.returnKeyType)}
            onFocus={() => {
              setFocused(true);
              onFocus?.();
            }}
            onBlur={() => {
              setFocused(false);
              // `value` is the prop from the latest render, not text taken from the blur event.
              onBlur?.(value);
            }}
            onChangeText={(text) => {
              onChangeText?.(text);
              // Pass the text explicitly: when "A" is deleted, `value` is still "A" here until the
              // caller rerenders, and would count as valid.
              updateValidity(text);
            }}
            {...textInputProps}
            {...rest}
          />
        );
      // The code and its change handler have to come through `pinCodeInputProps`. An `onFocus` or
      // `onBlur` in there replaces the focus tracking.
      case 'pinCodeInput':
        return (
          <PinCodeInput
            ref={controlRef}
            disabled={!isEditable}
            aria-label={label ?? undefined}
            onFocus={() => setFocused(true)}
            onBlur={() => setFocused(false)}
            placeholder="–"
            containerStyle={styles().pinCode}
            cellStyle={styles().pinCodeCell}
            cellTextStyle={styles().pinCodeText}
            {...pinCodeInputProps}
          />
        );
      // Covers `other` and a missing `inputType`: read-only text, with presses handled by the
      // surrounding box. A falsy value, such as `null`, shows the placeholder.
      default:
        return (
          <Text
            limitsFontScale
            numberOfLines={1}
            style={[styles(state).selectorText, !value && styles().placeholder, styleOverrides.text]}
          >
            {value || placeholder}
          </Text>
        );
    }
  };

  // These controls take the focus and the label themselves, so the box gets neither a ref nor a
  // label and doesn't act as a button.
  const containsTextInput = inputType === 'textInput' || inputType === 'pinCodeInput';
  const hasOwnBox = ['selector', 'dateOfBirthPicker', 'component'].includes(inputType ?? '');
  return (
    <FieldFrame
      label={label}
      required={isFieldRequired}
      asteriskId={asteriskId}
      labelStyle={labelStyleOverride}
      onLabelPress={isEditable ? focusInput : undefined}
      message={message}
      style={inputBoxStyle}
    >
      {hasOwnBox ? (
        renderControl()
      ) : (
        <InputBox
          ref={containsTextInput ? undefined : controlRef}
          state={state}
          isFocused={isFocused && isEditable}
          style={[styleOverrides.box, isFocused && isEditable && focusedStyle]}
          iconName={textIcon}
          iconStyle={[
            { color: color(`input.${hasErrors ? 'error' : isEditable ? 'default' : 'disable'}.icon`) },
            textIconStyle,
            !isEditable && textInputIconDisabledStyleOverride,
          ]}
          label={
            containsTextInput
              ? undefined
              : (rest['aria-label'] ?? [label, value || placeholder].filter(Boolean).join(', '))
          }
          onPress={onInputBoxPress}
          accessibilityProps={descriptionProps || undefined}
        >
          {renderControl()}
        </InputBox>
      )}
    </FieldFrame>
  );
}
