import type { NotificationResponse } from 'expo-notifications';
import type { Push } from './types';

jest.unmock('.');

let last: NotificationResponse | null = null;
const listeners: ((response: NotificationResponse) => void)[] = [];
jest.doMock('expo-notifications', () => ({
  addNotificationResponseReceivedListener: (listener: (typeof listeners)[0]) => listeners.push(listener),
  getLastNotificationResponse: () => last,
  clearLastNotificationResponse() {
    last = null;
  },
}));

/** Under one identifier, as iOS gives to messages that replace each other, and Android to those with one tag. */
const responseTo = (title: string, date: number) =>
  ({
    notification: { date, request: { identifier: 'order-12', content: { title }, trigger: null } },
  }) as unknown as NotificationResponse;

it('reports each tap once, also on a message that has replaced an earlier one', async () => {
  const { push }: { push: Push } = require('.');
  const tapped: (string | null)[] = [];
  push.onTap(({ content }) => tapped.push(content.title));
  last = responseTo('Received', 1);
  expect(await push.lastTap()).toMatchObject({ content: { title: 'Received' } });
  for (const one of [responseTo('Received', 1), responseTo('Ready', 2)]) listeners[0]!(one);
  expect(tapped).toEqual(['Ready']);
});
