import { useEffect, useRef } from 'react';
import { useIsFocused, useNavigator } from '@/core/navigator';
import { signOutIfSessionExpired } from '@/services/account/expired-session';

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
    if (!signOutIfSessionExpired(failure)) return onRetry();
    isSigningIn.current = navigator.navigate('LoginRegisterModal');
  };
}
