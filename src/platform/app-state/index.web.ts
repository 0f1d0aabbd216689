import type { AppState } from './types';

export const appState: AppState = {
  current: () => (document.visibilityState === 'hidden' ? 'background' : 'active'),
  onChange(listener) {
    const reportState = () => listener(appState.current());
    // Use the focus to detect when the customer leaves this window and returns to it, because windows side by
    // side are never hidden.
    let hasLostFocus = false;
    function onBlur() {
      // Ignore this if a frame inside the page has taken the focus.
      hasLostFocus = !document.hasFocus();
      if (hasLostFocus) listener('inactive');
    }
    function onFocus() {
      if (hasLostFocus) reportState();
      hasLostFocus = false;
    }
    document.addEventListener('visibilitychange', reportState);
    window.addEventListener('blur', onBlur);
    window.addEventListener('focus', onFocus);
    return () => {
      document.removeEventListener('visibilitychange', reportState);
      window.removeEventListener('blur', onBlur);
      window.removeEventListener('focus', onFocus);
    };
  },
};
