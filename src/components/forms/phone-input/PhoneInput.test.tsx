/*
 * Drives the phone input through its label and buttons, and compares what it reports with what it
 * shows. `Form` passes each reported number back as a prop, so the first test fails if that number
 * replaces the typed text. The third test renders the input without `Form`, because it needs a
 * parent that doesn't accept the typed number.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { NavigatorContext, navigator } from '@/core/navigator';
import { PhoneInput, type PhoneInputProps } from './PhoneInput';

const onChange = jest.fn();
const navigate = jest.fn();
const getNumberInput = () => screen.getByLabelText('Mobile');

/** Stores the phone number and passes it back to the input, as a form does. */
function Form({ disabled, phoneNumber = '' }: PhoneInputProps) {
  const [phone, setPhone] = useState({ countryCallingCode: '+852', phoneNumber });
  return (
    <NavigatorContext value={{ ...navigator, navigate }}>
      <PhoneInput
        label="Mobile"
        {...phone}
        disabled={disabled}
        onChange={(newPhone) => {
          onChange(newPhone);
          setPhone(newPhone);
        }}
      />
    </NavigatorContext>
  );
}
beforeEach(() => jest.clearAllMocks());

// In the third row, direction marks and non-breaking spaces surround the calling code, so they
// have to go before it can be matched. "+85" is only part of "+852", so it's reported as typed.
// Hyphens also stay.
test.each([
  ['9123 4567', '91234567'],
  ['+852 9123 4567', '91234567'],
  ['\u202d+852\u00a09123\u00a04567\u202c', '91234567'],
  ['\u2066\u200e9123 4567\u2069', '91234567'],
  ['+85', '+85'],
  ['9123-4567', '9123-4567'],
])('keeps the text %s in the input, but reports the phone number %s', (typedText, phoneNumber) => {
  render(<Form />);
  fireEvent.changeText(getNumberInput(), typedText);
  expect(onChange).toHaveBeenLastCalledWith({ phoneNumber, countryCallingCode: '+852' });
  expect(getNumberInput()).toHaveProp('value', typedText);
});

test('changes the calling code but not the number when a country is selected', () => {
  render(<Form phoneNumber="123" />);
  fireEvent.press(screen.getByRole('button', { name: 'Country code, +852' }));
  // `navigate` is a mock, so no picker opens. The test takes the callback from the route's params
  // and calls it as the picker would.
  const [route, { filterBy, onSelectCountry }] = navigate.mock.calls[0];
  expect([route, filterBy]).toEqual(['CountryPicker', 'registration']);
  act(() => onSelectCountry({ callingCode: '+44' }));
  expect(onChange).toHaveBeenLastCalledWith({ phoneNumber: '123', countryCallingCode: '+44' });
});

test('keeps the typed text until the parent sets another number', () => {
  const { rerender } = render(<PhoneInput label="Mobile" phoneNumber="" />);
  fireEvent.changeText(getNumberInput(), '55');
  // The parent still passes an empty number here. A new error alone must not reset the typed text.
  rerender(<PhoneInput label="Mobile" phoneNumber="" errors="Wrong" />);
  expect(getNumberInput()).toHaveProp('value', '55');
  rerender(<PhoneInput label="Mobile" phoneNumber="91234567" />);
  expect(getNumberInput()).toHaveProp('value', '91234567');
});

test('ignores presses and text input when disabled', () => {
  render(<Form disabled />);
  fireEvent.press(screen.getByRole('button'));
  fireEvent.changeText(getNumberInput(), '1');
  expect([navigate.mock.calls, onChange.mock.calls]).toEqual([[], []]);
});
