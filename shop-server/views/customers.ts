/*
 * Builds the account data of a customer from the stored record and from what the shop holds about
 * that customer. The points balance, the coupon count and the scan code are worked out on each
 * call against the shop's clock, so two calls can differ although no record has changed. The
 * helpers for points, names and scan codes are exported for use apart from the full view.
 */
import { randomUUID } from 'node:crypto';
import { usableTokens } from '../state/coupons';
import type { Customer } from '../state/records';
import type { Shop } from '../state/shop';
import { phoneData } from '../wire/phone';
import { pictureUrl } from '../wire/pictures';
import type { ShopRequest } from '../wire/shop-request';
import { formatAmount, roundToCents } from '../wire/text';

/** The lots that can still be spent, those that expire first in front. */
export const openLots = ({ pointTransactions, clock }: Shop, userId: number) =>
  pointTransactions
    .filter(
      (lot) =>
        lot.userId === userId && lot.unspentPoints > 0 && (!lot.expireAt || lot.expireAt > clock.now()),
    )
    .sort((one, other) => (one.expireAt?.getTime() ?? Infinity) - (other.expireAt?.getTime() ?? Infinity));

/**
 * Unspent parts of lots can be fractions, and adding those as floating point drifts (0.1 + 0.2
 * gives 0.30000000000000004), so the sum is rounded once at the end. A customer without open lots
 * has 0.
 */
export const pointsOf = (shop: Shop, userId: number) =>
  roundToCents(openLots(shop, userId).reduce((sum, lot) => sum + lot.unspentPoints, 0));

/** A code that a till or another customer scans; it counts for a minute and is never the same twice. */
export const qrCode = (shop: Shop) => ({ qrCodeValue: `LV-${randomUUID()}`, expiresAt: shop.clock.in(1) });

/** Names in Chinese characters start with the family name and have no space. */
export const nameOf = ({ firstName, lastName }: Pick<Customer, 'firstName' | 'lastName'>) =>
  /^\p{Script=Han}+$/u.test(lastName + firstName)
    ? lastName + firstName
    : [firstName, lastName].filter(Boolean).join(' ');

export function affiliationView({ users }: Shop, customer: Customer) {
  // Customers of this shop who joined with this customer's code are added to the stored count: 3
  // stored and 2 found here make 5. Buyers and spending come from the stored referrals alone.
  const here = users.filter((user) => user.affiliatedUserMembershipCode === customer.membershipCode).length;
  const { customers, buyers, spending } = customer.referrals;
  return {
    totalAffiliatedUserCount: customers + here,
    totalPurchasedAffiliatedUserCount: buyers,
    affiliatedUsersSpending: spending.map(({ month, year, amount }) => ({
      month,
      year,
      totalSpending: formatAmount(amount),
    })),
  };
}

const avatarOf = ({ avatarKey }: Customer) => {
  // Without an upload this is falsy and both sizes fall back to the stock avatar. An upload has a
  // single address, which then serves as thumbnail and as large picture.
  const uploaded = avatarKey && `{{origin}}/dev/uploads/${avatarKey}`;
  return {
    thumbnail: uploaded || pictureUrl('avatar', 'thumbnail'),
    large: uploaded || pictureUrl('avatar', 'mobileLarge'),
  };
};

export function userView(customer: Customer, req: ShopRequest) {
  const { shop } = req;
  // Made once and used for both qrCodeValue and qrCodeData. A second call would draw another
  // random code, and the two fields would disagree.
  const qrCodeData = qrCode(shop);
  const { id, uuid, salutation, firstName, lastName, alias, gender, dateOfBirth, email, phone, locale } =
    customer;
  return {
    id,
    uuid,
    isGuest: false,
    name: nameOf(customer),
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
    phoneData: phoneData(phone),
    locale,
    roles: customer.roles,
    meta: customer.meta,
    avatarImage: avatarOf(customer),
    membershipCode: customer.membershipCode,
    affiliatedUserMembershipCode: customer.affiliatedUserMembershipCode,
    affiliationData: affiliationView(shop, customer),
    qrCodeValue: qrCodeData.qrCodeValue,
    qrCodeData,
    passwordSetByUser: customer.passwordHash !== null,
    connectedSocialLoginProviders: Object.keys(customer.socialAccounts),
    usableCouponTokenCount: usableTokens(shop, id).length,
  };
}
