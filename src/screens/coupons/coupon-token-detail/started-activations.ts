import { logger } from '@/core/logger';
import { storage } from '@/platform/storage';
import type { PartialToken } from './token-rules';

/**
 * Activating a token takes two requests: the first rules out giving it away, the second uses it. The device
 * stores the first step until the second has succeeded, because the server can't tell such a token from an
 * accepted gift, which needs no activation.
 */
const getStorageKey = ({ id }: PartialToken) => `coupons/activation/${id}`;
/** Changes with every use, so that using the token on another device also ends the activation. */
const getUsageState = ({ usageLeft }: PartialToken) => String(usageLeft ?? 0);

const logError = (error: unknown) => logger.error('Could not update the stored coupon activation', error);

export const storeActivation = (token: PartialToken) =>
  storage.values.set(getStorageKey(token), getUsageState(token)).catch(logError);

export const clearActivation = (token: PartialToken) =>
  storage.values.remove(getStorageKey(token)).catch(logError);

export const wasActivationStarted = async (token: PartialToken) =>
  token.transferState === 'completed' &&
  (await storage.values.get(getStorageKey(token))) === getUsageState(token);
