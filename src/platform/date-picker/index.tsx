import DateTimePicker from '@react-native-community/datetimepicker';
import { type ComponentProps, useRef, useState } from 'react';
import { Platform } from 'react-native';
import type { DatePicker as DatePickerType } from './types';

export const DatePicker: DatePickerType = (props) => (props.open ? <OpenPicker {...props} /> : null);

/**
 * Returns noon of a day, which is the same day in the system's calendar. Midnight can fall on the previous
 * day there, because Hermes ignores earlier UTC offsets and, before 1970, daylight saving time.
 */
const getNoon = (day: Date) => new Date(day.getFullYear(), day.getMonth(), day.getDate(), 12);

/**
 * Keeps the initial value and handlers, because Android's calendar jumps back to its first day whenever they
 * change.
 */
function OpenPicker(props: ComponentProps<DatePickerType>) {
  const { minimum, maximum, locale } = props;
  const value = getNoon(props.value);
  const propsRef = useRef(props);
  propsRef.current = props;
  const [initialProps] = useState(() => ({
    value,
    onValueChange: (_: unknown, day: Date) => propsRef.current.onPick(day),
    onDismiss: () => propsRef.current.onClose(),
  }));
  const isIos = Platform.OS === 'ios';
  return (
    <DateTimePicker
      {...initialProps}
      mode="date"
      display={isIos ? 'spinner' : 'calendar'}
      value={isIos ? value : initialProps.value}
      minimumDate={minimum && getNoon(minimum)}
      maximumDate={maximum && getNoon(maximum)}
      locale={locale}
    />
  );
}
