import type { ReactNode, Ref } from 'react';
import type { Animated, StyleProp, ViewProps, ViewStyle } from 'react-native';

export interface DraggableBottomSheetHandle {
  /** Moves the panel to the snap point at this index. */
  snapTo: (index: number) => void;
}

export interface DraggableBottomSheetProps {
  ref?: Ref<DraggableBottomSheetHandle>;
  /** The heights at which the panel can rest, measured from the bottom of the screen, in any order. */
  snapPoints?: readonly number[];
  /** One of the snap points, or "open" for the highest. Defaults to the lowest. */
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
  /**
   * Two panel heights. The overlay behind the panel fades in while the panel moves from the first height to
   * the second. If this is empty, there is no overlay.
   */
  overlayDisplayRange?: readonly number[];
  overlayOpacity?: number;
  /** Whether a gradient at the bottom hints at more content. */
  enableGradientCover?: boolean;
  bottomTabBarOnScreen?: boolean;
  /** Receives the panel's relative position: 1 at the lowest snap point, 0 at the highest. */
  callbackNode?: Animated.Value;
  enabledGestureInteraction?: boolean;
  onOpenEnd?: () => void;
  onCloseEnd?: () => void;
}

export interface PanelHandle extends DraggableBottomSheetHandle {
  /**
   * Moves the panel to the next higher snap point, or from the highest back to the lowest. Keyboard and
   * screen reader users need this, because they cannot drag.
   */
  toggle: () => void;
}

/** Props of the draggable panel, which has separate implementations for native apps and browsers. */
export interface PanelProps<Height> {
  ref: Ref<PanelHandle>;
  /** An animated value that the panel updates with its current height. */
  height: Height;
  snapPoints: readonly number[];
  initialIndex: number;
  canDrag: boolean;
  isOpen: boolean;
  callbackNode?: Animated.Value;
  onSnap: (index: number) => void;
  header: ReactNode;
  children: ReactNode;
}

/**
 * Props of a view whose opacity or vertical position depends on the panel's height. Heights outside
 * `inputRange` are clamped.
 */
export interface PanelFollowerProps<Height> extends ViewProps {
  height: Height;
  property: 'opacity' | 'translateY';
  inputRange: number[];
  outputRange: number[];
}
