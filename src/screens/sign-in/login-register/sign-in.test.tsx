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

const createErrorResponse = (code: number, ...actions: string[]) => ({
  generalError: { code, message: `Refused with ${code}` },
  ...(actions.length > 0 && { actions: actions.map((action) => ({ code: action })) }),
});

function configure(theme: Json = {}, settings: Json = {}) {
  const allSettings = {
    'theme.mobile.config': theme,
    'account.login.mobile.supported_codes': ['phone_udid_v2'],
    'omni_auth.facebook.enable': true,
    ...settings,
  };
  SystemSettingService.register({
    systemSettings: Object.entries(allSettings).map(([name, value]) => ({ name, value })),
  });
}

const press = (name: string | RegExp) =>
  act(async () => fireEvent.press(screen.getByRole('button', { name })));
const getAlertMessages = () => alertFake.alerts.map(({ message }) => message);
const getOpenedRoutes = (navigator: { navigate: jest.Mock }) =>
  navigator.navigate.mock.calls.map(([name]) => name);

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

describe('entry screen', () => {
  async function continueWithPhoneNumber() {
    const { navigator } = await renderScreen('LoginRegisterChallenge', { attemptedPathAndParams });
    await press('Sign In with Mobile Number');
    fireEvent.changeText(screen.getByLabelText('Mobile Number'), phone.phoneNumber);
    await press('Continue');
    return navigator;
  }

  const whatsappTheme = { enableGetPhoneTokenViaWhatsApp: true };
  test.each([
    [[REGISTER], { enableMembershipSelection: true, quickRegister: true }, 'CustomerRanksHome'],
    [[REGISTER], { quickRegister: true, ...whatsappTheme }, 'SignInMobileOnly'],
    [[REGISTER], { quickRegister: true }, 'SmsAuthentication'],
    [[REGISTER], whatsappTheme, 'Register'],
    [[VERIFY], whatsappTheme, 'SignInMobileOnly'],
    [['OTHER', VERIFY], { enableMembershipSelection: true }, 'SmsAuthentication'],
    [[REGISTER, VERIFY], {}, 'Register'],
  ])('handles the server actions %j with the theme %j by opening %s', async (actions, theme, route) => {
    configure(theme);
    api.createSession.mockRejectedValue(createErrorResponse(404, ...actions));
    // The server returns this code if it has just sent an SMS, so the app treats the request as successful.
    api.createSmsToken.mockRejectedValue(createErrorResponse(10004));
    const navigator = await continueWithPhoneNumber();
    await waitFor(() => expect(getOpenedRoutes(navigator)).toEqual([route]));
    const params: Json = navigator.navigate.mock.calls[0]?.[1];
    expect(params.extraData ?? params).toMatchObject({ ...phone, attemptedPathAndParams });
    expect(getAlertMessages()).toEqual([]);
  });

  test.each<[string, () => unknown, RegExp]>([
    [
      'an unknown action',
      () => api.createSession.mockRejectedValue(createErrorResponse(422, 'OTHER')),
      /Refused with 422/,
    ],
    ['a session without a token', () => api.createSession.mockResolvedValue({ session: {} }), /^Oops/],
    [
      'a failed profile request',
      () => {
        api.createSession.mockResolvedValue(session);
        jest.mocked(fetchMember).mockRejectedValue(createErrorResponse(500));
      },
      /Refused with 500/,
    ],
  ])('shows an alert and keeps the customer a guest after %s', async (_, mockResponses, message) => {
    mockResponses();
    const navigator = await continueWithPhoneNumber();
    await waitFor(() => expect(getAlertMessages()).toEqual([expect.stringMatching(message)]));
    expect(getOpenedRoutes(navigator)).toEqual([]);
    expect(stateStore.getState().login.auth).toMatchObject({
      token: null,
      userId: null,
      isLoading: false,
      isSuccess: false,
    });
  });

  test('retries a failed profile request before opening the destination', async () => {
    api.createSession.mockResolvedValue(session);
    jest.mocked(fetchMember).mockRejectedValueOnce(createErrorResponse(500));
    const navigator = await continueWithPhoneNumber();
    await waitFor(() => expect(getOpenedRoutes(navigator).at(-1)).toBe('Orders'));
    expect(stateStore.getState().userProfile.user.isLoggedIn).toBe(true);
  });

  test('shows an alert if the Facebook sign-in fails, but not if the customer cancels it', async () => {
    const onSkip = jest.fn();
    const { navigator } = await renderScreen('LoginRegisterChallenge', { onSkip });
    socialSignInFake.result = null;
    await press('Continue with Facebook');
    socialSignInFake.result = new Error('No access token');
    jest.spyOn(console, 'error').mockImplementationOnce(() => {});
    await press('Continue with Facebook');
    socialSignInFake.allowsTracking = false;
    await press('Continue with Facebook');
    expect(getAlertMessages()).toEqual(['No access token', expect.stringMatching(/allow tracking/)]);
    expect(api.createUserSocialMedia).not.toHaveBeenCalled();
    await press('Skip');
    expect(onSkip).toHaveBeenCalled();
    expect(navigator.back).not.toHaveBeenCalled();
  });

  test.each([
    ['shows the buttons for guests if skipping is allowed', true],
    ['hides the buttons for guests if skipping is not allowed', false],
  ])('%s', async (_title, canSkip) => {
    const replacedConfig = jest.replaceProperty(__CONF__, 'GUEST_HOME_SHOW_SKIP', canSkip);
    await renderScreen('LoginRegisterChallenge', {});
    await press('Sign In with Mobile Number');
    const buttonCounts = ['Skip', 'Continue as guest'].map((name) => screen.queryAllByText(name).length);
    expect(buttonCounts).toEqual(canSkip ? [1, 1] : [0, 0]);
    replacedConfig.restore();
  });
});

