import { useEffect, useRef, useState } from 'react';
import { useIsFocused } from '@/core/navigator';
import { onBackKey } from '@/platform/back';
import { type FloatingAction, FloatingActionMenuView } from './FloatingActionMenuView';

export type { FloatingAction } from './FloatingActionMenuView';

export interface FloatingActionMenuProps {
  items?: readonly FloatingAction[];
  /** The owner opens and closes the menu, when the main button has asked for it. */
  open?: boolean;
  onRequestOpen?: () => void;
  onRequestClose?: () => void;
}

/** A round button at the lower right with a column of actions above it. */
export function FloatingActionMenuController({
  items = [],
  open = false,
  onRequestOpen,
  onRequestClose,
}: FloatingActionMenuProps) {
  const isFocused = useIsFocused();
  // Until it has moved out.
  const [isVisible, setVisible] = useState(open);
  if (open && !isVisible) setVisible(true);
  // Behind another screen nothing moves, and nobody would report the end.
  if (!open && isVisible && !isFocused) setVisible(false);

  const latestClose = useRef(onRequestClose);
  latestClose.current = onRequestClose;
  useEffect(() => {
    if (!open || !isFocused) return;
    return onBackKey(() => {
      latestClose.current?.();
      return true;
    });
  }, [open, isFocused]);

  // It lies above all screens, not only the one that it belongs to.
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
