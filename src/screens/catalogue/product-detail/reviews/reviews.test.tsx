/*
 * Checks that a review draft outlives a sign-out but isn't shown to another customer.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { stateStore, useAppSelector } from '@/core/store';
import { renderInRoute } from '@/navigation/render-screen';
import { setupTestShop } from '@/navigation/screen-testing';
import { ProductReviewsController } from './ProductReviewsController';

const shop = setupTestShop();

/**
 * Reads `isLoggedIn` from the store, so that signing in or out changes the form while the
 * controller stays mounted. The draft would be lost if it were unmounted.
 */
function Reviews() {
  const isLoggedIn = useAppSelector(({ userProfile }) => userProfile.user.isLoggedIn);
  return <ProductReviewsController productId={1009} isLoggedIn={isLoggedIn} />;
}

test('restores a review draft only for the customer who wrote it', async () => {
  const signOut = () => act(() => void stateStore.dispatch({ type: 'CLEAR_STORE_STATE' }));
  // Waits for the field, which is absent while the reviews load and while nobody is signed in.
  const findField = () => screen.findByPlaceholderText('Write a comment...');
  await shop.signIn();
  renderInRoute(<Reviews />);
  fireEvent.changeText(await findField(), 'Too small for me');

  signOut();
  await act(() => shop.signIn());
  expect((await findField()).props.value).toBe('Too small for me');
  // Signs in as a different customer this time, so the field must be empty.
  signOut();
  await act(() => shop.signIn('new'));
  expect((await findField()).props.value).toBe('');
});
