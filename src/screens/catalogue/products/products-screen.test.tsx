/*
 * Runs the products screen with the app's Redux store against a test server, and checks which
 * searches it sends and what it shows. A spy on `fetch` records the requests, and a helper reduces
 * each search to a short string such as "wear clothing newest -", with a dash for a missing value.
 * Navigation is mocked, so the tests take the callbacks from the route parameters and call them as
 * a dialog would. The tests share one store, while settings and recorded requests are reset before
 * each test.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import type { ReactTestInstance } from 'react-test-renderer';
import { SET_API_ENDPOINT } from '@/core/action-types';
import {
  fetchDepartmentsAction,
  fetchMetaDefinitionsAction,
  fetchStoresAction,
  refreshOrderMethodAction,
} from '@/core/actions';
import type { ParamsOf } from '@/core/routes';
import { SystemSettingService } from '@/core/settings';
import { stateStore } from '@/core/store';
import { renderScreen } from '@/navigation/render-screen';
import { color } from '@/theme';
import { setupTestServer } from '../../../../shop-server/testing';

const shop = setupTestServer();
const { dispatch } = stateStore;
const fetchSpy = jest.spyOn(globalThis, 'fetch');

/**
 * Returns the department, category, sort order and keywords of each search so far. Ignores requests for more
 * pages and for the result count.
 */
function getSearches() {
  const queries = fetchSpy.mock.calls.map(([url]) => new URL(String(url)).searchParams);
  return queries
    .filter((query) => query.get('page_size') === '8' && query.get('page') === '1')
    .map((query) =>
      ['department_code_eq', 'category_code_eq', 'sort_by', 'q']
        .map((name) => query.get(name) ?? '-')
        .join(' '),
    );
}

/** Makes a change and returns the search that it triggers. Fails if the change triggers several searches. */
async function getSearchAfter(change: () => void) {
  // Earlier searches are cleared first, so that the one found below comes from this change.
  fetchSpy.mockClear();
  act(change);
  await waitFor(() => expect(getSearches()).not.toEqual([]));
  expect(getSearches()).toHaveLength(1);
  return getSearches()[0];
}

/**
 * "recommended" is the default, which is why it appears in the expected searches where no order
 * was chosen.
 */
const sortOptions = [
  { name: { enHk: 'Best' }, query: { sortBy: 'recommended' }, default: true },
  { name: { enHk: 'Newest' }, query: { sortBy: 'newest' } },
];
const orderMethods = [{ code: 'retail', commerceChannel: 'ecom', selectStoreBy: 'warehouse' }];

function registerSettings(theme: object = {}) {
  SystemSettingService.register({
    systemSettings: [
      { name: 'product.available_sorting.mobile', value: sortOptions },
      { name: 'theme.mobile.config', value: theme },
    ],
  });
}

beforeAll(() => {
  // Responses update the screen outside `act`, so turn off React's warnings about that.
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
  dispatch({ type: SET_API_ENDPOINT, apiEndpoint: shop.url });
});
beforeEach(() => {
  // Also undoes the theme and settings that the previous test registered.
  registerSettings();
  fetchSpy.mockClear();
});

const navigateMock = jest.fn();

const renderProducts = (params: ParamsOf<'Products'>) =>
  renderScreen('Products', params, { navigate: navigateMock });

/** Returns the route parameters of the last navigation. */
const getLastRouteParams = () => navigateMock.mock.lastCall?.[1];

test("doesn't search again when unrelated Redux state changes", async () => {
  await renderProducts({ title: 'Clothes', filters: { departmentCode: 'wear' } });
  await screen.findByText('Oxford shirt');
  // The list of stores has no bearing on this search, so the first search has to stay the only
  // one.
  act(() => void dispatch(fetchStoresAction({ stores: [] })));
  expect(getSearches()).toEqual(['wear - recommended -']);
});

