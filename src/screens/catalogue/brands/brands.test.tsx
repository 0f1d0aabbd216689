/*
 * Renders the brands screen with the data of the test shop and checks that every brand appears
 * without scrolling and that a press opens its products.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { renderScreen } from '@/navigation/render-screen';
import { setupTestShop } from '@/navigation/screen-testing';

// Use `FlatList`, because `FlashList` renders only a few rows in tests, where components have no layout.
jest.mock('@shopify/flash-list', () => {
  // Load the modules inside the factory, because Jest moves the mock above the imports.
  const { createElement } = jest.requireActual('react');
  const { FlatList } = jest.requireActual('react-native');
  // 200 must cover the rows and the section headings, otherwise the last links are not rendered.
  return { FlashList: (props: object) => createElement(FlatList, { ...props, initialNumToRender: 200 }) };
});

const shop = setupTestShop();

test('loads all pages of brands without scrolling', async () => {
  const { brands } = await shop.fetchData('GET brands?page_size=1000');
  // Guards the premise of the test: a short list could fit on one page.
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
