import { fireEvent, render, screen } from '@testing-library/react-native';
import { TouchableRow } from '@/components/buttons/touchable-row';
import { RadioButton } from '@/components/forms/radio-button';
import { StarRatingView } from '@/components/forms/star-rating-view';
import { FooterView } from '@/components/layout/footer-view';
import { Thumbnail } from '@/components/media/thumbnail';
import { color } from '@/theme';
import { Tick } from './Tick';

test.each([
  [true, true],
  ['true', false],
  [1, false],
  [undefined, false],
])('a tick of %p is ticked: %p', (value, checked) => {
  const onValueChange = jest.fn();
  render(<Tick value={value} label="Default" onValueChange={onValueChange} />);
  fireEvent.press(screen.getByRole('checkbox', { name: 'Default', checked }));
  expect(onValueChange).toHaveBeenCalledWith(!checked);
});

test('a radio button only ever selects, and without a handler leaves presses to its row', () => {
  const onChange = jest.fn();
  const onPress = jest.fn();
  const { rerender } = render(<RadioButton selected onChange={onChange} onPress={onPress} />);
  fireEvent.press(screen.getByRole('radio', { checked: true }));
  expect([onChange.mock.calls, onPress.mock.calls]).toEqual([[[true]], []]);
  rerender(<RadioButton disabled />);
  expect(screen.queryByRole('radio')).toBeNull();
  expect(screen.root).toHaveStyle({ opacity: 0.5 });
});

test('a row without a handler is inert', () => {
  const onPress = jest.fn();
  const { rerender } = render(<TouchableRow title="Row" subtitle="" onPress={onPress} />);
  fireEvent.press(screen.getByRole('button', { name: 'Row' }));
  rerender(<TouchableRow title="Row" disabled onPress={onPress} />);
  fireEvent.press(screen.getByRole('button', { disabled: true }));
  expect(onPress).toHaveBeenCalledTimes(1);
  expect(screen.getByText('Row')).toHaveStyle({ opacity: 0.5 });
  rerender(<TouchableRow title="Row" />);
  expect(screen.queryByRole('button')).toBeNull();
});

test.each([
  ['#FFFFFF', color('input.default.border')],
  ['#F5F5F5', color('input.default.border')],
  ['#F0F0F0', '#F0F0F0'],
])('the swatch %s has the border %s', (hexValue, borderColor) => {
  render(<Thumbnail hexValue={hexValue} />);
  expect(screen.root).toHaveStyle({ borderColor });
});

test.each([
  [3.5, 4],
  [3.49, 3],
  [undefined, 0],
])('a rating of %p lights %d stars', (value, lit) => {
  const onPress = jest.fn();
  render(<StarRatingView value={value} onPress={onPress} />);
  expect(screen.queryAllByRole('radio', { checked: true }).length).toBe(lit ? 1 : 0);
  if (lit) expect(screen.getByRole('radio', { checked: true, name: `${lit} of 5 stars` })).toBeOnTheScreen();
  fireEvent.press(screen.getAllByRole('radio')[4]!);
  expect(onPress).toHaveBeenCalledWith(5);
});

test('stars tell their rating, and nothing where nobody has given one', () => {
  const { rerender } = render(<StarRatingView value={4.5} />);
  expect(screen.getByRole('img', { name: '4.5 of 5 stars' })).toBeOnTheScreen();
  rerender(<StarRatingView value={0} />);
  expect(screen.queryByRole('img')).toBeNull();
});

test('stars between other bounds report their own rating', () => {
  const onPress = jest.fn();
  render(<StarRatingView value={2} minValue={1} onPress={onPress} />);
  expect(screen.getAllByRole('radio')).toHaveLength(4);
  fireEvent.press(screen.getAllByRole('radio')[0]!);
  expect(onPress).toHaveBeenCalledWith(2);
});

test('a disabled footer says why instead of acting', () => {
  const props = { title: 'Pay', onPress: jest.fn(), onDisabledPress: jest.fn() };
  const { rerender } = render(<FooterView {...props} disabled />);
  fireEvent.press(screen.getByRole('button', { name: 'Pay', disabled: true }));
  expect([props.onPress.mock.calls.length, props.onDisabledPress.mock.calls.length]).toEqual([0, 1]);
  rerender(<FooterView {...props} buttonProps={{ title: 'Buy' }} />);
  fireEvent.press(screen.getByRole('button', { name: 'Buy' }));
  expect(props.onPress).toHaveBeenCalledTimes(1);
});
