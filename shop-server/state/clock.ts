import dayjs from 'dayjs';

/** The machine's clock plus an offset; every date of the sample data is a distance from it. */
export class Clock {
  private readonly offset: number;

  constructor(now?: Date) {
    this.offset = now ? now.getTime() - Date.now() : 0;
  }

  now() {
    return new Date(Date.now() + this.offset);
  }

  /** A time of day some days from today. */
  day(days: number, time = '12:00') {
    const [hours = 0, minutes = 0] = time.split(':').map(Number);
    return dayjs(this.now()).startOf('day').add(days, 'day').hour(hours).minute(minutes).toDate();
  }

  /** A moment some minutes from now. */
  in(minutes: number) {
    return new Date(this.now().getTime() + minutes * 60_000);
  }

  today() {
    return dayjs(this.now()).format('YYYY-MM-DD');
  }
}
