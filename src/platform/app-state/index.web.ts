import type { AppState } from './types';

export const appState: AppState = {
  current: () => (document.visibilityState === 'hidden' ? 'background' : 'active'),
  onChange(listener) {
    const report = () => listener(appState.current());
    // Of windows side by side none is ever hidden, so the focus tells which one the customer has left and comes back to.
    let isLeft = false;
    function onBlur() {
      // A frame of the page may have taken the focus.
      isLeft = !document.hasFocus();
      if (isLeft) listener('inactive');
    }
    function onFocus() {
      if (isLeft) report();
      isLeft = false;
    }
    document.addEventListener('visibilitychange', report);
    window.addEventListener('blur', onBlur);
    window.addEventListener('focus', onFocus);
    return () => {
      document.removeEventListener('visibilitychange', report);
      window.removeEventListener('blur', onBlur);
      window.removeEventListener('focus', onFocus);
    };
  },
};
