/*
 * Builds the sample customers, along with the points history and saved cards of customer 1.
 * createCustomer supplies the defaults of an empty account, createMember adds a complete profile
 * on top, and buildCustomers uses either one depending on how complete the account should be.
 * Expiry dates, birth dates and history are worked out from the clock, so they stay plausible on
 * any day.
 */
import { createHash } from 'node:crypto';
import type { Clock } from '../state/clock';
import type { Customer, PaymentProviderToken, PointTransaction } from '../state/records';
import { defineText } from '../wire/text';
import { defaultRankCode } from './ranks';

/**
 * Shared by the sample customers that have a password. The social member has none.
 */
export const samplePassword = 'shop-server';

/**
 * The same password gives the same digest, so a password can be checked by hashing it again and
 * comparing. Changing the prefix or the algorithm makes stored hashes stop matching.
 */
export const hashPassword = (password: string) =>
  createHash('sha256').update(`shop ${password}`).digest('hex');

/**
 * Creates a customer record. Fields that are missing from `fields` get the default values of a new account.
 */
export const createCustomer = (id: number, fields: Partial<Customer>): Customer => ({
  id,
  uuid: `c0ffee00-0000-4000-8000-${String(id).padStart(12, '0')}`,
  salutation: '',
  firstName: '',
  lastName: '',
  alias: '',
  gender: 'unspecified',
  dateOfBirth: null,
  email: '',
  isSysGeneratedEmail: false,
  phone: '',
  locale: 'en-HK',
  roles: [],
  meta: {},
  membershipCode: `M${String(id).padStart(4, '0')}`,
  affiliatedUserMembershipCode: null,
  referrals: { customers: 0, buyers: 0, spending: [] },
  passwordHash: null,
  socialAccounts: {},
  devices: [],
  rank: defaultRankCode,
  rankExpiresAt: null,
  ...fields,
});

const createMember = (
  id: number,
  name: string,
  mailbox: string,
  clock: Clock,
  fields: Partial<Customer> = {},
) => {
  // Only the first two words are used: "Every Member" gives "Every" and "Member", and a third word
  // would be dropped.
  const [firstName = '', lastName = ''] = name.split(' ');
  // The phone number has eight digits after +852 only while the id has a single digit. `fields`
  // comes last, so the social member's null replaces the password hash set here.
  return createCustomer(id, {
    firstName,
    lastName,
    alias: firstName,
    salutation: 'ms',
    gender: 'female',
    dateOfBirth: `${clock.now().getFullYear() - 34}-05-17`,
    email: `${mailbox}@example.com`,
    phone: `+8520000000${id}`,
    passwordHash: hashPassword(samplePassword),
    ...fields,
  });
};

export function buildCustomers(clock: Clock): Customer[] {
  const now = clock.now();
  // Uses the first day of each month, because a day such as the 31st would spill over into the
  // next month. Negative months roll back into the previous year: in February, three months ago is
  // November of last year.
  const recentMonths = [0, 1, 2, 3].map(
    (monthsAgo) => new Date(now.getFullYear(), now.getMonth() - monthsAgo, 1),
  );
  return [
    createMember(1, 'Every Member', 'member', clock, {
      rank: 'silver',
      rankExpiresAt: clock.daysFromToday(210),
      meta: { userPreferDistrict: '中環', userAgreementTerms: true, userAgreementPics: true },
      referrals: {
        customers: 4,
        buyers: 3,
        spending: recentMonths.map((month, index) => ({
          month: month.getMonth() + 1,
          year: month.getFullYear(),
          amount: 1240.5 - index * 310,
        })),
      },
    }),
    createMember(2, 'Gift Friend', 'friend', clock, {
      rank: 'black',
      rankExpiresAt: clock.daysFromToday(120),
      salutation: 'mr',
      gender: 'male',
    }),
    createCustomer(3, {
      alias: 'New Member',
      email: 'new@example.com',
      phone: '+85200000003',
      passwordHash: hashPassword(samplePassword),
    }),
    createMember(4, 'Social Member', 'social', clock, {
      passwordHash: null,
      socialAccounts: { facebook: 'test-customer' },
    }),
    createMember(5, 'Test Member', 'tester', clock, { roles: ['tester'] }),
  ];
}

/**
 * Builds the points history of the sample customer "Every Member". The unspent points add up to 3,240. The
 * oldest points were spent before they expired.
 */
export function buildPointTransactions(clock: Clock): PointTransaction[] {
  // Rows run from newest to oldest. Spending rows are negative, with nothing unspent and no
  // expiry. The `points` and `unspent` columns must have the same sum, here 3,240: the two rows of
  // -200 use up the 400 points of the oldest row, which therefore has 0 unspent.
  const transactionRows: [
    points: number,
    unspent: number,
    daysAgo: number,
    expiresInDays: number | null,
    code: 'order' | 'gift' | 'coupon',
  ][] = [
    [420, 420, 12, 353, 'order'],
    [1180, 1180, 40, 325, 'order'],
    [-200, 0, 55, null, 'coupon'],
    [440, 440, 96, 20, 'order'],
    [500, 500, 130, null, 'gift'],
    [700, 700, 180, 185, 'order'],
    [-200, 0, 181, null, 'coupon'],
    [400, 0, 400, -35, 'order'],
  ];
  // Each pair holds the short label first and the description second. The mapping below reads them
  // by position.
  const labelsByCode = {
    order: [defineText('Purchase', '購物'), defineText('Points for your order', '訂單積分')],
    gift: [defineText('Welcome gift', '迎新禮遇'), defineText('For joining Lanvoy', '加入 Lanvoy 會籍')],
    coupon: [defineText('Redeemed', '兌換'), defineText('Exchanged for a coupon', '兌換優惠券')],
  } as const;
  // Ids count down from 900, so newer transactions have higher ids. Orders at odd positions get a
  // store, which leaves only the newest order without one.
  return transactionRows.map(([points, unspentPoints, daysAgo, expiresInDays, code], index) => ({
    id: 900 - index,
    userId: 1,
    points,
    unspentPoints,
    activeAt: clock.daysFromToday(-daysAgo, '18:30'),
    expireAt: expiresInDays === null ? null : clock.daysFromToday(expiresInDays, '23:59'),
    codeLabel: labelsByCode[code][0],
    description: labelsByCode[code][1],
    couponTokenId: null,
    storeCode: code === 'order' && index % 2 ? 'S01' : null,
  }));
}

/**
 * Ids start at 1 in the order of the list, and only the last four digits of a card number are
 * readable.
 */
export const buildSavedCards = (): PaymentProviderToken[] =>
  (
    [
      ['VISA', '4242'],
      ['MASTER', '4444'],
      ['JCB', '0505'],
    ] as const
  ).map(([cardType, lastDigits], index) => ({
    id: index + 1,
    userId: 1,
    cardType,
    displayCardNumber: `xxxxxxxxxxxx${lastDigits}`,
  }));
