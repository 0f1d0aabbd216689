/*
 * Lets signed-in customers read, change and delete their own account. The three routes all pass
 * through `requireOwnAccount`, so the id in the path can only name the customer's own record. An
 * update runs in two phases: helpers return errors keyed by form field, and the record is changed
 * only if there are none. A read adds the customer's spending, which is summed from the shop's
 * orders on request.
 */
import dayjs from 'dayjs';
import { toUserJson } from '../json/customers';
import { hashPassword } from '../seed/customers';
import type { Customer } from '../state/records';
import { changePassword, endSessions } from '../state/sessions';
import type { Shop } from '../state/shop';
import { createNotFoundError, ErrorResponse } from '../wire/errors';
import { getPhoneDigits, isPhoneNumber } from '../wire/phone';
import type { Routes } from '../wire/routing';
import type { Json, ShopRequest } from '../wire/shop-request';
import { defineText, formatAmount, type Text } from '../wire/text';
import {
  findCustomerByEmail,
  findCustomerByPhone,
  getPasswordErrors,
  getPersonalDetails,
  getSettingValue,
  invalidateCodes,
  isEmailVerified,
  isPhoneVerified,
  wrongCodeMessage,
} from './sign-in';

/** Returns the signed-in customer. Responds with 404 if the request is for another customer's account. */
export function requireOwnAccount(req: ShopRequest): Customer {
  // Only the two ids are compared and no lookup takes place, so the response is the same whether
  // or not the other account exists.
  const customer = req.requireMember();
  if (customer.id !== req.getId()) throw createNotFoundError();
  return customer;
}

const inUseMessage = defineText('This is already in use.', '此資料已被使用。');

function getContactErrors(shop: Shop, customer: Customer, payload: Json) {
  const errors: Record<string, Text> = {};
  const { phone, email } = payload;
  // A number that yields the same digits as the stored one counts as unchanged and needs no SMS
  // code. For a new number, the checks run in order (format, already in use, code) and only the
  // first failure is reported.
  if (phone && getPhoneDigits(phone) !== getPhoneDigits(customer.phone)) {
    if (!isPhoneNumber(phone))
      errors.phone = defineText('This is not a valid phone number.', '電話號碼格式不正確。');
    else if (findCustomerByPhone(shop, phone)) errors.phone = inUseMessage;
    // Report this error for the field `token` instead of `smsToken`, because the SMS code field in the app's
    // form is called `token`.
    else if (!isPhoneVerified(shop, phone, payload.smsToken)) errors.token = wrongCodeMessage;
  }
  // Differences in case or surrounding spaces don't count as a new address here, so they need no
  // code.
  if (email && email.trim().toLowerCase() !== customer.email.toLowerCase()) {
    if (findCustomerByEmail(shop, email)) errors.email = inUseMessage;
    else if (getSettingValue(shop, 'account.email_token.required_for_email_update')) {
      // The code is only demanded while the setting above is on. Otherwise, any address that isn't
      // in use is accepted.
      if (!isEmailVerified(shop, email, payload.emailToken)) errors.emailToken = wrongCodeMessage;
    }
  }
  return errors;
}

function getPasswordChangeErrors(customer: Customer, payload: Json): Record<string, Text> {
  // A missing password means that the customer isn't changing it. An empty string is not missing
  // and still goes through the checks below.
  if (payload.password === undefined) return {};
  // A customer without a stored hash has no current password to confirm, so this check is skipped.
  if (customer.passwordHash && customer.passwordHash !== hashPassword(String(payload.currentPassword))) {
    return { currentPassword: defineText('This password is wrong.', '密碼不正確。') };
  }
  return getPasswordErrors(payload);
}

