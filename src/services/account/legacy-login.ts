import { AUTH_INIT_APP } from '@/core/action-types';
import { logger } from '@/core/logger';
import { stateStore } from '@/core/store';
import { storage } from '@/platform/storage';

const KEYS = ['auth_token', 'user_id', 'cart_id'] as const;

/** Takes over the login that an earlier generation of the application has left on the device. */
export async function importLegacyLogin() {
  if (stateStore.getState().login.auth.token) return;
  try {
    const [authToken, storedId, cartId] = await Promise.all(KEYS.map((key) => storage.values.get(key)));
    if (!authToken) return;
    // The next sign-in gives a number, and must be recognised as the same customer's.
    const userId = Number(storedId) || storedId;
    stateStore.dispatch({ type: AUTH_INIT_APP, authToken, userId, cartId });
    await Promise.all(KEYS.map((key) => storage.values.remove(key)));
  } catch (failure) {
    logger.warn('The login of an earlier version cannot be taken over', failure);
  }
}
