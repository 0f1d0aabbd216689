/*
 * Tests the selection dialog together with its host, both through a dropdown and through direct
 * `SelectionDialog` calls. Requests travel through a store at module level, which outlives each
 * rendered tree, so the tests have to deal with a request that an earlier one left open.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { View } from 'react-native';
import { CustomisedDropdown, type CustomisedDropdownProps } from '@/components/pickers/customised-dropdown';
import { SelectionDialog, SelectionDialogHost } from '.';

jest.useFakeTimers();

const callback = jest.fn();
/**
 * The entry without a name is listed as `---`.
 */
const shops = [{ name: 'Central' }, {}, { name: 'Sha Tin' }];
const renderDropdown = async (props: CustomisedDropdownProps = {}) => {
  const dropdownProps = { list: shops, labelKey: 'name', value: shops[0], callback, ...props };
  render(
    <View>
      <CustomisedDropdown {...dropdownProps} />
      <SelectionDialogHost />
    </View>,
  );
  // The host imports the sheet's code when the first request arrives. The async `act` lets that
  // promise settle before the test looks for options.
  await act(async () => void fireEvent.press(screen.getByRole('button')));
};
beforeEach(() => jest.clearAllMocks());

test('calls `callback` only if the customer selects a different entry', async () => {
  await renderDropdown();
  expect(screen.getAllByRole('radio').length).toBe(3);
  expect(screen.getByRole('radio', { name: '---' })).toBeOnTheScreen();
  fireEvent.press(screen.getByRole('radio', { name: 'Central', checked: true }));
  expect(callback).not.toHaveBeenCalled();
  // Wait until the sheet has closed, because it ignores presses during its closing animation.
  act(() => jest.advanceTimersByTime(500));
  await act(async () => void fireEvent.press(screen.getByRole('button', { name: 'Central' })));
  fireEvent.press(screen.getByRole('radio', { name: 'Sha Tin' }));
  // The callback gets the index in the full list, so Sha Tin is 2. The earlier press on Central
  // added no call.
  expect(callback.mock.calls).toEqual([[2]]);
});

test.each<[string, CustomisedDropdownProps, boolean]>([
  ['opens the selection dialog if the dropdown has two entries', { list: shops.slice(1) }, true],
  ['does not open the dialog if there is only one entry', { list: shops.slice(2) }, false],
  ['does not open the dialog without a list', { list: null }, false],
  ['does not open the dialog if the dropdown is disabled', { disabled: true }, false],
  [
    'opens the dialog of a disabled dropdown if `forceEnable` is set',
    { disabled: true, list: shops.slice(2), forceEnable: true },
    true,
  ],
])('%s', async (_title, props, opens) => {
  await renderDropdown(props);
  expect(screen.queryAllByRole('radio').length > 0).toBe(opens);
  // Replaces a dialog that is still open with an empty one. Otherwise its options could show up in
  // the next case and be counted there.
  await act(async () => SelectionDialog.show('', [], () => {}));
});

test('calls `onCancel` instead of `onSelect` when a dialog is dismissed or replaced', async () => {
  const [onSelect, onCancelFirst, onCancelSecond] = [jest.fn(), jest.fn(), jest.fn()];
  render(<SelectionDialogHost />);
  await act(async () => SelectionDialog.show('Reason', ['Damaged'], onSelect, onCancelFirst));
  await act(async () =>
    SelectionDialog.showWithInfo('Quantity', ['1', '2'], ['At most 2'], onSelect, onCancelSecond),
  );
  // The second request replaces the first in the store, which cancels the first only.
  expect([onCancelFirst.mock.calls.length, onCancelSecond.mock.calls.length]).toEqual([1, 0]);
  expect(screen.getByText('At most 2')).toBeOnTheScreen();
  fireEvent.press(screen.getByRole('button', { name: 'Close' }));
  // Closing cancels the second request once, and the first is not cancelled again.
  expect([onCancelFirst, onCancelSecond, onSelect].map((mock) => mock.mock.calls.length)).toEqual([1, 1, 0]);
});
