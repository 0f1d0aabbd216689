import { render, screen } from '@testing-library/react-native';
import { CouponTokenItem, type CouponTokenItemProps } from './CouponTokenItem';

beforeAll(() => jest.useFakeTimers({ now: new Date('2025-03-15T12:00:00') }));
afterAll(() => jest.useRealTimers());

const [JANUARY, FEBRUARY, APRIL] = ['2025-01-01T12:00', '2025-02-02T12:00', '2025-04-04T12:00'];
const usable: CouponTokenItemProps = {
  status: 'usable',
  statusLabel: 'Ready',
  computedStartAt: JANUARY,
  computedExpiresAt: APRIL,
  canActions: ['transfer_out'],
  coupon: { id: 1, usableCouponTokenCount: 3 },
};

it.each<[string, CouponTokenItemProps, string[]]>([
  [
    'in its grace period',
    { computedExpiresAt: FEBRUARY, computedGracePeriodExpiresAt: APRIL },
    ['Validity Period', '01/01/2025 - 04/04/2025', 'Ready', 'Giftable'],
  ],
  ['past its expiry', { computedExpiresAt: FEBRUARY }, ['Expired at', '02/02/2025', 'Expired', 'Expired']],
  [
    'used and past its expiry',
    { status: 'used', canActions: [], createdAt: JANUARY, computedGracePeriodExpiresAt: FEBRUARY },
    ['Used at', '01/01/2025 12:00 PM', 'Ready'],
  ],
  // Its own label is off by default, and "Giftable" must not take the place.
  ['not started', { status: 'non_started', computedStartAt: APRIL }, ['Valid From', '04/04/2025', 'Ready']],
  [
    'standing for several',
    { enableUniqueByCoupon: true, sharedAt: JANUARY, transferState: 'transfer_in_progress' },
    ['x3 COUPONS', 'Ready', 'Gifted'],
  ],
  [
    'still being issued',
    { status: null, statusLabel: '', state: 'running', canActions: null },
    ['Processing'],
  ],
])('a token %s', (_, fields, texts) => {
  render(<CouponTokenItem {...usable} {...fields} />);
  expect(screen.getAllByText(/./).map(({ props }) => props.children)).toEqual(texts);
});
