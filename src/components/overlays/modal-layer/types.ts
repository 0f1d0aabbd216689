import type { ReactNode } from 'react';

export interface ModalLayerProps {
  visible: boolean;
  /** What screen readers announce when the layer opens. */
  label?: string;
  /**
   * Whether the children are playing their exit animation. During the animation, key presses, focus and
   * toasts already go to the screen or layer below.
   */
  isClosing?: boolean;
  role?: 'dialog' | 'alertdialog';
  animation?: 'none' | 'fade' | 'slide';
  /** Keeps the layer above all layers without this flag, even those that open later. */
  isTopmost?: boolean;
  /** Called for the back key and Escape. The layer consumes the key press even if this is missing. */
  onSheetBack?: () => void;
  /**
   * Called for a press outside the children. This includes the area next to the app's column in a wide
   * browser window.
   */
  onPressOutside?: () => void;
  /** Called once each time the layer opens, after the animation. */
  onShow?: () => void;
  /**
   * Called once each time the layer has closed completely. Not called when the layer hides temporarily for
   * another screen or layer.
   */
  onHidden?: () => void;
  children: ReactNode;
}
