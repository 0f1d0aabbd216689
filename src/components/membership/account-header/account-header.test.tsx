import { screen } from '@testing-library/react-native';
import { fetchCurrencies } from '@/api/endpoints/reference-data';
import { TemplateMembershipCard } from '@/components/content/content-group/templates/TemplateMembershipCard';
import { CLEAR_STORE_STATE } from '@/core/action-types';
import type { LoyaltyInformation } from '@/core/records';
import { stateStore } from '@/core/store';
import { renderInRoute } from '@/navigation/render-screen';
import { setupTestShop } from '@/navigation/screen-testing';
import { loadMemberData } from '@/services/account/member';
import { getRankProgress } from '../next-customer-rank/rank-progress';
import { AccountHeaderView } from './AccountHeaderView';
import { type AccountHeaderOptions, getHeaderContent } from './header-content';

const shop = setupTestShop();

it.each([
  ['returns a rank progress of 85% if 150 of 1,000 points are missing', '150.0', '1000.0', 85],
  ['rounds the rank progress down', '34.0', '100.0', 65],
  ['returns a rank progress of 100% if no points are missing', '0.0', '100.0', 100],
  ['returns a negative progress if more points are missing than the rank requires', '150.0', '100.0', -50],
  ['returns no rank progress if the next rank requires no points', '0.0', '0.0', undefined],
  ['returns no rank progress if the required points are unknown', '5.0', null, undefined],
])('%s', (_title, required, points, percentage) => {
  const information = { nextCustomerRankPointsRequired: required, nextCustomerRank: { id: 1, points } };
  expect(getRankProgress(information)?.percentage).toBe(percentage);
});

it.each<[string, AccountHeaderOptions, string, string[]]>([
  [
    'shows the points by default, even if the balance is zero',
    {},
    '0.0',
    ['showLoyaltyPoints', 'pointsHtml'],
  ],
  [
    'shows the expiry note if it is enabled',
    { points: false, mostRecentPointsExpiry: true },
    '5.0',
    ['showLoyaltyPoints', 'expiryNote'],
  ],
  [
    'hides the expiry note if the balance is zero',
    { points: false, pointsOnCard: false, mostRecentPointsExpiry: true, spending: true },
    '0.0',
    ['spending'],
  ],
  [
    'hides the points on the card if their display mode is unknown',
    { pointsDisplayMode: 'hide_when_zero_total_loyalty_points', pointsOnCardDisplayMode: 'x' },
    '5.0',
    ['pointsHtml'],
  ],
  [
    'hides a zero balance on the card in the `hideWhenZeroTotalLoyaltyPoints` mode',
    { pointsDisplayMode: 'x', pointsOnCardDisplayMode: 'hideWhenZeroTotalLoyaltyPoints' },
    '0.0',
    [],
  ],
])('%s', (_title, options, totalLoyaltyPoints, visibleContent) => {
  const content = getHeaderContent({}, { totalLoyaltyPoints }, options, {
    points: '5',
    expiryDate: 'then',
  });
  expect(Object.entries(content).flatMap(([name, value]) => (value ? name : []))).toEqual(visibleContent);
});

it.each<[string, LoyaltyInformation, string]>([
  ['shows zero points on the compact card until the balance has loaded', [] as LoyaltyInformation, '0'],
  [
    'shows the formatted points and the escaped name on the compact card',
    { totalLoyaltyPoints: '1200.0', currentCustomerRank: { id: 1, bgHexValue: null } },
    '1,200',
  ],
])('%s', (_title, information, points) => {
  renderInRoute(
    <AccountHeaderView
      user={{ isLoggedIn: true, alias: '<i>Al</i>' }}
      loyaltyInformation={information}
      configOptions={{ membershipCardDisplayMode: 'statusBar', points: false }}
    />,
  );
  expect(screen.getByText('Hello, <i>Al</i>')).toBeOnTheScreen();
  expect(screen.getByText(points)).toBeOnTheScreen();
});

it('ignores a loyalty information response that arrives after the customer has signed out', async () => {
  await shop.signIn();
  const loading = loadMemberData(stateStore.getState().login.auth.userId);
  stateStore.dispatch({ type: CLEAR_STORE_STATE });
  await expect(loading).rejects.toBeUndefined();
  expect(stateStore.getState().userProfile.loyaltyInformation).toEqual({});
});

it('refreshes the points on a visible card after they have changed on the server', async () => {
  await shop.signIn();
  renderInRoute(
    <TemplateMembershipCard
      lines={[]}
      configOptions={{ membershipCardDisplayMode: 'statusBar', nextTierProgress: true }}
    />,
  );
  await screen.findByText('3,240');
  const { token, userId } = stateStore.getState().login.auth;
  await shop.send('POST coupons/1/coupon_tokens', {
    headers: { 'x-auth-token': token ?? '' },
    body: { data: { coupon_token: { user_id: userId } } },
  });
  // Every response contains a checksum of the customer's data, so any request detects the change.
  await fetchCurrencies();
  await screen.findByText('3,040');
});
