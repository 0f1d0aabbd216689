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
const REGISTER_ACTION = 'ACTION_USER_REGISTER';
const VERIFY_ACTION = 'ACTION_VERIFY_SMS_TOKEN';
const session = { session: { authToken: 'secret', userId: 7 } };
const attemptedPathAndParams = { routeName: 'Orders' };
const phone = { countryCallingCode: '+852', phoneNumber: '12345678' };

const createErrorResponse = (code: number, ...actions: string[]) => ({
  generalError: { code, message: `Refused with ${code}` },
  ...(actions.length > 0 && { actions: actions.map((action) => ({ code: action })) }),
});

function configureShop(theme: Json = {}, settings: Json = {}) {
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

const pressButton = (name: string | RegExp) =>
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
  configureShop();
});
afterEach(() => jest.useRealTimers());

describe('sign-in entry screen', () => {
  async function continueWithPhoneNumber() {
    const { navigator } = await renderScreen('LoginRegisterChallenge', { attemptedPathAndParams });
    await pressButton('Sign In with Mobile Number');
    fireEvent.changeText(screen.getByLabelText('Mobile Number'), phone.phoneNumber);
    await pressButton('Continue');
    return navigator;
  }

  const whatsappTheme = { enableGetPhoneTokenViaWhatsApp: true };
  test.each([
    [
      'opens the membership ranks for a new customer if the theme enables membership selection',
      [REGISTER_ACTION],
      { enableMembershipSelection: true, quickRegister: true },
      'CustomerRanksHome',
    ],
    [
      'opens the phone sign-in for a new customer if quick registration and WhatsApp are enabled',
      [REGISTER_ACTION],
      { quickRegister: true, ...whatsappTheme },
      'SignInMobileOnly',
    ],
    [
      'opens the SMS code screen for a new customer if quick registration is enabled',
      [REGISTER_ACTION],
      { quickRegister: true },
      'SmsAuthentication',
    ],
    [
      'opens the registration form for a new customer if quick registration is disabled',
      [REGISTER_ACTION],
      whatsappTheme,
      'Register',
    ],
    [
      'opens the phone sign-in for a member on a new device if WhatsApp is enabled',
      [VERIFY_ACTION],
      whatsappTheme,
      'SignInMobileOnly',
    ],
    [
      'opens the SMS code screen for a member even if the server also sends an unknown action',
      ['OTHER', VERIFY_ACTION],
      { enableMembershipSelection: true },
      'SmsAuthentication',
    ],
    [
      'opens only the registration form if the server requires both registration and verification',
      [REGISTER_ACTION, VERIFY_ACTION],
      {},
      'Register',
    ],
  ])('%s', async (_title, actions, theme, route) => {
    configureShop(theme);
    api.createSession.mockRejectedValue(createErrorResponse(404, ...actions));
    // Error 10004 means that the server has just sent an SMS code, so the app opens the next screen anyway.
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
  ])('shows an alert and leaves the customer signed out after %s', async (_, mockResponses, message) => {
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
    await pressButton('Continue with Facebook');
    socialSignInFake.result = new Error('No access token');
    jest.spyOn(console, 'error').mockImplementationOnce(() => {});
    await pressButton('Continue with Facebook');
    socialSignInFake.allowsTracking = false;
    await pressButton('Continue with Facebook');
    expect(getAlertMessages()).toEqual(['No access token', expect.stringMatching(/allow tracking/)]);
    expect(api.createUserSocialMedia).not.toHaveBeenCalled();
    await pressButton('Skip');
    expect(onSkip).toHaveBeenCalled();
    expect(navigator.back).not.toHaveBeenCalled();
  });

  test.each([
    ['shows the guest buttons if customers can skip the sign-in', true],
    ["hides the guest buttons if customers can't skip the sign-in", false],
  ])('%s', async (_title, canSkip) => {
    const replacedConfig = jest.replaceProperty(__CONF__, 'GUEST_HOME_SHOW_SKIP', canSkip);
    await renderScreen('LoginRegisterChallenge', {});
    await pressButton('Sign In with Mobile Number');
    const buttonCounts = ['Skip', 'Continue as guest'].map((name) => screen.queryAllByText(name).length);
    expect(buttonCounts).toEqual(canSkip ? [1, 1] : [0, 0]);
    replacedConfig.restore();
  });
});

