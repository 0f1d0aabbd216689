import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { logger } from '@/core/logger';
import { stateStore } from '@/core/store';
import { renderScreen } from '@/navigation/render-screen';
import { findButton, setupTestShop } from '@/navigation/screen-testing';
import { alertFake } from '@/platform/alert/fake';
import { formatSentAt, moveTodayFirst } from './message-times';

const shop = setupTestShop();
beforeEach(() => void jest.spyOn(logger, 'warn').mockImplementation(() => {}));
afterEach(() => jest.useRealTimers());

test('moves messages sent since midnight to the top', () => {
  jest.useFakeTimers({ now: new Date(2026, 5, 10, 1) });
  const sentTimes = [
    new Date(2026, 5, 11, 1),
    new Date(2026, 5, 10, 0, 30),
    new Date(2026, 5, 10),
    new Date(2026, 5, 9, 23),
  ];
  const messages = sentTimes.map((time, id) => ({ id, sentAt: time.toISOString() }));
  expect(moveTodayFirst(messages).map(({ id }) => id)).toEqual([1, 2, 0, 3]);
  expect(messages.map(({ sentAt }) => /2026/.test(formatSentAt(sentAt)))).toEqual([false, false, true, true]);
});

async function renderWithMessage() {
  await shop.signIn('new');
  await shop.send('POST /dev/push', { body: { customer: 3, title: 'Hello', body: 'Leads nowhere' } });
  const route = await renderScreen('NotificationsHome');
  return { ...route, row: await findButton(/^Unread, Hello/) };
}

test('marks a message as read and lowers the unread count even if the message has no link', async () => {
  const { navigator, row } = await renderWithMessage();
  const getUnreadCount = () => stateStore.getState().pushNotifications.notifications.count;
  await waitFor(() => expect(getUnreadCount()).toBe(1));
  fireEvent.press(row);
  expect(screen.getByRole('button', { name: /^Hello/ })).toBeOnTheScreen();
  await waitFor(() => expect(getUnreadCount()).toBe(0));
  expect(navigator.navigate).not.toHaveBeenCalled();
});

test('reloads the inbox when a guest signs in', async () => {
  await shop.send('POST /dev/push', { body: { customer: 3, title: 'Hello', body: 'For a member' } });
  await renderScreen('NotificationsHome');
  await screen.findByText(/notifications at the moment/);
  await act(() => shop.signIn('new'));
  await findButton(/^Unread, Hello/);
});

test('shows all paragraphs of a message as one continuous preview', async () => {
  await shop.signIn('new');
  const body = 'Dear member,\n\nEverything is 20% cheaper.\r\n \r\nSee you soon!';
  await shop.send('POST /dev/push', { body: { customer: 3, title: 'Sale', body } });
  await renderScreen('NotificationsHome');
  await screen.findByText(/^Dear member, Everything is 20% cheaper. See you soon!/);
});

test('sends a single read request if a message is double-pressed', async () => {
  const { row } = await renderWithMessage();
  await shop.setRules({ path: 'push_messages/*/*', status: 500, message: 'Out of order' });
  jest.spyOn(Date, 'now').mockReturnValue(Date.now());
  const fetchMock = jest.spyOn(globalThis, 'fetch');
  fireEvent.press(row);
  fireEvent.press(row);
  await waitFor(() => expect(alertFake.alerts.at(-1)?.message).toBe('Out of order'));
  expect(fetchMock.mock.calls.filter(([url]) => String(url).includes('track_records'))).toHaveLength(1);
  jest.restoreAllMocks();
});
