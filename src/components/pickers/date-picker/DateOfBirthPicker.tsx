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

const yearsAgo = (years: number) => dayjs().subtract(years, 'year').toDate();

export function DateOfBirthPicker({
  placeholder,
  disabled = false,
  error = false,
  style,
  viewRef,
  ...picker
}: DateOfBirthPickerProps) {
  const sheet = styles({ error, disabled });
  return (
    <View ref={viewRef} style={[sheet.birthBox, style]}>
      <DatePicker
        defaultDate={yearsAgo(19)}
        minimumDate={yearsAgo(100)}
        maximumDate={yearsAgo(18)}
        placeHolderText={placeholder}
        textStyle={sheet.birthText}
        disabled={disabled}
        {...picker}
      />
      <View pointerEvents="none" style={sheet.birthIcon}>
        <Icon name="IconDropdown" style={sheet.birthIconColor} />
      </View>
    </View>
  );
}
