import { LinearGradient } from 'expo-linear-gradient';
import { isValidElement, type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react';
import {
  Animated,
  Keyboard,
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  type StyleProp,
  View,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { KeyboardAwareView } from '@/components/layout/keyboard-aware-view';
import { Text } from '@/components/layout/text';
import { t } from '@/core/locale';
import { useWindow } from '@/platform/window';
import { rgba, ScreenHeight } from '@/theme';
import { highestOf, lowestOf, snapIndexOf } from './snap-points';
import styles from './styles';
import { usePanel } from './use-panel';

export interface DraggableBottomSheetHandle {
  /** Moves the panel to the snap point at this index. */
  snapTo: (index: number) => void;
}

export interface DraggableBottomSheetProps {
  ref?: Ref<DraggableBottomSheetHandle>;
  /** The heights above the bottom of the screen at which the panel rests, in any order. */
  snapPoints?: readonly number[];
  /** One of the heights, or "open" for the highest; else the lowest. */
  initialSnapPoint?: number | string;
  title?: string;
  renderHeader?: ReactNode;
  renderContent?: ReactNode;
  renderFooter?: ReactNode;
  headerContainerProps?: ViewProps;
  headerContainerStyle?: StyleProp<ViewStyle>;
  contentContainerProps?: ViewProps;
  contentContainerStyle?: StyleProp<ViewStyle>;
  footerContainerStyle?: StyleProp<ViewStyle>;
  /** The two heights between which what lies behind is dimmed. */
  overlayDisplayRange?: readonly number[];
  overlayOpacity?: number;
  /** Hints at more content below. */
  enableGradientCover?: boolean;
  bottomTabBarOnScreen?: boolean;
  /** Gets the panel's position: 1 at the lowest snap point, 0 at the highest. */
  callbackNode?: Animated.Value;
  enabledGestureInteraction?: boolean;
  onOpenEnd?: () => void;
  onCloseEnd?: () => void;
}

const TAB_BAR = 49;
const NEARLY = 10;
const GRADIENT = 68;

/** A panel over a screen that the customer drags up and down; its contents scroll once it is fully open. */
export function DraggableBottomSheet({
  ref,
  snapPoints = [],
  initialSnapPoint = 'bottom',
  title,
  renderHeader,
  renderContent,
  renderFooter,
  headerContainerProps,
  headerContainerStyle,
  contentContainerProps,
  contentContainerStyle,
  footerContainerStyle,
  overlayDisplayRange = [],
  overlayOpacity = 0.6,
  enableGradientCover = true,
  bottomTabBarOnScreen = false,
  callbackNode,
  enabledGestureInteraction = true,
  onOpenEnd,
  onCloseEnd,
}: DraggableBottomSheetProps) {
  const { insets } = useWindow();
  const scroller = useRef<ScrollView>(null);
  const [isOpen, setOpen] = useState(false);
  const [isAtEnd, setAtEnd] = useState(false);
  const [headerHeight, measureHeader] = useHeight();
  const [lastFooterHeight, measureFooter] = useHeight();
  const footerHeight = renderFooter ? lastFooterHeight : 0;
  const highest = highestOf(snapPoints);
  const lowest = lowestOf(snapPoints);

  const onRest = (index: number) => {
    const height = snapPoints[index];
    if (height === highest) {
      setOpen(true);
      onOpenEnd?.();
    } else if (height === lowest) {
      setOpen(false);
      scroller.current?.scrollTo({ y: 0, animated: false });
      Keyboard.dismiss();
      onCloseEnd?.();
    }
  };
  const { height, dragHandlers, isDragged, snapTo, toggle } = usePanel({
    snapPoints,
    firstIndex: snapIndexOf(snapPoints, initialSnapPoint),
    canDrag: enabledGestureInteraction,
    callbackNode,
    onRest,
  });
  useImperativeHandle(ref, () => ({ snapTo: (index) => snapTo(index) }));

  const hasHeader = Boolean(title || renderHeader);
  const hasRoom = headerHeight > 0 && footerHeight > 0 && snapPoints.length > 1;
  const covered = headerHeight + footerHeight;
  const panelStyle = { transform: [{ translateY: Animated.subtract(highest, height) }] };
  // As the panel drops below the footer's own height, the footer goes with it.
  const footerShift = hasRoom && lowest < covered ? between(height, [lowest, covered], [footerHeight, 0]) : 0;
  const gradientOpacity = between(height, [covered, covered + GRADIENT], [0, 1]);

  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, layoutMeasurement, contentSize } = nativeEvent;
    setAtEnd(contentOffset.y + layoutMeasurement.height >= contentSize.height - NEARLY);
  };
  const handle = (
    <PressableView
      role="button"
      aria-label={t(isOpen ? 'ui.alert.close' : 'ui.accessibility.more')}
      hitSlop={{ top: 12, bottom: 12, left: 24, right: 24 }}
      onPress={toggle}
      style={styles().handle}
    />
  );
  const keyboardOffset =
    ScreenHeight() -
    (snapPoints.at(-1) ?? 0) +
    headerHeight -
    (bottomTabBarOnScreen ? insets.bottom + TAB_BAR : 0);

  return (
    <View pointerEvents="box-none" style={styles().screen}>
      {overlayDisplayRange.length > 0 && (
        <Animated.View
          pointerEvents="none"
          style={[
            styles().overlay,
            { opacity: overlay(height, snapPoints, overlayDisplayRange, overlayOpacity) },
          ]}
        />
      )}
      <Animated.View
        pointerEvents={isDragged ? 'box-only' : 'auto'}
        style={[styles().panel, { height: highest }, panelStyle]}
      >
        {hasHeader && (
          <View
            {...headerContainerProps}
            {...dragHandlers}
            onLayout={measureHeader}
            style={[styles().header, styles().dragged, headerContainerStyle, styles().outline]}
          >
            {handle}
            {title ? <Text style={styles().title}>{title}</Text> : null}
            {renderHeader}
          </View>
        )}
        {isValidElement(renderContent) && (
          <View
            {...contentContainerProps}
            {...(isOpen ? null : dragHandlers)}
            style={[
              styles().content,
              !isOpen && styles().dragged,
              contentContainerStyle,
              !hasHeader && styles().outline,
              { paddingBottom: footerHeight },
            ]}
          >
            <KeyboardAwareView style={styles().keyboardArea} keyboardVerticalOffset={keyboardOffset}>
              {!hasHeader && handle}
              <ScrollView
                ref={scroller}
                scrollEnabled={isOpen}
                showsVerticalScrollIndicator={false}
                keyboardDismissMode="on-drag"
                scrollEventThrottle={10}
                onScroll={onScroll}
                style={{ minHeight: hasRoom ? Math.max(lowest - covered, 0) : 0 }}
              >
                {renderContent}
              </ScrollView>
            </KeyboardAwareView>
          </View>
        )}
      </Animated.View>
      {enableGradientCover && !isAtEnd && (
        <Animated.View
          pointerEvents="none"
          style={[styles().gradient, { bottom: footerHeight, opacity: gradientOpacity }]}
        >
          <LinearGradient
            colors={[rgba(255, 255, 255, 0), rgba(255, 255, 255, 1)]}
            style={styles().gradientColors}
          />
        </Animated.View>
      )}
      {renderFooter ? (
        <Animated.View
          onLayout={measureFooter}
          style={[styles().footer, footerContainerStyle, { transform: [{ translateY: footerShift }] }]}
        >
          {renderFooter}
        </Animated.View>
      ) : null}
    </View>
  );
}

function useHeight() {
  const [height, setHeight] = useState(0);
  return [height, ({ nativeEvent }: LayoutChangeEvent) => setHeight(nativeEvent.layout.height)] as const;
}

const between = (height: Animated.Value, inputRange: number[], outputRange: number[]) =>
  height.interpolate({ inputRange, outputRange, extrapolate: 'clamp' });

/** Dims towards the height that is named last; without two heights over the whole way. */
function overlay(
  height: Animated.Value,
  snapPoints: readonly number[],
  range: readonly number[],
  opacity: number,
) {
  const [first = 0, second = 0] = range;
  const ends = range.length === 2 ? range : snapPoints;
  const isDarkAbove = first <= second;
  return between(height, [lowestOf(ends), highestOf(ends)], isDarkAbove ? [0, opacity] : [opacity, 0]);
}
