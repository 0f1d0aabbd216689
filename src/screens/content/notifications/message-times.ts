import { dayjs } from '@/core/dates';
import type { PushMessage } from '@/core/records';
import { serverNow } from '@/core/shop-clock';

/** Moves messages sent today, in the device's time zone, to the top. Keeps the server's order otherwise. */
export function moveTodayFirst(messages: readonly PushMessage[]): PushMessage[] {
  const isToday = ({ sentAt }: PushMessage) => dayjs(sentAt ?? null).isSame(serverNow(), 'day');
  return [...messages.filter(isToday), ...messages.filter((message) => !isToday(message))];
}

export function formatSentAt(sentAt: PushMessage['sentAt']): string {
  const time = dayjs(sentAt ?? null);
  if (!time.isValid()) return '';
  return time.isAfter(dayjs(serverNow()).startOf('day')) ? time.from(serverNow()) : time.format('L');
}
