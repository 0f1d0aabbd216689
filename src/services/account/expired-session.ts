import { getSessionNumber } from '@/api/session-number';
import { type ApiError, isSignInRequired, isUnauthorized } from '@/core/api-error';
import { type Navigator, navigator as topNavigator } from '@/core/navigator';
import type { ParamsOf } from '@/core/routes';
import { stateStore } from '@/core/store';
import { alertErrorMessage } from '@/helpers/errors';
import { keepOrder } from './kept-order';
import { logoutUserAction } from './user-actions';

const isSignedIn = () => Boolean(stateStore.getState().login.auth.userId);

/** Whose screens are still open, for the customer to come back to. */
let openFor: unknown;

/** Whether somebody else has signed in than the customer whose screens have stayed open. */
export const isDifferentCustomer = () =>
  Boolean(openFor) && openFor !== stateStore.getState().login.auth.userId;

/** To be called when the application starts anew, which closes all screens. */
export function forgetPreviousCustomer() {
  openFor = undefined;
}

/** Whether a refusal concerns an earlier login than the present one, or a guest, so that a further try can help. */
const isOutdated = (refusal: unknown) =>
  isSignedIn() && (refusal as ApiError | undefined)?.login !== getSessionNumber();

/**
 * Makes a guest of a customer whose sign-in the server has ended, as `failure` says, and keeps the order for the next
 * one. Tells whether the failure says so of the present sign-in.
 */
export function signOutIfSessionExpired(failure: unknown): boolean {
  // Where guests are served too, the server takes a customer whose sign-in has ended for one of them.
  const saysSo = isUnauthorized(failure) || (isSignedIn() && isSignInRequired(failure));
  const hasEnded = saysSo && !isOutdated(failure);
  if (hasEnded && isSignedIn()) {
    const { app, login } = stateStore.getState();
    if (app.ready) openFor = login.auth.userId;
    void keepOrder();
    stateStore.dispatch(logoutUserAction());
  }
  return hasEnded;
}

/** Opens the sign-in when that is what the server asks for. Tells whether it does. */
export function openSignInIfRequired(
  failure: unknown,
  navigator: Pick<Navigator, 'navigate'>,
  params: ParamsOf<'LoginRegisterModal'> = {},
): boolean {
  const wasSignedIn = isSignedIn();
  const isAsked = signOutIfSessionExpired(failure) || (!wasSignedIn && isSignInRequired(failure));
  if (!isAsked) return false;
  if (wasSignedIn) alertErrorMessage(failure);
  navigator.navigate('LoginRegisterModal', params);
  return true;
}

/**
 * Tells the customer why an action has failed. When that is a sign-in which the server has ended, a further try cannot
 * help: the next sign-in opens and leads back to the present screen, which keeps what was typed. `show` tells of any
 * other failure.
 */
export function handleFailure(failure: unknown, show: (failure: unknown) => void = alertErrorMessage) {
  if (!openSignInIfRequired(failure, topNavigator, { attemptedPathAndParams: { staysOnScreen: true } }))
    show(failure);
}
