import { stateStore } from '@/core/store';

let token: string | null = null;
let count = 0;

/** Tells the present login from earlier ones where its token must not be seen. A guest has no number. */
export function getSessionNumber(): number | undefined {
  const present = stateStore.getState().login.auth.token;
  if (!present) return undefined;
  if (present !== token) {
    token = present;
    count += 1;
  }
  return count;
}
