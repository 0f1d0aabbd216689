import type { ReactNode } from 'react';

export interface ModalLayerProps {
  visible: boolean;
  /** Spoken when the layer opens. */
  label?: string;
  /** The children are on their way out: keys, focus and toasts already belong to what lies beneath. */
  isClosing?: boolean;
  role?: 'dialog' | 'alertdialog';
  animation?: 'none' | 'fade' | 'slide';
  /** Lies above all layers without this flag, however late they open. */
  topmost?: boolean;
  /** The back key or Escape; the press is consumed in any case. */
  onBack?: () => void;
  /** A press on what the children leave free, and beside the column of a wide browser window. */
  onPressOutside?: () => void;
  /** Once for each showing, when the layer stands still. */
  onShow?: () => void;
  /** Once for each showing, when the layer has closed and nothing of it is left; not when it only steps aside. */
  onHidden?: () => void;
  children: ReactNode;
}
