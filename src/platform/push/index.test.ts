import type { NotificationResponse } from 'expo-notifications';
import type { Push } from './types';

jest.unmock('.');

let last: NotificationResponse | null = null;
const listeners: ((response: NotificationResponse) => void)[] = [];
const badges = [0];
jest.doMock('expo-notifications', () => ({
  getBadgeCountAsync: async () => badges.at(-1),
  setBadgeCountAsync: async (count: number) => badges.push(count),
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

it('sets no badge to 0 that is 0 already, which would remove the messages that Android shows', async () => {
  const { push }: { push: Push } = require('.');
  for (const count of [0, 2, 0, 0]) await push.setBadge(count);
  expect(badges).toEqual([0, 2, 0]);
});
