import type { ApiError } from '@/core/api-error';
import { stateStore } from '@/core/store';
import { alertErrorMessage } from '@/helpers/errors';
import { keepOrder } from './interrupted-order';
import { logoutUserAction } from './user-actions';

const SIGNED_OUT = 401;

/** Whether a failure says that the server has ended the sign-in. Then the customer is told, and is a guest. */
export function isSignInEnded(failure: unknown): boolean {
  const isEnded = (failure as ApiError | undefined)?.generalError?.code === SIGNED_OUT;
  if (isEnded && stateStore.getState().login.auth.userId) {
    keepOrder();
    stateStore.dispatch(logoutUserAction());
    alertErrorMessage(failure);
  }
  return isEnded;
}
