import type { NotificationResponse } from 'expo-notifications';
import type { Push } from './types';

jest.unmock('.');

let lastResponse: NotificationResponse | null = null;
const tapListeners: ((response: NotificationResponse) => void)[] = [];
const badgeCounts = [0];
jest.doMock('expo-notifications', () => ({
  getBadgeCountAsync: async () => badgeCounts.at(-1),
  setBadgeCountAsync: async (count: number) => badgeCounts.push(count),
  addNotificationResponseReceivedListener: (listener: (typeof tapListeners)[0]) =>
    tapListeners.push(listener),
  getLastNotificationResponse: () => lastResponse,
  clearLastNotificationResponse() {
    lastResponse = null;
  },
}));

/**
 * Creates the `NotificationResponse` for a tap. All notifications share an identifier, as they do on phones
 * when one notification replaces another.
 */
const createTapResponse = (title: string, date: number) =>
  ({
    notification: { date, request: { identifier: 'order-12', content: { title }, trigger: null } },
  }) as unknown as NotificationResponse;

it('reports each tap only once, even if several notifications share an identifier', async () => {
  const { push }: { push: Push } = require('.');
  const tappedTitles: (string | null)[] = [];
  push.onTap(({ content }) => tappedTitles.push(content.title));
  lastResponse = createTapResponse('Received', 1);
  expect(await push.lastTap()).toMatchObject({ content: { title: 'Received' } });
  for (const response of [createTapResponse('Received', 1), createTapResponse('Ready', 2)])
    tapListeners[0]!(response);
  expect(tappedTitles).toEqual(['Ready']);
});

it('does not reset a badge that is already 0, because Android would remove all visible notifications', async () => {
  const { push }: { push: Push } = require('.');
  for (const count of [0, 2, 0, 0]) await push.setBadge(count);
  expect(badgeCounts).toEqual([0, 2, 0]);
});
