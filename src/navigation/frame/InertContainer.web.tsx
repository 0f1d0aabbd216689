import { type FocusEvent, type ReactNode, useEffect, useRef } from 'react';
import { opensKeyboard, trackLastFocus } from '@/components/overlays/modal-layer/layers.web';

/**
 * Finds the control to focus after the focused control was removed. Returns the next control in the frame or,
 * if there is none, the frame's last control.
 */
function findNextControl(removedControl: Node, mutations: MutationRecord[], frame: HTMLElement) {
  const removal = mutations.find(({ removedNodes }) =>
    [...removedNodes].some((node) => node.contains(removedControl)),
  );
  const parent = removal?.target as HTMLElement | undefined;
  // Ignore changes in nested frames. Otherwise, the focus would jump to the tab bar while a nested screen is
  // loading.
  if (!parent || parent.closest('[data-route]') !== frame) return null;
  const previousSibling = removal?.previousSibling?.isConnected ? removal.previousSibling : null;
  const controls = [...frame.querySelectorAll<HTMLElement>('[tabindex="0"]')].filter(
    (control) => control.closest('[inert]') === frame.closest('[inert]'),
  );
  const isAfterRemovedControl = (control: HTMLElement) =>
    previousSibling
      ? previousSibling.compareDocumentPosition(control) === Node.DOCUMENT_POSITION_FOLLOWING
      : parent.compareDocumentPosition(control) & Node.DOCUMENT_POSITION_FOLLOWING;
  return controls.find(isAfterRemovedControl) ?? controls.at(-1) ?? null;
}

/**
 * Keeps the Tab key and screen readers out of a covered screen, and restores the focus when the screen is
 * uncovered. If the focused control is removed, for example when a coupon is applied, the next control gets
 * the focus.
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
  const frameRef = useRef<HTMLDivElement>(null);
  const focusedControlRef = useRef<HTMLElement | null>(null);
  const wasBlurredRef = useRef(false);
  useEffect(trackLastFocus, []);
  useEffect(() => {
    const observer = new MutationObserver((mutations) => {
      if (!frameRef.current || !focusedControlRef.current || focusedControlRef.current.isConnected) return;
      focusedControlRef.current = findNextControl(focusedControlRef.current, mutations, frameRef.current);
      // Wait, because some controls, such as date inputs, restore the focus themselves when they close.
      setTimeout(() => {
        const canMoveFocus =
          document.activeElement === document.body && !frameRef.current?.closest('[inert]');
        if (canMoveFocus && !wasBlurredRef.current) focusedControlRef.current?.focus({ preventScroll: true });
      }, 50);
    });
    if (frameRef.current) observer.observe(frameRef.current, { childList: true, subtree: true });
    return () => observer.disconnect();
  }, []);
  useEffect(() => {
    const lastControl = focusedControlRef.current;
    // Don't focus a text field on a phone, because the on-screen keyboard would cover the screen.
    if (!isInert && lastControl && document.activeElement === document.body && !opensKeyboard(lastControl)) {
      lastControl.focus({ preventScroll: true });
    }
  }, [isInert]);
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: the handlers only track the focus
    <div
      ref={frameRef}
      inert={isInert}
      // The end-to-end tests also find screens by this attribute.
      data-route={route}
      onFocus={({ target }: FocusEvent<HTMLElement>) => {
        focusedControlRef.current = target;
        wasBlurredRef.current = false;
      }}
      // Keep the reference to the focused control when the screen is covered, so that the focus can return to
      // it.
      onBlur={({ relatedTarget }: FocusEvent) => {
        if (relatedTarget && !isInert) focusedControlRef.current = null;
        // Remember that the customer moved the focus away, for example by clicking the background. This
        // handler doesn't run when the focused element is removed, because React then fires no blur event.
        wasBlurredRef.current = !isInert;
      }}
      style={{ display: 'contents' }}
    >
      {children}
    </div>
  );
}
