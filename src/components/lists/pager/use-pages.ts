import { type RefObject, useEffect, useLayoutEffect, useRef, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollViewInstance } from 'react-native';

interface PagesOptions {
  count: number;
  /** The distance from one page to the next. */
  step: number;
  firstItem: number;
  loop: boolean;
  onSnapToItem?: (index: number) => void;
}

// Scrolling counts as ended after this many milliseconds without an event.
const PAUSE = 100;
// The speed, in points per millisecond, from which a drag moves on to the next page.
const FLING = 0.3;

/**
 * Tracks the current page. A looping pager has a copy of its last page before the first and of its first after the
 * last; when scrolling stops on a copy, it jumps to the real page.
 */
export function usePages(
  scroller: RefObject<ScrollViewInstance | null>,
  { count, step, firstItem, loop, onSnapToItem }: PagesOptions,
) {
  const isEndless = loop && count > 1;
  const lead = isEndless ? 1 : 0;
  const all = [...Array(count).keys()];
  const places = isEndless ? [count - 1, ...all, 0] : all;

  const [chosen, setChosen] = useState(firstItem);
  const index = Math.max(Math.min(chosen, count - 1), 0);
  const [initialOffset] = useState({ x: (index + lead) * step, y: 0 });
  const offset = useRef(initialOffset.x);
  /** The target of a programmatic scroll; the pages passed on the way are not reported. */
  const target = useRef<number | null>(null);
  const pause = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(pause.current), []);

  const jump = (place: number) => {
    offset.current = place * step;
    scroller.current?.scrollTo({ x: offset.current, animated: false });
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: keeps the current page when the pager is resized
  useLayoutEffect(() => {
    // Scrolling forces a layout, which a pager that rests at its start does not need.
    if (index + lead > 0 || offset.current > 0) jump(index + lead);
  }, [step, lead, count]);

  const choose = (place: number) => {
    const next = places[place];
    if (next === undefined || next === index) return;
    setChosen(next);
    onSnapToItem?.(next);
  };
  const snapTo = (place: number, animated = true) => {
    if (!(place in places)) return;
    // Cancels the pending end of the previous scroll.
    clearTimeout(pause.current);
    target.current = animated ? place : null;
    scroller.current?.scrollTo({ x: place * step, animated });
    choose(place);
  };

  const settle = () => {
    target.current = null;
    const place = offset.current / step;
    // A finger may be holding the pager between two pages.
    if (Math.abs(place - Math.round(place)) > 0.02) return;
    choose(Math.round(place));
    if (isEndless && Math.round(place) === 0) jump(count);
    if (isEndless && Math.round(place) === count + 1) jump(1);
  };
  const latestSettle = useRef(settle);
  latestSettle.current = settle;

  const turn = (direction: 1 | -1) => {
    let place = target.current ?? index + lead;
    const edge = direction > 0 ? count + 1 : 0;
    if (isEndless && place === edge) {
      place = direction > 0 ? 1 : count;
      jump(place);
    }
    snapTo(place + direction);
  };
  return {
    index,
    places,
    initialOffset,
    snapToItem: (next: number, animated?: boolean) => snapTo(next + lead, animated),
    snapToNext: () => turn(1),
    snapToPrev: () => turn(-1),
    release(velocity: number, at: number) {
      const place = at / step;
      const round = Math.abs(velocity) < FLING ? Math.round : velocity > 0 ? Math.ceil : Math.floor;
      snapTo(Math.min(Math.max(round(place), 0), places.length - 1));
    },
    onTouchStart: () => latestSettle.current(),
    /** When a drag starts over a copy, jumps to the real page so that the drag does not run into the end. */
    grab(at: number) {
      target.current = null;
      const place = at / step;
      const shift = !isEndless ? 0 : place > count ? -count : place < 1 ? count : 0;
      if (shift) jump(place + shift);
    },
    onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
      offset.current = nativeEvent.contentOffset.x;
      if (target.current === null) choose(Math.round(offset.current / step));
      clearTimeout(pause.current);
      pause.current = setTimeout(() => latestSettle.current(), PAUSE);
    },
  };
}
