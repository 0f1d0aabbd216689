import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import * as endpoints from '@/api/endpoints/sign-in';
import { CLEAR_STORE_STATE } from '@/core/action-types';
import { __CONF__ } from '@/core/config';
import type { Json } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { stateStore } from '@/core/store';
import { renderScreen } from '@/navigation/render-screen';
import { alertFake } from '@/platform/alert/fake';
import { socialSignInFake } from '@/platform/social-sign-in/fake';
import { fetchMember } from '@/services/account/member';

jest.mock('@/core/config', () => {
  const actual = jest.requireActual('@/core/config');
  return { ...actual, __CONF__: { ...actual.__CONF__ } };
});
jest.mock('@/api/endpoints/sign-in');
jest.mock('@/services/account/member');
jest.mock('@/services/actions', () => ({ refreshPushNotificationCountAction: () => () => {} }));
jest.mock('@/api/endpoints/users');
jest.mock('@/services/analytics/track');
jest.mock('@/services/cart/cart-service', () => ({ CartService: { createCart: async () => ({}) } }));

const api = jest.mocked(endpoints);
const REGISTER = 'ACTION_USER_REGISTER';
const VERIFY = 'ACTION_VERIFY_SMS_TOKEN';
const session = { session: { authToken: 'secret', userId: 7 } };
const attemptedPathAndParams = { routeName: 'Orders' };
const phone = { countryCallingCode: '+852', phoneNumber: '12345678' };

const refusal = (code: number, ...actions: string[]) => ({
  generalError: { code, message: `Refused with ${code}` },
  ...(actions.length > 0 && { actions: actions.map((one) => ({ code: one })) }),
});

function configure(theme: Json = {}, settings: Json = {}) {
  const all = {
    'theme.mobile.config': theme,
    'account.login.mobile.supported_codes': ['phone_udid_v2'],
    'omni_auth.facebook.enable': true,
    ...settings,
  };
  SystemSettingService.register({
    systemSettings: Object.entries(all).map(([name, value]) => ({ name, value })),
  });
}

const press = (name: string | RegExp) =>
  act(async () => fireEvent.press(screen.getByRole('button', { name })));
const messages = () => alertFake.shown.map(({ message }) => message);
const opened = (navigator: { navigate: jest.Mock }) => navigator.navigate.mock.calls.map(([name]) => name);

beforeEach(() => {
  for (const mock of [...Object.values(api), jest.mocked(fetchMember)]) mock.mockReset?.();
  jest.mocked(fetchMember).mockResolvedValue({ id: 7 });
  const { loadFavourites, loadMemberData } = jest.requireMock('@/services/account/member');
  for (const load of [loadFavourites, loadMemberData]) load.mockResolvedValue();
  alertFake.reset();
  socialSignInFake.reset();
  stateStore.dispatch({ type: CLEAR_STORE_STATE });
  configure();
});
afterEach(() => jest.useRealTimers());

