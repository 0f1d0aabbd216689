import { type ReactNode, useEffect, useState } from 'react';
import { Collapsible } from '@/components/layout/collapsible/Collapsible';
import { MovingView } from '@/components/layout/moving-view';

const DELAY = 100;
const DURATION = 500;

/** Unfolds and fades in a banner, or hides it the same way. The short delay debounces quick changes. */
export function ExpandingBanner({ visible, children }: { visible: boolean; children: ReactNode }) {
  const [isOpen, setOpen] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setOpen(visible), DELAY);
    return () => clearTimeout(timer);
  }, [visible]);
  return (
    <Collapsible collapsed={!isOpen} duration={DURATION}>
      <MovingView pose={{ opacity: isOpen ? 1 : 0 }} duration={DURATION}>
        {children}
      </MovingView>
    </Collapsible>
  );
}