function getReferralErrors({ users }: Shop, customer: Customer, code: unknown): Record<string, Text> {
  // Sending the stored code again is accepted, so a form can be resubmitted with it. A different
  // code is refused once one is stored.
  if (!code || code === customer.affiliatedUserMembershipCode) return {};
  const field = 'affiliatedUserMembershipCode';
  if (customer.affiliatedUserMembershipCode) {
    return { [field]: defineText('You have used a referral code already.', '您已使用過推薦碼。') };
  }
  // The customer's own record is left out of the search, so their own code is reported as unknown.
  return users.some((user) => user !== customer && user.membershipCode === code)
    ? {}
    : { [field]: defineText('We do not know this referral code.', '找不到此推薦碼。') };
}

function updateCustomer(req: ShopRequest) {
  const customer = requireOwnAccount(req);
  const { shop } = req;
  const payload = req.getPayload('user');
  const errors = {
    ...getPasswordChangeErrors(customer, payload),
    ...getReferralErrors(shop, customer, payload.affiliatedUserMembershipCode),
    ...getContactErrors(shop, customer, payload),
  };
  // This has to come before the first assignment. A rejected request then leaves the record
  // unchanged and doesn't invalidate any codes.
  if (Object.keys(errors).length) throw new ErrorResponse(422, { fieldErrors: { user: errors } });
  invalidateCodes(shop, payload);
  Object.assign(customer, getPersonalDetails(payload));
  if (payload.screenName) customer.alias = String(payload.screenName);
  // An empty string stays empty instead of becoming a lone `+`, so it removes the number.
  if (typeof payload.phone === 'string')
    customer.phone = payload.phone && `+${getPhoneDigits(payload.phone)}`;
  // Unlike the check in `getContactErrors`, this comparison is case-sensitive, so a change of
  // capitals alone is also stored.
  if (typeof payload.email === 'string' && payload.email.trim() !== customer.email) {
    Object.assign(customer, { email: payload.email.trim(), isSysGeneratedEmail: false });
  }
  if (payload.password !== undefined) changePassword(shop, customer, payload.password, req.authToken);
  // The merge is shallow: keys that aren't sent stay, and a nested object that is sent replaces
  // the old one as a whole.
  if (payload.mergeMeta) customer.meta = { ...customer.meta, ...payload.mergeMeta };
  customer.affiliatedUserMembershipCode ??= payload.affiliatedUserMembershipCode || null;
  return { user: toUserJson(customer, req) };
}

/**
 * Returns how much the customer spent in the requested period, or undefined if the request has no start date.
 */
function getSpending(req: ShopRequest) {
  const startDate = req.getParam('order_confirmed_at_gteq');
  if (!startDate) return undefined;
  const endDate = req.getParam('order_confirmed_at_lteq');
  // The period covers whole days, so an end date of the 31st still includes an order confirmed
  // that evening. Without an end date, the period runs up to the shop clock's current time.
  const startTime = dayjs(startDate).startOf('day').toDate();
  const endTime = endDate ? dayjs(endDate).endOf('day').toDate() : req.shop.clock.now();
  const total = req.shop.orders
    .filter(({ userId, state }) => userId === req.getId() && ['confirmed', 'completed'].includes(state))
    .filter(({ confirmedAt }) => confirmedAt && confirmedAt >= startTime && confirmedAt <= endTime)
    .reduce((sum, { prices }) => sum + prices.total, 0);
  return [{ confirmedOrderTotalPrice: formatAmount(total), orderConfirmedAtGteq: startDate }];
}

function deleteAccount(req: ShopRequest) {
  const customer = requireOwnAccount(req);
  const { id } = customer;
  const { shop } = req;
  // The customer is still in `shop.users` at this point. The lists below are replaced with new
  // arrays, so read them through `shop` instead of keeping a reference.
  endSessions(shop, customer);
  shop.users = shop.users.filter((user) => user.id !== id);
  shop.carts = shop.carts.filter(({ userId }) => userId !== id);
  return {};
}

export const customerRoutes: Routes = {
  'GET users/:id': (req) => ({
    user: { ...toUserJson(requireOwnAccount(req), req), orderPriceInformation: getSpending(req) },
  }),
  'PUT users/:id': updateCustomer,
  'DELETE users/:id': deleteAccount,
};
