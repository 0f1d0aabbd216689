import { isRejectedByServer } from '@/api/error';
import { startPoll } from '@/api/poll';
import type { RequestScope } from '@/api/scope';
import { stateStore } from '@/core/store';

/** Waits 3, 6, 12, 24 and 48 seconds before the retries, so that a server can recover from an outage. */
const RETRY_OPTIONS = { interval: 3000, doublesInterval: true, maxAttempts: 5 };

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
    ...RETRY_OPTIONS,
    async check(scope) {
      if (token && getCurrentToken() === token) await load(scope);
      return true;
    },
    onResult: () => {},
    isFatal: isRejectedByServer,
  });
}
