import { useEffect, useState } from 'react';
import { useIsFocused } from '@/core/navigator';
import { onBackKey } from '@/platform/back';
import { useLatest } from '@/platform/use-latest';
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
   * Keeps the menu visible while another screen covers the menu's own screen. If that other screen shouldn't
   * show the menu, the parent must unmount it.
   */
  ignoresFocus?: boolean;
  onRequestOpen?: () => void;
  onRequestClose?: () => void;
}

/** A round button in the lower right corner that opens a column of actions above it. */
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
  // Hide the menu immediately if its screen is not focused. No closing animation runs there, so `onClosed`
  // would never be called.
  if (!open && isVisible && !isFocused) setVisible(false);

  const onRequestCloseRef = useLatest(onRequestClose);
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
