import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Image } from 'expo-image';
import { createRef } from 'react';
import { AccessibilityInfo, ScrollView, type ScrollViewInstance } from 'react-native';
import type { PagerHandle } from '@/components/lists/pager';
import CarouselController, { type CarouselProps } from '.';

jest.useFakeTimers();

const WIDTH = 390;
const images = ['a', 'b', 'a', 'c'];
const sources = () => screen.UNSAFE_getAllByType(Image).map(({ props }) => props.source.uri);
const fail = (place: number) => fireEvent(screen.UNSAFE_getAllByType(Image)[place]!, 'error', {});
const load = (place: number) => fireEvent(screen.UNSAFE_getAllByType(Image)[place]!, 'loadEnd');
const scrollTo = jest.spyOn(ScrollView.prototype as ScrollViewInstance, 'scrollTo');

/** Simulates a scroll that ends on a page. */
function scroll(place: number) {
  const event = { nativeEvent: { contentOffset: { x: place * WIDTH, y: 0 } } };
  fireEvent.scroll(screen.UNSAFE_getByType(ScrollView), event);
  act(() => jest.advanceTimersByTime(200));
}

function open(props: CarouselProps = {}) {
  const carousel = createRef<PagerHandle>();
  const onSnapToItem = jest.fn();
  const element = (more: CarouselProps = {}) => (
    <CarouselController
      ref={{ carousel }}
      images={images}
      {...props}
      config={{ ...props.config, onSnapToItem }}
      {...more}
    />
  );
  render(element());
  return { carousel, onSnapToItem, update: (more: CarouselProps) => screen.rerender(element(more)) };
}

test('the other images wait until the first has loaded or failed, and autoplay waits for the next one', async () => {
  const { carousel } = open({ images: ['a', 'b', 'c'], config: { autoplay: true } });
  expect(sources()).toEqual(['a']);
  load(0);
  expect(sources()).toEqual(['a', 'b', 'c']);
  expect(screen.UNSAFE_getAllByType(Image)[1]!.props.loading).toBe('eager');
  act(() => jest.advanceTimersByTime(5000));
  expect(carousel.current?.currentIndex).toBe(0);
  load(1);
  await act(async () => {});
  act(() => jest.advanceTimersByTime(3000));
  expect(carousel.current?.currentIndex).toBe(1);
});

test('an image that fails leaves the carousel wherever it stands, and a new list brings it back', () => {
  const { carousel, update } = open();
  load(0);
  scroll(3);
  expect(carousel.current?.currentIndex).toBe(3);
  fail(0);
  expect(sources()).toEqual(['b', 'c']);
  expect(carousel.current?.currentIndex).toBe(1);
  update({ images: [...images] });
  expect(sources()).toEqual(['b', 'c']);
  update({ images: ['a', 'b'] });
  expect(sources()).toEqual(['a', 'b']);
});

test('without images there is one blank page that cannot be pressed', () => {
  const onImagePress = jest.fn();
  const { update } = open({ images: [], onImagePress });
  expect(screen.queryAllByRole('button')).toEqual([]);
  const own = jest.fn();
  update({ images: [{ imageUrl: 'a', onPress: own }, 'b', {}] });
  const [first, second] = screen.getAllByRole('button');
  fireEvent.press(first!);
  fireEvent.press(second!);
  expect([own.mock.calls.length, onImagePress.mock.calls]).toEqual([1, [['b', 1]]]);
});

test('an endless carousel goes on from its last page to the first', () => {
  const { carousel, onSnapToItem } = open({ config: { loop: true } });
  load(0);
  expect(sources()).toEqual(['c', ...images, 'a']);
  act(() => carousel.current?.snapToPrev());
  expect([carousel.current?.currentIndex, onSnapToItem.mock.calls]).toEqual([3, [[3]]]);
  scrollTo.mockClear();
  scroll(0);
  // From the copy of the last page to the page itself.
  expect(scrollTo).toHaveBeenCalledWith({ x: 4 * WIDTH, animated: false });
  scroll(4);
  act(() => carousel.current?.snapToNext());
  expect(carousel.current?.currentIndex).toBe(0);
});

test.each([
  [false, 1],
  [true, 0],
])('with a screen reader on (%p) autoplay turns %d pages', async (isOn, turned) => {
  jest.mocked(AccessibilityInfo.isScreenReaderEnabled).mockResolvedValueOnce(isOn);
  const { carousel } = open({ config: { autoplay: true, loop: true } });
  load(0);
  load(2);
  await act(async () => {});
  act(() => jest.advanceTimersByTime(3000));
  expect(carousel.current?.currentIndex).toBe(turned);
  // The copies at both ends of the loop are not read out.
  expect(screen.getAllByLabelText(/^Picture/)).toHaveLength(images.length);
});
