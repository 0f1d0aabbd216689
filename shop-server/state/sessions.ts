import { hashPassword } from '../seed/customers';
import type { Customer } from './records';
import type { Shop } from './shop';

/** Signs a customer out everywhere, except where a request comes from. */
export function endSessions({ sessions }: Shop, { id }: Customer, keptToken?: string) {
  for (const [token, userId] of sessions) if (userId === id && token !== keptToken) sessions.delete(token);
}

/** Whoever knew the old password is signed out. */
export function changePassword(shop: Shop, customer: Customer, password: string, keptToken?: string) {
  customer.passwordHash = hashPassword(password);
  endSessions(shop, customer, keptToken);
}
