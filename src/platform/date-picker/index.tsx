import DateTimePicker from '@react-native-community/datetimepicker';
import { type ComponentProps, useRef, useState } from 'react';
import { Platform } from 'react-native';
import type { DatePicker as DatePickerType } from './types';

export const DatePicker: DatePickerType = (props) => (props.open ? <OpenPicker {...props} /> : null);

/**
 * The system's calendar knows every offset that a zone has ever had. Hermes counts with today's, and before 1970 without
 * summer time, so that its midnight may lie on the day before. Its noon does not.
 */
const noonOf = (day: Date) => new Date(day.getFullYear(), day.getMonth(), day.getDate(), 12);

/** Android's calendar jumps back to its first day whenever it gets another value or handler, so it keeps its first. */
function OpenPicker(props: ComponentProps<DatePickerType>) {
  const { minimum, maximum, locale } = props;
  const value = noonOf(props.value);
  const latest = useRef(props);
  latest.current = props;
  const [first] = useState(() => ({
    value,
    onValueChange: (_: unknown, day: Date) => latest.current.onPick(day),
    onDismiss: () => latest.current.onClose(),
  }));
  const isIos = Platform.OS === 'ios';
  return (
    <DateTimePicker
      {...first}
      mode="date"
      display={isIos ? 'spinner' : 'calendar'}
      value={isIos ? value : first.value}
      minimumDate={minimum && noonOf(minimum)}
      maximumDate={maximum && noonOf(maximum)}
      locale={locale}
    />
  );
}
