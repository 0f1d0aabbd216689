import dayjs from 'dayjs';

/**
 * The shop server's clock. Tests can set it to another time, and all dates in the sample data are relative to
 * this time.
 */
export class Clock {
  private systemTimeOffset = 0;

  constructor(now?: Date) {
    if (now) this.setTime(now);
  }

  setTime(now: Date) {
    this.systemTimeOffset = now.getTime() - Date.now();
  }

  now() {
    return new Date(Date.now() + this.systemTimeOffset);
  }

  daysFromToday(days: number, time = '12:00') {
    const [hours = 0, minutes = 0] = time.split(':').map(Number);
    return dayjs(this.now()).startOf('day').add(days, 'day').hour(hours).minute(minutes).toDate();
  }

  minutesFromNow(minutes: number) {
    return new Date(this.now().getTime() + minutes * 60_000);
  }

  today() {
    return dayjs(this.now()).format('YYYY-MM-DD');
  }
}
