import { act, screen } from '@testing-library/react-native';
import { updateUserAction } from '@/core/actions';
import { stateStore } from '@/core/store';
import { renderScreen } from '@/navigation/render-screen';
import { findButton, setupTestShop } from '@/navigation/screen-testing';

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
