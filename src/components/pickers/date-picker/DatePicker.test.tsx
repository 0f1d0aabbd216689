/*
 * Checks which date the field shows, which date the picker opens at, and when the picker closes.
 * The tests press the field, then read the props that the fake platform picker received and call
 * its callbacks directly.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { datePickerFake } from '@/platform/date-picker/fake';
import { device, deviceFake } from '@/platform/device/fake';
import { DatePicker } from './DatePicker';

const onChange = jest.fn();
const getField = () => screen.getByRole('button', { name: /Birth/ });
beforeEach(() => jest.clearAllMocks());
// The tests below change `device.os` and leave pickers open, so both fakes are reset to keep one
// case from affecting the next.
afterEach(() => {
  deviceFake.reset();
  datePickerFake.reset();
});

// Months in `new Date` start at 0, so `new Date(1990, 2, 5)` is 5 March, the same local day as
// '1990-03-05'.
test.each([
  [
    'shows a date string in the field and opens the picker at that date',
    '1990-03-05',
    'Birth, 5/3/1990',
    new Date(1990, 2, 5),
  ],
  [
    'uses a `Date` object as the initial date of the picker, but does not show it in the field',
    new Date(1990, 2, 5),
    'Birth, Choose',
    new Date(1990, 2, 5),
  ],
  [
    'opens the picker at the maximum date if there is no default date and the maximum is in the past',
    undefined,
    'Birth, Choose',
    new Date(2000, 0, 1),
  ],
])('%s', (_title, defaultDate, name, initialDate) => {
  render(
    <DatePicker
      label="Birth"
      placeHolderText="Choose"
      defaultDate={defaultDate}
      maximumDate={new Date(2000, 0, 1)}
    />,
  );
  fireEvent.press(screen.getByRole('button', { name }));
  expect(datePickerFake.pickerProps?.value).toEqual(initialDate);
});

test.each([
  ['closes the picker after a date is selected on Android', 'android', false],
  ['keeps the picker open after a date is selected on iOS', 'ios', true],
] as const)('%s', (_title, os, staysOpen) => {
  device.os = os;
  render(<DatePicker label="Birth" defaultDate="1990-03-05" onChange={onChange} />);
  fireEvent.press(getField());
  act(() => datePickerFake.pickerProps?.onPick(new Date(1991, 0, 1)));
  expect(onChange.mock.calls).toEqual([[new Date(1991, 0, 1)]]);
  expect(datePickerFake.pickerProps !== null).toBe(staysOpen);

  // Android has already closed the picker, so it is opened again before `onClose`. The call count
  // stays at 1 because closing reports no date.
  if (!staysOpen) fireEvent.press(getField());
  act(() => datePickerFake.pickerProps?.onClose());
  expect([datePickerFake.pickerProps, onChange.mock.calls.length]).toEqual([null, 1]);
});
