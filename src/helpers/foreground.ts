import { appState } from '@/platform/app-state';
import type { State } from '@/platform/app-state/types';

/** Calls the listener whenever the application returns to the foreground. Returns the unsubscribe function. */
export function onForeground(listener: () => void) {
  let last: State = 'inactive';
  return appState.onChange((next) => {
    const hasReturned = last !== 'active' && next === 'active';
    last = next;
    if (hasReturned) listener();
  });
}
