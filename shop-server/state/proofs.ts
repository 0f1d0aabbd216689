import { randomInt, randomUUID } from 'node:crypto';
import { ErrorResponse } from '../wire/errors';
import type { Customer, Message, Proof } from './records';
import type { Shop } from './shop';

export function sendMessage(shop: Shop, message: Omit<Message, 'id' | 'sentAt'>) {
  shop.messages.unshift({ ...message, id: shop.nextId('message'), sentAt: shop.clock.now() });
}

/** Where a message reaches a customer: whoever signed up by phone may have no e-mail address. */
export const contactOf = ({ email, isSysGeneratedEmail, phone }: Customer) =>
  email && !isSysGeneratedEmail
    ? ({ kind: 'E-mail', to: email } as const)
    : ({ kind: 'SMS', to: phone } as const);

/** Makes a secret; codes that are typed in have six digits. */
export function createProof(
  shop: Shop,
  kind: Proof['kind'],
  subject: string,
  { minutes = 5, typed = false, confirmed = true } = {},
): string {
  const secret = typed ? String(randomInt(1_000_000)).padStart(6, '0') : randomUUID();
  const now = shop.clock.now();
  shop.proofs.unshift({ kind, secret, subject, sentAt: now, expiresAt: shop.clock.in(minutes), confirmed });
  return secret;
}

interface Finding {
  secret: unknown;
  subject?: string;
  /** Leaves the proof in force. */
  keep?: boolean;
}

/** The proof with this secret, which is then used up. */
export function spendProof(shop: Shop, kinds: Proof['kind'][], { secret, subject, keep = false }: Finding) {
  const index = shop.proofs.findIndex(
    (proof) =>
      kinds.includes(proof.kind) &&
      proof.secret === secret &&
      (subject === undefined || proof.subject === subject) &&
      proof.expiresAt > shop.clock.now(),
  );
  const proof = shop.proofs[index];
  if (proof?.confirmed && !keep) shop.proofs.splice(index, 1);
  return proof;
}

/** Refuses another code within the waiting time that the settings name. */
export function assertResendAllowed(shop: Shop, kind: 'sms' | 'email', subject: string) {
  const seconds = Number(
    shop.settings.find(({ name }) => name === `account.${kind}_token.resend_interval`)?.value,
  );
  const last = shop.proofs.find((proof) => proof.kind === kind && proof.subject === subject);
  if (last && shop.clock.now().getTime() - last.sentAt.getTime() < seconds * 1000) {
    throw new ErrorResponse(kind === 'sms' ? 10004 : 10007);
  }
}
