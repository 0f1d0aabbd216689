import DateTimePicker from '@react-native-community/datetimepicker';
import { Platform } from 'react-native';
import type { DatePicker as DatePickerType } from './types';

export const DatePicker: DatePickerType = ({ open, value, minimum, maximum, locale, onPick, onClose }) =>
  open ? (
    <DateTimePicker
      mode="date"
      display={Platform.OS === 'ios' ? 'spinner' : 'calendar'}
      value={value}
      minimumDate={minimum}
      maximumDate={maximum}
      locale={locale}
      onValueChange={(_, day) => onPick(day)}
      onDismiss={onClose}
    />
  ) : null;
