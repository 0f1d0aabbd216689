/*
 * Checks how a checkbox chooses between overlapping props, when it ignores presses, and how links
 * in its label work alongside toggling. The tests share two mock callbacks, which are cleared
 * before each test so that calls don't carry over.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Checkbox, type CheckboxProps } from './Checkbox';

const onValueChange = jest.fn();
const onChange = jest.fn();
beforeEach(() => jest.clearAllMocks());

// Each case ends with the value that one press should report. The box must start in the opposite
// state, so the `checked: !newValue` query also checks how the props were read.
test.each<[string, CheckboxProps, boolean]>([
  [
    'prefers value and onValueChange to their aliases',
    { value: true, selected: false, onValueChange, onChange },
    false,
  ],
  ['treats the string "true" as unticked', { value: 'true', onValueChange }, true],
  ['accepts "selected" and "onChange" as aliases', { selected: true, onChange: onValueChange }, false],
  ['is unticked by default', { onValueChange }, true],
])('%s', (_title, props, newValue) => {
  render(<Checkbox label="Agree" {...props} />);
  fireEvent.press(screen.getByRole('checkbox', { name: 'Agree', checked: !newValue }));
  // Compares the calls of both mocks, so the first case fails if the alias is called as well. The
  // third case passes the `onValueChange` mock as `onChange`, so the same assertion fits it.
  expect([onValueChange.mock.calls, onChange.mock.calls]).toEqual([[[newValue]], []]);
});

test.each([{ disabled: true }, { readOnly: true }])('ignores presses with the props %j', (stateProps) => {
  render(<Checkbox label="Agree" {...stateProps} onValueChange={onValueChange} />);
  fireEvent.press(screen.getByRole('checkbox'));
  expect(onValueChange).not.toHaveBeenCalled();
});

test('opens links in the label without toggling the checkbox', () => {
  const onLinkPress = jest.fn();
  render(
    <Checkbox
      label="Plain"
      htmlLabel={{ html: '<p>I agree to the <a href="terms">terms</a></p>', onLinkPress }}
      errors="Please agree"
      onValueChange={onValueChange}
    />,
  );
  expect(screen.queryByText('Plain')).toBeNull();
  // The link lies inside the pressable row, but pressing it must call only `onLinkPress`.
  fireEvent.press(screen.getByText('terms'), { preventDefault() {} });
  expect([onLinkPress.mock.calls.length, onValueChange.mock.calls.length]).toEqual([1, 0]);
  // The rest of the label still toggles the checkbox.
  fireEvent.press(screen.getByText(/I agree/));
  expect(onValueChange).toHaveBeenCalledWith(true);
  expect(screen.getByText('Please agree')).toBeOnTheScreen();
});

test('prefers labelComponent to the other labels', () => {
  render(<Checkbox label="Plain" htmlLabel={{ html: '<p>Html</p>' }} labelComponent={<Text>Own</Text>} />);
  // Filters the three texts to those on the screen, so one comparison covers both presence and
  // absence.
  expect(['Plain', 'Html', 'Own'].filter((text) => screen.queryByText(text))).toEqual(['Own']);
});
