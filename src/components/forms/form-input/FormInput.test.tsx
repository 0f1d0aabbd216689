/*
 * Exercises the form input through the rendered screen, finding controls by label, role and
 * accessible name. Because the input is controlled, the tests play the parent form and rerender
 * with a new value after an event. They cover the validity of required fields, the choice between
 * error and hint, prop precedence, callback arguments, selector options and disabled boxes.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { TextField } from '@/components/forms/text-field';
import { color } from '@/theme';
import { FormInput } from './FormInput';

// The selector test steps through the sheet's closing delay by hand, which needs mocked timers.
jest.useFakeTimers();

const getInput = () => screen.getByLabelText('Name');

test('marks a required field as invalid when its text is deleted, until it has a value again', () => {
  const onChangeText = jest.fn();
  const props = { inputType: 'textInput', label: 'Name', isFieldRequired: true, onChangeText } as const;
  const { rerender } = render(<FormInput {...props} value="" />);
  const defaultStyle = { color: color('input.default.text') };
  expect(getInput()).toHaveStyle(defaultStyle);
  fireEvent.changeText(getInput(), 'A');
  rerender(<FormInput {...props} value="A" />);
  fireEvent.changeText(getInput(), '');
  // An empty new value must not clear the error, whereas the non-empty "Ada" below does, although
  // it wasn't typed.
  rerender(<FormInput {...props} value="" />);
  expect(getInput()).toHaveStyle({ color: color('input.error.text') });
  rerender(<FormInput {...props} value="Ada" />);
  expect(getInput()).toHaveStyle(defaultStyle);
  expect(onChangeText.mock.calls).toEqual([['A'], ['']]);
});

// Each row gives a title, the props and the one text that may be visible. In the last row,
// `displayErrorMessage` defaults to true and there are no errors, so the message is empty and
// isn't rendered.
test.each([
  ['shows the error instead of the hint', { errors: { fullMessage: 'Taken' }, hints: 'Hint' }, 'Taken'],
  ['joins several error messages', { errors: { fullMessage: ['Too short', 'Taken'] } }, 'Too short. Taken'],
  [
    'shows the hint if error messages are disabled',
    { errors: 'Taken', hints: 'Hint', displayErrorMessage: false },
    'Hint',
  ],
  ['hides the hint if error messages are enabled', { hints: 'Hint' }, null],
])('%s', (_title, props, visibleMessage) => {
  render(<FormInput inputType="textInput" label="Name" {...props} />);
  expect(['Taken', 'Hint', 'Too short. Taken'].filter((text) => screen.queryByText(text))).toEqual(
    visibleMessage ? [visibleMessage] : [],
  );
});

test('lets textInputProps override the other props', () => {
  const textInputProps = { autoCapitalize: 'none', keyboardType: 'url' } as const;
  render(<TextField label="Name" value={null} keyboardType="default" textInputProps={textInputProps} />);
  expect(getInput().props).toMatchObject({ ...textInputProps, value: '' });
});

test('passes the value to onBlur, but not to onFocus', () => {
  const [onFocus, onBlur] = [jest.fn(), jest.fn()];
  render(<FormInput inputType="textInput" label="Name" value="Ada" onFocus={onFocus} onBlur={onBlur} />);
  fireEvent(getInput(), 'focus', {});
  fireEvent(getInput(), 'blur', {});
  // `[[]]` is one call without arguments, so the focus event isn't passed on. `[['Ada']]` is one
  // call with the current value.
  expect([onFocus.mock.calls, onBlur.mock.calls]).toEqual([[[]], [['Ada']]]);
});

test('calls onChange when an option is selected or cleared, and when the only option is preselected', () => {
  const onChange = jest.fn();
  const props = { inputType: 'selector', label: 'Size', onChange } as const;
  // The value 5 selects the second option, so the button is named after "Medium". The plain string
  // "S" is its own value.
  const { rerender } = render(<FormInput {...props} list={['S', { name: 'Medium', value: 5 }]} value={5} />);
  fireEvent.press(screen.getByRole('button', { name: 'Size, Medium' }));
  fireEvent.press(screen.getByRole('radio', { name: 'S', checked: false }));
  expect(onChange.mock.calls).toEqual([['S']]);
  // Wait until the selector's sheet has closed, because presses are ignored until then.
  act(() => jest.advanceTimersByTime(500));
  fireEvent.press(screen.getByRole('button', { name: 'Size, Medium' }));
  fireEvent.press(screen.getByRole('button', { name: 'Clear' }));
  expect(onChange).toHaveBeenLastCalledWith(undefined);

  onChange.mockClear();
  // 5 matches neither list. The first single-option list reports its option, but swapping it for
  // another one adds no second call.
  rerender(<FormInput {...props} list={['L']} value={5} />);
  rerender(<FormInput {...props} list={['XL']} value={5} />);
  expect(onChange.mock.calls).toEqual([['L']]);
});

test('ignores presses on an input box that is not editable', () => {
  const onInputBoxPress = jest.fn();
  const props = { label: 'Reason', value: 'Damaged', onInputBoxPress };
  const { rerender } = render(<FormInput {...props} />);
  fireEvent.press(screen.getByRole('button', { name: 'Reason, Damaged' }));
  rerender(<FormInput {...props} isEditable={false} />);
  // The disabled box is still found as a button, but the press must leave the count at one.
  fireEvent.press(screen.getByRole('button'));
  expect(onInputBoxPress).toHaveBeenCalledTimes(1);
});
