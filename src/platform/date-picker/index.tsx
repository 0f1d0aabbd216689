import DateTimePicker from '@react-native-community/datetimepicker';
import { type ComponentProps, useState } from 'react';
import { Platform } from 'react-native';
import { useLatest } from '@/platform/use-latest';
import type { DatePicker as DatePickerType } from './types';

export const DatePicker: DatePickerType = (props) => (props.open ? <OpenPicker {...props} /> : null);

/**
 * Returns noon on a day, so that the system's calendar shows the same day. Midnight can fall on the previous
 * day there, because Hermes ignores historical UTC offsets and, before 1970, daylight saving time.
 */
const getNoon = (day: Date) => new Date(day.getFullYear(), day.getMonth(), day.getDate(), 12);

/**
 * Keeps the initial value and handlers when the props change. Otherwise, Android's calendar would jump back
 * to the initial day.
 */
function OpenPicker(props: ComponentProps<DatePickerType>) {
  const { minimum, maximum, locale } = props;
  const value = getNoon(props.value);
  const propsRef = useLatest(props);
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
