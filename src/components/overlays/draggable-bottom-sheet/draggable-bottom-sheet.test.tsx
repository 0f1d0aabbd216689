import LibrarySheet from '@gorhom/bottom-sheet';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { Keyboard, ScrollView, Text } from 'react-native';
import * as Reanimated from 'react-native-reanimated';
import { type Reveal, RevealContext } from '@/components/forms/form-scroll-view';
import { DraggableBottomSheet, type DraggableBottomSheetHandle } from '.';
import { footerRanges, positionOf, restingIndex, snapIndexOf } from './snap-points';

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

test('the footer leaves only where the panel drops below header and footer', () => {
  expect(footerRanges([100, 500], 50, 80)).toEqual({ inputRange: [100, 130], outputRange: [80, 0] });
  expect(footerRanges([400, 684], 50, 80).outputRange).toEqual([0, 0]);
  expect(footerRanges([100], 50, 80).outputRange).toEqual([0, 0]);
});

test('heights in any order become the stops of the library, and only the highest counts as open', () => {
  const ref = createRef<DraggableBottomSheetHandle>();
  const dismiss = jest.spyOn(Keyboard, 'dismiss');
  const ends: string[] = [];
  const sheet = (snapPoints: number[]) => (
    <DraggableBottomSheet
      ref={ref}
      snapPoints={snapPoints}
      initialSnapPoint={400}
      title="Benefits"
      renderContent={<Text>Content</Text>}
      onOpenEnd={() => ends.push('open')}
      onCloseEnd={() => ends.push('closed')}
    />
  );
  // Some callers have to measure their screen first.
  render(sheet([]));
  screen.rerender(sheet([684, 0, 400]));
  const library = () => screen.UNSAFE_getByType((LibrarySheet as any).type).props;
  expect(library()).toMatchObject({ snapPoints: [1, 400, 684], index: 1 });

  const stopAfter = (action: () => void) => {
    const snapToIndex = jest.spyOn(library().ref.current, 'snapToIndex');
    action();
    return snapToIndex.mock.lastCall?.[0];
  };
  expect(stopAfter(() => ref.current?.snapTo(0))).toBe(2);
  act(() => library().onChange(2));
  expect(stopAfter(() => fireEvent.press(screen.getByRole('button', { name: 'Close' })))).toBe(0);

  act(() => library().onChange(1));
  expect(screen.queryByRole('button', { name: 'Close' })).toBeNull();
  expect(dismiss).not.toHaveBeenCalled();
  act(() => library().onChange(0));
  expect(ends).toEqual(['open', 'closed']);
  expect(dismiss).toHaveBeenCalledTimes(1);
});

test('a field that needs attention opens the sheet and scrolls to its middle', () => {
  const field = { measureLayout: jest.fn((_content, onMeasure) => onMeasure(0, 900, 390, 60)) };
  let reveal: Reveal | null = null;
  const content = (
    <RevealContext.Consumer>
      {(present) => {
        reveal = present;
        return null;
      }}
    </RevealContext.Consumer>
  );
  render(<DraggableBottomSheet snapPoints={[100, 500]} initialSnapPoint={100} renderContent={content} />);
  const library = () => screen.UNSAFE_getByType((LibrarySheet as any).type).props;
  const scrollTo = jest.spyOn(screen.UNSAFE_getByType(ScrollView).instance, 'scrollTo');
  act(() => reveal?.(field));
  expect(scrollTo).not.toHaveBeenCalledWith({ y: 680 });
  act(() => library().onChange(1));
  expect(scrollTo).toHaveBeenLastCalledWith({ y: 680 });
});

test('a half-open sheet scrolls its content back once, also when that is reported at once', () => {
  const onHandler = jest.spyOn(Reanimated, 'useAnimatedScrollHandler');
  render(<DraggableBottomSheet snapPoints={[100, 500]} renderContent={<Text>Content</Text>} />);
  const [{ onScroll }] = onHandler.mock.lastCall as any;
  const event = { contentOffset: { y: 5 }, layoutMeasurement: { height: 100 }, contentSize: { height: 900 } };
  const scroll = () => onScroll(event, {});
  const scrollTo = jest.spyOn(Reanimated, 'scrollTo').mockImplementation(scroll);
  scroll();
  expect(scrollTo).toHaveBeenCalledTimes(1);
  scroll();
  expect(scrollTo).toHaveBeenCalledTimes(2);
});
