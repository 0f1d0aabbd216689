import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { createSession, fetchProductsByProductCode } from '@/api';
import { CART_CHANGED } from '@/core/action-types';
import { refreshOrderMethodAction, updateUserAction } from '@/core/actions';
import { navigator, setGlobalNavigator } from '@/core/navigator';
import { stateStore } from '@/core/store';
import { alertFake } from '@/platform/alert/fake';
import { setupTestServer } from '../../../../shop-server/testing';
import { connectCartItemsCount, connectFavourites } from '.';

const shop = setupTestServer();
const { dispatch } = stateStore;

const FavouriteButton = connectFavourites(({ favourited, onPress }) => (
  <Text onPress={onPress}>{favourited ? 'liked' : 'not liked'}</Text>
));
const CartItemsCount = connectCartItemsCount(({ count }) => <Text>{`${count} items`}</Text>);

const renderWithStore = (element: React.ReactElement) =>
  render(<Provider store={stateStore}>{element}</Provider>);
const pressFavouriteButton = () => act(async () => fireEvent.press(screen.getByText(/liked/)));

it('counts the items in the basket instead of the cart for dine-in orders', () => {
  const cart = { id: '1', cartLineProperties: [{ id: 1, quantity: 5 }] };
  dispatch({ type: CART_CHANGED, cart });
  renderWithStore(<CartItemsCount />);
  expect(screen.getByText('5 items')).toBeTruthy();
  act(() => void dispatch(refreshOrderMethodAction({ commerceType: 'dineIn' })));
  expect(screen.getByText('0 items')).toBeTruthy();
});

it('renders a favourite button even if the colour option has no ID', () => {
  renderWithStore(<FavouriteButton id={undefined as never} />);
  expect(screen.getByText('not liked')).toBeTruthy();
});

it("saves a member's favourites, but asks guests to sign in", async () => {
  const navigateMock = jest.fn(() => true);
  setGlobalNavigator({ ...navigator, navigate: navigateMock });
  dispatch({ type: 'SET_API_ENDPOINT', apiEndpoint: shop.url });
  const { skus } = await fetchProductsByProductCode({ code: 'SHIRT-01' });
  renderWithStore(<FavouriteButton id={skus[0]!.colorOptionId!} favourited={false} />);
  await pressFavouriteButton();
  expect(navigateMock).toHaveBeenCalledWith('LoginRegisterModal', undefined);

  const { session } = await createSession({
    approach: 'email',
    email: 'member@example.com',
    password: 'shop-server',
  });
  dispatch({ type: 'LOGIN_AUTH_TOKEN_CHANGED', authToken: session.authToken!, userId: session.userId! });
  dispatch(updateUserAction({ user: { id: 1 } }));
  const getFavourites = () => stateStore.getState().favourite.favourites;
  await pressFavouriteButton();
  // The button must change before the server responds.
  expect([screen.queryByText('liked'), getFavourites()]).toEqual([expect.anything(), []]);
  await waitFor(() => expect(getFavourites()).toHaveLength(1));
  await pressFavouriteButton();
  await waitFor(() => expect(getFavourites()[0]).toMatchObject({ isRemoved: true }));
  expect(screen.getByText('not liked')).toBeTruthy();

  await shop.send('PUT /dev/switches', {
    body: { rules: [{ path: 'favourites', status: 422, message: 'Too many' }] },
  });
  await pressFavouriteButton();
  await waitFor(() => expect(alertFake.alerts).toHaveLength(1));
  await waitFor(() => screen.getByText('not liked'));
});
