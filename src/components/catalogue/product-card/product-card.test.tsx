import { fireEvent, render, screen, waitFor, within } from '@testing-library/react-native';
import { Image } from 'expo-image';
import type { ReactElement } from 'react';
import type { ViewStyle } from 'react-native';
import { Provider } from 'react-redux';
import { createSession, fetchProducts } from '@/api';
import { LOGIN_AUTH_TOKEN_CHANGED, SET_API_ENDPOINT, USER_PROFILE_CHANGED } from '@/core/action-types';
import { setGlobalNavigator } from '@/core/navigator';
import type { Sku } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { stateStore } from '@/core/store';
import { setupTestServer } from '../../../../shop-server/testing';
import { ProductCard } from '.';
import { favouritePlace } from './favourite-place';

const mockDrawn: string[] = [];
jest.mock('./ProductCardView', () => {
  const { ProductCardView } = jest.requireActual('./ProductCardView');
  return {
    ProductCardView: (props: { product: { code: string } }) => {
      mockDrawn.push(props.product.code);
      return <ProductCardView {...props} />;
    },
  };
});
jest.mock('@/components/catalogue/favourite-button', () => {
  const { FavouriteButton } = jest.requireActual('@/components/catalogue/favourite-button');
  return {
    FavouriteButton: (props: { style: ViewStyle }) => {
      mockDrawn.push(`heart at ${jest.requireActual('react-native').StyleSheet.flatten(props.style).top}`);
      return <FavouriteButton {...props} />;
    },
  };
});

const shop = setupTestServer();
const { dispatch } = stateStore;
const navigate = jest.fn();
let skus: Record<string, Sku>;

const ADD = /^Add to favourites, \w/;
const REMOVE = /^Remove from favourites, \w/;

const inStore = (element: ReactElement) => <Provider store={stateStore}>{element}</Provider>;

async function signIn() {
  const approach = { approach: 'email', email: 'friend@example.com', password: 'shop-server' };
  const { authToken, userId } = (await createSession(approach)).session as {
    authToken: string;
    userId: number;
  };
  dispatch({ type: LOGIN_AUTH_TOKEN_CHANGED, authToken, userId });
  dispatch({ type: USER_PROFILE_CHANGED, user: { id: userId } });
}

beforeAll(async () => {
  dispatch({ type: SET_API_ENDPOINT, apiEndpoint: shop.url });
  setGlobalNavigator({ navigate } as never);
  SystemSettingService.register({
    systemSettings: [{ name: 'theme.mobile.config', value: { enablePlpSwatch: true }, valueType: 'json' }],
  });
  const page = await fetchProducts({
    filters: { productCodeEq: ['TEE-01', 'MUG-01', 'VASE-01', 'SCARF-01'] },
  });
  skus = Object.fromEntries(page.skus.map((sku) => [sku.product?.code, sku]));
});
beforeEach(() => {
  mockDrawn.length = 0;
  navigate.mockClear();
});

test('a colour that is picked changes the card and the product that it opens, and nothing else', () => {
  const tee = skus['TEE-01']!;
  const before = structuredClone(tee);
  const { rerender } = render(
    inStore(<ProductCard sku={tee} contentSequence={['title', 'swatches', 'price']} />),
  );
  const [picture] = screen.UNSAFE_getAllByType(Image);
  const first = picture?.props.source.uri;

  fireEvent.press(screen.getByRole('radio', { name: 'Mustard' }));
  expect(screen.getByRole('radio', { name: 'Mustard' })).toBeChecked();
  expect(screen.UNSAFE_getAllByType(Image)[0]?.props.source.uri).not.toBe(first);
  // The parts above and below the swatches both lead to the product.
  const blocks = screen.getAllByRole('link');
  expect(within(blocks[0]!).getByText('Heavy cotton T-shirt')).toBeOnTheScreen();
  expect(within(blocks[1]!).getByText('$180.00')).toBeOnTheScreen();
  for (const block of blocks) fireEvent.press(block);
  const mustard = tee.product?.colorOptions?.find(({ name }) => name === 'Mustard');
  const opened = {
    productId: tee.productId,
    colorOptionId: mustard?.id,
    sku: expect.objectContaining({ id: tee.id, colorOption: mustard }),
  };
  expect(navigate.mock.calls).toEqual([
    ['ProductDetail', opened],
    ['ProductDetail', opened],
  ]);
  expect(tee).toEqual(before);

  // A list uses its cards again for other products.
  rerender(inStore(<ProductCard sku={skus['MUG-01']} useQuickAdd />));
  fireEvent.press(screen.getByText('Dipped mug, small'));
  const { colorOption } = skus['MUG-01']!;
  expect(navigate).toHaveBeenLastCalledWith(
    'ProductQuickAddModal',
    expect.objectContaining({ colorOptionId: colorOption?.id }),
  );
  rerender(inStore(<ProductCard sku={tee} />));
  expect(screen.getByRole('radio', { name: 'White' })).toBeChecked();
});

