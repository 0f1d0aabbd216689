import LibrarySheet from '@gorhom/bottom-sheet';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { Keyboard, ScrollView, Text } from 'react-native';
import * as Reanimated from 'react-native-reanimated';
import { type RevealField, RevealFieldContext } from '@/components/forms/form-scroll-view';
import { DraggableBottomSheet, type DraggableBottomSheetHandle } from '.';
import { findSnapIndex, getFooterRanges, getRelativePosition, getRestingSnapIndex } from './snap-points';

const unsortedSnapPoints = [684, 100, 400];

test.each<[number | string, number]>([
  ['open', 0],
  ['TOP', 0],
  [400, 2],
  ['bottom', 1],
  ['somewhere', 1],
  [55, 1],
])('finds the snap point %p at index %i', (value, index) =>
  expect(findSnapIndex(unsortedSnapPoints, value)).toBe(index),
);

test('returns a relative position from 1 at the lowest snap point to 0 at the highest', () => {
  const positions = [50, 100, 130, 500, 900].map((height) => getRelativePosition([500, 100], height));
  expect(positions).toEqual([1, 1, 0.925, 0, 0]);
  expect(getRelativePosition([300], 300)).toBe(1);
});

test('snaps to the nearest snap point, or to a more distant snap point after a fast swipe', () => {
  expect([
    getRestingSnapIndex(unsortedSnapPoints, 520, 0),
    getRestingSnapIndex(unsortedSnapPoints, 520, 1500),
    getRestingSnapIndex(unsortedSnapPoints, 300, -1500),
  ]).toEqual([2, 0, 1]);
});

test('moves the footer only if the lowest snap point has no room for both the header and the footer', () => {
  expect(getFooterRanges([100, 500], 50, 80)).toEqual({ inputRange: [100, 130], outputRange: [80, 0] });
  expect(getFooterRanges([400, 684], 50, 80).outputRange).toEqual([0, 0]);
  expect(getFooterRanges([100], 50, 80).outputRange).toEqual([0, 0]);
});

test('accepts snap points in any order and treats only the highest as open', () => {
  const ref = createRef<DraggableBottomSheetHandle>();
  const dismissKeyboardSpy = jest.spyOn(Keyboard, 'dismiss');
  const reachedEnds: string[] = [];
  const createSheet = (snapPoints: number[]) => (
    <DraggableBottomSheet
      ref={ref}
      snapPoints={snapPoints}
      initialSnapPoint={400}
      title="Benefits"
      renderContent={<Text>Content</Text>}
      onOpenEnd={() => reachedEnds.push('open')}
      onCloseEnd={() => reachedEnds.push('closed')}
    />
  );
  // Start without snap points, because some callers have to measure their screen first.
  render(createSheet([]));
  screen.rerender(createSheet([684, 0, 400]));
  const getLibraryProps = () => screen.UNSAFE_getByType((LibrarySheet as any).type).props;
  expect(getLibraryProps()).toMatchObject({ snapPoints: [1, 400, 684], index: 1 });

  const getSnapIndexAfter = (action: () => void) => {
    const snapToIndex = jest.spyOn(getLibraryProps().ref.current, 'snapToIndex');
    action();
    return snapToIndex.mock.lastCall?.[0];
  };
  expect(getSnapIndexAfter(() => ref.current?.snapTo(0))).toBe(2);
  act(() => getLibraryProps().onChange(2));
  expect(getSnapIndexAfter(() => fireEvent.press(screen.getByRole('button', { name: 'Close' })))).toBe(0);

  act(() => getLibraryProps().onChange(1));
  expect(screen.queryByRole('button', { name: 'Close' })).toBeNull();
  expect(dismissKeyboardSpy).not.toHaveBeenCalled();
  act(() => getLibraryProps().onChange(0));
  expect(reachedEnds).toEqual(['open', 'closed']);
  expect(dismissKeyboardSpy).toHaveBeenCalledTimes(1);
});

test('opens the sheet fully before it scrolls to a field', () => {
  const field = { measureLayout: jest.fn((_content, onMeasure) => onMeasure(0, 900, 390, 60)) };
  let reveal: RevealField | null = null;
  const content = (
    <RevealFieldContext.Consumer>
      {(currentReveal) => {
        reveal = currentReveal;
        return null;
      }}
    </RevealFieldContext.Consumer>
  );
  render(<DraggableBottomSheet snapPoints={[100, 500]} initialSnapPoint={100} renderContent={content} />);
  const getLibraryProps = () => screen.UNSAFE_getByType((LibrarySheet as any).type).props;
  const scrollTo = jest.spyOn(screen.UNSAFE_getByType(ScrollView).instance, 'scrollTo');
  act(() => reveal?.(field));
  expect(scrollTo).not.toHaveBeenCalledWith({ y: 680 });
  act(() => getLibraryProps().onChange(1));
  expect(scrollTo).toHaveBeenLastCalledWith({ y: 680 });
});

test('resets the scroll position only once per scroll event while the sheet is half open', () => {
  const scrollHandlerSpy = jest.spyOn(Reanimated, 'useAnimatedScrollHandler');
  render(<DraggableBottomSheet snapPoints={[100, 500]} renderContent={<Text>Content</Text>} />);
  const [{ onScroll }] = scrollHandlerSpy.mock.lastCall as any;
  const event = { contentOffset: { y: 5 }, layoutMeasurement: { height: 100 }, contentSize: { height: 900 } };
  const scroll = () => onScroll(event, {});
  const scrollTo = jest.spyOn(Reanimated, 'scrollTo').mockImplementation(scroll);
  scroll();
  expect(scrollTo).toHaveBeenCalledTimes(1);
  scroll();
  expect(scrollTo).toHaveBeenCalledTimes(2);
});
