/*
 * Renders single fields through `Field` and checks what the user and the form would notice: the
 * value passed to `onChange`, ignored presses, keyboard and autofill props, and hidden output. The
 * tables pair a field record with an interaction or with expected props, and `renderField` adds a
 * label, a shared `onChange` and a navigator with a fake `navigate`. Because those mocks are
 * shared, their calls are cleared before each test, and the fake device is reset afterwards.
 */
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
const getInput = () => screen.getByLabelText('Name');
const pressButton = (name: string | RegExp) => fireEvent.press(screen.getByRole('button', { name }));
const renderField = (record: FieldRecord) =>
  render(
    <NavigatorContext value={{ ...navigator, navigate }}>
      <Field label="Name" onChange={onChange} {...record} />
    </NavigatorContext>,
  );

// The country field looks up its display name by code, so the store needs this entry for the
// button to be called "Name, Hong Kong".
beforeAll(() => {
  stateStore.dispatch({ type: COUNTRY_LIST_LOADED, countries: [{ alpha2: 'HK', name: 'Hong Kong' }] });
});
beforeEach(() => jest.clearAllMocks());
afterEach(deviceFake.reset);

/**
 * Choosing a country happens on another screen, which isn't rendered here. This calls the callback
 * that the field passed to `navigate`, so press the field's button first.
 */
const selectCountry = () =>
  act(() => navigate.mock.calls[0][1].onSelectCountry({ alpha2: 'GB', callingCode: '+44' }));

test.each<[FieldRecord, () => void, unknown]>([
  [{}, () => fireEvent.changeText(getInput(), 'Ada'), 'Ada'],
  [{ type: 'latlong' }, () => fireEvent.changeText(getInput(), '22.3'), '22.3'],
  [{ type: 'checkbox' }, () => fireEvent.press(screen.getByRole('checkbox')), true],
  [{ type: 'tick', value: true }, () => fireEvent.press(screen.getByRole('checkbox')), false],
  [{ type: 'pincode' }, () => fireEvent.changeText(getInput(), '123456'), '123456'],
  [
    { type: 'phone', value: { countryCallingCode: '+852', phoneNumber: '' } },
    () => fireEvent.changeText(getInput(), '9'),
    { countryCallingCode: '+852', phoneNumber: '9' },
  ],
  [
    { type: 'country', value: 'HK' },
    () => {
      pressButton('Name, Hong Kong');
      selectCountry();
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
      pressButton('Name, One');
      fireEvent.press(screen.getByRole('radio', { name: 'Two' }));
    },
    2,
  ],
  [
    { type: 'datepicker', value: '1990-03-05', options: { inputFormat: [''] } },
    () => {
      // The blank `inputFormat` entry is dropped, which selects the platform's picker. The time
      // just before midnight checks that the reported date stays on the picked day.
      pressButton('Name, 5/3/1990');
      act(() => datePickerFake.pickerProps?.onPick(new Date(1991, 11, 31, 23, 59)));
    },
    '1991-12-31',
  ],
  [
    { type: 'datepicker', value: '1990-03-05', options: { inputFormat: ['YYYY', '', 'MM'] } },
    () => {
      // The format has no day part, so the day of "1990-03-05" is not kept: choosing month 12
      // gives the first of December.
      pressButton('Month, 03');
      fireEvent.press(screen.getByRole('radio', { name: '12' }));
    },
    '1990-12-01',
  ],
])('calls onChange with the new value of the field %j', (record, changeValue, value) => {
  renderField(record);
  changeValue();
  // Comparing the whole call list also fails if `onChange` is called twice or receives extra
  // arguments.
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
])('ignores presses on the disabled field %j', (record) => {
  const onPress = jest.fn();
  // The record is spread last, so a row can override `disabled`. The row with `disabled: false`
  // and no options uses this to check that an empty selector ignores presses too.
  renderField({ disabled: true, onPress, ...record });
  for (const control of [...screen.queryAllByRole('button'), ...screen.queryAllByRole('checkbox')]) {
    fireEvent.press(control);
  }
  expect([onPress, onChange, navigate].map((handler) => handler.mock.calls.length)).toEqual([0, 0, 0]);
  // No radio buttons means that no list of options has opened, and `null` means that the date
  // picker hasn't opened either.
  expect([screen.queryAllByRole('radio').length, datePickerFake.pickerProps]).toEqual([0, null]);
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
])('sets the keyboard type and autofill hints for the field %j', (record, props) => {
  renderField(record);
  expect(getInput().props).toMatchObject(props);
});

test('uses Android-specific autofill hints for address fields', () => {
  // The same `city` field gets `textContentType` in the table above, because the fake device isn't
  // Android there. `afterEach` undoes this change.
  device.os = 'android';
  renderField({ name: 'city' });
  expect(getInput().props).toMatchObject({
    autoComplete: 'postal-address-locality',
    autoCapitalize: 'sentences',
  });
});

test('renders nothing for a hidden field', () => {
  renderField({ visibility: 'hide' });
  expect(screen.toJSON()).toBeNull();
});
