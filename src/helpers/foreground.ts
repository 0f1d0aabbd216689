import { appState } from '@/platform/app-state';
import type { State } from '@/platform/app-state/types';

/** Calls the listener whenever the app returns to the foreground. Returns the unsubscribe function. */
export function onForeground(listener: () => void) {
  let previousState: State = 'inactive';
  return appState.onChange((nextState) => {
    const hasReturned = previousState !== 'active' && nextState === 'active';
    previousState = nextState;
    if (hasReturned) listener();
  });
}