test.each([
  ['opens the registration if customers can only sign in with a password', ['email'], 'Register'],
  [
    'opens the e-mail sign-in for new customers if they can register with a code',
    ['email', 'email_and_email_token'],
    'SignInEmailOnly',
  ],
])('%s', async (_title, codes, route) => {
  configure({}, { 'account.login.mobile.supported_codes': codes });
  const { navigator } = await renderScreen('LoginRegisterChallenge', { attemptedPathAndParams });
  await press('New here? Sign up');
  expect(navigator.navigate).toHaveBeenCalledWith(route, expect.objectContaining({ attemptedPathAndParams }));
});

describe('WhatsApp poll', () => {
  const advanceSeconds = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));

  async function startPolling(interval?: number) {
    configure({ enableGetPhoneTokenViaWhatsApp: true }, { 'account.sms_token.resend_interval': interval });
    api.createSession
      .mockRejectedValueOnce(createErrorResponse(10012, VERIFY))
      .mockRejectedValue(createErrorResponse(401));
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
    [5, undefined],
    [5, 0],
    [8, 15],
  ])('offers a retry after %i attempts if the resend interval is %s', async (attempts, interval) => {
    const navigator = await startPolling(interval);
    await advanceSeconds(60);
    expect(api.createSession).toHaveBeenCalledTimes(attempts);
    expect(navigator.navigate.mock.calls).toEqual([
      ['ModalDialog', expect.objectContaining({ key: 'whatsappTokenVerificationRetryEnd' })],
    ]);
  });

  test('stops with a single alert after an unexpected failure', async () => {
    await startPolling();
    api.createSession.mockRejectedValue(createErrorResponse(500));
    await advanceSeconds(60);
    expect(getAlertMessages()).toEqual(['Refused with 500']);
  });

  test('continues after a request without a response', async () => {
    const navigator = await startPolling();
    api.createSession.mockRejectedValueOnce(createErrorResponse(0)).mockResolvedValue(session);
    await advanceSeconds(5);
    expect(getAlertMessages()).toEqual([]);
    expect(getOpenedRoutes(navigator)).toEqual(['Main']);
  });

  test('stops polling and resets the button when the customer edits the phone number', async () => {
    await startPolling();
    await advanceSeconds(2);
    screen.getByRole('button', { name: 'Retry Via WhatsApp (8)' });
    fireEvent.changeText(screen.getByLabelText('Mobile Number'), '1234567');
    await advanceSeconds(60);
    expect(api.createSession).toHaveBeenCalledTimes(1);
    screen.getByRole('button', { name: 'Sign In Via WhatsApp', disabled: false });
  });
});

test('clears the entered code when the customer confirms that a new one was sent', async () => {
  await renderScreen('SmsAuthentication', phone);
  const getCodeField = () => screen.getByLabelText('Mobile Validation Code');
  fireEvent.changeText(getCodeField(), '123');
  await press('Resend code');
  expect(getCodeField().props.value).toBe('123');
  act(() => alertFake.press('OK'));
  expect(getCodeField().props.value).toBe('');
});

describe('registration', () => {
  const gold = { id: 2, code: 'gold', name: 'Gold' };

  async function submit() {
    configure({}, { 'account.user_registration_fields': { email: {} } });
    const { navigator } = await renderScreen('Register', { email: 'a@b.co', selectedRank: gold });
    await press('SUBMIT');
    return navigator;
  }

  test('thanks the customer without opening the checkout if the response has no token', async () => {
    api.createRegistration.mockResolvedValue({ registration: {} });
    const navigator = await submit();
    expect(getOpenedRoutes(navigator)).toEqual(['RegisterThankyou']);
    expect(navigator.reset).not.toHaveBeenCalled();
  });

  test('creates only one account if the customer submits again after a failed sign-in', async () => {
    api.createRegistration.mockResolvedValue({ registration: session.session });
    jest
      .mocked(fetchMember)
      .mockRejectedValueOnce(createErrorResponse(500))
      .mockRejectedValueOnce(createErrorResponse(500));
    const navigator = await submit();
    expect(getAlertMessages()).toEqual(['Refused with 500']);
    await press('SUBMIT');
    expect(api.createRegistration).toHaveBeenCalledTimes(1);
    expect(navigator.reset).toHaveBeenCalledWith('MemberCheckout', { rank: gold });
  });
});
