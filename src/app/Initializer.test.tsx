import { render, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import * as api from '@/api';
import { apiCallbacks } from '@/api/api-callbacks';
import { CLEAR_STORE_STATE, LOGIN_AUTH_TOKEN_CHANGED, SET_API_ENDPOINT } from '@/core/action-types';
import { markFirstScreenShown } from '@/core/first-screen';
import { logger } from '@/core/logger';
import { navigator, setGlobalNavigator } from '@/core/navigator';
import { stateStore } from '@/core/store';
import { alertFake } from '@/platform/alert/fake';
import { appStateFake } from '@/platform/app-state/fake';
import { linksFake } from '@/platform/links/fake';
import { pushFake } from '@/platform/push/fake';
import { CacheChecksumService } from '@/services/system/cache-checksum-service';
import { setupTestServer } from '../../shop-server/testing';
import { Initializer } from './Initializer';

const shop = setupTestServer();
const { dispatch, getState } = stateStore;
const logWarning = jest.spyOn(logger, 'warn').mockImplementation(() => {});
const setVersionResponse = (version: string) => shop.send('PUT /dev/switches', { body: { version } });

function returnToForeground() {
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

const renderInitializer = () =>
  render(
    <Initializer>
      <Text>Shop</Text>
    </Initializer>,
    { wrapper: ({ children }) => <Provider store={stateStore}>{children}</Provider> },
  );

test('blocks the app while the server rejects its version', async () => {
  await setVersionResponse('forced');
  renderInitializer();
  await waitFor(() => expect(screen.queryByText('Shop')).not.toBeOnTheScreen());
  await setVersionResponse('current');
  returnToForeground();
  await screen.findByText('Shop');
  expect(alertFake.alerts).toEqual([]);
  await shop.send('PUT /dev/switches', { body: { rules: [{ path: '/api/helper/*', code: 500 }] } });
  returnToForeground();
  await waitFor(() => expect(logWarning).toHaveBeenCalled());
  screen.getByText('Shop');
  await shop.send('PUT /dev/switches', { body: { rules: [] } });
});

test('sends the push token of a signed-in customer on every launch', async () => {
  const fetchSpy = jest.spyOn(globalThis, 'fetch');
  dispatch({ type: LOGIN_AUTH_TOKEN_CHANGED, authToken: 'secret', userId: 1 });
  renderInitializer();
  const getDeviceRequests = () =>
    fetchSpy.mock.calls.filter(([url]) => String(url).includes('update_current'));
  await waitFor(() => expect(getDeviceRequests()).toHaveLength(1));
  expect(getDeviceRequests()[0]![1]?.body).toContain('push-token');
  dispatch({ type: CLEAR_STORE_STATE });
});

test('offers an app update only once a day', async () => {
  await setVersionResponse('newer');
  renderInitializer();
  await waitFor(() => expect(alertFake.alerts).toHaveLength(1));
  alertFake.press('Upgrade');
  await waitFor(() => expect(linksFake.openedTargets).toHaveLength(1));
  const fetchSpy = jest.spyOn(globalThis, 'fetch');
  returnToForeground();
  await waitFor(() => expect(fetchSpy).toHaveBeenCalled());
  await fetchSpy.mock.results[0]!.value;
  expect(alertFake.alerts).toHaveLength(1);
  await setVersionResponse('current');
});

async function signIn() {
  const { session } = await api.createSession({
    approach: 'email',
    email: 'member@example.com',
    password: 'shop-server',
  });
  dispatch({ type: LOGIN_AUTH_TOKEN_CHANGED, authToken: session.authToken!, userId: session.userId! });
}

test('counts the unread messages when the app returns to the foreground', async () => {
  await signIn();
  renderInitializer();
  const { count, pushMessages } = await api.fetchUnreadPushMessages();
  const waitForCount = (expectedCount: number) =>
    waitFor(() => expect(getState().pushNotifications.notifications.count).toBe(expectedCount));
  await waitForCount(count);
  // The customer reads a message on another device.
  await api.createPushMessageReadRecord({ id: pushMessages[0]!.id });
  returnToForeground();
  await waitForCount(count - 1);
});

test("reloads the member's rank when the app returns to the foreground, even without checksums", async () => {
  const { onChecksums } = apiCallbacks;
  apiCallbacks.onChecksums = undefined;
  await signIn();
  await api.fetchUser({ id: 1 });
  CacheChecksumService.find('currentUser')!.value = null;
  renderInitializer();
  await shop.send('PUT /dev/records/users/1', { body: { rank: 'gold' } });
  returnToForeground();
  await waitFor(() =>
    expect(getState().userProfile.loyaltyInformation.currentCustomerRank?.name).toBe('Gold'),
  );
  apiCallbacks.onChecksums = onChecksums;
});

test('opens the page of a tapped notification and marks its message as read', async () => {
  await signIn();
  const { count, pushMessages } = await api.fetchUnreadPushMessages();
  const openedLinks: string[] = [];
  setGlobalNavigator({ ...navigator, openLink: (link) => !!openedLinks.push(link) });

  const createTap = (payload: Record<string, unknown>) => ({
    identifier: '1',
    content: { title: 'T', body: null },
    payload,
  });
  const id = pushMessages[0]!.id;
  pushFake.lastTap = createTap({ type: 'store', id: 101, push_message: { id } });
  renderInitializer();
  await waitFor(() => expect(getState().pushNotifications.notifications.count).toBe(count - 1));
  pushFake.tap(createTap({ type: 'unknown' }));
  pushFake.tap(createTap({ type: 'product', id: 7 }));
  await waitFor(() => expect(openedLinks).toHaveLength(2));
  expect(openedLinks).toEqual([
    expect.stringMatching(/^user\/stores\/101/),
    expect.stringMatching(/^shop\/product\/7/),
  ]);
});
