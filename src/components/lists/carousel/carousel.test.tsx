import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Image } from 'expo-image';
import { createRef } from 'react';
import { AccessibilityInfo, ScrollView, type ScrollViewInstance } from 'react-native';
import type { PagerHandle } from '@/components/lists/pager';
import CarouselController, { type CarouselProps } from '.';

jest.useFakeTimers();

const WIDTH = 390;
const images = ['a', 'b', 'a', 'c'];
const getSources = () => screen.UNSAFE_getAllByType(Image).map(({ props }) => props.source.uri);
const failImage = (position: number) => fireEvent(screen.UNSAFE_getAllByType(Image)[position]!, 'error', {});
const loadImage = (position: number) => fireEvent(screen.UNSAFE_getAllByType(Image)[position]!, 'loadEnd');
const scrollTo = jest.spyOn(ScrollView.prototype as ScrollViewInstance, 'scrollTo');

/** Simulates a scroll that ends on a page. */
function scroll(position: number) {
  const event = { nativeEvent: { contentOffset: { x: position * WIDTH, y: 0 } } };
  fireEvent.scroll(screen.UNSAFE_getByType(ScrollView), event);
  act(() => jest.advanceTimersByTime(200));
}

function renderCarousel(props: CarouselProps = {}) {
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

test('loads the other images after the first one, and delays autoplay until the next image has loaded', async () => {
  const { carousel } = renderCarousel({ images: ['a', 'b', 'c'], config: { autoplay: true } });
  expect(getSources()).toEqual(['a']);
  loadImage(0);
  expect(getSources()).toEqual(['a', 'b', 'c']);
  expect(screen.UNSAFE_getAllByType(Image)[1]!.props.loading).toBe('eager');
  act(() => jest.advanceTimersByTime(5000));
  expect(carousel.current?.currentIndex).toBe(0);
  loadImage(1);
  await act(async () => {});
  act(() => jest.advanceTimersByTime(3000));
  expect(carousel.current?.currentIndex).toBe(1);
});

test('removes an image that fails to load, until the list of images changes', () => {
  const { carousel, update } = renderCarousel();
  loadImage(0);
  scroll(3);
  expect(carousel.current?.currentIndex).toBe(3);
  failImage(0);
  expect(getSources()).toEqual(['b', 'c']);
  expect(carousel.current?.currentIndex).toBe(1);
  update({ images: [...images] });
  expect(getSources()).toEqual(['b', 'c']);
  update({ images: ['a', 'b'] });
  expect(getSources()).toEqual(['a', 'b']);
});

test('renders no button for pages without an image', () => {
  const onImagePress = jest.fn();
  const { update } = renderCarousel({ images: [], onImagePress });
  expect(screen.queryAllByRole('button')).toEqual([]);
  const onFirstPress = jest.fn();
  update({ images: [{ imageUrl: 'a', onPress: onFirstPress }, 'b', {}] });
  const [first, second] = screen.getAllByRole('button');
  fireEvent.press(first!);
  fireEvent.press(second!);
  expect([onFirstPress.mock.calls.length, onImagePress.mock.calls]).toEqual([1, [['b', 1]]]);
});

test('continues with the first page after the last one when looping', () => {
  const { carousel, onSnapToItem } = renderCarousel({ config: { loop: true } });
  loadImage(0);
  expect(getSources()).toEqual(['c', ...images, 'a']);
  act(() => carousel.current?.snapToPrev());
  expect([carousel.current?.currentIndex, onSnapToItem.mock.calls]).toEqual([3, [[3]]]);
  scrollTo.mockClear();
  scroll(0);
  // The carousel jumps from the copy of the last page to the page itself.
  expect(scrollTo).toHaveBeenCalledWith({ x: 4 * WIDTH, animated: false });
  scroll(4);
  act(() => carousel.current?.snapToNext());
  expect(carousel.current?.currentIndex).toBe(0);
});

test.each([
  ['turns the pages automatically if no screen reader is on', false, 1],
  ['disables autoplay if a screen reader is on', true, 0],
])('%s', async (_title, isOn, turned) => {
  jest.mocked(AccessibilityInfo.isScreenReaderEnabled).mockResolvedValueOnce(isOn);
  const { carousel } = renderCarousel({ config: { autoplay: true, loop: true } });
  loadImage(0);
  loadImage(2);
  await act(async () => {});
  act(() => jest.advanceTimersByTime(3000));
  expect(carousel.current?.currentIndex).toBe(turned);
  // Screen readers skip the copies at both ends of the loop.
  expect(screen.getAllByLabelText(/^Picture/)).toHaveLength(images.length);
});
