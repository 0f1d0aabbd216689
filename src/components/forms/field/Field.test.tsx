import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { COUNTRY_LIST_LOADED } from '@/core/action-types';
import { NavigatorContext, navigator } from '@/core/navigator';
import { stateStore } from '@/core/store';
import { datePickerFake } from '@/platform/date-picker/fake';
import { device, deviceFake } from '@/platform/device/fake';
import { Field, type FieldRecord } from '.';

jest.useFakeTimers();

const onChange = jest.fn();
const navigate = jest.fn();
const input = () => screen.getByLabelText('Name');
const press = (name: string | RegExp) => fireEvent.press(screen.getByRole('button', { name }));
const show = (record: FieldRecord) =>
  render(
    <NavigatorContext value={{ ...navigator, navigate }}>
      <Field label="Name" onChange={onChange} {...record} />
    </NavigatorContext>,
  );

beforeAll(() => {
  stateStore.dispatch({ type: COUNTRY_LIST_LOADED, countries: [{ alpha2: 'HK', name: 'Hong Kong' }] });
});
beforeEach(() => jest.clearAllMocks());
afterEach(deviceFake.reset);

const pickCountry = () =>
  act(() => navigate.mock.calls[0][1].onSelectCountry({ alpha2: 'GB', callingCode: '+44' }));

test.each<[FieldRecord, () => void, unknown]>([
  [{}, () => fireEvent.changeText(input(), 'Ada'), 'Ada'],
  [{ type: 'latlong' }, () => fireEvent.changeText(input(), '22.3'), '22.3'],
  [{ type: 'checkbox' }, () => fireEvent.press(screen.getByRole('checkbox')), true],
  [{ type: 'tick', value: true }, () => fireEvent.press(screen.getByRole('checkbox')), false],
  [{ type: 'pincode' }, () => fireEvent.changeText(input(), '123456'), '123456'],
  [
    { type: 'phone', value: { countryCallingCode: '+852', phoneNumber: '' } },
    () => fireEvent.changeText(input(), '9'),
    { countryCallingCode: '+852', phoneNumber: '9' },
  ],
  [
    { type: 'country', value: 'HK' },
    () => {
      press('Name, Hong Kong');
      pickCountry();
    },
    'GB',
  ],
  [
    {
      type: 'select',
      value: 1,
      options: [
        { name: 'One', value: 1 },
        { name: 'Two', value: 2 },
      ],
    },
    () => {
      press('Name, One');
      fireEvent.press(screen.getByRole('radio', { name: 'Two' }));
    },
    2,
  ],
  [
    { type: 'datepicker', value: '1990-03-05', options: { inputFormat: [''] } },
    () => {
      press('Name, 5/3/1990');
      act(() => datePickerFake.openPicker?.onPick(new Date(1991, 11, 31, 23, 59)));
    },
    '1991-12-31',
  ],
  [
    { type: 'datepicker', value: '1990-03-05', options: { inputFormat: ['YYYY', '', 'MM'] } },
    () => {
      press('Month, 03');
      fireEvent.press(screen.getByRole('radio', { name: '12' }));
    },
    '1990-12-01',
  ],
])('%j reports its new value', (record, change, value) => {
  show(record);
  change();
  expect(onChange.mock.calls).toEqual([[value]]);
});

test.each<FieldRecord>([
  { type: 'checkbox' },
  { type: 'tick' },
  { type: 'phone' },
  { type: 'country' },
  { type: 'select', options: ['One', 'Two'] },
  { type: 'select', options: [], disabled: false },
  { type: 'datepicker' },
  { type: 'button' },
])('%j is inert when disabled', (record) => {
  const onPress = jest.fn();
  show({ disabled: true, onPress, ...record });
  for (const control of [...screen.queryAllByRole('button'), ...screen.queryAllByRole('checkbox')]) {
    fireEvent.press(control);
  }
  expect([onPress, onChange, navigate].map((handler) => handler.mock.calls.length)).toEqual([0, 0, 0]);
  expect([screen.queryAllByRole('radio').length, datePickerFake.openPicker]).toEqual([0, null]);
});

test.each<[FieldRecord, object]>([
  [{ type: 'email' }, { keyboardType: 'email-address', autoCapitalize: 'none', autoComplete: 'email' }],
  [
    { type: 'password' },
    { secureTextEntry: true, autoComplete: 'current-password', submitBehavior: 'submit' },
  ],
  [{ type: 'newPassword' }, { secureTextEntry: true, autoComplete: 'new-password' }],
  [{ type: 'phone' }, { keyboardType: 'phone-pad', autoComplete: 'tel-national' }],
  [{ type: 'pincode' }, { keyboardType: 'number-pad', autoComplete: 'one-time-code' }],
  [
    { type: 'textarea', numberOfLine: 4 },
    { multiline: true, numberOfLines: 4 },
  ],
  [{ name: 'firstName' }, { autoComplete: 'given-name', autoCapitalize: 'words' }],
  [{ name: 'city' }, { textContentType: 'addressCity' }],
  [{ type: 'password', autoComplete: 'new-password' }, { autoComplete: 'new-password' }],
])('%j brings the right keyboard and what the device can fill in', (record, props) => {
  show(record);
  expect(input().props).toMatchObject(props);
});

test('an address line is told to Android in its own words', () => {
  device.os = 'android';
  show({ name: 'city' });
  expect(input().props).toMatchObject({
    autoComplete: 'postal-address-locality',
    autoCapitalize: 'sentences',
  });
});

test('a hidden field renders nothing', () => {
  show({ visibility: 'hide' });
  expect(screen.toJSON()).toBeNull();
});
