import { isRejectedByServer } from '@/api/error';
import { startPoll } from '@/api/poll';
import type { RequestScope } from '@/api/scope';
import { stateStore } from '@/core/store';

const INTERVAL = 3000;
const MAX_ATTEMPTS = 10;

/**
 * Retries a failed request for the member's data in the background. Without a retry, the member would look
 * like a guest, or see missing or outdated points and ranks, until the next launch.
 */
export function retryMemberRequest(
  requestScope: RequestScope,
  load: (scope: RequestScope) => Promise<unknown>,
) {
  const getCurrentToken = () => stateStore.getState().login.auth.token;
  const token = getCurrentToken();
  startPoll({
    ownerScope: requestScope,
    interval: INTERVAL,
    maxAttempts: MAX_ATTEMPTS,
    async check(scope) {
      if (token && getCurrentToken() === token) await load(scope);
      return true;
    },
    onResult: () => {},
    isFatal: isRejectedByServer,
  });
}
