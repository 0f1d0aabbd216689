import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { createFavourite } from '@/api/endpoints/favourites';
import { List } from '@/components/lists/list';
import { CLEAR_STORE_STATE } from '@/core/action-types';
import { setFavouriteAction } from '@/core/actions';
import { stateStore } from '@/core/store';
import { renderScreen } from '@/navigation/render-screen';
import { findButton, pressButton, setupTestShop } from '@/navigation/screen-testing';
import { signIn } from '@/services/account/sign-in';
import { formatVariants } from './format-variants';

const shop = setupTestShop();
const getListProps = () => screen.UNSAFE_getByType(List).props;

test.each([
  ['shows the size and colour of a favourite', false, false, 'Size: M / Navy'],
  ['omits the size of a favourite if the product hides it', true, false, 'Navy'],
  ['omits the colour of a favourite if the product hides it', false, true, 'Size: M'],
  ['returns an empty string if the product hides both size and colour', true, true, ''],
])('%s', (_title, isSizeHidden, isColorHidden, expectedText) => {
  const product = {
    id: 1,
    sizeOptionVariantType: { name: 'Size', hideVariant: isSizeHidden },
    colorOptionVariantType: { hideVariant: isColorHidden },
  };
  const skus = [{ id: 1, sizeOption: { id: 1, code: 'M' } }];
  expect(formatVariants({ id: 1, name: 'Navy', skus, product })).toBe(expectedText);
});

test('does not restore a removed favourite when the next page loads', async () => {
  await shop.signIn();
  shop.setSettings({ 'api.v2.favourites.index.menu.mobile.query': { pageSize: 2 } });
  await renderScreen('FavouritesHome');
  fireEvent.press((await screen.findAllByRole('button', { name: /^Remove from favourites/ }))[0]!);
  await waitFor(() => expect(stateStore.getState().favourite.favourites.at(-1)?.isRemoved).toBe(true));
  const previousLength = getListProps().data.length;
  act(() => getListProps().onEndReached());
  await waitFor(() => expect(getListProps().data.length).toBeGreaterThan(previousLength));
  await findButton(/^Add to favourites/);
  // Unmount the list, because it would keep rendering rows after the test.
  screen.unmount();
});

test('refreshes the list when the customer returns after adding a favourite on another screen', async () => {
  await shop.signIn('new');
  await shop.setRules({ path: 'favourites', status: 500, times: 1 });
  const { navigator, blur, focus } = await renderScreen('FavouritesHome');
  await pressButton('Try Again');
  await pressButton('Start Shopping');
  expect(navigator.navigate).toHaveBeenCalledWith(expect.stringMatching(/^(ShopHome|OrderMethodModal)$/));

  blur();
  const { favourite } = await createFavourite({ id: 2001 });
  act(() => void stateStore.dispatch(setFavouriteAction(favourite)));
  focus();
  await screen.findByText('Oxford shirt');
});

test('marks a favourite on the open product page after a guest has signed in', async () => {
  await shop.signIn();
  await createFavourite({ id: 2001 });
  stateStore.dispatch({ type: CLEAR_STORE_STATE });
  await renderScreen('ProductDetail', { productId: 1001 });
  await findButton('Add to favourites');
  const credentials = { approach: 'email', email: 'member@example.com', password: 'shop-server' };
  await act(() => signIn(credentials, { destination: null }));
  await findButton('Remove from favourites');
});
