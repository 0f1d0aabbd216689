import type { ReactNode } from 'react';

export interface ModalLayerProps {
  visible: boolean;
  /** Spoken when the layer opens. */
  label?: string;
  /** The children are animating out, so keys, focus and toasts already go to what is beneath. */
  isClosing?: boolean;
  role?: 'dialog' | 'alertdialog';
  animation?: 'none' | 'fade' | 'slide';
  /** Stays above all layers without this flag, also those opened later. */
  isTopmost?: boolean;
  /** The back key or Escape; the press is consumed in any case. */
  onBack?: () => void;
  /** Called for a press outside the children, including beside the column in a wide browser window. */
  onPressOutside?: () => void;
  /** Called once per opening, when the animation has ended. */
  onShow?: () => void;
  /** Called once per opening, when the layer has closed completely; not when it hides for another screen or layer. */
  onHidden?: () => void;
  children: ReactNode;
}
