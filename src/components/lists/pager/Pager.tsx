import { type ReactNode, type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { ScrollView, type ScrollViewInstance, View, type ViewStyle } from 'react-native';
import { useMouseScrolling } from '@/components/lists/horizontal-scroll-view';
import { device } from '@/platform/device';
import { useLatest } from '@/platform/use-latest';
import { PageButtons } from './PageButtons';
import { useCanAutoplay } from './use-can-autoplay';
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
  /** The width of a page. If it is less than `width`, the edges of the neighbouring pages are visible. */
  itemWidth?: number;
  firstItem?: number;
  /** Whether the pager returns to the first page after the last one. */
  loop?: boolean;
  autoplay?: boolean;
  /** Milliseconds between automatic page turns. */
  autoplayInterval?: number;
  scrollEnabled?: boolean;
  onSnapToItem?: (index: number) => void;
}

/** Shows one item per page. It uses the native scroll view, so it needs no animation library. */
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
  const scrollViewRef = useRef<ScrollViewInstance>(null);
  const pages = usePages(scrollViewRef, {
    count: data.length,
    pageWidth: itemWidth,
    firstItem,
    loop,
    onSnapToItem,
  });
  const { index, pageItemIndexes, initialOffset, snapToItem, snapToNext, snapToPrev, endDrag } = pages;
  useImperativeHandle(ref, () => ({ currentIndex: index, snapToItem, snapToNext, snapToPrev }));
  useMouseScrolling(scrollViewRef, {
    onDragStart: pages.startDrag,
    onDragEnd: endDrag,
    onTurnPage: (direction) => (direction > 0 ? snapToNext() : snapToPrev()),
  });

  const onKeyDown = ({ key }: { key: string }) => {
    if (key === 'ArrowRight') snapToNext();
    if (key === 'ArrowLeft') snapToPrev();
  };

  const [isPaused, setPaused] = useState(false);
  const pauseAutoplay = () => setPaused(true);
  const resumeAutoplay = () => setPaused(false);
  const [hasKeyboardFocus, setKeyboardFocus] = useState(false);
  const isAutoplaying = useCanAutoplay(autoplay) && !isPaused && !hasKeyboardFocus;
  const snapToNextRef = useLatest(snapToNext);
  // biome-ignore lint/correctness/useExhaustiveDependencies: restarts the timer on every page
  useEffect(() => {
    if (!isAutoplaying || data.length < 2) return;
    const timer = setTimeout(() => snapToNextRef.current(), autoplayInterval);
    return () => clearTimeout(timer);
  }, [isAutoplaying, autoplayInterval, data.length, index]);

  const browserHandlers = {
    onKeyDown,
    onMouseEnter: pauseAutoplay,
    onMouseLeave: resumeAutoplay,
    // Only pause autoplay for keyboard focus. After a click, the focus stays in the pager, so autoplay would
    // never resume.
    onFocus: ({ target }: { target: Element }) => setKeyboardFocus(target.matches(':focus-visible')),
    onBlur: () => setKeyboardFocus(false),
  };
  // Hide the copied pages of a looping pager from the keyboard and from screen readers. If pages are narrower
  // than the pager, the copies are visible and must stay pressable, so don't make them inert.
  const copiedPageProps = device.os === 'web' ? { inert: itemWidth === width } : { 'aria-hidden': true };
  const isCopiedPage = (position: number) =>
    pageItemIndexes.length > data.length && (position === 0 || position > data.length);

  return (
    <View style={{ width }} {...(device.os === 'web' && (browserHandlers as object))}>
      <ScrollView
        ref={scrollViewRef}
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
          pauseAutoplay();
          pages.onTouchStart();
        }}
        onTouchEnd={resumeAutoplay}
        onTouchCancel={resumeAutoplay}
        style={scrollSnapStyle}
        contentContainerStyle={{ paddingHorizontal: (width - itemWidth) / 2 }}
      >
        {pageItemIndexes.map((itemIndex, position) => (
          <View
            // biome-ignore lint/suspicious/noArrayIndexKey: a looping pager renders some items twice
            key={`page-${position}`}
            style={[{ width: itemWidth }, pageSnapStyle]}
            {...(isCopiedPage(position) && copiedPageProps)}
          >
            {renderItem(data[itemIndex] as Item, itemIndex)}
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

// Browsers ignore `snapToInterval`, so they need CSS scroll snapping.
const scrollSnapStyle = device.os === 'web' && ({ scrollSnapType: 'x mandatory' } as ViewStyle);
const pageSnapStyle =
  device.os === 'web' && ({ scrollSnapAlign: 'center', scrollSnapStop: 'always' } as ViewStyle);