describe('the entry', () => {
  async function continueWithNumber() {
    const { navigator } = await renderScreen('LoginRegisterChallenge', { attemptedPathAndParams });
    await press('Sign In with Mobile Number');
    fireEvent.changeText(screen.getByLabelText('Mobile Number'), phone.phoneNumber);
    await press('Continue');
    return navigator;
  }

  const whatsapp = { enableGetPhoneTokenViaWhatsApp: true };
  test.each([
    [[REGISTER], { enableMembershipSelection: true, quickRegister: true }, 'CustomerRanksHome'],
    [[REGISTER], { quickRegister: true, ...whatsapp }, 'SignInMobileOnly'],
    [[REGISTER], { quickRegister: true }, 'SmsAuthentication'],
    [[REGISTER], whatsapp, 'Register'],
    [[VERIFY], whatsapp, 'SignInMobileOnly'],
    [['OTHER', VERIFY], { enableMembershipSelection: true }, 'SmsAuthentication'],
    [[REGISTER, VERIFY], {}, 'Register'],
  ])('%j with %j opens only %s, with the destination', async (actions, theme, route) => {
    configure(theme);
    api.createSession.mockRejectedValue(refusal(404, ...actions));
    // A code that was sent a moment ago counts as sent.
    api.createSmsToken.mockRejectedValue(refusal(10004));
    const navigator = await continueWithNumber();
    await waitFor(() => expect(opened(navigator)).toEqual([route]));
    const params: Json = navigator.navigate.mock.calls[0]?.[1];
    expect(params.extraData ?? params).toMatchObject({ ...phone, attemptedPathAndParams });
    expect(messages()).toEqual([]);
  });

  test.each<[string, () => unknown, RegExp]>([
    ['unknown actions', () => api.createSession.mockRejectedValue(refusal(422, 'OTHER')), /Refused with 422/],
    ['a session without a token', () => api.createSession.mockResolvedValue({ session: {} }), /^Oops/],
    [
      'a profile that cannot be loaded',
      () => {
        api.createSession.mockResolvedValue(session);
        jest.mocked(fetchMember).mockRejectedValue(refusal(500));
      },
      /Refused with 500/,
    ],
  ])('after %s a guest stays and learns why', async (_, prepare, message) => {
    prepare();
    const navigator = await continueWithNumber();
    await waitFor(() => expect(messages()).toEqual([expect.stringMatching(message)]));
    expect(opened(navigator)).toEqual([]);
    expect(stateStore.getState().login.auth).toMatchObject({
      token: null,
      userId: null,
      isLoading: false,
      isSuccess: false,
    });
  });

  test('a profile that fails once is fetched again before the destination opens', async () => {
    api.createSession.mockResolvedValue(session);
    jest.mocked(fetchMember).mockRejectedValueOnce(refusal(500));
    const navigator = await continueWithNumber();
    await waitFor(() => expect(opened(navigator).at(-1)).toBe('Orders'));
    expect(stateStore.getState().userProfile.user.isLoggedIn).toBe(true);
  });

  test('a cancelled Facebook dialog is silent, a broken one is not, and `onSkip` replaces closing', async () => {
    const onSkip = jest.fn();
    const { navigator } = await renderScreen('LoginRegisterChallenge', { onSkip });
    socialSignInFake.result = null;
    await press('Continue with Facebook');
    socialSignInFake.result = new Error('No access token');
    jest.spyOn(console, 'error').mockImplementationOnce(() => {});
    await press('Continue with Facebook');
    socialSignInFake.allowsTracking = false;
    await press('Continue with Facebook');
    expect(messages()).toEqual(['No access token', expect.stringMatching(/allow tracking/)]);
    expect(api.createUserSocialMedia).not.toHaveBeenCalled();
    await press('Skip');
    expect(onSkip).toHaveBeenCalled();
    expect(navigator.back).not.toHaveBeenCalled();
  });

  test.each([true, false])('a guest can leave the sheet only where he can skip: %s', async (canSkip) => {
    const setting = jest.replaceProperty(__CONF__, 'GUEST_HOME_SHOW_SKIP', canSkip);
    await renderScreen('LoginRegisterChallenge', {});
    await press('Sign In with Mobile Number');
    const ways = ['Skip', 'Continue as guest'].map((name) => screen.queryAllByText(name).length);
    expect(ways).toEqual(canSkip ? [1, 1] : [0, 0]);
    setting.restore();
  });
});

test.each([
  [['email'], 'Register'],
  [['email', 'email_and_email_token'], 'SignInEmailOnly'],
])('with %j as ways in, "Sign up" opens %s', async (codes, route) => {
  configure({}, { 'account.login.mobile.supported_codes': codes });
  const { navigator } = await renderScreen('LoginRegisterChallenge', { attemptedPathAndParams });
  await press('New here? Sign up');
  expect(navigator.navigate).toHaveBeenCalledWith(route, expect.objectContaining({ attemptedPathAndParams }));
});

