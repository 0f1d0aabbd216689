import { dayjs } from '@/core/dates';
import type { PushMessage } from '@/core/records';
import { serverNow } from '@/core/shop-clock';

/** The messages of the device's calendar day, then all others; each group keeps the server's order. */
export function todayFirst(messages: readonly PushMessage[]): PushMessage[] {
  const isToday = ({ sentAt }: PushMessage) => dayjs(sentAt ?? null).isSame(serverNow(), 'day');
  return [...messages.filter(isToday), ...messages.filter((message) => !isToday(message))];
}

export function timeText(sentAt: PushMessage['sentAt']): string {
  const time = dayjs(sentAt ?? null);
  if (!time.isValid()) return '';
  return time.isAfter(dayjs(serverNow()).startOf('day')) ? time.from(serverNow()) : time.format('L');
}
