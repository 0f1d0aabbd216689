/*
 * Checks how presses, a measured layout and variant flags turn into the props and styles of a
 * button. The first two tests exercise `PressableView` alone, the next two call the style factory
 * without rendering, and the last renders a full `Button`. That last test changes props through
 * `rerender` and never clears its mock, so its press count adds up and its steps must stay in
 * order.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { ActivityIndicator, Text } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { logger } from '@/core/logger';
import { color } from '@/theme';
import { Button } from './Button';
import styles, { type ButtonVariant } from './styles';

/**
 * The test passes no `pressActive` here, so "pressed" can only appear if `PressableView` hands the
 * prop to its child. The `null` beside it covers a child that cannot take props.
 */
const PressedStateText = ({ pressActive }: { pressActive?: boolean }) => (
  <Text>{pressActive ? 'pressed' : 'free'}</Text>
);

test('passes the pressed state to its children and applies `activeStyle` while pressed', () => {
  const onPressIn = jest.fn();
  render(
    <PressableView testID="view" onPressIn={onPressIn} activeOpacity={1.5} activeStyle={{ padding: 1 }}>
      <PressedStateText />
      {null}
    </PressableView>,
  );
  const view = screen.getByTestId('view');
  expect(screen.getByText('free')).toBeOnTheScreen();
  fireEvent(view, 'pressIn');
  expect(onPressIn).toHaveBeenCalled();
  expect(screen.getByText('pressed')).toBeOnTheScreen();
  // `activeOpacity` is 1.5, yet an opacity of 1 is expected: values above the valid range must be
  // capped.
  expect(view).toHaveStyle({ opacity: 1, padding: 1 });
  fireEvent(view, 'pressOut');
  expect(screen.getByText('free')).toBeOnTheScreen();
  expect(view).not.toHaveStyle({ padding: 1 });
});

test('extends the touch area of a small view to 44 points unless `hitSlop` is set', () => {
  const layout = { nativeEvent: { layout: { x: 0, y: 0, width: 100, height: 20 } } };
  const { rerender } = render(<PressableView testID="view" onPress={jest.fn()} />);
  fireEvent(screen.getByTestId('view'), 'layout', layout);
  // The height of 20 is 24 short of 44, which is split into 12 above and 12 below. The width of
  // 100 already exceeds 44, so the sides get 0.
  expect(screen.getByTestId('view').props.hitSlop).toEqual({ top: 12, right: 0, bottom: 12, left: 0 });
  rerender(<PressableView testID="view" onPress={jest.fn()} hitSlop={2} />);
  expect(screen.getByTestId('view').props.hitSlop).toBe(2);
});

// Rows that set several flags pin down which one wins: apple over facebook, facebook over
// outlined, outlined over tertiary, tertiary over secondary. The facebook row also shows that
// brand colours stay the same when disabled.
test.each<[ButtonVariant, string | undefined, string | undefined]>([
  [{}, color('button.filled.background'), color('button.filled.text')],
  [{ disabled: true }, color('button.filledDisable.background'), color('button.filledDisable.text')],
  [{ secondary: true, disabled: true }, color('button.secondaryDisable.background'), undefined],
  [{ secondary: true, tertiary: true }, color('button.tertiary.background'), undefined],
  [{ tertiary: true, outlined: true }, color('button.outline.background'), color('button.outline.text')],
  [{ outlined: true, facebook: true, disabled: true }, '#1877f2', '#ffffff'],
  [{ facebook: true, apple: true }, '#ffffff', '#000000'],
])('uses the theme colours for the variant %p', (variant, background, text) => {
  expect(styles(variant).button.backgroundColor).toBe(background);
  // Rows with `undefined` as the third value check the background alone.
  if (text) expect(styles(variant).text.color).toBe(text);
});

test('reduces the height and font size of mini and pill buttons', () => {
  expect(styles({ mini: true })).toMatchObject({
    button: { minHeight: 32, borderRadius: 4 },
    text: { fontSize: 14 },
  });
  expect(styles({ pill: true })).toMatchObject({
    button: { minHeight: 32, borderRadius: 16 },
    text: { fontWeight: 'normal', paddingHorizontal: 8 },
  });
});

test('can be pressed while loading, but not while disabled', () => {
  const errorSpy = jest.spyOn(logger, 'error').mockImplementation(() => {});
  const onPress = jest.fn();
  const { rerender } = render(
    <Button title="Pay" text="Buy" loading textStyle={{ color: 'red' }} onPress={onPress} />,
  );
  // Both `title` and `text` are set, so finding the name "Pay" proves that `title` wins.
  const button = screen.getByRole('button', { name: 'Pay', busy: true });
  fireEvent.press(button);
  expect(onPress).toHaveBeenCalledTimes(1);
  // The spinner takes its colour from the combined title style, where `textStyle` comes last and
  // overrides the theme's text colour.
  expect(screen.UNSAFE_getByType(ActivityIndicator).props.color).toBe('red');

  rerender(<Button text="Buy" disabled onPress={onPress} />);
  fireEvent.press(screen.getByRole('button', { name: 'Buy', disabled: true }));
  // Still 1 from the press while loading: without `onDisabledPress`, the disabled button gets no
  // press handler at all.
  expect(onPress).toHaveBeenCalledTimes(1);

  // An empty title counts as missing, so the button logs an error and renders nothing instead of
  // showing an unlabelled control.
  rerender(<Button title="" onPress={onPress} />);
  expect(screen.toJSON()).toBeNull();
  expect(errorSpy).toHaveBeenCalledWith('UI.Button: missing prop "title"');
});
