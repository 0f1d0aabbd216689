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
import { type RevealField, RevealFieldContext } from '@/components/forms/form-scroll-view';
import { KeyboardAwareView } from '@/components/layout/keyboard-aware-view';
import { Text } from '@/components/layout/text';
import { t } from '@/core/locale';
import { device } from '@/platform/device';
import { useWindow } from '@/platform/window';
import { color, hexToRgba, ScreenHeight } from '@/theme';
import { Panel, PanelFollower, PanelScrollView, usePanelHeight } from './Panel';
import { findSnapIndex, getFooterRanges, getMaxHeight, getMinHeight, getOverlayRanges } from './snap-points';
import styles from './styles';
import type { DraggableBottomSheetProps, PanelHandle } from './types';

const TAB_BAR_HEIGHT = 49;
const SCROLL_END_TOLERANCE = 10;
const GRADIENT_HEIGHT = 68;

/**
 * A panel that the customer can drag up and down over the screen. Its content scrolls once the panel is fully
 * open.
 */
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
  const panelRef = useRef<PanelHandle>(null);
  const scrollViewRef = useRef<ScrollViewInstance>(null);
  const panelHeight = usePanelHeight();
  const [isOpen, setOpen] = useState(false);
  const [isScrolledToEnd, setScrolledToEnd] = useState(false);
  const [headerHeight, onHeaderLayout] = useMeasuredHeight();
  const [measuredFooterHeight, onFooterLayout] = useMeasuredHeight();
  const footerHeight = renderFooter ? measuredFooterHeight : 0;
  const headerAndFooterHeight = headerHeight + footerHeight;
  const maxHeight = getMaxHeight(snapPoints);
  useImperativeHandle(ref, () => ({ snapTo: (index) => panelRef.current?.snapTo(index) }), []);

  const contentRef = useRef<ViewInstance>(null);
  const fieldToRevealRef = useRef<Parameters<RevealField>[0]>(null);
  const maxHeightIndex = snapPoints.indexOf(maxHeight);
  const visibleContentHeight = maxHeight - headerAndFooterHeight;
  const revealField = useCallback<RevealField>(
    (field) => {
      if (!contentRef.current) return;
      // Open the panel first, because its content cannot scroll until then. The effect below reveals the
      // field afterwards.
      if (!isOpen) {
        fieldToRevealRef.current = field;
        return panelRef.current?.snapTo(maxHeightIndex);
      }
      field.measureLayout(contentRef.current, (_left, top, _width, height) =>
        scrollViewRef.current?.scrollTo({ y: Math.max(0, top - (visibleContentHeight - height) / 2) }),
      );
    },
    [isOpen, maxHeightIndex, visibleContentHeight],
  );
  useEffect(() => {
    if (isOpen && fieldToRevealRef.current) revealField(fieldToRevealRef.current);
    fieldToRevealRef.current = null;
  }, [isOpen, revealField]);

  const handleSnap = (index: number) => {
    setOpen(snapPoints[index] === maxHeight);
    if (snapPoints[index] === maxHeight) onOpenEnd?.();
    else if (snapPoints[index] === getMinHeight(snapPoints)) {
      scrollViewRef.current?.scrollTo({ y: 0, animated: false });
      Keyboard.dismiss();
      onCloseEnd?.();
    }
  };
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, layoutMeasurement, contentSize } = nativeEvent;
    setScrolledToEnd(contentOffset.y + layoutMeasurement.height >= contentSize.height - SCROLL_END_TOLERANCE);
  };

  const dragHandle = (
    <PressableView
      role="button"
      aria-label={t(isOpen ? 'ui.alert.close' : 'ui.accessibility.expand')}
      hitSlop={{ top: 12, bottom: 12, left: 24, right: 24 }}
      onPress={() => panelRef.current?.toggle()}
      style={styles().handle}
    />
  );
  const header =
    title || renderHeader ? (
      <View
        {...headerContainerProps}
        onLayout={onHeaderLayout}
        style={[styles().header, headerContainerStyle, styles().panelEdge]}
      >
        {dragHandle}
        {title ? <Text style={styles().title}>{title}</Text> : null}
        {renderHeader}
      </View>
    ) : null;
  const keyboardOffset =
    ScreenHeight() - maxHeight + headerHeight - (bottomTabBarOnScreen ? insets.bottom + TAB_BAR_HEIGHT : 0);

  return (
    <View pointerEvents="box-none" style={styles().screen}>
      {overlayDisplayRange.length > 0 && (
        <PanelFollower
          height={panelHeight}
          property="opacity"
          {...getOverlayRanges(snapPoints, overlayDisplayRange, overlayOpacity)}
          pointerEvents="none"
          style={styles().overlay}
        />
      )}
      <Panel
        ref={panelRef}
        height={panelHeight}
        snapPoints={snapPoints}
        initialIndex={findSnapIndex(snapPoints, initialSnapPoint)}
        canDrag={enabledGestureInteraction}
        isOpen={isOpen}
        callbackNode={callbackNode}
        onSnap={handleSnap}
        header={header}
      >
        {isValidElement(renderContent) && (
          <View
            {...contentContainerProps}
            style={[
              styles().content,
              contentContainerStyle,
              !header && styles().panelEdge,
              { paddingBottom: renderFooter ? footerHeight : insets.bottom },
            ]}
          >
            <KeyboardAwareView style={styles().keyboardArea} keyboardVerticalOffset={keyboardOffset}>
              {!header && dragHandle}
              <PanelScrollView
                ref={scrollViewRef}
                showsVerticalScrollIndicator={false}
                // With "on-drag", react-native-web dismisses the keyboard on every scroll. Scrolling to a
                // focused field would therefore blur the field.
                keyboardDismissMode={device.os === 'web' ? 'none' : 'on-drag'}
                keyboardShouldPersistTaps="handled"
                onScroll={onScroll}
              >
                <View ref={contentRef} collapsable={false}>
                  <RevealFieldContext value={revealField}>{renderContent}</RevealFieldContext>
                </View>
              </PanelScrollView>
            </KeyboardAwareView>
          </View>
        )}
      </Panel>
      {enableGradientCover && !isScrolledToEnd && (
        <PanelFollower
          height={panelHeight}
          property="opacity"
          inputRange={[headerAndFooterHeight, headerAndFooterHeight + GRADIENT_HEIGHT]}
          outputRange={[0, 1]}
          pointerEvents="none"
          style={[styles().gradient, { bottom: footerHeight }]}
        >
          <LinearGradient colors={getGradientColors()} style={styles().gradientColors} />
        </PanelFollower>
      )}
      {renderFooter ? (
        <PanelFollower
          height={panelHeight}
          property="translateY"
          {...getFooterRanges(snapPoints, headerHeight, footerHeight)}
          onLayout={onFooterLayout}
          style={[styles({ bottom: insets.bottom }).footer, footerContainerStyle]}
        >
          {renderFooter}
        </PanelFollower>
      ) : null}
    </View>
  );
}

/** Returns the colours of a gradient from transparent to the sheet's background. */
function getGradientColors() {
  const backgroundColor = color('bottomSheet.body.background');
  const hex = backgroundColor?.startsWith('#') ? backgroundColor.slice(0, 7) : '#ffffff';
  return [hexToRgba(hex, 0), hexToRgba(hex, 1)] as const;
}

function useMeasuredHeight() {
  const [height, setHeight] = useState(0);
  return [height, ({ nativeEvent }: LayoutChangeEvent) => setHeight(nativeEvent.layout.height)] as const;
}
