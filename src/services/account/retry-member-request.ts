import { isRejectedByServer } from '@/api/error';
import { startPoll } from '@/api/poll';
import type { RequestScope } from '@/api/scope';
import { stateStore } from '@/core/store';

const RETRY_INTERVAL = 3000;
const MAX_ATTEMPTS = 10;

/**
 * Retries a failed request for member data in the background. Otherwise, the app would treat the member as a
 * guest or show outdated points until the next launch.
 */
export function retryMemberRequest(
  requestScope: RequestScope,
  load: (scope: RequestScope) => Promise<unknown>,
) {
  const getCurrentToken = () => stateStore.getState().login.auth.token;
  const token = getCurrentToken();
  startPoll({
    ownerScope: requestScope,
    interval: RETRY_INTERVAL,
    maxAttempts: MAX_ATTEMPTS,
    async check(scope) {
      if (token && getCurrentToken() === token) await load(scope);
      return true;
    },
    onResult: () => {},
    isFatal: isRejectedByServer,
  });
}
