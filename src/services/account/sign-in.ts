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
import { isDifferentCustomer } from './expired-session';
import { type Login, loginSuccessAction } from './user-actions';

export const ACTION_USER_REGISTER = 'ACTION_USER_REGISTER';
export const ACTION_VERIFY_SMS_TOKEN = 'ACTION_VERIFY_SMS_TOKEN';

export type Destination = AttemptedPathAndParams | null | undefined;
export type ServerActions = NonNullable<ApiError['actions']>;

export const guestToken = () => stateStore.getState().userProfile.user.authToken ?? '';

export async function openSession(credentials: SessionArguments, scope?: RequestScope): Promise<Login> {
  const { session } = await createSession({ guestToken: guestToken(), ...credentials }, scope);
  if (!session?.authToken || !session.userId) throw t('ui.alert.defaultError');
  const { authToken, userId } = session;
  return { authToken, userId, checkLocale: true, approach: credentials.approach };
}

/** Closes the sign-in screens and opens what the customer was heading for. */
export function closeSignIn(destination: Destination, otherwise: RouteName = 'Main') {
  // What is still open shows goods and addresses of another customer.
  if (isDifferentCustomer()) return void navigator.navigate('AppLoading');
  if (!destination || isEmpty(destination)) return void navigator.navigate(otherwise);
  // A destination that is a modal itself would open above these screens, and going back would show them again.
  if (navigator.navigate('LoginRegisterChallenge')) navigator.back();
  if (destination.staysOnScreen) return;
  NavigatorService.navigate(destination).catch((failure) =>
    logger.warn('The destination cannot be opened', failure),
  );
}

/** Leads a newcomer on to buy the rank that they have chosen, with no way back into the forms of `signInStack`. */
export function purchaseSelectedRank(rank: CustomerRank, signInStack: Pick<Navigator, 'reset'>) {
  if (!isDifferentCustomer()) return void signInStack.reset('MemberCheckout', { rank });
  const initialRoute = { routeName: 'MemberCheckoutModal', params: { rank } };
  stateStore.dispatch({ type: SET_APP_LOADING_INITIAL_ROUTE, initialRoute });
  navigator.navigate('AppLoading');
}

/** Ends a sign-in whose session is open. It fails, leaving a guest, when the customer's record cannot be loaded. */
export async function finishSignIn(login: Login, destination: Destination) {
  await stateStore.dispatch(loginSuccessAction(login));
  closeSignIn(destination);
}

export function handleSignInFailure(failure: unknown, tracked?: { phone?: string }) {
  if (failure === CANCELLED) return;
  stateStore.dispatch(loginErrorAction());
  alertErrorMessage(failure);
  if (tracked) track('trackLoginFail', { ...tracked, error: handleErrorMsg(failure) });
}

interface Attempt {
  destination: Destination;
  scope?: RequestScope;
  /** Sets the store's loading flag, as the first sign-in screens do. */
  setsLoading?: boolean;
  /** What analytics learns about a failure besides its message; without it nothing is tracked. */
  tracked?: { phone?: string };
  /** The action codes that the caller follows up. */
  handles?: readonly string[];
  /** Replaces the plain session request. */
  open?: typeof openSession;
  /** Replaces opening the destination. */
  onSignedIn?: () => void;
}

/** Signs in or shows why not. When the server asks for a step that the caller handles, it gives the actions. */
export async function signIn(
  credentials: SessionArguments,
  { destination, scope, setsLoading, tracked, handles = [], open = openSession, onSignedIn }: Attempt,
): Promise<ServerActions | undefined> {
  if (setsLoading) stateStore.dispatch({ type: LOGIN_LOADING });
  try {
    await stateStore.dispatch(loginSuccessAction(await open(credentials, scope)));
    if (onSignedIn) onSignedIn();
    else closeSignIn(destination);
  } catch (failure) {
    if (setsLoading) stateStore.dispatch({ type: LOGIN_CANCEL });
    const actions = (failure as ApiError | undefined)?.actions;
    if (actions?.some(({ code }) => handles.includes(code))) return actions;
    handleSignInFailure(failure, tracked);
  }
}

type PhoneStep = 'chooseRank' | 'register' | 'verify';

/** The first known action decides, so that one reply never opens two screens. */
function phoneStep(actions: ServerActions): PhoneStep {
  const first = actions.find(({ code }) => code === ACTION_USER_REGISTER || code === ACTION_VERIFY_SMS_TOKEN);
  if (first?.code !== ACTION_USER_REGISTER) return 'verify';
  if (SystemSettingService.getThemeConfig('enableMembershipSelection', false)) return 'chooseRank';
  return SystemSettingService.getThemeConfig('quickRegister', false) ? 'verify' : 'register';
}

/** Signs in by the number alone on a device that the server knows; otherwise gives the next step and its parameters. */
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
      tracked: { phone: `${countryCallingCode} ${phoneNumber}` },
      handles: [ACTION_USER_REGISTER, ACTION_VERIFY_SMS_TOKEN],
    },
  );
  if (!actions) return;
  const extraData = { phoneNumber, countryCallingCode, actions, attemptedPathAndParams: destination };
  return { step: phoneStep(actions), extraData };
}
