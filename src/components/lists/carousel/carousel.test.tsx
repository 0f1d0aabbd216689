import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Image } from 'expo-image';
import { createRef } from 'react';
import { AccessibilityInfo, ScrollView, type ScrollViewInstance } from 'react-native';
import type { PagerHandle } from '@/components/lists/pager';
import CarouselController, { type CarouselProps } from '.';

jest.useFakeTimers();

const PAGE_WIDTH = 390;
const images = ['a', 'b', 'a', 'c'];
const getImageUrls = () => screen.UNSAFE_getAllByType(Image).map(({ props }) => props.source.uri);
const fireImageError = (position: number) =>
  fireEvent(screen.UNSAFE_getAllByType(Image)[position]!, 'error', {});
const fireImageLoad = (position: number) =>
  fireEvent(screen.UNSAFE_getAllByType(Image)[position]!, 'loadEnd');
const scrollToSpy = jest.spyOn(ScrollView.prototype as ScrollViewInstance, 'scrollTo');

/** Scrolls to a page and waits until scrolling has ended. */
function scrollToPage(position: number) {
  const event = { nativeEvent: { contentOffset: { x: position * PAGE_WIDTH, y: 0 } } };
  fireEvent.scroll(screen.UNSAFE_getByType(ScrollView), event);
  act(() => jest.advanceTimersByTime(200));
}

function renderCarousel(props: CarouselProps = {}) {
  const carousel = createRef<PagerHandle>();
  const onSnapToItem = jest.fn();
  const createCarousel = (extraProps: CarouselProps = {}) => (
    <CarouselController
      ref={{ carousel }}
      images={images}
      {...props}
      config={{ ...props.config, onSnapToItem }}
      {...extraProps}
    />
  );
  render(createCarousel());
  return {
    carousel,
    onSnapToItem,
    updateProps: (extraProps: CarouselProps) => screen.rerender(createCarousel(extraProps)),
  };
}

test('loads the visible image first, and delays autoplay until the next image has loaded', async () => {
  const { carousel } = renderCarousel({ images: ['a', 'b', 'c'], config: { autoplay: true } });
  expect(getImageUrls()).toEqual(['a']);
  fireImageLoad(0);
  expect(getImageUrls()).toEqual(['a', 'b', 'c']);
  expect(screen.UNSAFE_getAllByType(Image)[1]!.props.loading).toBe('eager');
  act(() => jest.advanceTimersByTime(5000));
  expect(carousel.current?.currentIndex).toBe(0);
  fireImageLoad(1);
  await act(async () => {});
  act(() => jest.advanceTimersByTime(3000));
  expect(carousel.current?.currentIndex).toBe(1);
});

test('removes images that fail to load, and retries them only if the list of images changes', () => {
  const { carousel, updateProps } = renderCarousel();
  fireImageLoad(0);
  scrollToPage(3);
  expect(carousel.current?.currentIndex).toBe(3);
  fireImageError(0);
  expect(getImageUrls()).toEqual(['b', 'c']);
  expect(carousel.current?.currentIndex).toBe(1);
  updateProps({ images: [...images] });
  expect(getImageUrls()).toEqual(['b', 'c']);
  updateProps({ images: ['a', 'b'] });
  expect(getImageUrls()).toEqual(['a', 'b']);
});

test('renders no button for pages without an image', () => {
  const onImagePress = jest.fn();
  const { updateProps } = renderCarousel({ images: [], onImagePress });
  expect(screen.queryAllByRole('button')).toEqual([]);
  const onFirstPress = jest.fn();
  updateProps({ images: [{ imageUrl: 'a', onPress: onFirstPress }, 'b', {}] });
  const [first, second] = screen.getAllByRole('button');
  fireEvent.press(first!);
  fireEvent.press(second!);
  expect([onFirstPress.mock.calls.length, onImagePress.mock.calls]).toEqual([1, [['b', 1]]]);
});

test('returns to the first page after the last one if `loop` is set', () => {
  const { carousel, onSnapToItem } = renderCarousel({ config: { loop: true } });
  fireImageLoad(0);
  expect(getImageUrls()).toEqual(['c', ...images, 'a']);
  act(() => carousel.current?.snapToPrev());
  expect([carousel.current?.currentIndex, onSnapToItem.mock.calls]).toEqual([3, [[3]]]);
  scrollToSpy.mockClear();
  scrollToPage(0);
  // Scrolling has stopped at the copy of the last page, so the carousel jumps to the real page.
  expect(scrollToSpy).toHaveBeenCalledWith({ x: 4 * PAGE_WIDTH, animated: false });
  scrollToPage(4);
  act(() => carousel.current?.snapToNext());
  expect(carousel.current?.currentIndex).toBe(0);
});

test.each([
  ['turns the pages automatically if screen readers are off', false, 1],
  ['disables autoplay if a screen reader is on', true, 0],
])('%s', async (_title, isScreenReaderOn, expectedIndex) => {
  jest.mocked(AccessibilityInfo.isScreenReaderEnabled).mockResolvedValueOnce(isScreenReaderOn);
  const { carousel } = renderCarousel({ config: { autoplay: true, loop: true } });
  fireImageLoad(0);
  fireImageLoad(2);
  await act(async () => {});
  act(() => jest.advanceTimersByTime(3000));
  expect(carousel.current?.currentIndex).toBe(expectedIndex);
  // Screen readers must skip the copied pages at both ends of the loop.
  expect(screen.getAllByLabelText(/^Picture/)).toHaveLength(images.length);
});