describe('the WhatsApp poll', () => {
  const wait = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));

  async function startPolling(interval?: number) {
    configure({ enableGetPhoneTokenViaWhatsApp: true }, { 'account.sms_token.resend_interval': interval });
    api.createSession.mockRejectedValueOnce(refusal(10012, VERIFY)).mockRejectedValue(refusal(401));
    api.createWhatsappToken.mockResolvedValue({ whatsappToken: { token: 'chat' } });
    const { navigator } = await renderScreen('SignInMobileOnly', phone);
    jest.useFakeTimers();
    await press('Sign In Via WhatsApp');
    const dialog: Json = navigator.navigate.mock.calls[0]?.[1];
    await act(async () => dialog.onContinue());
    api.createSession.mockClear();
    navigator.navigate.mockClear();
    return navigator;
  }

  test.each([
    [undefined, 5],
    [0, 5],
    [15, 8],
  ])('with a resend interval of %s it offers a retry after %i tries', async (interval, tries) => {
    const navigator = await startPolling(interval);
    await wait(60);
    expect(api.createSession).toHaveBeenCalledTimes(tries);
    expect(navigator.navigate.mock.calls).toEqual([
      ['ModalDialog', expect.objectContaining({ key: 'whatsappTokenVerificationRetryEnd' })],
    ]);
  });

  test('it ends with one alert at the first other failure', async () => {
    await startPolling();
    api.createSession.mockRejectedValue(refusal(500));
    await wait(60);
    expect(messages()).toEqual(['Refused with 500']);
  });

  test('a request without a reply only counts as a try', async () => {
    const navigator = await startPolling();
    api.createSession.mockRejectedValueOnce(refusal(0)).mockResolvedValue(session);
    await wait(5);
    expect(messages()).toEqual([]);
    expect(opened(navigator)).toEqual(['Main']);
  });

  test('editing the number stops it and renews the button', async () => {
    await startPolling();
    await wait(2);
    screen.getByRole('button', { name: 'Retry Via WhatsApp (8)' });
    fireEvent.changeText(screen.getByLabelText('Mobile Number'), '1234567');
    await wait(60);
    expect(api.createSession).toHaveBeenCalledTimes(1);
    screen.getByRole('button', { name: 'Sign In Via WhatsApp', disabled: false });
  });
});

test('a resend clears the digits when it is confirmed', async () => {
  await renderScreen('SmsAuthentication', phone);
  const code = () => screen.getByLabelText('Mobile Validation Code');
  fireEvent.changeText(code(), '123');
  await press('Resend code');
  expect(code().props.value).toBe('123');
  act(() => alertFake.press('OK'));
  expect(code().props.value).toBe('');
});

describe('registration', () => {
  const gold = { id: 2, code: 'gold', name: 'Gold' };

  async function submit() {
    configure({}, { 'account.user_registration_fields': { email: {} } });
    const { navigator } = await renderScreen('Register', { email: 'a@b.co', selectedRank: gold });
    await press('SUBMIT');
    return navigator;
  }

  test('without a token it thanks the customer and never opens the checkout', async () => {
    api.createRegistration.mockResolvedValue({ registration: {} });
    const navigator = await submit();
    expect(opened(navigator)).toEqual(['RegisterThankyou']);
    expect(navigator.reset).not.toHaveBeenCalled();
  });

  test('when only the sign-in has failed, a second press makes no second account', async () => {
    api.createRegistration.mockResolvedValue({ registration: session.session });
    jest.mocked(fetchMember).mockRejectedValueOnce(refusal(500)).mockRejectedValueOnce(refusal(500));
    const navigator = await submit();
    expect(messages()).toEqual(['Refused with 500']);
    await press('SUBMIT');
    expect(api.createRegistration).toHaveBeenCalledTimes(1);
    expect(navigator.reset).toHaveBeenCalledWith('MemberCheckout', { rank: gold });
  });
});
