import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { Animated, Keyboard, ScrollView, StyleSheet, Text } from 'react-native';
import { DraggableBottomSheet, type DraggableBottomSheetHandle } from '.';
import { positionOf, restingIndex, snapIndexOf } from './snap-points';

jest.useFakeTimers();

const heights = [684, 100, 400];

test.each<[number | string, number]>([
  ['open', 0],
  ['TOP', 0],
  [400, 2],
  ['bottom', 1],
  ['somewhere', 1],
  [55, 1],
])('%p is the snap point at %i', (value, index) => expect(snapIndexOf(heights, value)).toBe(index));

test('the position runs from 1 at the lowest point to 0 at the highest', () => {
  const positions = [50, 100, 130, 500, 900].map((height) => positionOf([500, 100], height));
  expect(positions).toEqual([1, 1, 0.925, 0, 0]);
  expect(positionOf([300], 300)).toBe(1);
});

test('a drag ends at the nearest point, or at the one towards which it was thrown', () => {
  expect([
    restingIndex(heights, 520, 0),
    restingIndex(heights, 520, 1500),
    restingIndex(heights, 300, -1500),
  ]).toEqual([2, 0, 1]);
});

test('contents scroll once the panel is open, and start from the top when it is closed', () => {
  const ref = createRef<DraggableBottomSheetHandle>();
  const position = new Animated.Value(0);
  const positions: number[] = [];
  position.addListener(({ value }) => positions.push(value));
  const dismiss = jest.spyOn(Keyboard, 'dismiss');
  const ends: string[] = [];
  const sheet = (snapPoints: number[]) => (
    <DraggableBottomSheet
      ref={ref}
      snapPoints={snapPoints}
      initialSnapPoint={400}
      title="Benefits"
      headerContainerProps={{ testID: 'header' }}
      renderContent={<Text>Content</Text>}
      renderFooter={<Text>Footer</Text>}
      callbackNode={position}
      onOpenEnd={() => ends.push('open')}
      onCloseEnd={() => ends.push('closed')}
    />
  );
  // Some callers have to measure their screen first.
  render(sheet([]));
  screen.rerender(sheet(heights));
  const settle = () => act(() => jest.advanceTimersByTime(300));
  const canScroll = () => screen.UNSAFE_getByType(ScrollView).props.scrollEnabled;
  settle();
  expect([ends, canScroll(), positions.at(-1)?.toFixed(2)]).toEqual([[], false, '0.49']);
  act(() => ref.current?.snapTo(0));
  settle();
  expect([ends, canScroll(), positions.at(-1)]).toEqual([['open'], true, 0]);
  fireEvent.press(screen.getByRole('button', { name: 'Close' }));
  settle();
  expect([ends, canScroll(), positions.at(-1)]).toEqual([['open', 'closed'], false, 1]);
  // A keyboard that takes room away would else be put away at once.
  screen.rerender(sheet([500, 100, 300]));
  settle();
  screen.rerender(sheet(heights));
  settle();
  expect([ends.length, dismiss.mock.calls.length]).toEqual([2, 1]);

  // A footer that does not fit below the header any more goes down with the panel.
  const layout = (height: number) => ({ nativeEvent: { layout: { height } } });
  const footer = () => StyleSheet.flatten(screen.getByText('Footer').parent?.parent?.props.style);
  act(() => {
    screen.getByTestId('header').props.onLayout(layout(50));
    fireEvent(screen.getByText('Footer'), 'layout', layout(80));
  });
  expect(footer()?.transform).toEqual([{ translateY: 80 }]);
});
