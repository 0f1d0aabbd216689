import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { createFavourite } from '@/api/endpoints/favourites';
import { List } from '@/components/lists/list';
import { setFavouriteAction } from '@/core/actions';
import { stateStore } from '@/core/store';
import { renderScreen } from '@/navigation/render-screen';
import { findButton, pressButton, setupTestShop } from '@/navigation/screen-testing';
import { variantLineOf } from './variant-line';

const shop = setupTestShop();
const list = () => screen.UNSAFE_getByType(List).props;

test.each([
  [false, false, 'Size: M / Navy'],
  [true, false, 'Navy'],
  [false, true, 'Size: M'],
  [true, true, ''],
])('with the size hidden (%s) and the colour hidden (%s) a card says %j', (noSize, noColor, line) => {
  const product = {
    id: 1,
    sizeOptionVariantType: { name: 'Size', hideVariant: noSize },
    colorOptionVariantType: { hideVariant: noColor },
  };
  const skus = [{ id: 1, sizeOption: { id: 1, code: 'M' } }];
  expect(variantLineOf({ id: 1, name: 'Navy', skus, product })).toBe(line);
});

test('a heart that is switched off stays off when the next page arrives', async () => {
  await shop.signIn();
  shop.setSettings({ 'api.v2.favourites.index.menu.mobile.query': { pageSize: 2 } });
  await renderScreen('FavouritesHome');
  fireEvent.press((await screen.findAllByRole('button', { name: /^Remove from favourites/ }))[0]!);
  await waitFor(() => expect(stateStore.getState().favourite.favourites.at(-1)?.isRemoved).toBe(true));
  const before = list().data.length;
  act(() => list().onEndReached());
  await waitFor(() => expect(list().data.length).toBeGreaterThan(before));
  await findButton(/^Add to favourites/);
  // The list would go on laying out rows after the test.
  screen.unmount();
});

test('a failure is no empty list, and a like from elsewhere is there on returning', async () => {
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
