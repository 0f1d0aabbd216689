/*
 * Renders real product cards against a local test shop and the shared Redux store, then checks
 * navigation, selection, labels and how few components re-render. The SKUs are fetched once and
 * shared by the tests, so no test may change them. The card view and the favourite button are
 * wrapped rather than replaced: each render adds an entry to one log, and the real component still
 * produces the output. The store also outlives each test, so the sign-in in the second test stays
 * in effect for the tests after it.
 */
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
import { getFavouritePosition } from './favourite-position';

/**
 * Jest moves `jest.mock` calls above the imports and lets their factories use outer variables only
 * if the name starts with "mock". The array is first touched during a render, when it has long
 * been initialised.
 */
const mockRenderLog: string[] = [];
jest.mock('./ProductCardView', () => {
  const { ProductCardView } = jest.requireActual('./ProductCardView');
  return {
    ProductCardView: (props: { product: { code: string } }) => {
      mockRenderLog.push(props.product.code);
      return <ProductCardView {...props} />;
    },
  };
});
// Logs the button's `top` value, which tells the cards apart: a card with an offset of 1 logs
// "heart at 1", one with the default offset logs "heart at -5". The style has to be flattened
// first, because it may be a nested array.
jest.mock('@/components/catalogue/favourite-button', () => {
  const { FavouriteButton } = jest.requireActual('@/components/catalogue/favourite-button');
  return {
    FavouriteButton: (props: { style: ViewStyle }) => {
      mockRenderLog.push(
        `heart at ${jest.requireActual('react-native').StyleSheet.flatten(props.style).top}`,
      );
      return <FavouriteButton {...props} />;
    },
  };
});

const shop = setupTestServer();
const { dispatch } = stateStore;
const navigate = jest.fn();
let skus: Record<string, Sku>;

/**
 * The `\w` after the comma requires a product name in the label. A button that announces only the
 * action does not match.
 */
const ADD_BUTTON_NAME = /^Add to favourites, \w/;
const REMOVE_BUTTON_NAME = /^Remove from favourites, \w/;

/**
 * Uses the same store that the tests dispatch to, so that the sign-in and favourite changes reach
 * the cards.
 */
const wrapInProvider = (element: ReactElement) => <Provider store={stateStore}>{element}</Provider>;

/**
 * Creates a real session on the test shop, so the endpoint must already be set. The store needs
 * both actions: the first carries the token, the second the user's profile.
 */
async function signIn() {
  const credentials = { approach: 'email', email: 'friend@example.com', password: 'shop-server' };
  const { authToken, userId } = (await createSession(credentials)).session as {
    authToken: string;
    userId: number;
  };
  dispatch({ type: LOGIN_AUTH_TOKEN_CHANGED, authToken, userId });
  dispatch({ type: USER_PROFILE_CHANGED, user: { id: userId } });
}

beforeAll(async () => {
  // Must come before the fetch below, which is given no address of its own.
  dispatch({ type: SET_API_ENDPOINT, apiEndpoint: shop.url });
  setGlobalNavigator({ navigate } as never);
  SystemSettingService.register({
    systemSettings: [{ name: 'theme.mobile.config', value: { enablePlpSwatch: true }, valueType: 'json' }],
  });
  const page = await fetchProducts({
    filters: { productCodeEq: ['TEE-01', 'MUG-01', 'VASE-01', 'SCARF-01'] },
  });
  // Keys the SKUs by product code. If a product had several SKUs in the response, the last one
  // would be kept.
  skus = Object.fromEntries(page.skus.map((sku) => [sku.product?.code, sku]));
});
beforeEach(() => {
  // Empties the array in place, because the mocked components keep writing to this same array.
  mockRenderLog.length = 0;
  navigate.mockClear();
});

