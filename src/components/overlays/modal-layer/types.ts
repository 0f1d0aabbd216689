import type { ReactNode } from 'react';

export interface ModalLayerProps {
  visible: boolean;
  /** What screen readers announce when the layer opens. */
  label?: string;
  /**
   * Whether the children are playing their exit animation. Keys, focus and toasts then already go to the
   * screen or layer below.
   */
  isClosing?: boolean;
  role?: 'dialog' | 'alertdialog';
  animation?: 'none' | 'fade' | 'slide';
  /** Keeps the layer above all layers without this flag, even those that open later. */
  isTopmost?: boolean;
  /** Called for the back key and Escape. The layer consumes the key press even if this is missing. */
  onBack?: () => void;
  /**
   * Called for a press outside the children. This includes the area beside the app's column in a wide browser
   * window.
   */
  onPressOutside?: () => void;
  /** Called once per opening, when the animation has ended. */
  onShow?: () => void;
  /**
   * Called once per opening, when the layer has closed completely. Not called when it hides for another
   * screen or layer.
   */
  onHidden?: () => void;
  children: ReactNode;
}
