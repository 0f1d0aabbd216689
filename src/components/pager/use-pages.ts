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

  const jump = (place: number) => scroller.current?.scrollTo({ x: place * step, animated: false });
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
    target.current = animated ? place : null;
    scroller.current?.scrollTo({ x: place * step, animated });
    choose(place);
  };

  const settle = () => {
    const place = offset.current / step;
    // A finger may hold the pages between two.
    if (Math.abs(place - Math.round(place)) > 0.02) return;
    target.current = null;
    if (isEndless && Math.round(place) === 0) jump(count);
    if (isEndless && Math.round(place) === count + 1) jump(1);
  };
  const latestSettle = useRef(settle);
  latestSettle.current = settle;

  const present = () => target.current ?? index + lead;
  return {
    index,
    places,
    initialOffset,
    snapToItem: (next: number, animated?: boolean) => snapTo(next + lead, animated),
    snapToNext: () => snapTo(present() + 1),
    snapToPrev: () => snapTo(present() - 1),
    release(velocity: number) {
      const place = offset.current / step;
      const round = Math.abs(velocity) < FLING ? Math.round : velocity > 0 ? Math.ceil : Math.floor;
      snapTo(Math.min(Math.max(round(place), 0), places.length - 1));
    },
    onTouchStart: () => {
      target.current = null;
    },
    onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
      offset.current = nativeEvent.contentOffset.x;
      if (target.current === null) choose(Math.round(offset.current / step));
      clearTimeout(pause.current);
      pause.current = setTimeout(() => latestSettle.current(), PAUSE);
    },
  };
}