test.each([
  ['opens the registration form if customers can only sign in with a password', ['email'], [], 'Register'],
  [
    'opens the registration form if customers register with a password, but can also sign in with an e-mail code',
    ['email', 'email_and_email_token'],
    ['email', 'email_and_email_token'],
    'Register',
  ],
  [
    'opens the e-mail sign-in for new customers if they need an e-mail code to register',
    ['email', 'email_and_email_token'],
    ['email_and_email_token', 'email'],
    'SignInEmailOnly',
  ],
  [
    'opens the sign-in for new customers if they can also sign in by phone',
    ['phone_and_sms_token', 'email'],
    ['email'],
    'SignIn',
  ],
])('%s', async (_title, signInCodes, registrationCodes, route) => {
  configureShop(
    {},
    {
      'account.login.mobile.supported_codes': signInCodes,
      'account.register.mobile.supported_codes': registrationCodes,
    },
  );
  const { navigator } = await renderScreen('LoginRegisterChallenge', { attemptedPathAndParams });
  await pressButton('New here? Sign up');
  expect(navigator.navigate).toHaveBeenCalledWith(route, expect.objectContaining({ attemptedPathAndParams }));
});

describe('WhatsApp sign-in', () => {
  const advanceSeconds = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));

  async function startPolling(interval?: number) {
    configureShop(
      { enableGetPhoneTokenViaWhatsApp: true },
      { 'account.sms_token.resend_interval': interval },
    );
    api.createSession
      .mockRejectedValueOnce(createErrorResponse(10012, VERIFY_ACTION))
      .mockRejectedValue(createErrorResponse(401));
    api.createWhatsappToken.mockResolvedValue({ whatsappToken: { token: 'chat' } });
    const { navigator } = await renderScreen('SignInMobileOnly', phone);
    jest.useFakeTimers();
    await pressButton('Sign In Via WhatsApp');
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
  ])('offers a retry after %i poll attempts if the resend interval is %s', async (attempts, interval) => {
    const navigator = await startPolling(interval);
    await advanceSeconds(60);
    expect(api.createSession).toHaveBeenCalledTimes(attempts);
    expect(navigator.navigate.mock.calls).toEqual([
      ['ModalDialog', expect.objectContaining({ key: 'whatsappTokenVerificationRetryEnd' })],
    ]);
  });

  test('stops polling and shows a single alert after an unexpected error', async () => {
    await startPolling();
    api.createSession.mockRejectedValue(createErrorResponse(500));
    await advanceSeconds(60);
    expect(getAlertMessages()).toEqual(['Refused with 500']);
  });

  test('keeps polling after a network error', async () => {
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

test('clears the entered code when the customer dismisses the alert about a new code', async () => {
  await renderScreen('SmsAuthentication', phone);
  const getCodeField = () => screen.getByLabelText('Mobile Validation Code');
  fireEvent.changeText(getCodeField(), '123');
  await pressButton('Resend code');
  expect(getCodeField().props.value).toBe('123');
  act(() => alertFake.press('OK'));
  expect(getCodeField().props.value).toBe('');
});

describe('registration', () => {
  const goldRank = { id: 2, code: 'gold', name: 'Gold' };

  async function submitRegistration() {
    configureShop({}, { 'account.user_registration_fields': { email: {} } });
    const { navigator } = await renderScreen('Register', { email: 'a@b.co', selectedRank: goldRank });
    await pressButton('SUBMIT');
    return navigator;
  }

  test('shows the thank-you screen instead of the checkout if the registration response has no session token', async () => {
    api.createRegistration.mockResolvedValue({ registration: {} });
    const navigator = await submitRegistration();
    expect(getOpenedRoutes(navigator)).toEqual(['RegisterThankyou']);
    expect(navigator.reset).not.toHaveBeenCalled();
  });

  test('creates only one account if the customer submits the form again after a failed sign-in', async () => {
    api.createRegistration.mockResolvedValue({ registration: session.session });
    jest
      .mocked(fetchMember)
      .mockRejectedValueOnce(createErrorResponse(500))
      .mockRejectedValueOnce(createErrorResponse(500));
    const navigator = await submitRegistration();
    expect(getAlertMessages()).toEqual(['Refused with 500']);
    await pressButton('SUBMIT');
    expect(api.createRegistration).toHaveBeenCalledTimes(1);
    expect(navigator.reset).toHaveBeenCalledWith('MemberCheckout', { rank: goldRank });
  });
});
