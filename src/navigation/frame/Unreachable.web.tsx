import { type FocusEvent, type ReactNode, useEffect, useRef } from 'react';

// Its keyboard would cover the screen that has just come back.
const opensKeyboard = (element: HTMLElement) =>
  element.matches('input, textarea') && window.matchMedia?.('(pointer: coarse)').matches;

/**
 * Keeps the Tab key and screen readers out of what is rendered but covered. When it is uncovered, the focus
 * returns to where it was.
 */
export function Unreachable({
  route,
  when,
  children,
}: {
  route?: string;
  when: boolean;
  children: ReactNode;
}) {
  const focused = useRef<HTMLElement | null>(null);
  useEffect(() => {
    const last = focused.current;
    if (!when && last && document.activeElement === document.body && !opensKeyboard(last)) {
      last.focus({ preventScroll: true });
    }
  }, [when]);
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: it only watches where the focus goes
    <div
      inert={when}
      // The journeys' accessibility check tells screens apart by this.
      data-route={route}
      onFocus={({ target }: FocusEvent<HTMLElement>) => {
        focused.current = target;
      }}
      // A covered screen's blur must not clear the element to return to.
      onBlur={({ relatedTarget }: FocusEvent) => {
        if (relatedTarget && !when) focused.current = null;
      }}
      style={{ display: 'contents' }}
    >
      {children}
    </div>
  );
}
