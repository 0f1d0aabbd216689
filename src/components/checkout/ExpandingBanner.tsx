import { type ReactNode, useEffect, useState } from 'react';
import { Collapsible } from '@/components/layout/collapsible/Collapsible';
import { MovingView } from '@/components/layout/moving-view';

const DEBOUNCE_DELAY = 100;
const ANIMATION_DURATION = 500;

/**
 * Expands a banner while it fades in, and collapses it while it fades out. Debounces quick changes of
 * `visible`.
 */
export function ExpandingBanner({ visible, children }: { visible: boolean; children: ReactNode }) {
  const [isOpen, setOpen] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setOpen(visible), DEBOUNCE_DELAY);
    return () => clearTimeout(timer);
  }, [visible]);
  return (
    <Collapsible collapsed={!isOpen} duration={ANIMATION_DURATION}>
      <MovingView pose={{ opacity: isOpen ? 1 : 0 }} duration={ANIMATION_DURATION}>
        {children}
      </MovingView>
    </Collapsible>
  );
}
