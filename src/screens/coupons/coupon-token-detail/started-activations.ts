import { logger } from '@/core/logger';
import { storage } from '@/platform/storage';
import type { PartialToken } from './token-rules';

/**
 * Returns the key under which the device stores an unfinished activation. Activating a token takes two
 * requests: the first makes the token non-transferable, and the second uses it. After the first request, the
 * server's response looks the same as for an accepted gift, which needs no activation. The stored entry
 * distinguishes the two.
 */
const getStorageKey = ({ id }: PartialToken) => `coupons/activation/${id}`;
/**
 * Returns the value to store: the number of remaining uses. If the token is then used on another device, the
 * value no longer matches, so the activation counts as finished.
 */
const serializeUsageLeft = ({ usageLeft }: PartialToken) => String(usageLeft ?? 0);

const logError = (error: unknown) => logger.error('Could not update the stored coupon activation', error);

export const storeStartedActivation = (token: PartialToken) =>
  storage.values.set(getStorageKey(token), serializeUsageLeft(token)).catch(logError);

export const clearStartedActivation = (token: PartialToken) =>
  storage.values.remove(getStorageKey(token)).catch(logError);

export const wasActivationStarted = async (token: PartialToken) =>
  token.transferState === 'completed' &&
  (await storage.values.get(getStorageKey(token))) === serializeUsageLeft(token);
