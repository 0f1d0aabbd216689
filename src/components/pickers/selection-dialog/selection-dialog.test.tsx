import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { View } from 'react-native';
import { CustomisedDropdown, type CustomisedDropdownProps } from '@/components/pickers/customised-dropdown';
import { SelectionDialog, SelectionDialogHost } from '.';

jest.useFakeTimers();

const callback = jest.fn();
const shops = [{ name: 'Central' }, {}, { name: 'Sha Tin' }];
const show = async (props: CustomisedDropdownProps = {}) => {
  const all = { list: shops, labelKey: 'name', value: shops[0], callback, ...props };
  render(
    <View>
      <CustomisedDropdown {...all} />
      <SelectionDialogHost />
    </View>,
  );
  await act(async () => void fireEvent.press(screen.getByRole('button')));
};
beforeEach(() => jest.clearAllMocks());

test('a dropdown reports a newly chosen entry, not the one that it shows', async () => {
  await show();
  expect(screen.getAllByRole('radio').length).toBe(3);
  expect(screen.getByRole('radio', { name: '---' })).toBeOnTheScreen();
  fireEvent.press(screen.getByRole('radio', { name: 'Central', checked: true }));
  expect(callback).not.toHaveBeenCalled();
  // The sheet ignores presses while it closes.
  act(() => jest.advanceTimersByTime(500));
  await act(async () => void fireEvent.press(screen.getByRole('button', { name: 'Central' })));
  fireEvent.press(screen.getByRole('radio', { name: 'Sha Tin' }));
  expect(callback.mock.calls).toEqual([[2]]);
});

test.each<[CustomisedDropdownProps, boolean]>([
  [{ list: shops.slice(1) }, true],
  [{ list: shops.slice(2) }, false],
  [{ list: null }, false],
  [{ disabled: true }, false],
  [{ disabled: true, list: shops.slice(2), forceEnable: true }, true],
])('with %j it opens: %p', async (props, opens) => {
  await show(props);
  expect(screen.queryAllByRole('radio').length > 0).toBe(opens);
  await act(async () => SelectionDialog.show('', [], () => {}));
});

test('a dialog that is dismissed, or pushed out by another, reports that alone', async () => {
  const [onSelect, first, second] = [jest.fn(), jest.fn(), jest.fn()];
  render(<SelectionDialogHost />);
  await act(async () => SelectionDialog.show('Reason', ['Damaged'], onSelect, first));
  await act(async () =>
    SelectionDialog.showWithInfo('Quantity', ['1', '2'], ['At most 2'], onSelect, second),
  );
  expect([first.mock.calls.length, second.mock.calls.length]).toEqual([1, 0]);
  expect(screen.getByText('At most 2')).toBeOnTheScreen();
  fireEvent.press(screen.getByRole('button', { name: 'Close' }));
  expect([first, second, onSelect].map((heard) => heard.mock.calls.length)).toEqual([1, 1, 0]);
});
