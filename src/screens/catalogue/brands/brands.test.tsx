import { fireEvent, screen } from '@testing-library/react-native';
import { SET_API_ENDPOINT } from '@/core/action-types';
import { stateStore } from '@/core/store';
import { renderScreen } from '@/navigation/render-screen';
import { setupTestServer } from '../../../../shop-server/testing';

// Use `FlatList`, because `FlashList` renders only a few rows in tests, where components have no layout.
jest.mock('@shopify/flash-list', () => {
  const { createElement } = jest.requireActual('react');
  const { FlatList } = jest.requireActual('react-native');
  return { FlashList: (props: object) => createElement(FlatList, { ...props, initialNumToRender: 200 }) };
});

const shop = setupTestServer();

test('loads all pages of brands without scrolling', async () => {
  stateStore.dispatch({ type: SET_API_ENDPOINT, apiEndpoint: shop.url });
  const { brands } = await shop.fetchData('GET brands?page_size=1000');
  expect(brands.length).toBeGreaterThan(25);
  const { name, code } = brands.at(-1);

  const { navigator } = await renderScreen('Brands');
  fireEvent.press(await screen.findByRole('link', { name }));
  expect(screen.getAllByRole('link')).toHaveLength(brands.length);
  expect(navigator.navigate).toHaveBeenCalledWith('Products', {
    title: name,
    filters: expect.objectContaining({ brandCode: code }),
  });
});
