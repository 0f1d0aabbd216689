import dayjs from 'dayjs';
import { hashPassword } from '../seed/customers';
import type { Customer } from '../state/records';
import { changePassword, endSessions } from '../state/sessions';
import type { Shop } from '../state/shop';
import { userView } from '../views/customers';
import type { Routes } from '../wire/edge';
import { ErrorResponse, notFound } from '../wire/errors';
import { isPhone, phoneDigits } from '../wire/phone';
import type { Json, ShopRequest } from '../wire/shop-request';
import { defineText, formatAmount, type Text } from '../wire/text';
import {
  byEmail,
  byPhone,
  emailIsProven,
  passwordErrors,
  personalChanges,
  phoneIsProven,
  settingOf,
  spendCodes,
  wrongCode,
} from './sign-in';

/** Customers see themselves and nobody else. */
export function oneself(req: ShopRequest): Customer {
  const customer = req.requireMember();
  if (customer.id !== req.getId()) throw notFound();
  return customer;
}

const inUse = defineText('This is already in use.', '此資料已被使用。');

function contactErrors(shop: Shop, customer: Customer, sent: Json) {
  const errors: Record<string, Text> = {};
  const { phone, email } = sent;
  if (phone && phoneDigits(phone) !== phoneDigits(customer.phone)) {
    if (!isPhone(phone))
      errors.phone = defineText('This is not a valid phone number.', '電話號碼格式不正確。');
    else if (byPhone(shop, phone)) errors.phone = inUse;
    // The form's field for the SMS code is called token, and errors find their field by its name.
    else if (!phoneIsProven(shop, phone, sent.smsToken)) errors.token = wrongCode;
  }
  if (email && email.trim().toLowerCase() !== customer.email.toLowerCase()) {
    if (byEmail(shop, email)) errors.email = inUse;
    else if (settingOf(shop, 'account.email_token.required_for_email_update')) {
      if (!emailIsProven(shop, email, sent.emailToken)) errors.emailToken = wrongCode;
    }
  }
  return errors;
}

function passwordChangeErrors(customer: Customer, sent: Json): Record<string, Text> {
  if (sent.password === undefined) return {};
  if (customer.passwordHash && customer.passwordHash !== hashPassword(String(sent.currentPassword))) {
    return { currentPassword: defineText('This password is wrong.', '密碼不正確。') };
  }
  return passwordErrors(sent);
}

function referralErrors({ users }: Shop, customer: Customer, code: unknown): Record<string, Text> {
  if (!code || code === customer.affiliatedUserMembershipCode) return {};
  const name = 'affiliatedUserMembershipCode';
  if (customer.affiliatedUserMembershipCode) {
    return { [name]: defineText('You have used a referral code already.', '您已使用過推薦碼。') };
  }
  return users.some((user) => user !== customer && user.membershipCode === code)
    ? {}
    : { [name]: defineText('We do not know this referral code.', '找不到此推薦碼。') };
}

function change(req: ShopRequest) {
  const customer = oneself(req);
  const { shop } = req;
  const sent = req.getPayload('user');
  const errors = {
    ...passwordChangeErrors(customer, sent),
    ...referralErrors(shop, customer, sent.affiliatedUserMembershipCode),
    ...contactErrors(shop, customer, sent),
  };
  if (Object.keys(errors).length) throw new ErrorResponse(422, { fields: { user: errors } });
  spendCodes(shop, sent);
  Object.assign(customer, personalChanges(sent));
  if (sent.screenName) customer.alias = String(sent.screenName);
  if (typeof sent.phone === 'string') customer.phone = sent.phone && `+${phoneDigits(sent.phone)}`;
  if (typeof sent.email === 'string' && sent.email.trim() !== customer.email) {
    Object.assign(customer, { email: sent.email.trim(), isSysGeneratedEmail: false });
  }
  if (sent.password !== undefined) changePassword(shop, customer, sent.password, req.token);
  if (sent.mergeMeta) customer.meta = { ...customer.meta, ...sent.mergeMeta };
  customer.affiliatedUserMembershipCode ??= sent.affiliatedUserMembershipCode || null;
  return { user: userView(customer, req) };
}

/** What was spent within the asked days; only for those who ask. */
function spending(req: ShopRequest) {
  const since = req.getParam('order_confirmed_at_gteq');
  if (!since) return undefined;
  const until = req.getParam('order_confirmed_at_lteq');
  const from = dayjs(since).startOf('day').toDate();
  const to = until ? dayjs(until).endOf('day').toDate() : req.shop.clock.now();
  const total = req.shop.orders
    .filter(({ userId, state }) => userId === req.getId() && ['confirmed', 'completed'].includes(state))
    .filter(({ confirmedAt }) => confirmedAt && confirmedAt >= from && confirmedAt <= to)
    .reduce((sum, { prices }) => sum + prices.total, 0);
  return [{ confirmedOrderTotalPrice: formatAmount(total), orderConfirmedAtGteq: since }];
}

/** Everything that belongs to a customer goes with the account. */
function remove(req: ShopRequest) {
  const customer = oneself(req);
  const { id } = customer;
  const { shop } = req;
  endSessions(shop, customer);
  shop.users = shop.users.filter((user) => user.id !== id);
  shop.carts = shop.carts.filter(({ userId }) => userId !== id);
  return {};
}

export const customerRoutes: Routes = {
  'GET users/:id': (req) => ({
    user: { ...userView(oneself(req), req), orderPriceInformation: spending(req) },
  }),
  'PUT users/:id': change,
  'DELETE users/:id': remove,
};
