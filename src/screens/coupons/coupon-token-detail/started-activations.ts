import { logger } from '@/core/logger';
import { storage } from '@/platform/storage';
import type { PartialToken } from './token-rules';

/**
 * Returns the storage key of an unfinished activation. Activating a token takes two requests: the first makes
 * the token non-transferable, and the second uses it. After the first, the server can't tell the token from
 * an accepted gift, which needs no activation, so the device has to remember the difference.
 */
const getStorageKey = ({ id }: PartialToken) => `coupons/activation/${id}`;
/**
 * Returns the value to store. It changes with every use, so using the token on another device also ends the
 * activation.
 */
const getUsageState = ({ usageLeft }: PartialToken) => String(usageLeft ?? 0);

const logError = (error: unknown) => logger.error('Could not update the stored coupon activation', error);

export const storeStartedActivation = (token: PartialToken) =>
  storage.values.set(getStorageKey(token), getUsageState(token)).catch(logError);

export const clearStartedActivation = (token: PartialToken) =>
  storage.values.remove(getStorageKey(token)).catch(logError);

export const wasActivationStarted = async (token: PartialToken) =>
  token.transferState === 'completed' &&
  (await storage.values.get(getStorageKey(token))) === getUsageState(token);
