import { type RefObject, useEffect, useLayoutEffect, useRef, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native';

interface PagesOptions {
  count: number;
  /** From one page to the next. */
  step: number;
  firstItem: number;
  loop: boolean;
  onSnapToItem?: (index: number) => void;
}

// Scrolling that has reported nothing for so long has ended.
const PAUSE = 100;
// Points per millisecond from which a drag goes on to the next page.
const FLING = 0.3;

/**
 * Which page is in the middle. An endless pager has a copy of its last page before the first and one of its first
 * after the last; whoever has come to rest on a copy is put onto the page itself.
 */
export function usePages(
  scroller: RefObject<ScrollView | null>,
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
  /** Where a movement of our own leads; the pages on the way do not count. */
  const target = useRef<number | null>(null);
  const pause = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(pause.current), []);

  const jump = (place: number) => {
    offset.current = place * step;
    scroller.current?.scrollTo({ x: offset.current, animated: false });
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: the page stays while the pager changes its size
  useLayoutEffect(() => {
    jump(index + lead);
  }, [step, lead, count]);

  const choose = (place: number) => {
    const next = places[place];
    if (next === undefined || next === index) return;
    setChosen(next);
    onSnapToItem?.(next);
  };
  const snapTo = (place: number, animated = true) => {
    if (!(place in places)) return;
    // Whatever has just come to rest moves on.
    clearTimeout(pause.current);
    target.current = animated ? place : null;
    scroller.current?.scrollTo({ x: place * step, animated });
    choose(place);
  };

  const settle = () => {
    target.current = null;
    const place = offset.current / step;
    // A finger may hold the pages between two.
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
    /** Pages that are still moving over a copy go on beside the page itself, or the next drag would soon end. */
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
