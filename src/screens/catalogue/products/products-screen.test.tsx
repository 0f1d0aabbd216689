import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import type { ReactTestInstance } from 'react-test-renderer';
import { SET_API_ENDPOINT } from '@/core/action-types';
import { fetchStoresAction, refreshOrderMethodAction } from '@/core/actions';
import type { ParamsOf } from '@/core/routes';
import { SystemSettingService } from '@/core/settings';
import { stateStore } from '@/core/store';
import { renderScreen } from '@/navigation/render-screen';
import { setupTestServer } from '../../../../shop-server/testing';

const shop = setupTestServer();
const { dispatch } = stateStore;
const fetched = jest.spyOn(globalThis, 'fetch');

/** What the list has searched for; the count is asked for beside it. */
function searches() {
  const queries = fetched.mock.calls.map(([address]) => new URL(String(address)).searchParams);
  return queries
    .filter((query) => query.get('page_size') === '8' && query.get('page') === '1')
    .map((query) =>
      ['department_code_eq', 'category_code_eq', 'sort_by', 'q']
        .map((name) => query.get(name) ?? '-')
        .join(' '),
    );
}

/** The one search that follows a press. */
async function searchAfter(change: () => void) {
  fetched.mockClear();
  act(change);
  await waitFor(() => expect(searches()).not.toEqual([]));
  expect(searches()).toHaveLength(1);
  return searches()[0];
}

const sorting = [
  { name: { enHk: 'Best' }, query: { sortBy: 'recommended' }, default: true },
  { name: { enHk: 'Newest' }, query: { sortBy: 'newest' } },
];
const orderMethods = [{ code: 'retail', commerceChannel: 'ecom', selectStoreBy: 'warehouse' }];

function settings(theme: object = {}) {
  SystemSettingService.register({
    systemSettings: [
      { name: 'product.available_sorting.mobile', value: sorting },
      { name: 'theme.mobile.config', value: theme },
    ],
  });
}

beforeAll(() => {
  // Replies come whenever the server gives them.
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
  dispatch({ type: SET_API_ENDPOINT, apiEndpoint: shop.url });
});
beforeEach(() => {
  settings();
  fetched.mockClear();
});

const opened = jest.fn();

const open = (given: ParamsOf<'Products'>) => renderScreen('Products', given, { navigate: opened });

/** The parameters with which the last screen was opened. */
const lastOpened = () => opened.mock.lastCall?.[1];

test('a list is searched once, whatever else changes in the store', async () => {
  await open({ title: 'Clothes', filters: { departmentCode: 'wear' } });
  await screen.findByText('Oxford shirt');
  act(() => void dispatch(fetchStoresAction({ stores: [] })));
  expect(searches()).toEqual(['wear - recommended -']);
});

test('sort order, category and filters combine, and each can be cleared alone', async () => {
  settings({ screens: { products: { header: { enableCategoryList: true } } } });
  await open({ filters: { departmentCode: 'wear' } });
  const press = (element: ReactTestInstance) => searchAfter(() => fireEvent.press(element));
  expect(await press(await screen.findByRole('tab', { name: 'Clothing' }))).toBe(
    'wear clothing recommended -',
  );

  fireEvent.press(screen.getByText('Sort'));
  const [best, newest] = lastOpened().data;
  const rows = [
    { ...best, selected: false },
    { ...newest, selected: true },
  ];
  expect(await searchAfter(() => lastOpened().onChange(rows))).toBe('wear clothing newest -');

  fireEvent.press(screen.getByText('FILTERS'));
  const { refinedFilters, onApply } = lastOpened();
  const hats = { ...refinedFilters, categoryCode: [{ code: 'hats', name: 'Hats' }] };
  expect(await searchAfter(() => onApply(hats))).toBe('- hats newest -');
  expect(screen.getByRole('tab', { name: 'Clothing' })).not.toBeSelected();

  expect(await searchAfter(() => onApply(refinedFilters))).toBe('wear clothing newest -');
  expect(await press(screen.getByRole('tab', { name: 'All' }))).toBe('wear - newest -');
});

test('nothing is searched for until there is a word, and a word without products says so', async () => {
  await open({ searchMode: true });
  const field = screen.getByPlaceholderText('Search products');
  fireEvent.changeText(field, '  ');
  fireEvent(field, 'submitEditing');
  fireEvent.changeText(field, '☃');
  expect(searches()).toEqual([]);
  fireEvent(field, 'submitEditing');
  await screen.findByText('Sorry, no result found.');
  // It is not true of a word that is still being typed.
  fireEvent.changeText(field, '☃ c');
  expect(screen.queryByText('Sorry, no result found.')).toBeNull();
  expect(searches()).toEqual(['- - recommended ☃']);
});

test('without an order method nothing is searched for, and each new one searches anew', async () => {
  settings({ availableOrderMethod: orderMethods });
  await open({ filters: { departmentCode: 'wear' } });
  fireEvent.press(screen.getByText('Choose Method'));
  expect([opened.mock.lastCall?.[0], searches()]).toEqual(['OrderMethodModal', []]);
  const choose = (code: string) =>
    act(() => void dispatch(refreshOrderMethodAction({ ...orderMethods[0], store: { id: 1, code } })));
  choose('S01');
  await screen.findByText('Oxford shirt');
  choose('S02');
  await waitFor(() => expect(searches()).toHaveLength(2));
});
