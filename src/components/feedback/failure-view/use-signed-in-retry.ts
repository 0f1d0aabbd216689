import { useEffect, useRef } from 'react';
import type { ApiError } from '@/core/api-error';
import { useIsFocused, useNavigator } from '@/core/navigator';
import { stateStore } from '@/core/store';
import { logoutUserAction } from '@/services/account/user-actions';

const SIGNED_OUT = 401;

/**
 * A retry cannot help when the server has ended the sign-in, as after a change of password on another device. The
 * customer signs in first, and the retry follows on the way back.
 */
export function useSignedInRetry(failure: unknown, onRetry: () => void) {
  const navigator = useNavigator();
  const isFocused = useIsFocused();
  const latest = useRef(onRetry);
  latest.current = onRetry;
  const isSigningIn = useRef(false);
  useEffect(() => {
    if (!isFocused || !isSigningIn.current) return;
    isSigningIn.current = false;
    latest.current();
  }, [isFocused]);

  return () => {
    if ((failure as ApiError | undefined)?.generalError?.code !== SIGNED_OUT) return onRetry();
    if (stateStore.getState().login.auth.userId) stateStore.dispatch(logoutUserAction());
    isSigningIn.current = navigator.navigate('LoginRegisterModal');
  };
}