test('shows the name of the category if a link has no title', async () => {
  const categories = [{ id: 2, code: 'coats', name: 'Coats' }];
  const departments = [{ id: 1, code: 'wear', name: 'Clothes', categories }];
  // The link below has only the code "coats", so the heading's text has to come from these
  // departments.
  act(() => void dispatch(fetchDepartmentsAction({ departments, query: {} })));
  await renderProducts({ filters: { categoryCodeEq: 'coats' } });
  await screen.findByRole('heading', { name: 'Coats' });
});

test('searches again when the menu changes at the next ordering period', async () => {
  // 10:00 falls into breakfast and 12:00 into lunch, so the time slot changes without any real
  // waiting.
  const setHour = (hour: number) =>
    jest.spyOn(Date, 'now').mockReturnValue(new Date(2026, 5, 10, hour).getTime());
  const orderingPeriods = [
    { slotCode: 'breakfast', fromTime: '07:00', toTime: '11:00' },
    { slotCode: 'lunch', fromTime: '11:00', toTime: '17:00' },
  ];
  const metaDefinitions = [{ id: 1, metaModelName: 'sku' as const, fieldKey: 'menu_not_filter' }];
  act(() => {
    dispatch(fetchStoresAction({ stores: [{ id: 1, code: 'A', orderingPeriods }] }));
    dispatch(fetchMetaDefinitionsAction({ metaDefinitions }));
    dispatch(refreshOrderMethodAction({ store: { id: 1, code: 'A' }, menuNotFilters: ['timeSlot'] }));
  });
  setHour(10);
  const { blur, focus } = await renderProducts({ filters: { departmentCode: 'kitchen' } });
  await waitFor(() => expect(getSearches()).toHaveLength(1));
  setHour(12);
  // Leaving the screen and returning makes it check the time at once, so the test doesn't have to
  // wait for the next minute.
  await getSearchAfter(() => {
    blur();
    focus();
  });
  expect(String(fetchSpy.mock.lastCall?.[0])).toContain('lunch');
  // Takes the store and the menu filter out of the shared Redux store, so that later tests don't
  // search by time slot.
  act(() => void dispatch(refreshOrderMethodAction({ store: {}, menuNotFilters: undefined })));
});

test('combines the category tab, sort order and filters in each search', async () => {
  registerSettings({ screens: { products: { header: { enableCategoryList: true } } } });
  await renderProducts({ filters: { departmentCode: 'wear' } });
  const pressAndGetSearch = (element: ReactTestInstance) => getSearchAfter(() => fireEvent.press(element));
  expect(await pressAndGetSearch(await screen.findByRole('tab', { name: 'Clothing' }))).toBe(
    'wear clothing recommended -',
  );

  fireEvent.press(screen.getByText('Sort'));
  const [best, newest] = getLastRouteParams().data;
  // These are the rows as the dialog would return them, with the selection moved to "Newest".
  const rows = [
    { ...best, selected: false },
    { ...newest, selected: true },
  ];
  expect(await getSearchAfter(() => getLastRouteParams().onChange(rows))).toBe('wear clothing newest -');

  fireEvent.press(screen.getByText('FILTERS'));
  const { refinedFilters, onApply } = getLastRouteParams();
  const filtersWithHats = { ...refinedFilters, categoryCode: [{ code: 'hats', name: 'Hats' }] };
  // A category from the modal overrides the tab, so both "wear" and "clothing" disappear from the
  // search. The sort order stays because it is part of the `refinedFilters` that are passed back.
  expect(await getSearchAfter(() => onApply(filtersWithHats))).toBe('- hats newest -');
  expect(screen.getByRole('tab', { name: 'Clothing' })).not.toBeSelected();

  // The tab was only overridden, not forgotten: without a category from the modal, "Clothing"
  // applies again.
  expect(await getSearchAfter(() => onApply(refinedFilters))).toBe('wear clothing newest -');
  expect(await pressAndGetSearch(screen.getByRole('tab', { name: 'All' }))).toBe('wear - newest -');
});

