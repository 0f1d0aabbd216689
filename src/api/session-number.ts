import { stateStore } from '@/core/store';

let lastToken: string | null = null;
let sessionCount = 0;

/** Returns a number that identifies the session without revealing its token, or `undefined` for guests. */
export function getSessionNumber(): number | undefined {
  const currentToken = stateStore.getState().login.auth.token;
  if (!currentToken) return undefined;
  if (currentToken !== lastToken) {
    lastToken = currentToken;
    sessionCount += 1;
  }
  return sessionCount;
}
