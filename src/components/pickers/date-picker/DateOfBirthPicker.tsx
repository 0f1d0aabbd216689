/*
 * Wraps the general date picker in a bordered field limited to dates from 100 to 18 years ago. The
 * icon box ignores touches, so presses there reach the field below.
 */
import type { Ref } from 'react';
import { View, type ViewInstance } from 'react-native';
import { Icon } from '@/components/media/icon';
import { dayjs } from '@/core/dates';
import { DatePicker, type DatePickerProps } from './DatePicker';
import styles from './styles';

export interface DateOfBirthPickerProps extends Omit<DatePickerProps, 'ref'> {
  placeholder?: string;
  error?: boolean;
  viewRef?: Ref<ViewInstance>;
}

const getDateYearsAgo = (years: number) => dayjs().subtract(years, 'year').toDate();

/**
 * `pickerProps` is spread last, so callers can replace the default date and limits. With a null
 * `defaultDate`, the picker opens at today's date clamped to the maximum, 18 years ago.
 */
export function DateOfBirthPicker({
  placeholder,
  disabled = false,
  error = false,
  style,
  viewRef,
  ...pickerProps
}: DateOfBirthPickerProps) {
  const sheet = styles({ error, disabled });
  return (
    <View ref={viewRef} style={[sheet.dateOfBirthField, style]}>
      <DatePicker
        defaultDate={getDateYearsAgo(19)}
        minimumDate={getDateYearsAgo(100)}
        maximumDate={getDateYearsAgo(18)}
        placeHolderText={placeholder}
        textStyle={sheet.dateOfBirthText}
        disabled={disabled}
        {...pickerProps}
      />
      <View pointerEvents="none" style={sheet.dateOfBirthIconBox}>
        <Icon name="IconDropdown" style={sheet.dateOfBirthIcon} />
      </View>
    </View>
  );
}
