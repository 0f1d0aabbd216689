import { useEffect, useRef, useState } from 'react';
import { useIsFocused } from '@/core/navigator';
import { onBackKey } from '@/platform/back';
import { type FloatingAction, FloatingActionMenuView } from './FloatingActionMenuView';

export type { FloatingAction } from './FloatingActionMenuView';

export interface FloatingActionMenuProps {
  items?: readonly FloatingAction[];
  /** Controlled by the parent; the main button only calls `onRequestOpen` and `onRequestClose`. */
  open?: boolean;
  /** Keeps the menu above the screens that cover its own; the parent then unmounts it where it does not belong. */
  ignoresFocus?: boolean;
  onRequestOpen?: () => void;
  onRequestClose?: () => void;
}

/** A round button at the lower right with a column of actions above it. */
export function FloatingActionMenuController({
  items = [],
  open = false,
  ignoresFocus = false,
  onRequestOpen,
  onRequestClose,
}: FloatingActionMenuProps) {
  const isFocused = useIsFocused() || ignoresFocus;
  // Stays true until the closing animation has ended.
  const [isVisible, setVisible] = useState(open);
  if (open && !isVisible) setVisible(true);
  // An unfocused menu is not rendered, so no animation would end to hide it.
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

  // The portal would otherwise show the menu over other screens too.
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
