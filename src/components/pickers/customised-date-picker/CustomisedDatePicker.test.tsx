import { fireEvent, render, screen, within } from '@testing-library/react-native';
import { color } from '@/theme';
import { CustomisedDatePicker, type CustomisedDatePickerProps } from './CustomisedDatePicker';
import { partLists } from './date-parts';

jest.useFakeTimers();

const onChange = jest.fn();
const limits = { minimumDate: new Date(1925, 5, 1), maximumDate: new Date(2012, 5, 1) };
const picker = (props: Partial<CustomisedDatePickerProps> = {}) => (
  <CustomisedDatePicker inputFormat={['DD', 'MMM', 'YYYY']} {...limits} onChange={onChange} {...props} />
);
const fields = () => screen.getAllByRole('button', { name: /^(Day|Month|Year),/ });
const choose = (part: string, option: string) => {
  fireEvent.press(screen.getByRole('button', { name: new RegExp(`^${part},`) }));
  fireEvent.press(within(screen.getByLabelText(part)).getByRole('radio', { name: option }));
};
beforeEach(() => jest.clearAllMocks());

test.each([
  [
    ['YYYY'],
    { minimumDate: new Date(2010, 11, 1), maximumDate: new Date(2012, 0, 1) },
    ['2012', '2011', '2010'],
  ],
  [['YY'], { minimumDate: new Date(2010, 0, 1), maximumDate: '2010-05-05' }, ['10']],
  [['YYYY'], { ...limits, minimumDate: new Date(2011, 0, 1), storedYear: '1880' }, ['2012', '2011', '1880']],
  [['Mo', 'HH'], {}, ['1st', '2nd', '3rd', '4th', '5th', '6th', '7th', '8th', '9th', '10th', '11th', '12th']],
])('%j with %j offers %j', (inputFormat, given, labels) => {
  const lists = partLists(inputFormat, given);
  expect(lists.map(({ options }) => options.map(({ label }) => label))).toEqual([labels]);
});

test('reports a date once every part is chosen, nothing before', () => {
  const { rerender } = render(picker());
  choose('Day', '20');
  choose('Year', '1990');
  expect(onChange).not.toHaveBeenCalled();
  choose('Month', 'May');
  expect(onChange.mock.calls).toEqual([['1990-05-20']]);
  rerender(picker({ defaultDate: '1990-05-20' }));
  expect(onChange).toHaveBeenCalledTimes(1);
});

test('a stored date is shown and not reported, though its year is no longer offered', () => {
  render(picker({ defaultDate: '1904-02-28' }));
  expect(fields().map((field) => field.props.accessibilityLabel)).toEqual([
    'Day, 28',
    'Month, Feb',
    'Year, 1904',
  ]);
  expect(onChange).not.toHaveBeenCalled();
});

test('a day that the month does not have is marked and reported as no date until it is mended', () => {
  const { rerender } = render(picker({ defaultDate: '1990-01-30' }));
  choose('Month', 'Feb');
  expect(onChange).toHaveBeenLastCalledWith('');
  rerender(picker({ defaultDate: '' }));
  const red = { borderColor: color('input.error.border') };
  expect(fields()[0]).toHaveStyle(red);
  expect(fields()[1]).not.toHaveStyle(red);
  choose('Day', '28');
  expect(onChange).toHaveBeenLastCalledWith('1990-02-28');
  expect(fields()[0]).not.toHaveStyle(red);
});

test('without a year 29 February can be chosen', () => {
  render(picker({ inputFormat: ['MM', 'DD'] }));
  choose('Month', '02');
  choose('Day', '29');
  expect(onChange.mock.calls).toEqual([['1904-02-29']]);
});
