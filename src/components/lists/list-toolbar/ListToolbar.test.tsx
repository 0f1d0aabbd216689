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
const toolbar = (props: ListToolbarProps<string[]> = {}) => (
  <ListToolbar {...{ sortByOptions, onSortByChange, sortByValue: ['new'] }} {...props} />
);
const choose = (name: string) => fireEvent.press(screen.getByRole('radio', { name }));
const apply = () => screen.getByRole('button', { name: 'Apply' });

test('a choice counts when it is applied, and the sheet opens at the present one', () => {
  render(toolbar());
  fireEvent.press(screen.getByText('Sort By: Newest'));
  expect(apply()).toBeDisabled();
  choose('Name');
  expect(apply()).toBeEnabled();
  fireEvent.press(screen.getByRole('button', { name: 'Close' }));
  act(() => jest.advanceTimersByTime(500));

  screen.rerender(toolbar({ sortByValue: ['name'] }));
  fireEvent.press(screen.getByText('Sort By: Name'));
  expect(screen.getByRole('radio', { checked: true })).toHaveTextContent('Name');
  expect(onSortByChange).not.toHaveBeenCalled();
  choose('Newest');
  fireEvent.press(apply());
  expect(onSortByChange.mock.calls).toEqual([[['new']]]);
});

test('the filter button is there for those who can filter, and marks an active filter', () => {
  const button = () => screen.queryByRole('button', { name: 'FILTERS' });
  render(toolbar({ enableFilters: true }));
  expect(button()).toBeNull();
  const count = (filterValue: unknown) => {
    screen.rerender(toolbar({ onFilterPress: jest.fn(), filterValue }));
    return button() && screen.UNSAFE_getByType(Dot).props.count;
  };
  expect([undefined, {}, [], 5, { category: 'x' }, 'x'].map(count)).toEqual([0, 0, 0, 0, 1, 1]);
});
