import { dayjs } from '@/core/dates';
import type { PushMessage } from '@/core/records';

/** The messages of the device's calendar day, then all others; each group keeps the server's order. */
export function todayFirst(messages: readonly PushMessage[]): PushMessage[] {
  const isToday = ({ sentAt }: PushMessage) => dayjs(sentAt ?? null).isSame(dayjs(), 'day');
  return [...messages.filter(isToday), ...messages.filter((message) => !isToday(message))];
}

export function timeText(sentAt: PushMessage['sentAt']): string {
  const time = dayjs(sentAt ?? null);
  if (!time.isValid()) return '';
  return time.isAfter(dayjs().startOf('day')) ? time.fromNow() : time.format('L');
}