test('opens the product page with the colour that is selected on the card', () => {
  const tee = skus['TEE-01']!;
  // A deep copy taken before the first render, so that the comparison at the end of the test also
  // notices changes in nested objects such as the colour options.
  const originalTee = structuredClone(tee);
  const { rerender } = render(
    wrapInProvider(<ProductCard sku={tee} contentSequence={['title', 'swatches', 'price']} />),
  );
  const [image] = screen.UNSAFE_getAllByType(Image);
  // Kept as a string before the press, because the image is looked up again after the new colour
  // has been selected.
  const initialUrl = image?.props.source.uri;

  fireEvent.press(screen.getByRole('radio', { name: 'Mustard' }));
  expect(screen.getByRole('radio', { name: 'Mustard' })).toBeChecked();
  expect(screen.UNSAFE_getAllByType(Image)[0]?.props.source.uri).not.toBe(initialUrl);
  // The parts above and below the swatches are separate links to the product.
  const links = screen.getAllByRole('link');
  expect(within(links[0]!).getByText('Heavy cotton T-shirt')).toBeOnTheScreen();
  expect(within(links[1]!).getByText('$180.00')).toBeOnTheScreen();
  // Presses every link that was found. As exactly two calls are expected below, a third link that
  // navigates would fail the test.
  for (const link of links) fireEvent.press(link);
  const mustard = tee.product?.colorOptions?.find(({ name }) => name === 'Mustard');
  // The SKU keeps its own ID but carries the selected colour, so the product page can start with
  // Mustard. Other fields of the SKU are not compared.
  const expectedParams = {
    productId: tee.productId,
    colorOptionId: mustard?.id,
    sku: expect.objectContaining({ id: tee.id, colorOption: mustard }),
  };
  expect(navigate.mock.calls).toEqual([
    ['ProductDetail', expectedParams],
    ['ProductDetail', expectedParams],
  ]);
  expect(tee).toEqual(originalTee);

  // Reuse the card for another product, as lists do.
  rerender(wrapInProvider(<ProductCard sku={skus['MUG-01']} useQuickAdd />));
  fireEvent.press(screen.getByText('Dipped mug, small'));
  // The expected colour is the mug's own. A selection left over from the T-shirt would produce a
  // different ID.
  const { colorOption } = skus['MUG-01']!;
  expect(navigate).toHaveBeenLastCalledWith(
    'ProductQuickAddModal',
    expect.objectContaining({ colorOptionId: colorOption?.id }),
  );
  // Coming back to the T-shirt shows White again, so the earlier choice of Mustard was dropped
  // when the product changed.
  rerender(wrapInProvider(<ProductCard sku={tee} />));
  expect(screen.getByRole('radio', { name: 'White' })).toBeChecked();
});

