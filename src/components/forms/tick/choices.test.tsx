/*
 * Tests the choice controls together with some of the rows, swatches and footers used around them.
 * The tests find elements by role and accessible name, so they also check what screen readers get.
 * Several use `rerender` to switch props on the same mounted component, and their mocks keep
 * counting calls across those renders.
 */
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
])('ticks the checkbox only if the value is true (value: %p, ticked: %p)', (value, checked) => {
  const onValueChange = jest.fn();
  render(<Tick value={value} label="Default" onValueChange={onValueChange} />);
  // `getByRole` throws if no checkbox has this checked state, so this line also tests how the
  // value is displayed.
  fireEvent.press(screen.getByRole('checkbox', { name: 'Default', checked }));
  expect(onValueChange).toHaveBeenCalledWith(!checked);
});

test('prefers onChange to onPress on a radio button, and renders only an icon if both are missing', () => {
  const onChange = jest.fn();
  const onPress = jest.fn();
  const { rerender } = render(<RadioButton selected onChange={onChange} onPress={onPress} />);
  fireEvent.press(screen.getByRole('radio', { checked: true }));
  // Comparing both call lists shows that `onChange` got true exactly once and `onPress` was never
  // called.
  expect([onChange.mock.calls, onPress.mock.calls]).toEqual([[[true]], []]);
  rerender(<RadioButton disabled />);
  expect(screen.queryByRole('radio')).toBeNull();
  expect(screen.root).toHaveStyle({ opacity: 0.5 });
});

test('ignores presses on a disabled row, and renders no button if a row has no press handler', () => {
  const onPress = jest.fn();
  const { rerender } = render(<TouchableRow title="Row" subtitle="" onPress={onPress} />);
  fireEvent.press(screen.getByRole('button', { name: 'Row' }));
  rerender(<TouchableRow title="Row" disabled onPress={onPress} />);
  fireEvent.press(screen.getByRole('button', { disabled: true }));
  // The one call comes from the enabled row above. The press on the disabled row added none.
  expect(onPress).toHaveBeenCalledTimes(1);
  expect(screen.getByText('Row')).toHaveStyle({ opacity: 0.5 });
  rerender(<TouchableRow title="Row" />);
  expect(screen.queryByRole('button')).toBeNull();
});

// The limit lies between the last two colours: #F5F5F5 still gets the input border, while #F0F0F0
// is used as its own border.
test.each([
  ['#FFFFFF', color('input.default.border')],
  ['#F5F5F5', color('input.default.border')],
  ['#F0F0F0', '#F0F0F0'],
])('gives only very pale colour swatches a contrasting border (%s: %s)', (hexValue, borderColor) => {
  render(<Thumbnail hexValue={hexValue} />);
  expect(screen.root).toHaveStyle({ borderColor });
});

test.each([
  [3.5, 4],
  [3.49, 3],
  [undefined, 0],
])('rounds a rating of %p to %d stars', (value, starCount) => {
  const onPress = jest.fn();
  render(<StarRatingView value={value} onPress={onPress} />);
  // Only the star that equals the rating is checked, not those before it. For 3.5 that is the
  // fourth star alone, and without a rating there is none.
  expect(screen.queryAllByRole('radio', { checked: true }).length).toBe(starCount ? 1 : 0);
  if (starCount)
    expect(screen.getByRole('radio', { checked: true, name: `${starCount} of 5 stars` })).toBeOnTheScreen();
  // The fifth star reports 5 whatever the current value is.
  fireEvent.press(screen.getAllByRole('radio')[4]!);
  expect(onPress).toHaveBeenCalledWith(5);
});

test('labels read-only stars with the rating, and hides them from screen readers if there is no rating', () => {
  const { rerender } = render(<StarRatingView value={4.5} />);
  // The label has the exact value 4.5, although five stars are coloured.
  expect(screen.getByRole('img', { name: '4.5 of 5 stars' })).toBeOnTheScreen();
  rerender(<StarRatingView value={0} />);
  expect(screen.queryByRole('img')).toBeNull();
});

// With `minValue` 1 and the default maximum of 5, four stars remain, for the ratings 2 to 5. The
// first one therefore reports 2.
test('offers only ratings above minValue', () => {
  const onPress = jest.fn();
  render(<StarRatingView value={2} minValue={1} onPress={onPress} />);
  expect(screen.getAllByRole('radio')).toHaveLength(4);
  fireEvent.press(screen.getAllByRole('radio')[0]!);
  expect(onPress).toHaveBeenCalledWith(2);
});

test('calls onDisabledPress instead of onPress when a disabled footer button is pressed', () => {
  const props = { title: 'Pay', onPress: jest.fn(), onDisabledPress: jest.fn() };
  const { rerender } = render(<FooterView {...props} disabled />);
  fireEvent.press(screen.getByRole('button', { name: 'Pay', disabled: true }));
  expect([props.onPress.mock.calls.length, props.onDisabledPress.mock.calls.length]).toEqual([0, 1]);
  // Without `disabled`, the press reaches `onPress`. The title in `buttonProps` replaces 'Pay', so
  // the button is now found as 'Buy'.
  rerender(<FooterView {...props} buttonProps={{ title: 'Buy' }} />);
  fireEvent.press(screen.getByRole('button', { name: 'Buy' }));
  expect(props.onPress).toHaveBeenCalledTimes(1);
});
