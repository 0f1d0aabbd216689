import { getNativeState } from './native-state';

const DAY = 86_400_000;

/** What the phone's clocks show at a moment, as a time in UTC. */
function clocksAt(moment: number) {
  const { timeZone } = getNativeState();
  return Date.parse(`${new Date(moment).toLocaleString('sv-SE', { timeZone }).replace(' ', 'T')}Z`);
}

/** The day, such as "1990-03-05", on which the system's date picker puts a moment. */
export const dayAt = (moment: number) => new Date(clocksAt(moment)).toISOString().slice(0, 10);

/**
 * The moment that the system's date picker reports for a day: it keeps the time of day with which it was opened. Seen in
 * `DatePickerModule.java` for Android; `RNDateTimePickerComponentView.mm` passes on the date of iOS as it is.
 */
export function momentOf(day: string, opened: number) {
  const clocks = clocksAt(opened);
  const wanted = Date.parse(day) + (((clocks % DAY) + DAY) % DAY);
  const nearly = wanted - (clocks - opened);
  return wanted - (clocksAt(nearly) - nearly);
}
