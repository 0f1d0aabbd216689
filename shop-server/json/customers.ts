/*
 * Turns a customer record into the JSON of a user and supplies the points, QR code and name
 * helpers that go with it. toUserJson gathers the record's own fields and adds derived ones: the
 * full name, referral totals, avatar URLs, a new QR code and the count of usable coupon tokens.
 * The points balance is separate from that and rests on the filtered list of unspent transactions.
 */
import { randomUUID } from 'node:crypto';
import { getUsableTokens } from '../state/coupons';
import type { Customer } from '../state/records';
import type { Shop } from '../state/shop';
import { toPhoneData } from '../wire/phone';
import { getPictureUrl } from '../wire/pictures';
import type { ShopRequest } from '../wire/shop-request';
import { formatAmount, roundToCents } from '../wire/text';

/** Returns the transactions whose points the customer can still spend, sorted by expiry date. */
export const getUnspentTransactions = ({ pointTransactions, clock }: Shop, userId: number) =>
  pointTransactions
    .filter(
      (transaction) =>
        transaction.userId === userId &&
        transaction.unspentPoints > 0 &&
        (!transaction.expireAt || transaction.expireAt > clock.now()),
    )
    .sort(
      (transaction, other) =>
        (transaction.expireAt?.getTime() ?? Infinity) - (other.expireAt?.getTime() ?? Infinity),
    );

/**
 * Rounds once, after adding up, because fractional points pick up floating-point noise: 0.1 + 0.2
 * gives 0.30000000000000004. Expired transactions are already filtered out, and a customer without
 * any transactions gets a sum of 0.
 */
export const getPointsBalance = (shop: Shop, userId: number) =>
  roundToCents(
    getUnspentTransactions(shop, userId).reduce((sum, transaction) => sum + transaction.unspentPoints, 0),
  );

/**
 * Creates a QR code that identifies the customer to a store or to another customer. The code expires after a
 * minute.
 */
export const createCustomerQrCode = (shop: Shop) => ({
  qrCodeValue: `LV-${randomUUID()}`,
  expiresAt: shop.clock.minutesFromNow(1),
});

/** Returns the customer's full name. Chinese names start with the family name and contain no space. */
export const getFullName = ({ firstName, lastName }: Pick<Customer, 'firstName' | 'lastName'>) =>
  /^\p{Script=Han}+$/u.test(lastName + firstName)
    ? lastName + firstName
    : [firstName, lastName].filter(Boolean).join(' ');

export function toAffiliationJson({ users }: Shop, customer: Customer) {
  // Adds referrals found among the shop's users to the count stored on the customer. With 3 stored
  // and 2 users carrying this membership code, the total is 5.
  const newReferralCount = users.filter(
    (user) => user.affiliatedUserMembershipCode === customer.membershipCode,
  ).length;
  const { customers, buyers, spending } = customer.referrals;
  return {
    totalAffiliatedUserCount: customers + newReferralCount,
    totalPurchasedAffiliatedUserCount: buyers,
    affiliatedUsersSpending: spending.map(({ month, year, amount }) => ({
      month,
      year,
      totalSpending: formatAmount(amount),
    })),
  };
}

const toAvatarJson = ({ avatarKey }: Customer) => {
  // Without an avatarKey this is falsy and both sizes fall back to the stock avatar. An uploaded
  // picture uses one URL for both sizes.
  const uploadedPictureUrl = avatarKey && `{{origin}}/dev/uploads/${avatarKey}`;
  return {
    thumbnail: uploadedPictureUrl || getPictureUrl('avatar', 'thumbnail'),
    large: uploadedPictureUrl || getPictureUrl('avatar', 'mobileLarge'),
  };
};

export function toUserJson(customer: Customer, req: ShopRequest) {
  const { shop } = req;
  // Created once and used for both qrCodeValue and qrCodeData. A second call would produce another
  // UUID, and the two fields would disagree.
  const qrCodeData = createCustomerQrCode(shop);
  const { id, uuid, salutation, firstName, lastName, alias, gender, dateOfBirth, email, phone, locale } =
    customer;
  // Fields are listed one by one because spreading the customer would also send passwordHash and
  // the contents of socialAccounts. Only a boolean and the provider names leave here.
  return {
    id,
    uuid,
    isGuest: false,
    name: getFullName(customer),
    alias,
    screenName: alias,
    salutation,
    firstName,
    lastName,
    gender,
    dateOfBirth,
    email,
    isSysGeneratedEmail: customer.isSysGeneratedEmail,
    phone,
    phoneData: toPhoneData(phone),
    locale,
    roles: customer.roles,
    meta: customer.meta,
    avatarImage: toAvatarJson(customer),
    membershipCode: customer.membershipCode,
    affiliatedUserMembershipCode: customer.affiliatedUserMembershipCode,
    affiliationData: toAffiliationJson(shop, customer),
    qrCodeValue: qrCodeData.qrCodeValue,
    qrCodeData,
    passwordSetByUser: customer.passwordHash !== null,
    connectedSocialLoginProviders: Object.keys(customer.socialAccounts),
    usableCouponTokenCount: getUsableTokens(shop, id).length,
  };
}
