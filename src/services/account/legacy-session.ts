import { AUTH_INIT_APP } from '@/core/action-types';
import { logger } from '@/core/logger';
import { stateStore } from '@/core/store';
import { storage } from '@/platform/storage';

const STORAGE_KEYS = ['auth_token', 'user_id', 'cart_id'] as const;

/** Imports the session that an old app version has stored on the device. */
export async function importLegacySession() {
  if (stateStore.getState().login.auth.token) return;
  try {
    const [authToken, storedUserId, cartId] = await Promise.all(
      STORAGE_KEYS.map((key) => storage.values.get(key)),
    );
    if (!authToken) return;
    // Convert the user ID to a number, as in sign-in responses. Otherwise, the app would mistake the same
    // customer for someone else at the next sign-in.
    const userId = Number(storedUserId) || storedUserId;
    stateStore.dispatch({ type: AUTH_INIT_APP, authToken, userId, cartId });
    await Promise.all(STORAGE_KEYS.map((key) => storage.values.remove(key)));
  } catch (failure) {
    logger.warn('Failed to import the session of an old app version', failure);
  }
}