test('a heart or a price re-renders its own card and no other', async () => {
  const cards = (mugSiblings: Sku[]) =>
    inStore(
      <>
        <ProductCard
          sku={skus['TEE-01']}
          siblingsSkus={[skus['TEE-01']!]}
          favouriteButtonPositionOffset={1}
        />
        <ProductCard sku={skus['MUG-01']} siblingsSkus={mugSiblings} />
        <ProductCard sku={skus['MUG-01']} priceLoading />
      </>,
    );
  const { rerender } = render(cards([]));
  mockDrawn.length = 0;
  rerender(cards([{ ...skus['MUG-01']!, sellPrice: '55.0' }]));
  expect(mockDrawn).toEqual(['MUG-01', 'heart at -5']);
  expect(screen.getByText('$55.00')).toBeOnTheScreen();

  const [, heart] = screen.getAllByRole('button', { name: ADD });
  fireEvent.press(heart!);
  expect(navigate.mock.calls).toEqual([['LoginRegisterModal', undefined]]);
  await signIn();
  mockDrawn.length = 0;
  fireEvent.press(heart!);
  // The same colour is shown twice.
  await waitFor(() => expect(screen.getAllByRole('button', { name: REMOVE })).toHaveLength(2));
  expect(new Set(mockDrawn)).toEqual(new Set(['heart at -5']));
  fireEvent.press(screen.getAllByRole('button', { name: REMOVE })[1]!);
  await waitFor(() => expect(screen.queryByRole('button', { name: REMOVE })).not.toBeOnTheScreen());
});

test('what is sold out, disliked or without a picture', () => {
  const scarf = skus['SCARF-01']!;
  const disliked = { id: 1, liked: false };
  const { rerender } = render(
    inStore(
      <ProductCard
        sku={{ ...scarf, colorOption: { id: 7, images: [], favourite: disliked } }}
        thumbnailNoImageApproach="hidden"
      />,
    ),
  );
  expect(screen.UNSAFE_queryAllByType(Image)).toHaveLength(0);
  expect(screen.getByRole('button', { name: ADD })).toBeOnTheScreen();
  expect(screen.queryByText('Sold Out')).toBeNull();

  const vase = skus['VASE-01']!;
  rerender(inStore(<ProductCard sku={vase} />));
  expect(screen.getByText('Sold Out')).toBeOnTheScreen();
  rerender(
    inStore(<ProductCard sku={{ ...vase, colorOption: { ...vase.colorOption!, stockLevel: null } }} />),
  );
  expect(screen.queryByText('Sold Out')).toBeNull();
  // The product's prices all come together, or the sku's do.
  rerender(inStore(<ProductCard sku={{ ...vase, sellPrice: null, originalPrice: '999.0' }} />));
  expect(screen.getByText('$290.00')).toBeOnTheScreen();
  expect(screen.queryByText('$999.00')).toBeNull();
  rerender(inStore(<ProductCard sku={{} as Sku} />));
  expect(screen.toJSON()).toBeNull();
});

test.each([
  [undefined, undefined, { top: -5, right: -5 }],
  ['left bottom', 10, { bottom: 10, left: 10 }],
  ['top-center', -5, { top: -5, left: '50%', marginLeft: -22 }],
  ['middle,left', -5, { left: -5, top: '50%', marginTop: -22 }],
  ['center', -5, { left: '50%', marginLeft: -22, top: '50%', marginTop: -22 }],
  ['right|top|left', -5, { top: -5, right: -5 }],
  ['upper corner', 3, { top: 3, right: 3 }],
])('the heart at %p', (position, offset, place) => {
  expect(favouritePlace(position, offset)).toEqual(place);
});
