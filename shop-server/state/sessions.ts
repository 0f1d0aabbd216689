import { hashPassword } from '../seed/customers';
import type { Customer } from './records';
import type { Shop } from './shop';

/** Ends all of the customer's sessions, except the session with `currentToken`. */
export function endSessions({ sessions }: Shop, { id }: Customer, currentToken?: string) {
  for (const [token, userId] of sessions) if (userId === id && token !== currentToken) sessions.delete(token);
}

/** Changes the password and signs the customer out on all other devices. */
export function changePassword(shop: Shop, customer: Customer, password: string, currentToken?: string) {
  customer.passwordHash = hashPassword(password);
  endSessions(shop, customer, currentToken);
}
