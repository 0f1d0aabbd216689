import { fireEvent, render, screen, within } from '@testing-library/react-native';
import { color } from '@/theme';
import { CustomisedDatePicker, type CustomisedDatePickerProps } from './CustomisedDatePicker';
import { getPartLists } from './date-parts';

jest.useFakeTimers();

const onChange = jest.fn();
const dateLimits = { minimumDate: new Date(1925, 5, 1), maximumDate: new Date(2012, 5, 1) };
const createPicker = (props: Partial<CustomisedDatePickerProps> = {}) => (
  <CustomisedDatePicker inputFormat={['DD', 'MMM', 'YYYY']} {...dateLimits} onChange={onChange} {...props} />
);
const getFields = () => screen.getAllByRole('button', { name: /^(Day|Month|Year),/ });
const selectOption = (part: string, option: string) => {
  fireEvent.press(screen.getByRole('button', { name: new RegExp(`^${part},`) }));
  fireEvent.press(within(screen.getByLabelText(part)).getByRole('radio', { name: option }));
};
beforeEach(() => jest.clearAllMocks());

test.each([
  [
    'lists the years between the minimum and maximum dates, newest first',
    ['YYYY'],
    { minimumDate: new Date(2010, 11, 1), maximumDate: new Date(2012, 0, 1) },
    ['2012', '2011', '2010'],
  ],
  [
    'shows two-digit years for the format YY',
    ['YY'],
    { minimumDate: new Date(2010, 0, 1), maximumDate: '2010-05-05' },
    ['10'],
  ],
  [
    'lists the selected year even if it is outside the date limits',
    ['YYYY'],
    { ...dateLimits, minimumDate: new Date(2011, 0, 1), selectedYear: '1880' },
    ['2012', '2011', '1880'],
  ],
  [
    'lists ordinal numbers for the month format Mo, and ignores the time format HH',
    ['Mo', 'HH'],
    {},
    ['1st', '2nd', '3rd', '4th', '5th', '6th', '7th', '8th', '9th', '10th', '11th', '12th'],
  ],
])('%s', (_title, inputFormat, yearLimits, labels) => {
  const partLists = getPartLists(inputFormat, yearLimits);
  expect(partLists.map(({ options }) => options.map(({ label }) => label))).toEqual([labels]);
});

test('calls `onChange` only after the day, month and year are all selected', () => {
  const { rerender } = render(createPicker());
  selectOption('Day', '20');
  selectOption('Year', '1990');
  expect(onChange).not.toHaveBeenCalled();
  selectOption('Month', 'May');
  expect(onChange.mock.calls).toEqual([['1990-05-20']]);
  rerender(createPicker({ defaultDate: '1990-05-20' }));
  expect(onChange).toHaveBeenCalledTimes(1);
});

test('shows the default date even if its year is outside the date limits', () => {
  render(createPicker({ defaultDate: '1904-02-28' }));
  expect(getFields().map((field) => field.props.accessibilityLabel)).toEqual([
    'Day, 28',
    'Month, Feb',
    'Year, 1904',
  ]);
  expect(onChange).not.toHaveBeenCalled();
});

test('marks the day as invalid and reports an empty date if the selected month has no such day', () => {
  const { rerender } = render(createPicker({ defaultDate: '1990-01-30' }));
  selectOption('Month', 'Feb');
  expect(onChange).toHaveBeenLastCalledWith('');
  rerender(createPicker({ defaultDate: '' }));
  const errorStyle = { borderColor: color('input.error.border') };
  expect(getFields()[0]).toHaveStyle(errorStyle);
  expect(getFields()[1]).not.toHaveStyle(errorStyle);
  selectOption('Day', '28');
  expect(onChange).toHaveBeenLastCalledWith('1990-02-28');
  expect(getFields()[0]).not.toHaveStyle(errorStyle);
});

test('accepts 29 February if there is no year field', () => {
  render(createPicker({ inputFormat: ['MM', 'DD'] }));
  selectOption('Month', '02');
  selectOption('Day', '29');
  expect(onChange.mock.calls).toEqual([['1904-02-29']]);
});
