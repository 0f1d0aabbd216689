/*
 * Drives the toolbar through its visible text and roles, as a customer would. The parent is played
 * by `rerender`, which passes in a new `sortByValue`. `onSortByChange` is shared by both tests and
 * not cleared between them.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Dot } from '@/components/feedback/dot';
import { ListToolbar, type ListToolbarProps } from './ListToolbar';

jest.useFakeTimers();

const sortByOptions = [
  { name: 'Newest', value: ['new'] },
  { name: 'Name', value: ['name'] },
  { name: 'Any' },
];
const onSortByChange = jest.fn();
const createToolbar = (props: ListToolbarProps<string[]> = {}) => (
  <ListToolbar {...{ sortByOptions, onSortByChange, sortByValue: ['new'] }} {...props} />
);
const selectOption = (name: string) => fireEvent.press(screen.getByRole('radio', { name }));
const getApplyButton = () => screen.getByRole('button', { name: 'Apply' });

test('keeps the sort order until the customer presses Apply', () => {
  render(createToolbar());
  fireEvent.press(screen.getByText('Sort By: Newest'));
  expect(getApplyButton()).toBeDisabled();
  selectOption('Name');
  expect(getApplyButton()).toBeEnabled();
  fireEvent.press(screen.getByRole('button', { name: 'Close' }));
  act(() => jest.advanceTimersByTime(500));

  // The order changes through the prop alone, so the callback must still be unused when the sheet
  // is reopened.
  screen.rerender(createToolbar({ sortByValue: ['name'] }));
  fireEvent.press(screen.getByText('Sort By: Name'));
  expect(screen.getByRole('radio', { checked: true })).toHaveTextContent('Name');
  expect(onSortByChange).not.toHaveBeenCalled();
  selectOption('Newest');
  fireEvent.press(getApplyButton());
  // From the outside in, the arrays are the calls, the arguments of one call, and the value
  // `['new']`.
  expect(onSortByChange.mock.calls).toEqual([[['new']]]);
});

test('shows the filter button if `onFilterPress` is set, and a dot on it if filters are active', () => {
  const findFilterButton = () => screen.queryByRole('button', { name: 'FILTERS' });
  render(createToolbar({ enableFilters: true }));
  expect(findFilterButton()).toBeNull();
  const getDotCount = (filterValue: unknown) => {
    screen.rerender(createToolbar({ onFilterPress: jest.fn(), filterValue }));
    return findFilterButton() && screen.UNSAFE_getByType(Dot).props.count;
  };
  // A bare number such as 5 counts as no filter, but a non-empty string or object counts as one. A
  // missing button would give null instead of a count and fail the comparison.
  expect([undefined, {}, [], 5, { category: 'x' }, 'x'].map(getDotCount)).toEqual([0, 0, 0, 0, 1, 1]);
});
