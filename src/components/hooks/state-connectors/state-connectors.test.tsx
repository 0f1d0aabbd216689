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

const Heart = connectFavourites(({ favourited, onPress }) => (
  <Text onPress={onPress}>{favourited ? 'liked' : 'not liked'}</Text>
));
const Count = connectCartItemsCount(({ count }) => <Text>{`${count} items`}</Text>);

const show = (element: React.ReactElement) => render(<Provider store={stateStore}>{element}</Provider>);
const press = () => act(async () => fireEvent.press(screen.getByText(/liked/)));

it('counts the dine-in basket while the customer sits at a table', () => {
  const cart = { id: '1', cartLineProperties: [{ id: 1, quantity: 5 }] };
  dispatch({ type: CART_CHANGED, cart });
  show(<Count />);
  expect(screen.getByText('5 items')).toBeTruthy();
  act(() => void dispatch(refreshOrderMethodAction({ commerceType: 'dineIn' })));
  expect(screen.getByText('0 items')).toBeTruthy();
});

it('shows a heart also for a colour without an id', () => {
  show(<Heart id={undefined as never} />);
  expect(screen.getByText('not liked')).toBeTruthy();
});

it('sends a guest to sign in, and remembers what a customer likes', async () => {
  const opened = jest.fn(() => true);
  setGlobalNavigator({ ...navigator, navigate: opened });
  dispatch({ type: 'SET_API_ENDPOINT', apiEndpoint: shop.url });
  const { skus } = await fetchProductsByProductCode({ code: 'SHIRT-01' });
  show(<Heart id={skus[0]!.colorOptionId!} favourited={false} />);
  await press();
  expect(opened).toHaveBeenCalledWith('LoginRegisterModal', undefined);

  const { session } = await createSession({
    approach: 'email',
    email: 'member@example.com',
    password: 'shop-server',
  });
  dispatch({ type: 'LOGIN_AUTH_TOKEN_CHANGED', authToken: session.authToken!, userId: session.userId! });
  dispatch(updateUserAction({ user: { id: 1 } }));
  const known = () => stateStore.getState().favourite.favourites;
  await press();
  // At once, before the server has answered.
  expect([screen.queryByText('liked'), known()]).toEqual([expect.anything(), []]);
  await waitFor(() => expect(known()).toHaveLength(1));
  await press();
  await waitFor(() => expect(known()[0]).toMatchObject({ isRemoved: true }));
  expect(screen.getByText('not liked')).toBeTruthy();

  await shop.send('PUT /dev/switches', {
    body: { rules: [{ path: 'favourites', status: 422, message: 'Too many' }] },
  });
  await press();
  await waitFor(() => expect(alertFake.shown).toHaveLength(1));
  await waitFor(() => screen.getByText('not liked'));
});
