import { act, screen } from '@testing-library/react-native';
import { notifyOwnedCouponsChanged } from '@/components/coupons/owned-coupons';
import { renderScreen } from '@/navigation/render-screen';
import { setupTestShop } from '@/navigation/screen-testing';

const shop = setupTestShop();
beforeEach(() => shop.signIn());

test.each([
  ['PointsHistory', 'points'],
  ['PointsExpiry', 'unspent_points'],
] as const)('refreshes the points on the %s screen after a coupon is redeemed', async (route, field) => {
  await renderScreen(route);
  await screen.findByText('420 pts');
  const { records } = (await shop.send('GET /dev/records/pointTransactions')).body;
  const { id } = records.find((record: { points: number }) => record.points === 420);
  await shop.send(`PUT /dev/records/pointTransactions/${id}`, { body: { [field]: 220 } });
  act(notifyOwnedCouponsChanged);
  await screen.findByText('220 pts');
});
