import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { NavigatorContext, navigator } from '@/core/navigator';
import { PhoneInput, type PhoneInputProps } from './PhoneInput';

const onChange = jest.fn();
const navigate = jest.fn();
const number = () => screen.getByLabelText('Mobile');

/** A controlled form, which passes each change back as props. */
function Form({ disabled, phoneNumber = '' }: PhoneInputProps) {
  const [phone, setPhone] = useState({ countryCallingCode: '+852', phoneNumber });
  return (
    <NavigatorContext value={{ ...navigator, navigate }}>
      <PhoneInput
        label="Mobile"
        {...phone}
        disabled={disabled}
        onChange={(next) => {
          onChange(next);
          setPhone(next);
        }}
      />
    </NavigatorContext>
  );
}
beforeEach(() => jest.clearAllMocks());

test.each([
  ['9123 4567', '91234567'],
  ['+852 9123 4567', '91234567'],
  ['\u202d+852\u00a09123\u00a04567\u202c', '91234567'],
  ['\u2066\u200e9123 4567\u2069', '91234567'],
  ['+85', '+85'],
  ['9123-4567', '9123-4567'],
])('%s stays as it was typed and is reported as %s', (typed, phoneNumber) => {
  render(<Form />);
  fireEvent.changeText(number(), typed);
  expect(onChange).toHaveBeenLastCalledWith({ phoneNumber, countryCallingCode: '+852' });
  expect(number()).toHaveProp('value', typed);
});

test('a chosen country brings its calling code and leaves the number', () => {
  render(<Form phoneNumber="123" />);
  fireEvent.press(screen.getByRole('button', { name: 'Country code, +852' }));
  const [route, { filterBy, onSelectCountry }] = navigate.mock.calls[0];
  expect([route, filterBy]).toEqual(['CountryPicker', 'registration']);
  act(() => onSelectCountry({ callingCode: '+44' }));
  expect(onChange).toHaveBeenLastCalledWith({ phoneNumber: '123', countryCallingCode: '+44' });
});

test('follows a number that arrives later, and keeps a typed one that its owner ignores', () => {
  const { rerender } = render(<PhoneInput label="Mobile" phoneNumber="" />);
  fireEvent.changeText(number(), '55');
  rerender(<PhoneInput label="Mobile" phoneNumber="" errors="Wrong" />);
  expect(number()).toHaveProp('value', '55');
  rerender(<PhoneInput label="Mobile" phoneNumber="91234567" />);
  expect(number()).toHaveProp('value', '91234567');
});

test('is inert when disabled', () => {
  render(<Form disabled />);
  fireEvent.press(screen.getByRole('button'));
  fireEvent.changeText(number(), '1');
  expect([navigate.mock.calls, onChange.mock.calls]).toEqual([[], []]);
});
