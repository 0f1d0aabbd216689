import { useEffect, useRef, useState } from 'react';
import { useIsFocused } from '@/core/navigator';
import { onBackKey } from '@/platform/back';
import { type FloatingAction, FloatingActionMenuView } from './FloatingActionMenuView';

export type { FloatingAction } from './FloatingActionMenuView';

export interface FloatingActionMenuProps {
  items?: readonly FloatingAction[];
  /**
   * Whether the menu is open. The parent controls this: the main button only calls `onRequestOpen` and
   * `onRequestClose`.
   */
  open?: boolean;
  /**
   * Keeps the menu visible while other screens cover its own. The parent must then unmount it on screens
   * where it does not belong.
   */
  ignoresFocus?: boolean;
  onRequestOpen?: () => void;
  onRequestClose?: () => void;
}

/** A round button at the lower right that opens a column of actions above it. */
export function FloatingActionMenuController({
  items = [],
  open = false,
  ignoresFocus = false,
  onRequestOpen,
  onRequestClose,
}: FloatingActionMenuProps) {
  const isFocused = useIsFocused() || ignoresFocus;
  // Stays true until the closing animation has finished.
  const [isVisible, setVisible] = useState(open);
  if (open && !isVisible) setVisible(true);
  // Hide an unfocused menu immediately. It is not rendered, so no closing animation would do this later.
  if (!open && isVisible && !isFocused) setVisible(false);

  const onRequestCloseRef = useRef(onRequestClose);
  onRequestCloseRef.current = onRequestClose;
  useEffect(() => {
    if (!open || !isFocused) return;
    return onBackKey(() => {
      onRequestCloseRef.current?.();
      return true;
    });
  }, [open, isFocused]);

  // Render nothing on an unfocused screen. Otherwise the portal would show the menu over other screens.
  if (!isFocused) return null;
  return (
    <FloatingActionMenuView
      items={items}
      isOpen={open}
      isVisible={isVisible}
      onToggle={isVisible ? onRequestClose : onRequestOpen}
      onClosed={() => setVisible(false)}
    />
  );
}
