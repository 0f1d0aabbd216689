import { render, screen } from '@testing-library/react-native';
import { CouponTokenItem, type CouponTokenItemProps } from './CouponTokenItem';

beforeAll(() => jest.useFakeTimers({ now: new Date('2025-03-15T12:00:00') }));
afterAll(() => jest.useRealTimers());

const [JANUARY, FEBRUARY, APRIL] = ['2025-01-01T12:00', '2025-02-02T12:00', '2025-04-04T12:00'];
const usableToken: CouponTokenItemProps = {
  status: 'usable',
  statusLabel: 'Ready',
  computedStartAt: JANUARY,
  computedExpiresAt: APRIL,
  canActions: ['transfer_out'],
  coupon: { id: 1, usableCouponTokenCount: 3 },
};

it.each<[string, CouponTokenItemProps, string[]]>([
  [
    'shows a validity period that includes the grace period',
    { computedExpiresAt: FEBRUARY, computedGracePeriodExpiresAt: APRIL },
    ['Validity Period', '01/01/2025 - 04/04/2025', 'Ready', 'Giftable'],
  ],
  [
    'marks a token as expired after its expiry date',
    { computedExpiresAt: FEBRUARY },
    ['Expired at', '02/02/2025', 'Expired', 'Expired'],
  ],
  [
    'shows when a token was used, even if it has expired since',
    { status: 'used', canActions: [], createdAt: JANUARY, computedGracePeriodExpiresAt: FEBRUARY },
    ['Used at', '01/01/2025 12:00 PM', 'Ready'],
  ],
  // Expects no state label, because the "not started" label is hidden by default and "Giftable" must not
  // replace it.
  [
    'shows the start date of a token that is not valid yet',
    { status: 'non_started', computedStartAt: APRIL },
    ['Valid From', '04/04/2025', 'Ready'],
  ],
  [
    'shows the number of coupons if the card represents several tokens',
    { enableUniqueByCoupon: true, sharedAt: JANUARY, transferState: 'transfer_in_progress' },
    ['x3 COUPONS', 'Ready', 'Gifted'],
  ],
  [
    'shows that a token is still being issued',
    { status: null, statusLabel: '', state: 'running', canActions: null },
    ['Processing'],
  ],
])('%s', (_title, fields, texts) => {
  render(<CouponTokenItem {...usableToken} {...fields} />);
  expect(screen.getAllByText(/./).map(({ props }) => props.children)).toEqual(texts);
});
