import { getNativeState } from './native-state';

const DAY = 86_400_000;

/** Returns the phone's local time as if it were UTC. */
function getLocalTimeAsUtc(timestamp: number) {
  const { timeZone } = getNativeState();
  return Date.parse(`${new Date(timestamp).toLocaleString('sv-SE', { timeZone }).replace(' ', 'T')}Z`);
}

/** Returns the day that the system's date picker shows for a timestamp, such as "1990-03-05". */
export const getPickerDay = (timestamp: number) =>
  new Date(getLocalTimeAsUtc(timestamp)).toISOString().slice(0, 10);

/**
 * Returns the timestamp that the system's date picker reports for a day. The picker keeps the time of day
 * with which it was opened. `DatePickerModule.java` does this on Android. On iOS,
 * `RNDateTimePickerComponentView.mm` passes on the date of the system's picker.
 */
export function getPickerTimestamp(day: string, initialTimestamp: number) {
  const initialLocalTime = getLocalTimeAsUtc(initialTimestamp);
  const selectedLocalTime = Date.parse(day) + (((initialLocalTime % DAY) + DAY) % DAY);
  const estimatedTimestamp = selectedLocalTime - (initialLocalTime - initialTimestamp);
  return selectedLocalTime - (getLocalTimeAsUtc(estimatedTimestamp) - estimatedTimestamp);
}
