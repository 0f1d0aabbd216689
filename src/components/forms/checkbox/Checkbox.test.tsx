import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Checkbox, type CheckboxProps } from './Checkbox';

const onValueChange = jest.fn();
const onChange = jest.fn();
beforeEach(() => jest.clearAllMocks());

test.each<[CheckboxProps, boolean]>([
  [{ value: true, selected: false, onValueChange, onChange }, false],
  [{ value: 'true', onValueChange }, true],
  [{ selected: true, onChange: onValueChange }, false],
  [{ onValueChange }, true],
])('%j reports %p when pressed', (props, next) => {
  render(<Checkbox label="Agree" {...props} />);
  fireEvent.press(screen.getByRole('checkbox', { name: 'Agree', checked: !next }));
  expect([onValueChange.mock.calls, onChange.mock.calls]).toEqual([[[next]], []]);
});

test.each([{ disabled: true }, { readOnly: true }])('%j ignores presses', (look) => {
  render(<Checkbox label="Agree" {...look} onValueChange={onValueChange} />);
  fireEvent.press(screen.getByRole('checkbox'));
  expect(onValueChange).not.toHaveBeenCalled();
});

test('a label with links leaves them to be pressed by themselves, and its text ticks the box', () => {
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
  fireEvent.press(screen.getByText('terms'), { preventDefault() {} });
  expect([onLinkPress.mock.calls.length, onValueChange.mock.calls.length]).toEqual([1, 0]);
  fireEvent.press(screen.getByText(/I agree/));
  expect(onValueChange).toHaveBeenCalledWith(true);
  expect(screen.getByText('Please agree')).toBeOnTheScreen();
});

test('a label of its own goes before the others', () => {
  render(<Checkbox label="Plain" htmlLabel={{ html: '<p>Html</p>' }} labelComponent={<Text>Own</Text>} />);
  expect(['Plain', 'Html', 'Own'].filter((text) => screen.queryByText(text))).toEqual(['Own']);
});
