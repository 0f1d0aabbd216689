import { isRejectedByServer } from '@/api/error';
import { startPoll } from '@/api/poll';
import type { RequestScope } from '@/api/scope';
import { stateStore } from '@/core/store';

const INTERVAL = 3000;
const MAX_TRIES = 10;

/**
 * Repeats a failed request for the member's data in the background. Without it a member would look
 * like a guest, or show no or outdated points and rank, until the next launch.
 */
export function retryMemberRequest(run: RequestScope, load: (scope: RequestScope) => Promise<unknown>) {
  const currentToken = () => stateStore.getState().login.auth.token;
  const token = currentToken();
  startPoll({
    ownerScope: run,
    interval: INTERVAL,
    maxAttempts: MAX_TRIES,
    async check(scope) {
      if (token && currentToken() === token) await load(scope);
      return true;
    },
    onResult: () => {},
    isFatal: isRejectedByServer,
  });
}
