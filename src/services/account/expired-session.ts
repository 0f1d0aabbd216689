import { getSessionNumber } from '@/api/session-number';
import { type ApiError, isSignInRequired, isUnauthorized } from '@/core/api-error';
import { type Navigator, navigator as topNavigator } from '@/core/navigator';
import type { ParamsOf } from '@/core/routes';
import { stateStore } from '@/core/store';
import { alertErrorMessage } from '@/helpers/errors';
import { saveOrderDraft } from './order-draft';
import { logoutUserAction } from './user-actions';

const isSignedIn = () => Boolean(stateStore.getState().login.auth.userId);

/** ID of the customer whose session has expired. Their screens stay open while they sign in again. */
let previousUserId: unknown;

/** Returns whether the open screens still show the data of a previous customer. */
export const hasCustomerChanged = () =>
  Boolean(previousUserId) && previousUserId !== stateStore.getState().login.auth.userId;

/** Call this when the start-up sequence begins. By then, the previous customer's screens are closed. */
export function forgetPreviousCustomer() {
  previousUserId = undefined;
}

/**
 * Returns whether the failed request was sent before the current sign-in. Such a failure doesn't mean that
 * the current session has expired.
 */
const wasSentBeforeSignIn = (failure: unknown) =>
  isSignedIn() && (failure as ApiError | undefined)?.sessionNumber !== getSessionNumber();

/**
 * Signs the customer out if `failure` means that their session has expired. Saves their order for the next
 * sign-in. Returns whether the customer has to sign in.
 */
export function signOutIfSessionExpired(failure: unknown): boolean {
  // For an expired session, endpoints that also serve guests return "sign-in required" instead of 401.
  const isSessionError = isUnauthorized(failure) || (isSignedIn() && isSignInRequired(failure));
  const mustSignIn = isSessionError && !wasSentBeforeSignIn(failure);
  if (mustSignIn && isSignedIn()) {
    const { app, login } = stateStore.getState();
    if (app.ready) previousUserId = login.auth.userId;
    void saveOrderDraft();
    stateStore.dispatch(logoutUserAction());
  }
  return mustSignIn;
}

/**
 * Opens the sign-in screen if `failure` means that the customer has to sign in. Returns whether the screen
 * was opened.
 */
export function openSignInIfRequired(
  failure: unknown,
  navigator: Pick<Navigator, 'navigate'>,
  params: ParamsOf<'LoginRegisterModal'> = {},
): boolean {
  const wasSignedIn = isSignedIn();
  const mustSignIn = signOutIfSessionExpired(failure) || (!wasSignedIn && isSignInRequired(failure));
  if (!mustSignIn) return false;
  if (wasSignedIn) alertErrorMessage(failure);
  navigator.navigate('LoginRegisterModal', params);
  return true;
}

/**
 * Handles a failed action. If the customer has to sign in, opens the sign-in screen. The current screen stays
 * open below it and keeps the entered data. Passes any other failure to `showFailure`.
 */
export function handleFailure(failure: unknown, showFailure: (failure: unknown) => void = alertErrorMessage) {
  if (!openSignInIfRequired(failure, topNavigator, { attemptedPathAndParams: { staysOnScreen: true } }))
    showFailure(failure);
}
