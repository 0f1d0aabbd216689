import { type RefObject, useEffect, useLayoutEffect, useRef, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollViewInstance } from 'react-native';
import { useLatest } from '@/platform/use-latest';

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
 * Tracks the current page. A looping pager has a copy of its last page before the first page, and a copy of
 * its first page after the last page. When scrolling stops at a copy, the pager jumps to the real page.
 */
export function usePages(
  scrollViewRef: RefObject<ScrollViewInstance | null>,
  { count, pageWidth, firstItem, loop, onSnapToItem }: PagesOptions,
) {
  const isLooping = loop && count > 1;
  const leadingCopyCount = isLooping ? 1 : 0;
  const itemIndexes = [...Array(count).keys()];
  // The item index of every page in the scroll view, including the copies.
  const pageItemIndexes = isLooping ? [count - 1, ...itemIndexes, 0] : itemIndexes;

  const [selectedIndex, setSelectedIndex] = useState(firstItem);
  const index = Math.max(Math.min(selectedIndex, count - 1), 0);
  const [initialOffset] = useState({ x: (index + leadingCopyCount) * pageWidth, y: 0 });
  const scrollOffsetRef = useRef(initialOffset.x);
  /** The target page of a programmatic scroll. Pages on the way there are not reported to `onSnapToItem`. */
  const targetPageRef = useRef<number | null>(null);
  const scrollEndTimerRef = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(scrollEndTimerRef.current), []);

  const jumpToPage = (position: number) => {
    scrollOffsetRef.current = position * pageWidth;
    scrollViewRef.current?.scrollTo({ x: scrollOffsetRef.current, animated: false });
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: keeps the current page when the pager is resized
  useLayoutEffect(() => {
    // Skip this if the pager is already at its start, because `scrollTo` forces a layout.
    if (index + leadingCopyCount > 0 || scrollOffsetRef.current > 0) jumpToPage(index + leadingCopyCount);
  }, [pageWidth, leadingCopyCount, count]);

  const selectPage = (position: number) => {
    const nextIndex = pageItemIndexes[position];
    if (nextIndex === undefined || nextIndex === index) return;
    setSelectedIndex(nextIndex);
    onSnapToItem?.(nextIndex);
  };
  const snapToPage = (position: number, animated = true) => {
    if (!(position in pageItemIndexes)) return;
    // Stop this timer. Otherwise, the end of the previous scroll would reset the new target.
    clearTimeout(scrollEndTimerRef.current);
    targetPageRef.current = animated ? position : null;
    scrollViewRef.current?.scrollTo({ x: position * pageWidth, animated });
    selectPage(position);
  };

  const handleScrollEnd = () => {
    targetPageRef.current = null;
    const position = scrollOffsetRef.current / pageWidth;
    // Ignore a pause in the middle of a drag, when the pager rests between two pages.
    if (Math.abs(position - Math.round(position)) > 0.02) return;
    selectPage(Math.round(position));
    if (isLooping && Math.round(position) === 0) jumpToPage(count);
    if (isLooping && Math.round(position) === count + 1) jumpToPage(1);
  };
  const handleScrollEndRef = useLatest(handleScrollEnd);

  const turnPage = (direction: 1 | -1) => {
    let position = targetPageRef.current ?? index + leadingCopyCount;
    const copyPosition = direction > 0 ? count + 1 : 0;
    if (isLooping && position === copyPosition) {
      position = direction > 0 ? 1 : count;
      jumpToPage(position);
    }
    snapToPage(position + direction);
  };
  return {
    index,
    pageItemIndexes,
    initialOffset,
    snapToItem: (nextIndex: number, animated?: boolean) => snapToPage(nextIndex + leadingCopyCount, animated),
    snapToNext: () => turnPage(1),
    snapToPrev: () => turnPage(-1),
    endDrag(velocity: number, scrollOffset: number) {
      const position = scrollOffset / pageWidth;
      const roundPosition =
        Math.abs(velocity) < MIN_FLING_VELOCITY ? Math.round : velocity > 0 ? Math.ceil : Math.floor;
      snapToPage(Math.min(Math.max(roundPosition(position), 0), pageItemIndexes.length - 1));
    },
    onTouchStart: () => handleScrollEndRef.current(),
    /**
     * Jumps from a copy to the real page when a drag starts. Otherwise, the drag could only continue in one
     * direction.
     */
    startDrag(scrollOffset: number) {
      targetPageRef.current = null;
      const position = scrollOffset / pageWidth;
      const shift = !isLooping ? 0 : position > count ? -count : position < 1 ? count : 0;
      if (shift) jumpToPage(position + shift);
    },
    onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
      scrollOffsetRef.current = nativeEvent.contentOffset.x;
      if (targetPageRef.current === null) selectPage(Math.round(scrollOffsetRef.current / pageWidth));
      clearTimeout(scrollEndTimerRef.current);
      scrollEndTimerRef.current = setTimeout(() => handleScrollEndRef.current(), SCROLL_END_DELAY);
    },
  };
}
