import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { TextField } from '@/components/forms/text-field';
import { color } from '@/theme';
import { FormInput } from './FormInput';

jest.useFakeTimers();

const input = () => screen.getByLabelText('Name');

test('a required field that is emptied looks wrong until it holds a text again, whoever writes it', () => {
  const onChangeText = jest.fn();
  const props = { inputType: 'textInput', label: 'Name', isFieldRequired: true, onChangeText } as const;
  const { rerender } = render(<FormInput {...props} value="" />);
  const normal = { color: color('input.default.text') };
  expect(input()).toHaveStyle(normal);
  fireEvent.changeText(input(), 'A');
  rerender(<FormInput {...props} value="A" />);
  fireEvent.changeText(input(), '');
  rerender(<FormInput {...props} value="" />);
  expect(input()).toHaveStyle({ color: color('input.error.text') });
  rerender(<FormInput {...props} value="Ada" />);
  expect(input()).toHaveStyle(normal);
  expect(onChangeText.mock.calls).toEqual([['A'], ['']]);
});

test.each([
  [{ errors: { fullMessage: 'Taken' }, hints: 'Hint' }, 'Taken'],
  [{ errors: { fullMessage: ['Too short', 'Taken'] } }, 'Too short. Taken'],
  [{ errors: 'Taken', hints: 'Hint', displayErrorMessage: false }, 'Hint'],
  [{ hints: 'Hint' }, null],
])('one line of text beneath the field: %j', (props, line) => {
  render(<FormInput inputType="textInput" label="Name" {...props} />);
  expect(['Taken', 'Hint', 'Too short. Taken'].filter((text) => screen.queryByText(text))).toEqual(
    line ? [line] : [],
  );
});

test('the settings of the text input win over those of the field', () => {
  const settings = { autoCapitalize: 'none', keyboardType: 'url' } as const;
  render(<TextField label="Name" value={null} keyboardType="default" textInputProps={settings} />);
  expect(input().props).toMatchObject({ ...settings, value: '' });
});

test('leaving the field reports its value, entering it nothing', () => {
  const [onFocus, onBlur] = [jest.fn(), jest.fn()];
  render(<FormInput inputType="textInput" label="Name" value="Ada" onFocus={onFocus} onBlur={onBlur} />);
  fireEvent(input(), 'focus', {});
  fireEvent(input(), 'blur', {});
  expect([onFocus.mock.calls, onBlur.mock.calls]).toEqual([[[]], [['Ada']]]);
});

test('a selector reports values, and chooses an only option by itself once', () => {
  const onChange = jest.fn();
  const props = { inputType: 'selector', label: 'Size', onChange } as const;
  const { rerender } = render(<FormInput {...props} list={['S', { name: 'Medium', value: 5 }]} value={5} />);
  fireEvent.press(screen.getByRole('button', { name: 'Size, Medium' }));
  fireEvent.press(screen.getByRole('radio', { name: 'S', checked: false }));
  expect(onChange.mock.calls).toEqual([['S']]);
  // The sheet ignores presses while it closes.
  act(() => jest.advanceTimersByTime(500));
  fireEvent.press(screen.getByRole('button', { name: 'Size, Medium' }));
  fireEvent.press(screen.getByRole('button', { name: 'Clear' }));
  expect(onChange).toHaveBeenLastCalledWith(undefined);

  onChange.mockClear();
  rerender(<FormInput {...props} list={['L']} value={5} />);
  rerender(<FormInput {...props} list={['XL']} value={5} />);
  expect(onChange.mock.calls).toEqual([['L']]);
});

test('a box that cannot be edited ignores presses', () => {
  const onInputBoxPress = jest.fn();
  const props = { label: 'Reason', value: 'Damaged', onInputBoxPress };
  const { rerender } = render(<FormInput {...props} />);
  fireEvent.press(screen.getByRole('button', { name: 'Reason, Damaged' }));
  rerender(<FormInput {...props} isEditable={false} />);
  fireEvent.press(screen.getByRole('button'));
  expect(onInputBoxPress).toHaveBeenCalledTimes(1);
});
