const pad = (value: number, length: number) => String(value).padStart(length, '0');

/** Formats a date as its local calendar day, such as "1990-03-05". The UTC day may differ. */
export const formatDay = (day: Date) =>
  `${pad(day.getFullYear(), 4)}-${pad(day.getMonth() + 1, 2)}-${pad(day.getDate(), 2)}`;

export function parseDay(text: string): Date {
  const [year = 0, month = 1, day = 1] = text.split('-').map(Number);
  return new Date(year, month - 1, day);
}