test('re-renders only the affected card when a price or a favourite changes', async () => {
  // Only the second card's siblings differ between calls. The first card gets a new array with the
  // same SKU each time, so it stays out of the log only if a new array alone does not cause a
  // render.
  const createCards = (mugSiblings: Sku[]) =>
    wrapInProvider(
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
  const { rerender } = render(createCards([]));
  // Drops the entries of the initial render, so that the log holds only what the next update
  // causes.
  mockRenderLog.length = 0;
  rerender(createCards([{ ...skus['MUG-01']!, sellPrice: '55.0' }]));
  // One view and one heart, both from the second card. The third card shows the same mug, so
  // rendering it too would add another "MUG-01".
  expect(mockRenderLog).toEqual(['MUG-01', 'heart at -5']);
  expect(screen.getByText('$55.00')).toBeOnTheScreen();

  // Skips the first card's button and takes the second card's.
  const [, favouriteButton] = screen.getAllByRole('button', { name: ADD_BUTTON_NAME });
  fireEvent.press(favouriteButton!);
  // While signed out, a press opens the login dialog and does nothing else that navigates.
  expect(navigate.mock.calls).toEqual([['LoginRegisterModal', undefined]]);
  await signIn();
  mockRenderLog.length = 0;
  fireEvent.press(favouriteButton!);
  // Both cards for the mug are updated, because they show the same colour.
  await waitFor(() => expect(screen.getAllByRole('button', { name: REMOVE_BUTTON_NAME })).toHaveLength(2));
  // A set, because the number of renders does not matter here, only which components rendered. A
  // product code would mean that a whole card rendered again, and "heart at 1" that the T-shirt's
  // button did.
  expect(new Set(mockRenderLog)).toEqual(new Set(['heart at -5']));
  // Index 1 is the third card, so the favourite added on one card is removed on the other.
  // `queryByRole` throws while both buttons still match, and `waitFor` retries after that as it
  // does after a failed expectation.
  fireEvent.press(screen.getAllByRole('button', { name: REMOVE_BUTTON_NAME })[1]!);
  await waitFor(() =>
    expect(screen.queryByRole('button', { name: REMOVE_BUTTON_NAME })).not.toBeOnTheScreen(),
  );
});

test('shows the sold-out label only if the product or its selected colour is out of stock', () => {
  const scarf = skus['SCARF-01']!;
  // A favourite record that exists but is not liked. The card must still offer to add the product.
  const removedFavourite = { id: 1, liked: false };
  const { rerender } = render(
    wrapInProvider(
      <ProductCard
        sku={{ ...scarf, colorOption: { id: 7, images: [], favourite: removedFavourite } }}
        thumbnailNoImageApproach="hidden"
      />,
    ),
  );
  expect(screen.UNSAFE_queryAllByType(Image)).toHaveLength(0);
  expect(screen.getByRole('button', { name: ADD_BUTTON_NAME })).toBeOnTheScreen();
  expect(screen.queryByText('Sold Out')).toBeNull();

  const vase = skus['VASE-01']!;
  rerender(wrapInProvider(<ProductCard sku={vase} />));
  expect(screen.getByText('Sold Out')).toBeOnTheScreen();
  // Only the colour's stock level changes, to null, and the label disappears. An unknown stock
  // level therefore does not count as sold out.
  rerender(
    wrapInProvider(
      <ProductCard sku={{ ...vase, colorOption: { ...vase.colorOption!, stockLevel: null } }} />,
    ),
  );
  expect(screen.queryByText('Sold Out')).toBeNull();
  // If the SKU has no selling price, the card shows the product's prices and ignores the SKU's original
  // price.
  rerender(wrapInProvider(<ProductCard sku={{ ...vase, sellPrice: null, originalPrice: '999.0' }} />));
  expect(screen.getByText('$290.00')).toBeOnTheScreen();
  expect(screen.queryByText('$999.00')).toBeNull();
  // A SKU without a product renders nothing at all, not an empty frame.
  rerender(wrapInProvider(<ProductCard sku={{} as Sku} />));
  expect(screen.toJSON()).toBeNull();
});

// Each row holds a position, an offset and the expected style. Only the first two known words
// count, so "right|top|left" loses "left", and "upper corner" has none and falls back to the top
// right corner with its offset of 3. "middle" and "center" fill whichever axis has no edge:
// "middle,left" keeps left at -5 and centres vertically with 50% and a margin of -22, half of the
// button's size.
test.each([
  [undefined, undefined, { top: -5, right: -5 }],
  ['left bottom', 10, { bottom: 10, left: 10 }],
  ['top-center', -5, { top: -5, left: '50%', marginLeft: -22 }],
  ['middle,left', -5, { left: -5, top: '50%', marginTop: -22 }],
  ['center', -5, { left: '50%', marginLeft: -22, top: '50%', marginTop: -22 }],
  ['right|top|left', -5, { top: -5, right: -5 }],
  ['upper corner', 3, { top: 3, right: 3 }],
])('positions the favourite button at %p', (position, offset, expectedStyle) => {
  expect(getFavouritePosition(position, offset)).toEqual(expectedStyle);
});
