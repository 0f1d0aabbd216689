import { type RefObject, useEffect, useLayoutEffect, useRef, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollViewInstance } from 'react-native';

interface PagesOptions {
  count: number;
  pageWidth: number;
  firstItem: number;
  loop: boolean;
  onSnapToItem?: (index: number) => void;
}

// Scrolling counts as finished after this many milliseconds without a scroll event.
const SCROLL_END_DELAY = 100;
// The minimum velocity at which a drag turns the page, in points per millisecond.
const MIN_FLING_VELOCITY = 0.3;

/**
 * Tracks the current page. A looping pager has a copy of its last page before the first, and a copy of its
 * first page after the last. When scrolling stops at a copy, the pager jumps to the real page.
 */
export function usePages(
  scrollViewRef: RefObject<ScrollViewInstance | null>,
  { count, pageWidth, firstItem, loop, onSnapToItem }: PagesOptions,
) {
  const isLooping = loop && count > 1;
  const leadingCopies = isLooping ? 1 : 0;
  const itemIndexes = [...Array(count).keys()];
  // The item index at each place in the scroll view, including the copies.
  const places = isLooping ? [count - 1, ...itemIndexes, 0] : itemIndexes;

  const [selectedIndex, setSelectedIndex] = useState(firstItem);
  const index = Math.max(Math.min(selectedIndex, count - 1), 0);
  const [initialOffset] = useState({ x: (index + leadingCopies) * pageWidth, y: 0 });
  const offsetRef = useRef(initialOffset.x);
  /** The target of a programmatic scroll. The pages on the way there are not reported. */
  const targetRef = useRef<number | null>(null);
  const scrollEndTimerRef = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(scrollEndTimerRef.current), []);

  const jumpTo = (place: number) => {
    offsetRef.current = place * pageWidth;
    scrollViewRef.current?.scrollTo({ x: offsetRef.current, animated: false });
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: keeps the current page when the pager is resized
  useLayoutEffect(() => {
    // Don't scroll if the pager is already at its start, because `scrollTo` forces a layout.
    if (index + leadingCopies > 0 || offsetRef.current > 0) jumpTo(index + leadingCopies);
  }, [pageWidth, leadingCopies, count]);

  const selectPage = (place: number) => {
    const nextIndex = places[place];
    if (nextIndex === undefined || nextIndex === index) return;
    setSelectedIndex(nextIndex);
    onSnapToItem?.(nextIndex);
  };
  const snapTo = (place: number, animated = true) => {
    if (!(place in places)) return;
    // Stop this timer, or the end of the previous scroll would reset the new target.
    clearTimeout(scrollEndTimerRef.current);
    targetRef.current = animated ? place : null;
    scrollViewRef.current?.scrollTo({ x: place * pageWidth, animated });
    selectPage(place);
  };

  const handleScrollEnd = () => {
    targetRef.current = null;
    const place = offsetRef.current / pageWidth;
    // Ignore a pause in the middle of a drag, when the pager rests between two pages.
    if (Math.abs(place - Math.round(place)) > 0.02) return;
    selectPage(Math.round(place));
    if (isLooping && Math.round(place) === 0) jumpTo(count);
    if (isLooping && Math.round(place) === count + 1) jumpTo(1);
  };
  const handleScrollEndRef = useRef(handleScrollEnd);
  handleScrollEndRef.current = handleScrollEnd;

  const turnPage = (direction: 1 | -1) => {
    let place = targetRef.current ?? index + leadingCopies;
    const copyPlace = direction > 0 ? count + 1 : 0;
    if (isLooping && place === copyPlace) {
      place = direction > 0 ? 1 : count;
      jumpTo(place);
    }
    snapTo(place + direction);
  };
  return {
    index,
    places,
    initialOffset,
    snapToItem: (nextIndex: number, animated?: boolean) => snapTo(nextIndex + leadingCopies, animated),
    snapToNext: () => turnPage(1),
    snapToPrev: () => turnPage(-1),
    release(velocity: number, scrollOffset: number) {
      const place = scrollOffset / pageWidth;
      const round =
        Math.abs(velocity) < MIN_FLING_VELOCITY ? Math.round : velocity > 0 ? Math.ceil : Math.floor;
      snapTo(Math.min(Math.max(round(place), 0), places.length - 1));
    },
    onTouchStart: () => handleScrollEndRef.current(),
    /**
     * Jumps from a copy to the real page when a drag starts, so that the drag can continue in both
     * directions.
     */
    grab(scrollOffset: number) {
      targetRef.current = null;
      const place = scrollOffset / pageWidth;
      const shift = !isLooping ? 0 : place > count ? -count : place < 1 ? count : 0;
      if (shift) jumpTo(place + shift);
    },
    onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
      offsetRef.current = nativeEvent.contentOffset.x;
      if (targetRef.current === null) selectPage(Math.round(offsetRef.current / pageWidth));
      clearTimeout(scrollEndTimerRef.current);
      scrollEndTimerRef.current = setTimeout(() => handleScrollEndRef.current(), SCROLL_END_DELAY);
    },
  };
}
