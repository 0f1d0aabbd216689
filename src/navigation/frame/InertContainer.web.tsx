import { type FocusEvent, type ReactNode, useEffect, useRef } from 'react';
import { opensKeyboard, trackLastFocus } from '@/components/overlays/modal-layer/layers.web';

/** The control that has taken the place of a removed one: the next in its frame, or else the last. */
function successorOf(lost: Node, records: MutationRecord[], frame: HTMLElement) {
  const removal = records.find(({ removedNodes }) => [...removedNodes].some((node) => node.contains(lost)));
  const parent = removal?.target as HTMLElement | undefined;
  // Frames are nested, and a screen that is only loading must not hand the focus to the tab bar.
  if (!parent || parent.closest('[data-route]') !== frame) return null;
  const before = removal?.previousSibling?.isConnected ? removal.previousSibling : null;
  const controls = [...frame.querySelectorAll<HTMLElement>('[tabindex="0"]')].filter(
    (control) => control.closest('[inert]') === frame.closest('[inert]'),
  );
  const follows = (control: HTMLElement) =>
    before
      ? before.compareDocumentPosition(control) === Node.DOCUMENT_POSITION_FOLLOWING
      : parent.compareDocumentPosition(control) & Node.DOCUMENT_POSITION_FOLLOWING;
  return controls.find(follows) ?? controls.at(-1) ?? null;
}

/**
 * Keeps the Tab key and screen readers out of what is rendered but covered. When it is uncovered, the focus
 * returns to where it was. A focused control that goes away, as a coupon that is applied, leaves it to the next.
 */
export function InertContainer({
  route,
  isInert,
  children,
}: {
  route?: string;
  isInert: boolean;
  children: ReactNode;
}) {
  const frame = useRef<HTMLDivElement>(null);
  const focused = useRef<HTMLElement | null>(null);
  const wasLeft = useRef(false);
  useEffect(trackLastFocus, []);
  useEffect(() => {
    const observer = new MutationObserver((records) => {
      if (!frame.current || !focused.current || focused.current.isConnected) return;
      focused.current = successorOf(focused.current, records, frame.current);
      // Later, because a control that closes itself, as a date input does, returns the focus first.
      setTimeout(() => {
        const isFree = document.activeElement === document.body && !frame.current?.closest('[inert]');
        if (isFree && !wasLeft.current) focused.current?.focus({ preventScroll: true });
      }, 50);
    });
    if (frame.current) observer.observe(frame.current, { childList: true, subtree: true });
    return () => observer.disconnect();
  }, []);
  useEffect(() => {
    const last = focused.current;
    // A phone's keyboard would cover the screen that has just come back.
    if (!isInert && last && document.activeElement === document.body && !opensKeyboard(last)) {
      last.focus({ preventScroll: true });
    }
  }, [isInert]);
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: it only watches where the focus goes
    <div
      ref={frame}
      inert={isInert}
      // The journeys' accessibility check tells screens apart by this.
      data-route={route}
      onFocus={({ target }: FocusEvent<HTMLElement>) => {
        focused.current = target;
        wasLeft.current = false;
      }}
      // A covered screen's blur must not clear the element to return to.
      onBlur={({ relatedTarget }: FocusEvent) => {
        if (relatedTarget && !isInert) focused.current = null;
        // As by a click on the background. React reports no blur of what it removes.
        wasLeft.current = !isInert;
      }}
      style={{ display: 'contents' }}
    >
      {children}
    </div>
  );
}
