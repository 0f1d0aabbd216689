import { randomInt, randomUUID } from 'node:crypto';
import { ErrorResponse } from '../wire/errors';
import type { Customer, Message, VerificationCode } from './records';
import type { Shop } from './shop';

export function sendMessage(shop: Shop, message: Omit<Message, 'id' | 'sentAt'>) {
  shop.messages.unshift({ ...message, id: shop.nextId('message'), sentAt: shop.clock.now() });
}

/** Returns the customer's e-mail address, or their phone number if they haven't entered an e-mail address. */
export const getMessageRecipient = ({ email, isSysGeneratedEmail, phone }: Customer) =>
  email && !isSysGeneratedEmail
    ? ({ kind: 'E-mail', to: email } as const)
    : ({ kind: 'SMS', to: phone } as const);

/** Creates a verification code: six digits if the customer has to type it, otherwise a UUID. */
export function createVerificationCode(
  shop: Shop,
  kind: VerificationCode['kind'],
  subject: string,
  { minutes = 5, typed = false, confirmed = true } = {},
): string {
  const code = typed ? String(randomInt(1_000_000)).padStart(6, '0') : randomUUID();
  const now = shop.clock.now();
  shop.verificationCodes.unshift({
    kind,
    code,
    subject,
    sentAt: now,
    expiresAt: shop.clock.minutesFromNow(minutes),
    confirmed,
  });
  return code;
}

interface VerificationCodeQuery {
  code: unknown;
  subject?: string;
  /** Whether the code stays valid after this check. */
  keepValid?: boolean;
}

/**
 * Returns the matching verification code if it hasn't expired. A confirmed code can only be redeemed once,
 * unless `keepValid` is set.
 */
export function redeemVerificationCode(
  shop: Shop,
  kinds: VerificationCode['kind'][],
  { code, subject, keepValid = false }: VerificationCodeQuery,
) {
  const index = shop.verificationCodes.findIndex(
    (item) =>
      kinds.includes(item.kind) &&
      item.code === code &&
      (subject === undefined || item.subject === subject) &&
      item.expiresAt > shop.clock.now(),
  );
  const verificationCode = shop.verificationCodes[index];
  if (verificationCode?.confirmed && !keepValid) shop.verificationCodes.splice(index, 1);
  return verificationCode;
}

/** Rejects a request for another verification code until the resend interval from the settings has passed. */
export function assertResendAllowed(shop: Shop, kind: 'sms' | 'email', subject: string) {
  const resendIntervalInSeconds = Number(
    shop.settings.find(({ name }) => name === `account.${kind}_token.resend_interval`)?.value,
  );
  const lastCode = shop.verificationCodes.find((item) => item.kind === kind && item.subject === subject);
  if (lastCode && shop.clock.now().getTime() - lastCode.sentAt.getTime() < resendIntervalInSeconds * 1000) {
    throw new ErrorResponse(kind === 'sms' ? 10004 : 10007);
  }
}
