import { LinearGradient } from 'expo-linear-gradient';
import { isValidElement, useCallback, useEffect, useImperativeHandle, useRef, useState } from 'react';
import {
  Keyboard,
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollViewInstance,
  View,
  type ViewInstance,
} from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { type Reveal, RevealContext } from '@/components/forms/form-scroll-view';
import { KeyboardAwareView } from '@/components/layout/keyboard-aware-view';
import { Text } from '@/components/layout/text';
import { t } from '@/core/locale';
import { device } from '@/platform/device';
import { useWindow } from '@/platform/window';
import { color, hexToRgba, ScreenHeight } from '@/theme';
import { Follower, Panel, PanelScrollView, usePanelHeight } from './Panel';
import { footerRanges, highestOf, lowestOf, overlayRanges, snapIndexOf } from './snap-points';
import styles from './styles';
import type { DraggableBottomSheetProps, PanelHandle } from './types';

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
  const panel = useRef<PanelHandle>(null);
  const scroller = useRef<ScrollViewInstance>(null);
  const height = usePanelHeight();
  const [isOpen, setOpen] = useState(false);
  const [isAtEnd, setAtEnd] = useState(false);
  const [headerHeight, measureHeader] = useHeight();
  const [lastFooterHeight, measureFooter] = useHeight();
  const footerHeight = renderFooter ? lastFooterHeight : 0;
  const covered = headerHeight + footerHeight;
  const highest = highestOf(snapPoints);
  useImperativeHandle(ref, () => ({ snapTo: (index) => panel.current?.snapTo(index) }), []);

  const content = useRef<ViewInstance>(null);
  const hidden = useRef<Parameters<Reveal>[0]>(null);
  const highestIndex = snapPoints.indexOf(highest);
  const space = highest - covered;
  const reveal = useCallback<Reveal>(
    (field) => {
      if (!content.current) return;
      // The contents only scroll once the panel is fully open.
      if (!isOpen) {
        hidden.current = field;
        return panel.current?.snapTo(highestIndex);
      }
      field.measureLayout(content.current, (_left, top, _width, height) =>
        scroller.current?.scrollTo({ y: Math.max(0, top - (space - height) / 2) }),
      );
    },
    [isOpen, highestIndex, space],
  );
  useEffect(() => {
    if (isOpen && hidden.current) reveal(hidden.current);
    hidden.current = null;
  }, [isOpen, reveal]);

  const onRest = (index: number) => {
    setOpen(snapPoints[index] === highest);
    if (snapPoints[index] === highest) onOpenEnd?.();
    else if (snapPoints[index] === lowestOf(snapPoints)) {
      scroller.current?.scrollTo({ y: 0, animated: false });
      Keyboard.dismiss();
      onCloseEnd?.();
    }
  };
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, layoutMeasurement, contentSize } = nativeEvent;
    setAtEnd(contentOffset.y + layoutMeasurement.height >= contentSize.height - NEARLY);
  };

  const handle = (
    <PressableView
      role="button"
      aria-label={t(isOpen ? 'ui.alert.close' : 'ui.accessibility.expand')}
      hitSlop={{ top: 12, bottom: 12, left: 24, right: 24 }}
      onPress={() => panel.current?.toggle()}
      style={styles().handle}
    />
  );
  const header =
    title || renderHeader ? (
      <View
        {...headerContainerProps}
        onLayout={measureHeader}
        style={[styles().header, headerContainerStyle, styles().outline]}
      >
        {handle}
        {title ? <Text style={styles().title}>{title}</Text> : null}
        {renderHeader}
      </View>
    ) : null;
  const keyboardOffset =
    ScreenHeight() - highest + headerHeight - (bottomTabBarOnScreen ? insets.bottom + TAB_BAR : 0);

  return (
    <View pointerEvents="box-none" style={styles().screen}>
      {overlayDisplayRange.length > 0 && (
        <Follower
          height={height}
          property="opacity"
          {...overlayRanges(snapPoints, overlayDisplayRange, overlayOpacity)}
          pointerEvents="none"
          style={styles().overlay}
        />
      )}
      <Panel
        ref={panel}
        height={height}
        snapPoints={snapPoints}
        firstIndex={snapIndexOf(snapPoints, initialSnapPoint)}
        canDrag={enabledGestureInteraction}
        isOpen={isOpen}
        callbackNode={callbackNode}
        onRest={onRest}
        header={header}
      >
        {isValidElement(renderContent) && (
          <View
            {...contentContainerProps}
            style={[
              styles().content,
              contentContainerStyle,
              !header && styles().outline,
              { paddingBottom: renderFooter ? footerHeight : insets.bottom },
            ]}
          >
            <KeyboardAwareView style={styles().keyboardArea} keyboardVerticalOffset={keyboardOffset}>
              {!header && handle}
              <PanelScrollView
                ref={scroller}
                showsVerticalScrollIndicator={false}
                // In a browser every scroll counts as a drag, also the one that reveals a focused field.
                keyboardDismissMode={device.os === 'web' ? 'none' : 'on-drag'}
                keyboardShouldPersistTaps="handled"
                onScroll={onScroll}
              >
                <View ref={content} collapsable={false}>
                  <RevealContext value={reveal}>{renderContent}</RevealContext>
                </View>
              </PanelScrollView>
            </KeyboardAwareView>
          </View>
        )}
      </Panel>
      {enableGradientCover && !isAtEnd && (
        <Follower
          height={height}
          property="opacity"
          inputRange={[covered, covered + GRADIENT]}
          outputRange={[0, 1]}
          pointerEvents="none"
          style={[styles().gradient, { bottom: footerHeight }]}
        >
          <LinearGradient colors={fadeColors()} style={styles().gradientColors} />
        </Follower>
      )}
      {renderFooter ? (
        <Follower
          height={height}
          property="translateY"
          {...footerRanges(snapPoints, headerHeight, footerHeight)}
          onLayout={measureFooter}
          style={[styles({ bottom: insets.bottom }).footer, footerContainerStyle]}
        >
          {renderFooter}
        </Follower>
      ) : null}
    </View>
  );
}

/** The content fades into the sheet's own background. */
function fadeColors() {
  const background = color('bottomSheet.body.background');
  const hex = background?.startsWith('#') ? background.slice(0, 7) : '#ffffff';
  return [hexToRgba(hex, 0), hexToRgba(hex, 1)] as const;
}

function useHeight() {
  const [height, setHeight] = useState(0);
  return [height, ({ nativeEvent }: LayoutChangeEvent) => setHeight(nativeEvent.layout.height)] as const;
}
