import { act, screen } from '@testing-library/react-native';
import { updateUserAction } from '@/core/actions';
import { logger } from '@/core/logger';
import { stateStore } from '@/core/store';
import { renderScreen } from '@/navigation/render-screen';
import { findButton, setupTestShop } from '@/navigation/screen-testing';

jest.spyOn(logger, 'warn').mockImplementation(() => {});

const shop = setupTestShop();

test('loads the referral data after the customer has signed in', async () => {
  await renderScreen('Referral');
  await findButton('Sign Up');
  await act(() => shop.signIn());
  await screen.findByText('This Month');
  await findButton('Share My Referral Code');

  act(() => void stateStore.dispatch(updateUserAction({ user: { membershipCode: '' } })));
  await findButton('Share My Referral Code', true);
  expect(screen.queryByText('Copy Referral Code')).not.toBeOnTheScreen();
});

test.each([
  ['opens with the banner and the referral data, even if the banner loads slowly', { delay: 300 }, 1],
  ['opens without the banner if it fails to load', { drop: true }, 0],
])('%s', async (_title, rule, bannerCount) => {
  await shop.signIn();
  const screens = { referral: { contentGroup: 'referral_banner' } };
  shop.setSettings({ 'theme.mobile.config': { screens } });
  await shop.setRules({ path: 'content_groups/by_code/*', ...rule });
  await renderScreen('Referral');
  await findButton('Share My Referral Code');
  expect(screen.getByText('This Month')).toBeOnTheScreen();
  expect(screen.queryAllByRole('link')).toHaveLength(bannerCount);
});
