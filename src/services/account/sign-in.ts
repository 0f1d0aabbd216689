import { createSession, type SessionArguments } from '@/api/endpoints/sign-in';
import type { RequestScope } from '@/api/scope';
import { LOGIN_CANCEL, LOGIN_LOADING, SET_APP_LOADING_INITIAL_ROUTE } from '@/core/action-types';
import { loginErrorAction } from '@/core/actions';
import { type ApiError, CANCELLED } from '@/core/api-error';
import { isEmpty } from '@/core/json';
import { t } from '@/core/locale';
import { logger } from '@/core/logger';
import { type Navigator, navigator } from '@/core/navigator';
import type { CustomerRank } from '@/core/records';
import type { AttemptedPathAndParams, RouteName } from '@/core/routes';
import { SystemSettingService } from '@/core/settings';
import { stateStore } from '@/core/store';
import { alertErrorMessage, handleErrorMsg } from '@/helpers/errors';
import { track } from '../analytics/track';
import { NavigatorService } from '../linking/navigator-service';
import { hasCustomerChanged } from './expired-session';
import { loginSuccessAction, type SignInResult } from './user-actions';

export const ACTION_USER_REGISTER = 'ACTION_USER_REGISTER';
export const ACTION_VERIFY_SMS_TOKEN = 'ACTION_VERIFY_SMS_TOKEN';

export type Destination = AttemptedPathAndParams | null | undefined;
export type ServerActions = NonNullable<ApiError['actions']>;

export const getGuestToken = () => stateStore.getState().userProfile.user.authToken ?? '';

export async function openSession(
  credentials: SessionArguments,
  scope?: RequestScope,
): Promise<SignInResult> {
  const { session } = await createSession({ guestToken: getGuestToken(), ...credentials }, scope);
  if (!session?.authToken || !session.userId) throw t('ui.alert.defaultError');
  const { authToken, userId } = session;
  return { authToken, userId, checkLocale: true, approach: credentials.approach };
}

/** Closes the sign-in screens, and opens `destination`, which is the screen that required the sign-in. */
export function closeSignIn(destination: Destination, fallbackRoute: RouteName = 'Main') {
  // Restart from the loading screen, because the open screens show another customer's data.
  if (hasCustomerChanged()) return void navigator.navigate('AppLoading');
  if (!destination || isEmpty(destination)) return void navigator.navigate(fallbackRoute);
  // Close the sign-in screens first. Otherwise, a modal destination would open above the sign-in screens, and
  // the back button would return to them.
  if (navigator.navigate('LoginRegisterChallenge')) navigator.back();
  if (destination.staysOnScreen) return;
  NavigatorService.navigate(destination).catch((failure) =>
    logger.warn('Failed to open the destination after the sign-in', failure),
  );
}

/**
 * Opens the checkout for the rank that a new member has selected. Resets `signInStack` to prevent going back
 * to the sign-in forms.
 */
export function openRankCheckout(rank: CustomerRank, signInStack: Pick<Navigator, 'reset'>) {
  if (!hasCustomerChanged()) return void signInStack.reset('MemberCheckout', { rank });
  const initialRoute = { routeName: 'MemberCheckoutModal', params: { rank } };
  stateStore.dispatch({ type: SET_APP_LOADING_INITIAL_ROUTE, initialRoute });
  navigator.navigate('AppLoading');
}

/**
 * Completes the sign-in with a new session. Rejects if the customer's record can't be loaded. The customer
 * then stays a guest.
 */
export async function finishSignIn(login: SignInResult, destination: Destination) {
  await stateStore.dispatch(loginSuccessAction(login));
  closeSignIn(destination);
}

export function handleSignInFailure(failure: unknown, trackingParams?: { phone?: string }) {
  if (failure === CANCELLED) return;
  stateStore.dispatch(loginErrorAction());
  alertErrorMessage(failure);
  if (trackingParams) track('trackLoginFail', { ...trackingParams, error: handleErrorMsg(failure) });
}

interface SignInOptions {
  destination: Destination;
  scope?: RequestScope;
  /** Whether to set the loading flag in the Redux store. */
  setsLoading?: boolean;
  /** Parameters for the analytics event that reports a failed sign-in. If missing, no event is sent. */
  trackingParams?: { phone?: string };
  /**
   * Codes of required actions that the caller handles, such as a registration. Any other required action is
   * shown as an error.
   */
  handledActions?: readonly string[];
  /** Creates the session. Defaults to `openSession`. */
  startSession?: typeof openSession;
  /** Called after the sign-in, instead of opening the destination. */
  onSignedIn?: () => void;
}

/**
 * Signs the customer in, or shows why the sign-in failed. If the server requires an action that the caller
 * handles, such as a registration, returns the server's actions instead.
 */
export async function signIn(
  credentials: SessionArguments,
  {
    destination,
    scope,
    setsLoading,
    trackingParams,
    handledActions = [],
    startSession = openSession,
    onSignedIn,
  }: SignInOptions,
): Promise<ServerActions | undefined> {
  if (setsLoading) stateStore.dispatch({ type: LOGIN_LOADING });
  try {
    await stateStore.dispatch(loginSuccessAction(await startSession(credentials, scope)));
    if (onSignedIn) onSignedIn();
    else closeSignIn(destination);
  } catch (failure) {
    if (setsLoading) stateStore.dispatch({ type: LOGIN_CANCEL });
    const actions = (failure as ApiError | undefined)?.actions;
    if (actions?.some(({ code }) => handledActions.includes(code))) return actions;
    handleSignInFailure(failure, trackingParams);
  }
}

type PhoneSignInStep = 'chooseRank' | 'register' | 'verify';

/**
 * Returns the next step of a sign-in by phone. Uses only the first supported action, so that one response
 * never opens two screens.
 */
function getPhoneSignInStep(actions: ServerActions): PhoneSignInStep {
  const firstAction = actions.find(
    ({ code }) => code === ACTION_USER_REGISTER || code === ACTION_VERIFY_SMS_TOKEN,
  );
  if (firstAction?.code !== ACTION_USER_REGISTER) return 'verify';
  if (SystemSettingService.getThemeConfig('enableMembershipSelection', false)) return 'chooseRank';
  return SystemSettingService.getThemeConfig('quickRegister', false) ? 'verify' : 'register';
}

/**
 * Signs the customer in by phone number alone if the server recognises the device. Otherwise returns the next
 * step and its parameters.
 */
export async function signInWithDevice(
  { countryCallingCode, phoneNumber }: { countryCallingCode: string; phoneNumber: string },
  destination: Destination,
  scope: RequestScope,
) {
  const actions = await signIn(
    { approach: 'phone_udid_v2', phone: countryCallingCode + phoneNumber },
    {
      destination,
      scope,
      setsLoading: true,
      trackingParams: { phone: `${countryCallingCode} ${phoneNumber}` },
      handledActions: [ACTION_USER_REGISTER, ACTION_VERIFY_SMS_TOKEN],
    },
  );
  if (!actions) return;
  const extraData = { phoneNumber, countryCallingCode, actions, attemptedPathAndParams: destination };
  return { step: getPhoneSignInStep(actions), extraData };
}
