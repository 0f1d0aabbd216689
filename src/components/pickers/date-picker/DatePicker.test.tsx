import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { datePickerFake } from '@/platform/date-picker/fake';
import { device, deviceFake } from '@/platform/device/fake';
import { DatePicker } from './DatePicker';

const onChange = jest.fn();
const field = () => screen.getByRole('button', { name: /Birth/ });
beforeEach(() => jest.clearAllMocks());
afterEach(() => {
  deviceFake.reset();
  datePickerFake.reset();
});

test.each([
  ['1990-03-05', 'Birth, 5/3/1990', new Date(1990, 2, 5)],
  [new Date(1990, 2, 5), 'Birth, Choose', new Date(1990, 2, 5)],
  [undefined, 'Birth, Choose', new Date(2000, 0, 1)],
])('%p shows as %p and opens there', (defaultDate, name, start) => {
  render(
    <DatePicker
      label="Birth"
      placeHolderText="Choose"
      defaultDate={defaultDate}
      maximumDate={new Date(2000, 0, 1)}
    />,
  );
  fireEvent.press(screen.getByRole('button', { name }));
  expect(datePickerFake.openPicker?.value).toEqual(start);
});

test.each([
  ['android', false],
  ['ios', true],
] as const)('on %s the picker stays after a pick: %p; closing it reports nothing', (os, stays) => {
  device.os = os;
  render(<DatePicker label="Birth" defaultDate="1990-03-05" onChange={onChange} />);
  fireEvent.press(field());
  act(() => datePickerFake.openPicker?.onPick(new Date(1991, 0, 1)));
  expect(onChange.mock.calls).toEqual([[new Date(1991, 0, 1)]]);
  expect(datePickerFake.openPicker !== null).toBe(stays);

  if (!stays) fireEvent.press(field());
  act(() => datePickerFake.openPicker?.onClose());
  expect([datePickerFake.openPicker, onChange.mock.calls.length]).toEqual([null, 1]);
});
