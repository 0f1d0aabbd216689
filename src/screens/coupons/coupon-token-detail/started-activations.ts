import { logger } from '@/core/logger';
import { storage } from '@/platform/storage';
import type { ShownToken } from './token-rules';

/**
 * An activation first ends the possibility of giving the token away, and then uses it. The device remembers the
 * first step until the second has succeeded, since the server's record does not tell such a token from an accepted
 * gift, whose code needs no activation.
 */
const keyOf = ({ id }: ShownToken) => `coupons/activation/${id}`;
/** Changes with every use, so that a use on another device ends the activation as well. */
const stateOf = ({ usageLeft }: ShownToken) => String(usageLeft ?? 0);

const log = (error: unknown) => logger.error('The activation cannot be remembered', error);

export const rememberActivation = (token: ShownToken) =>
  storage.values.set(keyOf(token), stateOf(token)).catch(log);

export const forgetActivation = (token: ShownToken) => storage.values.remove(keyOf(token)).catch(log);

export const wasActivationStarted = async (token: ShownToken) =>
  token.transferState === 'completed' && (await storage.values.get(keyOf(token))) === stateOf(token);
