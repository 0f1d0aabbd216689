import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { createSession } from '@/api/endpoints/sign-in';
import { AvatarUploadHeader } from '@/components/membership/avatar-upload-header/AvatarUploadHeader';
import { CLEAR_STORE_STATE, LOGIN_AUTH_TOKEN_CHANGED, SET_API_ENDPOINT } from '@/core/action-types';
import { updateUserAction } from '@/core/actions';
import { SystemSettingService } from '@/core/settings';
import { stateStore } from '@/core/store';
import { renderInRoute, renderScreen } from '@/navigation/render-screen';
import { alertFake } from '@/platform/alert/fake';
import { clipboardFake } from '@/platform/clipboard/fake';
import { picturePickerFake } from '@/platform/picture-picker/fake';
import { fetchMember } from '@/services/account/member';
import { shopForTests } from '../../../../shop-server/testing';

jest.mock('@/services/analytics/track');

const shop = shopForTests();

beforeEach(async () => {
  alertFake.reset();
  await shop.send('POST /dev/reset');
  SystemSettingService.register({ systemSettings: [] });
  stateStore.dispatch({ type: SET_API_ENDPOINT, apiEndpoint: shop.url });
  stateStore.dispatch({ type: CLEAR_STORE_STATE });
  const { session } = await createSession({
    approach: 'email',
    email: 'member@example.com',
    password: 'shop-server',
  });
  const { authToken, userId } = session as { authToken: string; userId: number };
  stateStore.dispatch({ type: LOGIN_AUTH_TOKEN_CHANGED, authToken, userId });
  stateStore.dispatch(updateUserAction({ user: await fetchMember(userId) }));
});

const fail = (...rules: object[]) => shop.send('PUT /dev/switches', { body: { rules } });
const press = async (name: string | RegExp, role = 'button') =>
  fireEvent.press(await screen.findByRole(role, { name, disabled: false }));
const token = () => stateStore.getState().login.auth.token;
const alerts = (count: number) => waitFor(() => expect(alertFake.shown).toHaveLength(count));

test('returning to the account signs out only when the server no longer knows the login', async () => {
  await fail({ method: 'GET', path: 'users/*', status: 500, times: 1 });
  const { blur, focus } = await renderScreen('AccountHome');
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Loading' })).not.toBeOnTheScreen());
  expect(token()).not.toBeNull();
  await shop.send('POST /dev/sign_out');
  blur();
  focus();
  await screen.findByText('Sign Up or Login');
  expect(token()).toBeNull();
});

test('a failed deletion is repeated without a second ticket, and a failed sign-out does not stop it', async () => {
  await fail({ method: 'DELETE', path: 'users/*', status: 500, times: 1 }, { path: 'sessions', status: 500 });
  const { navigator } = await renderScreen('DeleteUserAccount');
  fireEvent.changeText(screen.getByLabelText('Reason'), 'Moving abroad');
  await press(/Once deleted/, 'checkbox');
  screen.getByRole('button', { name: 'Yes, Delete Now', disabled: true });
  await press(/orders in processing/, 'checkbox');
  await press('Yes, Delete Now');
  await alerts(1);
  await press('Yes, Delete Now');
  await waitFor(() => expect(navigator.reset).toHaveBeenCalledWith('DeleteUserAccountComplete'));
  expect(token()).toBeNull();
  const { body } = await shop.send('GET /dev/messages');
  expect(JSON.stringify(body).match(/Moving abroad/g)).toHaveLength(1);
});

test('the developer settings copy only the end of the token, and accept only a shop server', async () => {
  await renderScreen('SettingsHome');
  const secret = token() ?? '';
  await press(/Store - auth/);
  await waitFor(() =>
    expect(clipboardFake.text).toContain(`"${'*'.repeat(secret.length - 4)}${secret.slice(-4)}"`),
  );

  async function apply(url: string) {
    await press(/tap to edit/);
    fireEvent.changeText(await screen.findByLabelText('API URL'), url);
    await press('Apply Change');
  }
  // The message page answers with success, whatever follows in the query.
  await apply(`${shop.url}/dev/messages?`);
  await alerts(1);
  expect(token()).toBe(secret);
  await apply(` ${shop.url}/`);
  await alerts(2);
  expect(alertFake.shown.map(({ title }) => title)).toEqual(['Failed to connect this API', 'Restart']);
  expect(token()).toBeNull();
  expect(stateStore.getState().config.apiEndpoint).toBe(` ${shop.url}/`);
});

test('a guest cannot confirm a language while none is selected', async () => {
  stateStore.dispatch({ type: CLEAR_STORE_STATE });
  SystemSettingService.register({
    systemSettings: [{ name: 'user.locale.available_locales.mobile', value: ['zh-HK'] }],
  });
  const { navigator } = await renderScreen('LanguagePickerHome');
  await act(async () => fireEvent.press(screen.getByRole('button', { name: 'Confirm' })));
  expect(alertFake.shown).toEqual([]);
  expect(navigator.back).not.toHaveBeenCalled();
});

test('without preferred countries all are listed, and a calling code finds one', async () => {
  const onSelectCountry = jest.fn();
  const { navigator } = await renderScreen('CountryPickerHome', { onSelectCountry });
  await screen.findByText('Hong Kong');
  fireEvent.changeText(screen.getByLabelText('Search country or code'), '853');
  await waitFor(() => expect(screen.queryByText('Hong Kong')).not.toBeOnTheScreen());
  await press(/Macao/);
  expect(onSelectCountry).toHaveBeenCalledWith(expect.objectContaining({ alpha2: 'MO' }));
  expect(navigator.back).toHaveBeenCalled();
});

test('a photo whose upload fails is not shown, and the overlay goes', async () => {
  await fail({ path: 'attachments', status: 500 });
  picturePickerFake.answer = {
    uri: 'file:///me.jpg',
    type: 'image/jpeg',
    fileName: 'me.jpg',
    base64: 'AAAA',
  };
  const before = stateStore.getState().userProfile.user.avatarImage;
  renderInRoute(<AvatarUploadHeader />);
  await press('Change Avatar');
  await press('Take Photo', 'radio');
  await alerts(1);
  expect(picturePickerFake.asked).toEqual(['camera']);
  expect(stateStore.getState().userProfile.user.avatarImage).toBe(before);
  await waitFor(() => expect(screen.queryByLabelText('Loading')).not.toBeOnTheScreen());
});
