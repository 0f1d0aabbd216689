import type { ReactNode, Ref } from 'react';
import type { Animated, StyleProp, ViewProps, ViewStyle } from 'react-native';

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

export interface PanelHandle extends DraggableBottomSheetHandle {
  /** For keyboard and screen reader users: moves one stop up, and from the highest back to the lowest. */
  toggle: () => void;
}

/** The part that is dragged; phones and browsers each have their own. */
export interface PanelProps<Height> {
  ref: Ref<PanelHandle>;
  /** An animated value that the panel keeps at its current height. */
  height: Height;
  snapPoints: readonly number[];
  firstIndex: number;
  canDrag: boolean;
  isOpen: boolean;
  callbackNode?: Animated.Value;
  onRest: (index: number) => void;
  header: ReactNode;
  children: ReactNode;
}

/** A view whose opacity or vertical shift follows the panel's height, and stays at the ends of the range. */
export interface FollowerProps<Height> extends ViewProps {
  height: Height;
  property: 'opacity' | 'translateY';
  inputRange: number[];
  outputRange: number[];
}