// Both cases open the same route with "hats" as a subcategory. Only the visibility of the tabs
// decides whether the search uses it.
test.each([
  ['preselects a subcategory if the category tabs are visible', true, '- hats recommended -'],
  ['shows all products of a category if the category tabs are hidden', false, '- - recommended -'],
])('%s', async (_title, enableCategoryList, expectedSearch) => {
  registerSettings({ screens: { products: { header: { enableCategoryList } } } });
  await renderProducts({ filters: { refinedFilters: { categoryCodeEq: [{ code: 'hats' }] } } });
  await waitFor(() => expect(getSearches()).toEqual([expectedSearch]));
});

test('hides the "Sort" button if the shop has no sort orders', async () => {
  // Replaces the settings from `beforeEach`, this time without sort orders.
  SystemSettingService.register({ systemSettings: [{ name: 'theme.mobile.config', value: {} }] });
  await renderProducts({ filters: { departmentCode: 'wear' } });
  // Waits for the toolbar first, because "Sort" would also be missing before anything has
  // rendered.
  await screen.findByText('FILTERS');
  expect(screen.queryByText('Sort')).not.toBeOnTheScreen();
});

test('highlights the selected category with one pill, even before its tab is measured', async () => {
  registerSettings({ screens: { products: { header: { enableCategoryList: true } } } });
  await renderProducts({ filters: { departmentCode: 'wear' } });
  const tab = await screen.findByRole('tab', { name: 'All' });
  /** Returns the roles of all elements with the colour of the pill. */
  const getPillRoles = () =>
    screen.root
      .findAll(({ type }) => typeof type === 'string')
      .filter(
        ({ props }) =>
          StyleSheet.flatten(props.style)?.backgroundColor === color('menu.item.activeIndicator'),
      )
      .map(({ props }) => props.role);
  // Only host elements are counted, so that a component that passes its style on doesn't count as
  // a second pill. Before the layout event, the tab itself has the colour.
  expect(getPillRoles()).toEqual(['tab']);
  // Once the tab is measured, a separate view replaces the tab's own pill, so that it can slide.
  act(() => void fireEvent(tab, 'layout', { nativeEvent: { layout: { x: 16, width: 50 } } }));
  // There is still just one pill, but now it is a view without a role.
  expect(getPillRoles()).toEqual([undefined]);
});

test('hides the "no result" message when the customer types other keywords', async () => {
  await renderProducts({ searchMode: true });
  const field = screen.getByPlaceholderText('Search products');
  fireEvent.changeText(field, '  ');
  fireEvent(field, 'submitEditing');
  fireEvent.changeText(field, '☃');
  // Neither submitting only spaces nor typing without submitting has sent a search.
  expect(getSearches()).toEqual([]);
  fireEvent(field, 'submitEditing');
  await screen.findByText('Sorry, no result found.');
  // The text no longer matches the search without results, so the message goes away. The last
  // check shows that typing alone sent no second search.
  fireEvent.changeText(field, '☃ c');
  expect(screen.queryByText('Sorry, no result found.')).toBeNull();
  expect(getSearches()).toEqual(['- - recommended ☃']);
});

test('searches after an order method has been selected, and again when its store changes', async () => {
  registerSettings({ availableOrderMethod: orderMethods });
  await renderProducts({ filters: { departmentCode: 'wear' } });
  fireEvent.press(screen.getByText('Choose Method'));
  // The button only opens the modal. No search has been sent yet, because the products depend on
  // the order method.
  expect([navigateMock.mock.lastCall?.[0], getSearches()]).toEqual(['OrderMethodModal', []]);
  // Only the store code differs between the two calls below, so the second search must come from
  // the change of store.
  const selectStore = (code: string) =>
    act(() => void dispatch(refreshOrderMethodAction({ ...orderMethods[0], store: { id: 1, code } })));
  selectStore('S01');
  await screen.findByText('Oxford shirt');
  selectStore('S02');
  await waitFor(() => expect(getSearches()).toHaveLength(2));
});
