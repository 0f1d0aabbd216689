import { getNativeState } from './native-state';

const MS_PER_DAY = 86_400_000;

/** Shifts a timestamp by the phone's UTC offset, so that UTC methods return the local time. */
function getLocalTimeAsUtc(timestamp: number) {
  const { timeZone } = getNativeState();
  return Date.parse(`${new Date(timestamp).toLocaleString('sv-SE', { timeZone }).replace(' ', 'T')}Z`);
}

/** Returns the day that the system date picker shows for a timestamp, such as "1990-03-05". */
export const getPickerDay = (timestamp: number) =>
  new Date(getLocalTimeAsUtc(timestamp)).toISOString().slice(0, 10);

/**
 * Returns the timestamp that the system date picker reports for a selected day. The picker keeps the time of
 * day of `initialTimestamp` (`DatePickerModule.java` on Android, and the system's date picker on iOS).
 */
export function getPickerTimestamp(day: string, initialTimestamp: number) {
  const initialLocalTime = getLocalTimeAsUtc(initialTimestamp);
  const selectedLocalTime = Date.parse(day) + (((initialLocalTime % MS_PER_DAY) + MS_PER_DAY) % MS_PER_DAY);
  const estimatedTimestamp = selectedLocalTime - (initialLocalTime - initialTimestamp);
  return selectedLocalTime - (getLocalTimeAsUtc(estimatedTimestamp) - estimatedTimestamp);
}
