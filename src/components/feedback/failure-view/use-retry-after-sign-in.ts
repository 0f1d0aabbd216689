import { useEffect, useRef } from 'react';
import { useIsFocused, useNavigator } from '@/core/navigator';
import { useLatest } from '@/platform/use-latest';
import { signOutIfSessionExpired } from '@/services/account/expired-session';

/**
 * Returns the press handler for a retry button. If the session has expired, the handler opens the sign-in
 * first, and retries when the customer returns to this screen.
 */
export function useRetryAfterSignIn(failure: unknown, onRetry: () => void) {
  const navigator = useNavigator();
  const isFocused = useIsFocused();
  const onRetryRef = useLatest(onRetry);
  const isSigningInRef = useRef(false);
  useEffect(() => {
    if (!isFocused || !isSigningInRef.current) return;
    isSigningInRef.current = false;
    onRetryRef.current();
  }, [isFocused]);

  return () => {
    if (!signOutIfSessionExpired(failure)) return onRetry();
    isSigningInRef.current = navigator.navigate('LoginRegisterModal');
  };
}
