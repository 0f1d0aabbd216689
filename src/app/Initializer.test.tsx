import { render, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import * as api from '@/api';
import { CLEAR_STORE_STATE, LOGIN_AUTH_TOKEN_CHANGED, SET_API_ENDPOINT } from '@/core/action-types';
import { markFirstScreenShown } from '@/core/first-screen';
import { logger } from '@/core/logger';
import { navigator, setGlobalNavigator } from '@/core/navigator';
import { stateStore } from '@/core/store';
import { alertFake } from '@/platform/alert/fake';
import { appStateFake } from '@/platform/app-state/fake';
import { linksFake } from '@/platform/links/fake';
import { pushFake } from '@/platform/push/fake';
import { setupTestServer } from '../../shop-server/testing';
import { Initializer } from './Initializer';

const shop = setupTestServer();
const { dispatch, getState } = stateStore;
const warned = jest.spyOn(logger, 'warn').mockImplementation(() => {});
const answerVersion = (version: string) => shop.send('PUT /dev/switches', { body: { version } });

function comeBack() {
  appStateFake.set('background');
  appStateFake.set('active');
}

beforeAll(() => {
  dispatch({ type: SET_API_ENDPOINT, apiEndpoint: shop.url });
  markFirstScreenShown();
});
beforeEach(() => {
  for (const fake of [alertFake, appStateFake, linksFake, pushFake]) fake.reset();
});

const start = () =>
  render(
    <Initializer>
      <Text>Shop</Text>
    </Initializer>,
    { wrapper: ({ children }) => <Provider store={stateStore}>{children}</Provider> },
  );

test('a version that is refused closes the application until the shop accepts it again', async () => {
  await answerVersion('forced');
  start();
  await waitFor(() => expect(screen.queryByText('Shop')).not.toBeOnTheScreen());
  await answerVersion('current');
  comeBack();
  await screen.findByText('Shop');
  expect(alertFake.shown).toEqual([]);
  await shop.send('PUT /dev/switches', { body: { rules: [{ path: '/api/helper/*', code: 500 }] } });
  comeBack();
  await waitFor(() => expect(warned).toHaveBeenCalled());
  screen.getByText('Shop');
  await shop.send('PUT /dev/switches', { body: { rules: [] } });
});

test('each start tells the shop where the messages of a signed-in customer go', async () => {
  const send = jest.spyOn(globalThis, 'fetch');
  dispatch({ type: LOGIN_AUTH_TOKEN_CHANGED, authToken: 'secret', userId: 1 });
  start();
  const devices = () => send.mock.calls.filter(([address]) => String(address).includes('update_current'));
  await waitFor(() => expect(devices()).toHaveLength(1));
  expect(devices()[0]![1]?.body).toContain('push-token');
  dispatch({ type: CLEAR_STORE_STATE });
});

test('a newer version is offered once a day', async () => {
  await answerVersion('newer');
  start();
  await waitFor(() => expect(alertFake.shown).toHaveLength(1));
  alertFake.press('Upgrade');
  await waitFor(() => expect(linksFake.opened).toHaveLength(1));
  const ask = jest.spyOn(globalThis, 'fetch');
  comeBack();
  await waitFor(() => expect(ask).toHaveBeenCalled());
  await ask.mock.results[0]!.value;
  expect(alertFake.shown).toHaveLength(1);
  await answerVersion('current');
});

test('a tapped notification opens what it is about, and is read then', async () => {
  const { session } = await api.createSession({
    approach: 'email',
    email: 'member@example.com',
    password: 'shop-server',
  });
  dispatch({ type: LOGIN_AUTH_TOKEN_CHANGED, authToken: session.authToken!, userId: session.userId! });
  const { count, pushMessages } = await api.fetchUnreadPushMessages();
  const opened: string[] = [];
  setGlobalNavigator({ ...navigator, openLink: (link) => !!opened.push(link) });

  const tap = (payload: Record<string, unknown>) => ({
    identifier: '1',
    content: { title: 'T', body: null },
    payload,
  });
  const id = pushMessages[0]!.id;
  pushFake.lastTap = tap({ type: 'store', id: 101, push_message: { id } });
  start();
  await waitFor(() => expect(getState().pushNotifications.notifications.count).toBe(count - 1));
  pushFake.tap(tap({ type: 'unknown' }));
  pushFake.tap(tap({ type: 'product', id: 7 }));
  await waitFor(() => expect(opened).toHaveLength(2));
  expect(opened).toEqual([
    expect.stringMatching(/^user\/stores\/101/),
    expect.stringMatching(/^shop\/product\/7/),
  ]);
});
