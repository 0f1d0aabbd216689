import { type ReactNode, type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { ScrollView, type ScrollViewInstance, View, type ViewStyle } from 'react-native';
import { useMouseScrolling } from '@/components/lists/strip';
import { device } from '@/platform/device';
import { PageButtons } from './PageButtons';
import { useMayTurn } from './use-may-turn';
import { usePages } from './use-pages';

export interface PagerHandle {
  readonly currentIndex: number;
  snapToItem: (index: number, animated?: boolean) => void;
  snapToNext: () => void;
  snapToPrev: () => void;
}

export interface PagerProps<Item> {
  ref?: Ref<PagerHandle>;
  data: readonly Item[];
  renderItem: (item: Item, index: number) => ReactNode;
  width: number;
  /** Less than `width` lets the neighbours show at both sides. */
  itemWidth?: number;
  firstItem?: number;
  /** The first page comes again after the last. */
  loop?: boolean;
  autoplay?: boolean;
  /** In milliseconds. */
  autoplayInterval?: number;
  scrollEnabled?: boolean;
  onSnapToItem?: (index: number) => void;
}

/** Horizontal pages on a native scroll view, so no animation library is needed. */
export function Pager<Item>({
  ref,
  data,
  renderItem,
  width,
  itemWidth = width,
  firstItem = 0,
  loop = false,
  autoplay = false,
  autoplayInterval = 3000,
  scrollEnabled = true,
  onSnapToItem,
}: PagerProps<Item>) {
  const scroller = useRef<ScrollViewInstance>(null);
  const pages = usePages(scroller, { count: data.length, step: itemWidth, firstItem, loop, onSnapToItem });
  const { index, places, initialOffset, snapToItem, snapToNext, snapToPrev, release } = pages;
  useImperativeHandle(ref, () => ({ currentIndex: index, snapToItem, snapToNext, snapToPrev }));
  useMouseScrolling(scroller, {
    onGrab: pages.grab,
    onRelease: release,
    onTurn: (direction) => (direction > 0 ? snapToNext() : snapToPrev()),
  });

  const onKeyDown = ({ key }: { key: string }) => {
    if (key === 'ArrowRight') snapToNext();
    if (key === 'ArrowLeft') snapToPrev();
  };

  const [isHeld, setHeld] = useState(false);
  const hold = () => setHeld(true);
  const letGo = () => setHeld(false);
  const [hasFocus, setFocus] = useState(false);
  const mayTurn = useMayTurn(autoplay) && !isHeld && !hasFocus;
  const latestNext = useRef(snapToNext);
  latestNext.current = snapToNext;
  // biome-ignore lint/correctness/useExhaustiveDependencies: the timer restarts on every page
  useEffect(() => {
    if (!mayTurn || data.length < 2) return;
    const timer = setTimeout(() => latestNext.current(), autoplayInterval);
    return () => clearTimeout(timer);
  }, [mayTurn, autoplayInterval, data.length, index]);

  const browserEvents = {
    onKeyDown,
    onMouseEnter: hold,
    onMouseLeave: letGo,
    // A click also focuses, and must not stop autoplay for good.
    onFocus: ({ target }: { target: Element }) => setFocus(target.matches(':focus-visible')),
    onBlur: () => setFocus(false),
  };
  // A copy that shows beside the current page must stay pressable, so it cannot be inert.
  const copyProps = device.os === 'web' ? { inert: itemWidth === width } : { 'aria-hidden': true };
  const isCopy = (place: number) => places.length > data.length && (place === 0 || place > data.length);

  return (
    <View style={{ width }} {...(device.os === 'web' && (browserEvents as object))}>
      <ScrollView
        ref={scroller}
        horizontal
        showsHorizontalScrollIndicator={false}
        alwaysBounceHorizontal={false}
        scrollEnabled={scrollEnabled}
        decelerationRate="fast"
        snapToInterval={itemWidth}
        disableIntervalMomentum
        scrollEventThrottle={16}
        contentOffset={initialOffset}
        onScroll={pages.onScroll}
        onTouchStart={() => {
          hold();
          pages.onTouchStart();
        }}
        onTouchEnd={letGo}
        onTouchCancel={letGo}
        style={snapping}
        contentContainerStyle={{ paddingHorizontal: (width - itemWidth) / 2 }}
      >
        {places.map((item, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a looping pager renders an item twice
          <View key={`page-${place}`} style={[{ width: itemWidth }, page]} {...(isCopy(place) && copyProps)}>
            {renderItem(data[item] as Item, item)}
          </View>
        ))}
      </ScrollView>
      {data.length > 1 && (
        <PageButtons
          onPrevious={loop || index > 0 ? snapToPrev : undefined}
          onNext={loop || index < data.length - 1 ? snapToNext : undefined}
        />
      )}
    </View>
  );
}

// Browsers ignore `snapToInterval` and use CSS scroll snapping.
const snapping = device.os === 'web' && ({ scrollSnapType: 'x mandatory' } as ViewStyle);
const page = device.os === 'web' && ({ scrollSnapAlign: 'center', scrollSnapStop: 'always' } as ViewStyle);
